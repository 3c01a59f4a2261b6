/*
 * Presents the item that draws are paid with and passes a press of the buy button on to the
 * market. The item's id is stored when the view opens, because the click handler receives only the
 * button.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { ItemPto } from "@/home/items/ItemPto";
import { MarketPto } from "@/shop/market/MarketPto";

/** Tells of the item that draws are paid with, and leads to where it is sold. */
export class RecruitBuyView extends Popup {
  @BindView(ItemBase) private item!: ItemBase;
  @BindView(Label) private lblDesc!: Label;
  @BindView(Button) private btnBuy!: Button;

  private itemId = 0;

  override initView(entry: ViewInfo, itemId: number) {
    super.initView(entry, itemId);
    // An item without a table row gets an empty title and description instead of an error.
    const { name = "", desc = "" } = ItemPto.getTable(itemId) ?? {};
    this.itemId = itemId;
    this.bg.setTitle(name);
    this.item.showHeld(itemId);
    this.lblDesc.text = desc;
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnBuy) return;
    playClick();
    // The popup closes before the purchase is offered, so the offer doesn't open on top of it.
    this.closeView();
    MarketPto.offerFastBuy({ itemId: this.itemId, fastBuyKey: "", counts: 1 });
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    RECRUIT_BUY_VIEW: RecruitBuyView;
  }
}
