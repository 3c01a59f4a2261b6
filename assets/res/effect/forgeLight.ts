/*
 * Builds a flaring wheel of rays with a shower of sparks, used for strokes and spins. Strength
 * sets the wheel's size and the rate of the sparks; the duration sets how long the wheel turns and
 * how long sparks are given off. The same colour string goes to the sparks as it is and to the
 * wheel as a number.
 */
import { ClipAnimation } from "@/engine/components/ClipAnimation";
import { Particles } from "@/engine/components/Particles";
import { node, prefab, use } from "@/engine/layout";
import { image, KIT } from "@/foundation/kit/basics";
import { glide } from "@/foundation/kit/motion";

/**
 * Drops the leading # and reads the rest as hex: "#60CC6C" becomes 0x60cc6c. A colour without the
 * # would lose its first digit.
 */
const tint = (colour: string) => Number.parseInt(colour.slice(1), 16);

/** Sparks that fly out of a stroke or a spin and fall. */
const sparks = (colour: string, rate: number, seconds: number) =>
  node(
    "sparks",
    {},
    use(Particles, {
      picture: `${KIT}/glint`,
      colors: [colour, colour],
      count: 60,
      rate,
      seconds,
      area: [90, 40],
      life: [0.45, 0.75],
      angle: [25, 155],
      speed: [320, 720],
      gravity: -1300,
      spin: [-400, 400],
      scale: [1.8, 0.5],
      opacity: [255, 90],
    }),
  );

/** A wheel of light in this colour that flares and fades within these seconds; the stronger, the wider. */
export const forgeLight = (colour: string, strength: number, seconds = 0.65) =>
  prefab(() => {
    // Strength 1 gives 324, strength 9 gives 516.
    const size = 300 + 24 * strength;
    // Two wheels 11 degrees apart sit under one rays node, so a single track turns and fades both.
    // Sparks stop 0.45 before the wheel is gone, which is their shortest life: 0.65 leaves 0.2 of
    // sparks, and a duration of 0.45 or less would leave none.
    return node(
      "effect",
      {},
      use(ClipAnimation, {
        tracks: [
          {
            path: "rays",
            scale: glide(0, seconds, 0.5, 1.2),
            angle: glide(0, seconds, 0, -40),
            opacity: [[0, 0], ...glide(0.08, seconds, 255, 0, "quadIn")],
          },
        ],
      }),
      node(
        "rays",
        {},
        ...[0, 11].map((angle) =>
          image("wheel", "rays_white", { width: size, height: size, angle, tint: tint(colour) }),
        ),
      ),
      sparks(colour, 120 + 30 * strength, seconds - 0.45),
    );
  });
