import { ClipAnimation } from "@/engine/components/ClipAnimation";
import { type NodeSpec, node, use } from "@/engine/layout";
import { SPIN } from "@/forge/talent/TalentCycle";
import { image } from "@/foundation/kit/basics";
import { glide, moving, turning } from "@/foundation/kit/motion";

const ART = "res/ui/forge";

/** On a draw the rings swing round once, each the other way. */
const rings = () =>
  node(
    "rings",
    {},
    use(ClipAnimation, {
      tracks: [
        { path: "inner", angle: glide(0, SPIN, 58, 58 + 720, "sineInOut") },
        { path: "outer", angle: glide(0, SPIN, 0, -360, "sineInOut") },
      ],
    }),
    image("inner", `${ART}/ring_inner`, { angle: 58 }),
    image("outer", `${ART}/ring_outer`, { y: -8 }),
  );

/** The sphere that draws talents, around its heart. */
export const armillary = (): NodeSpec[] => [
  moving(image("rays", "rays_white", { width: 620, height: 620, tint: 0xbfe8ff, opacity: 130 }), turning(90)),
  image("stand", `${ART}/stand`),
  moving(image("globe", `${ART}/globe`), turning(60)),
  image("rim", `${ART}/rim`),
  rings(),
];
