import { type NodeSettings, type NodeSpec, node } from "@/engine/layout";
import { image } from "@/foundation/kit/basics";
import { CELL } from "@/foundation/kit/items";

/** A player's head in its frame: bind its picture "img" as `SpriteExtends`. */
export const playerHead = (size: number, place: NodeSettings = {}): NodeSpec =>
  node(
    "head",
    { width: CELL, height: CELL, scale: size / CELL, ...place },
    image("frame", "cell_5", { width: CELL, height: CELL }),
    image("img", "", { width: 80, height: 80 }),
  );
