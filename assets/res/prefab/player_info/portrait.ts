import { type NodeSettings, type NodeSpec, node, use } from "@/engine/layout";
import { image } from "@/foundation/kit/basics";
import { SpineExtends } from "@/foundation/picture/SpineExtends";
import { Portrait } from "@/home/player/Portrait";

/** The whole figure of an avatar, on a pedestal at the node's place: bind it as `Portrait`. Full size is 480 × 440. */
export const portrait = (name: string, place: NodeSettings): NodeSpec =>
  node(
    name,
    place,
    use(Portrait),
    image("pedestal", "res/ui/scene/pedestal", { y: 4, scale: 0.8 }),
    image("body", "", { anchorY: 0 }),
    node("spine", { active: false }, use(SpineExtends)),
  );
