import type { BagItemRow } from "./bag/BagItemRow";
import { ItemPto } from "./ItemPto";
import type { ItemInfo } from "./protocol";

/** An item with its row of the design table. */
export class ItemData {
  readonly id: number;
  readonly amount: number;
  /** Nothing when the table lacks the item. */
  readonly table?: BagItemRow;

  constructor({ id, amount }: ItemInfo) {
    this.id = id;
    this.amount = amount;
    this.table = ItemPto.getTable(id);
    if (!this.table) console.warn("can not find item:", id);
  }
}
