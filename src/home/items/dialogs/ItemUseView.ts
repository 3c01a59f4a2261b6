/*
 * Asks for an amount of one item and sends the request to use it. The amount is bounded by what is
 * held and by what the item's row allows at once. `ItemBoxUseView` builds on it, changing the
 * closing words and adding the contents.
 */
import { Button } from "@/engine/components/Button";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { AmountPicker } from "@/foundation/widget/AmountPicker";
import { Popup } from "@/foundation/widget/frames/Popup";
import { closeWhenDone } from "@/startup/rpc/closeWhenDone";
import { ItemPto } from "../ItemPto";
import { ItemHead } from "./ItemHead";

/** Asks how many of an item the player wants to use. */
export class ItemUseView extends Popup {
  @BindView(ItemHead) private head!: ItemHead;
  @BindView(AmountPicker) private picker!: AmountPicker;
  @BindView(Button) private btnUse!: Button;

  /** What the player hears in the end; what a box held says enough. */
  protected readonly success: string = "使用成功";

  private itemId = 0;

  override initView(entry: ViewInfo, itemId: number) {
    super.initView(entry, itemId);
    this.itemId = itemId;
    // `||` and not `??`, because 0 means no limit just as a missing value does.
    const atOnce = ItemPto.getTable(itemId)?.usenum || Number.POSITIVE_INFINITY;
    this.head.show(itemId);
    // The smaller bound wins: 12 held and 5 allowed at once give 5. The holdings are read inside
    // the function, so the bound can fall or rise while the dialog is open.
    this.picker.setLimits(1, () => Math.min(ItemPto.getItemCounts(itemId), atOnce));
  }

  override onClickHandler(button: Button) {
    playClick();
    const { itemId } = this;
    const { amount } = this.picker;
    // The amount is checked only for the use button, since `||` stops at any other one.
    if (button !== this.btnUse || !ItemPto.checkItemEnough(itemId, amount)) return;
    closeWhenDone(this, ItemPto.rpc_server_item_use(itemId, amount, ""), this.success);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    ITEM_USE_VIEW: ItemUseView;
  }
}
