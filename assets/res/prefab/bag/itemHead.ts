import { type NodeSettings, type NodeSpec, node, use } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { itemCell } from "@/foundation/kit/items";
import { ItemHead } from "@/home/items/ItemHead";

/** Card with an item, its name and what it is for: bind it as `ItemHead`. */
export function itemHead(name: string, { width = 580, ...place }: NodeSettings = {}): NodeSpec {
  const left = 164 - width / 2;
  const words = width - 190;
  return node(
    name,
    { ...place, width, height: 164 },
    use(ItemHead),
    image("card", "card", { width, height: 164 }),
    itemCell("item", { x: 84 - width / 2 }),
    text("lblName", "", {
      x: left,
      y: 44,
      anchorX: 0,
      size: 28,
      bold: true,
      color: onPaper.title,
      fit: words,
    }),
    text("lblDesc", "", {
      x: left,
      y: 22,
      anchorX: 0,
      anchorY: 1,
      align: "left",
      wrap: words,
      color: onPaper.body,
    }),
  );
}
