import { FighterFace } from "@/battle/view/FighterFace";
import { node, use } from "@/engine/layout";
import { image } from "@/foundation/kit/basics";
import { CELL } from "@/foundation/kit/items";

/** A framed head of this size: bind "face" as `FighterFace`. */
export const fighterFace = (size: number, y = 0) =>
  node(
    "face",
    { y, width: CELL, height: CELL, scale: size / CELL },
    use(FighterFace),
    image("imgHeadBg", "", { width: CELL, height: CELL }),
    image("quaFrame", "", { width: CELL, height: CELL }),
    // What a general wears on his head rises over the frame.
    image("imgHead", "", { width: 80, height: 80 }),
  );
