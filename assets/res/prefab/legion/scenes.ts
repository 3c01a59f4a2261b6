import { Particles } from "@/engine/components/Particles";
import { type NodeSpec, node, use } from "@/engine/layout";
import { image } from "@/foundation/kit/basics";
import { bobbing, breathing, moving } from "@/foundation/kit/motion";
import { paintedHead } from "@/foundation/kit/stages";
import { ART, banner } from "./pieces";

// The camp and what stands and moves in it, for the heads and stages of the legion's screens.

/** The camp's clearing as the head of a popup, with things standing on it. */
export const campScene = (height: number, ...children: NodeSpec[]) => ({
  picture: `${ART}/bg_legion_02`,
  foot: 640,
  height,
  children,
});

/** A scene like `campScene` as the first child of a `popupView`. */
export const headOf = ({ children, ...scene }: ReturnType<typeof campScene>) =>
  paintedHead(scene, ...children);

/** A building of the camp, standing at x, y. */
export const landmark = (name: string, x: number, y: number, scale = 1) =>
  image(name, `${ART}/${name}`, { x, y: y - 20 * scale, anchorY: 0, scale });

/** Light that comes and goes behind something. */
export const halo = (x: number, y: number, size: number) =>
  moving(image("halo", "glow", { x, y, width: size, height: size }), breathing);

/** Sparks that rise from an area. */
export const sparks = (x: number, y: number, width: number, count: number) =>
  node(
    "sparks",
    { x, y },
    use(Particles, {
      picture: `${ART}/spark`,
      count,
      rate: count / 2.4,
      life: [1.4, 2.4],
      area: [width, 20],
      angle: [75, 105],
      speed: [50, 130],
      scale: [1, 0.2],
    }),
  );

/** The banner "imgChosen" held high, as the hero of a stage. */
export const chosenBanner = (y: number, size: number) => [
  halo(0, y, 2 * size),
  moving(banner("imgChosen", size, { y }), bobbing(y)),
];
