/** A general who breathes, blinks and lets plume and hair follow his head. He stands on the skeleton's origin. */
import { picture } from "../Picture";
import type { Pen } from "../pen";
import { brush, type Palette } from "../people/brushwork";
import { drawHead, eyelids } from "../people/bust";
import { drawArms, drawBody } from "../people/figure";
import { headgear } from "../people/headgear";
import { figureScale } from "../people/measures";
import { type Person, paletteOf } from "../people/Person";
import { personOf } from "../people/personOf";
import { buildSkeleton, type Motion, type Part } from "./Skeleton";

type Draw = (pen: Pen, person: Person, palette: Palette) => void;

/** Each part with the box that it fills in the figure, and its joint there. */
const parts: Record<
  string,
  { box: [number, number, number, number]; joint: [number, number]; on?: string; draw: Draw }
> = {
  body: { box: [-30, 144, 232, 394], joint: [100, 392], draw: drawBody },
  back: {
    box: [-24, -16, 224, 206],
    joint: [100, 84],
    on: "head",
    draw: (pen, { hat }, palette) => brush(pen, headgear[hat].back ?? "", palette),
  },
  arms: { box: [146, -60, 264, 402], joint: [206, 288], on: "body", draw: drawArms },
  head: { box: [22, -14, 178, 218], joint: [100, 150], on: "body", draw: drawHead },
  lids: {
    box: [56, 84, 144, 122],
    joint: [100, 104],
    on: "head",
    draw: (pen, _, palette) => brush(pen, eyelids, palette),
  },
};

/** From behind to the front. */
const order = ["back", "body", "arms", "head", "lids"];

const stand: Motion = {
  seconds: 3.6,
  moves: {
    body: {
      scale: [
        [0, 1, 1],
        [1.8, 1.006, 1.014],
        [3.6, 1, 1],
      ],
    },
    head: {
      shift: [
        [0, 0, 0],
        [2, 0, -2.5],
        [3.6, 0, 0],
      ],
      turn: [
        [0, 0],
        [1.2, 0.7],
        [2.8, -0.6],
        [3.6, 0],
      ],
    },
    back: {
      turn: [
        [0, 0],
        [0.9, -2.4],
        [2.1, 2.2],
        [3, -0.8],
        [3.6, 0],
      ],
    },
    arms: {
      turn: [
        [0, 0],
        [1.8, 0.8],
        [3.6, 0],
      ],
    },
    lids: {
      fade: [
        [0, 0],
        [2.5, 0],
        [2.54, 1],
        [2.64, 1],
        [2.68, 0],
        [3.6, 0],
      ],
    },
  },
};

export function makePortrait(name: string) {
  const person = personOf(name);
  const palette = paletteOf(person);
  /** From the figure's box to the skeleton, whose origin lies between the feet. */
  const place = (x: number, y: number): [number, number] => [
    (x - 100) * figureScale,
    (y - 392) * figureScale,
  ];
  const made = (part: string): [string, Part] => {
    const { box, joint, on, draw } = parts[part]!;
    const [left, top, right, bottom] = box;
    const drawn = picture((right - left) * figureScale, (bottom - top) * figureScale, (pen) =>
      pen.group({ x: -left * figureScale, y: -top * figureScale, scale: figureScale }, () =>
        draw(pen, person, palette),
      ),
    );
    return [part, { picture: drawn, at: place(left, top), joint: place(...joint), on }];
  };
  // A patch or paint around the eyes would vanish under the lids.
  const shown = order.filter((part) => part !== "lids" || !person.mark);
  return buildSkeleton(name, Object.fromEntries(shown.map(made)), { stand });
}
