import { type NodeSpec, use } from "@/engine/layout";
import { itemStage } from "@/foundation/kit/stages";
import { ItemHead } from "@/home/items/dialogs/ItemHead";

/** The head of a dialog of this width about one item: bind "head" as `ItemHead`. */
export function itemHead(width = 640): NodeSpec {
  const head = itemStage(width);
  head.components.push(use(ItemHead));
  return head;
}
