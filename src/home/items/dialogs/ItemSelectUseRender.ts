/*
 * Lets the player raise or lower the number of boxes spent on one choice. The number lives in
 * `ItemPto.selectMap`, shared by the rows of the dialog, and not in the row. Each change is
 * written there first and then announced, so that the dialog can draw the new total.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { ItemPto } from "../ItemPto";
import { type Choice, chosenBoxes } from "./choices";

/** One thing that a box offers, and how many boxes the player opens for it. */
export class ItemSelectUseRender extends ListItem {
  @BindView(ItemBase) private item!: ItemBase;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblCount!: Label;
  @BindView(Button) private btnAdd!: Button;
  @BindView(Button) private btnSub!: Button;

  private boxId = 0;

  /** Shows what one box of this kind gives. */
  updateData({ key, value }: Choice, boxId: number) {
    this.boxId = boxId;
    this.item.updateData(key, value);
    this.lblName.text = ItemPto.nameOf(key);
    this.lblCount.text = String(this.count);
  }

  override onClickHandler(button: Button) {
    playClick();
    // Compares the sum over all rows with the boxes held, not this row's own number: with 2 boxes,
    // one chosen here and one in another row, a further press does nothing.
    if (button === this.btnAdd && chosenBoxes() < ItemPto.getItemCounts(this.boxId))
      this.choose(this.count + 1);
    if (button === this.btnSub && this.count > 0) this.choose(this.count - 1);
  }

  /** The server counts a box's contents from 1. */
  private get place() {
    // The first row has `listId` 0 and is sent as 1.
    return this.listId + 1;
  }

  /**
   * Read from the map at each call, so a row that is drawn again shows what was kept; a place that
   * is not in the map counts as 0.
   */
  private get count() {
    return ItemPto.selectMap?.get(this.place) ?? 0;
  }

  private choose(count: number) {
    // A count of 0 removes the entry, so that an empty map means that nothing is chosen; the
    // dialog relies on this before it sends.
    if (count) ItemPto.selectMap?.set(this.place, count);
    else ItemPto.selectMap?.delete(this.place);
    this.lblCount.text = String(count);
    // Must follow the change of the map, from which the listener takes its sum.
    EventManager.Instance.emit(EventConfig.ITEM_SELECT_USE_UPDATE);
  }
}
