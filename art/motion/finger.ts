/** The guide's hand. Its finger tip touches the skeleton's origin, the hand lies to the lower right. */
import { picture } from "../Picture";
import { brush } from "../people/brushwork";
import { paletteOf } from "../people/Person";
import { buildSkeleton, type Motion, type Part } from "./Skeleton";

/**
 * The raised finger's curve from 20,16 to 42,16 peaks at about 31, 5.5. The inner group in `parts`
 * moves by -31, -5 to bring that tip to its origin, so a redrawn finger needs a new offset.
 */
const hand = `r4.5 M34,118 H84 L90,158 H28Z; g3.5 M31,114 H87 V126 H31Z;
  s5 M20,16 C20,2 42,2 42,16 V54 C45,46 58,47 59,56 C63,50 75,52 76,62 C81,58 92,61 92,72 V92 C92,108 84,118 80,120 H38 C30,116 24,108 18,100 L3,80 C-2,72 10,64 18,73 L20,76Z;
  S0%60 M92,72 V92 C92,108 84,118 80,120 H64 C76,110 82,96 80,66 C86,60 92,64 92,72Z; N3.5 M59,58 V74 M76,64 V78 M42,54 V70; x0%80 M26,12 C27,8 35,8 36,12 V20 H26Z`;

const ring: Part = {
  picture: picture(140, 140, (pen) => {
    // Without a colour this is the dark brush line; being 4 wider than the bright ring above it,
    // it shows 2 units on either side.
    pen.circle(70, 70, 60, undefined, { width: 12, opacity: 0.35 });
    pen.circle(70, 70, 60, undefined, { stroke: "#FFF0A8", width: 8 });
  }),
  at: [-70, -70],
  joint: [0, 0],
};

/**
 * The inner group puts the finger tip on the point around which the outer one turns, so the tilt
 * of -24 degrees leaves the tip in place. The outer 14, 30 makes room in the picture, and `at`
 * takes it back; change both together.
 */
const parts: Record<string, Part> = {
  ring,
  hand: {
    picture: picture(150, 180, (pen) =>
      pen.group({ x: 14, y: 30, rotate: -24 }, () =>
        pen.group({ x: -31, y: -5 }, () => brush(pen, hand, paletteOf({ camp: "wei", hat: "knot" }))),
      ),
    ),
    at: [-14, -30],
    joint: [0, 0],
  },
};

/** Taps at these seconds, and the ripple that each leaves. */
const tapping = (seconds: number, taps: number[]): Motion => ({
  seconds,
  moves: {
    hand: {
      shift: [
        [0, 22, 26],
        ...taps.flatMap((tap): [number, number, number][] => [
          [tap, 0, 0],
          [tap + 0.1, 0, 0],
          [tap + 0.24, 12, 14],
        ]),
        [seconds - 0.05, 22, 26],
      ],
      scale: [
        [0, 1, 1],
        ...taps.flatMap((tap): [number, number, number][] => [
          [tap, 0.9, 0.9],
          [tap + 0.2, 1, 1],
        ]),
      ],
    },
    ring: {
      scale: [
        [0, 0.2, 0.2],
        ...taps.flatMap((tap): [number, number, number][] => [
          [tap, 0.25, 0.25],
          [tap + 0.28, 1, 1],
        ]),
      ],
      fade: [
        [0, 0],
        ...taps.flatMap((tap): [number, number][] => [
          [tap, 0],
          [tap + 0.04, 1],
          [tap + 0.3, 0],
        ]),
      ],
    },
  },
});

/**
 * Taps must lie more than 0.3 seconds apart, or the ring's fade keys fall out of order: the tap at
 * 0.35 ends its ripple at 0.65, before the next at 0.7. The last tap also needs more than 0.29
 * seconds before the end, so that the hand's final key stays last.
 */
export const makeFinger = (name: string) =>
  buildSkeleton(name, parts, {
    clickclick1: tapping(1.1, [0.4]),
    clickclick2: tapping(1.4, [0.35, 0.7]),
    stand: tapping(1.1, [0.4]),
  });
