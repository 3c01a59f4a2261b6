import { type NodeSettings, type NodeSpec, node, use } from "@/engine/layout";
import { KIT } from "@/foundation/kit/basics";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";

/** A picture that code names as the design tables do; until then a frame of the kit, or nothing. */
export const tablePicture = (name: string, frame: string, place: NodeSettings): NodeSpec =>
  node(name, place, use(SpriteExtends, { picture: frame && `${KIT}/${frame}` }));
