import { ClipAnimation } from "@/engine/components/ClipAnimation";
import { Particles } from "@/engine/components/Particles";
import { node, prefab, use } from "@/engine/layout";
import { image, KIT } from "@/foundation/kit/basics";
import { glide } from "@/foundation/kit/motion";

const tint = (colour: string) => Number.parseInt(colour.slice(1), 16);

/** Sparks of a stroke or a spin. */
const sparks = (colour: string, rate: number, seconds: number) =>
  node(
    "sparks",
    {},
    use(Particles, {
      picture: `${KIT}/glint`,
      colors: ["#FFFFFF", colour],
      rate,
      seconds,
      life: [0.3, 0.55],
      speed: [180, 420],
      scale: [1.1, 0.2],
    }),
  );

/** A wheel of light in this colour that flares and fades within these seconds; the stronger, the wider. */
export const forgeLight = (colour: string, strength: number, seconds = 0.65) =>
  prefab(() => {
    const size = 300 + 24 * strength;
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
      sparks(colour, 30 + 12 * strength, seconds - 0.5),
    );
  });
