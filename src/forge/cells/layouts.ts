import { type NodeSettings, type NodeSpec, node, use } from "@/engine/layout";
import { image, levelLabel, text } from "@/foundation/kit/basics";
import { CELL } from "@/foundation/kit/items";
import { BoxEquipItem } from "./BoxEquipItem";
import { BoxItem } from "./BoxItem";

const WHOLE_CELL = { width: CELL, height: CELL };
const ICON = { width: 80, height: 80 };
const LEVEL = { x: 48, y: -39, anchorX: 1, bold: true, outline: 5 };

/** The cell of a magical or a general, which code gives its size: bind it as `BoxItem`. */
export const boxItem = (name: string, place: NodeSettings = {}): NodeSpec =>
  node(
    name,
    { ...WHOLE_CELL, ...place },
    use(BoxItem),
    node("actNode", WHOLE_CELL),
    image("bgImg", "", WHOLE_CELL),
    image("img", "", { width: 96, height: 96 }),
    image("maImg", "", { ...ICON, y: 3 }),
    image("frameImg", "", WHOLE_CELL),
    levelLabel("lv", { ...LEVEL, size: 22 }),
    image("typeFight", "class_1", { x: -46, y: 46, scale: 0.8 }),
  );

/** The cell of a magical that a general carries, of this size: bind it as `BoxEquipItem`. */
export const boxEquipItem = (
  name: string,
  { size, ...place }: NodeSettings & { size: number },
  ...parts: (NodeSpec | ReturnType<typeof use>)[]
): NodeSpec =>
  node(
    name,
    { ...WHOLE_CELL, scale: size / CELL, ...place },
    use(BoxEquipItem),
    node("actNode", WHOLE_CELL),
    image("bgImg", "cell_empty_ink", WHOLE_CELL),
    image("img", "", ICON),
    text("lv", "", { ...LEVEL, size: 30 }),
    ...parts,
  );
