import { type NodeSettings, type NodeSpec, node, use } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { BoxItem } from "./BoxItem";

/** The cell of a magical, 116 wide: bind it as `BoxItem`. */
export const boxItem = (name: string, place: NodeSettings = {}): NodeSpec =>
  node(
    name,
    { width: 116, height: 116, ...place },
    use(BoxItem),
    image("bgImg", "", { width: 116, height: 116 }),
    image("maImg", "", { width: 74, height: 74 }),
    image("frameImg", "", { width: 116, height: 116 }),
    text("lv", "", { x: 46, y: -38, anchorX: 1, bold: true, outline: 5 }),
    image("typeFight", "class_1", { x: -46, y: 46, scale: 0.8 }),
  );
