/*
 * Turns several of one item into another by a recipe. `initView` finds the recipe and its price,
 * and the picker's amount then drives both the price shown and the order. What is held is read
 * anew whenever the limit is worked out, and once more before the request leaves.
 */
import { Button } from "@/engine/components/Button";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { AmountPicker } from "@/foundation/widget/AmountPicker";
import { Popup } from "@/foundation/widget/frames/Popup";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { closeWhenDone } from "@/startup/rpc/closeWhenDone";
import { ItemPto } from "../ItemPto";
import type { ItemInfo } from "../protocol";
import { recipes } from "../recipes";
import { ItemHead } from "./ItemHead";

/** Composes an item from another one. */
export class ItemComposeView extends Popup {
  @BindView(ItemHead) private head!: ItemHead;
  @BindView(AmountPicker) private picker!: AmountPicker;
  @BindView(PriceLabel) private cost!: PriceLabel;
  @BindView(Button) private btnSure!: Button;

  /**
   * Key of the recipe, which the request carries in place of the item's id.
   */
  private recipe = 0;
  /** What one takes. */
  private price: ItemInfo = { id: 0, amount: 0 };

  override onLoad() {
    super.onLoad();
    this.picker.picked.on(() => this.showPrice());
    this.cost.showHeld = true;
  }

  override initView(entry: ViewInfo, itemId: number) {
    super.initView(entry, itemId);
    this.recipe = ItemPto.getComposeFragmentId(itemId) ?? 0;
    // Takes the first cost of the recipe; a recipe must exist for the item, since its row is read
    // without a check.
    [this.price] = rewardsToArray(recipes()[this.recipe].costItem);
    this.head.show(itemId);
    const { id, amount } = this.price;
    // As many as the holdings pay for: with 7 held and 3 for each, 7 / 3 rounds down to 2. It is a
    // function, so the limit can follow a change of the holdings.
    this.picker.setLimits(1, () => Math.floor(ItemPto.getItemCounts(id) / amount));
    // Comes after the limits, because the price is multiplied by the picker's amount.
    this.showPrice();
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnSure) return;
    playClick();
    const { id, amount } = this.price;
    const count = this.picker.amount;
    // The picker begins at 1 even for a player who cannot pay for one, so the whole price is
    // checked before the request.
    if (ItemPto.checkItemEnough(id, amount * count))
      closeWhenDone(this, ItemPto.rpc_server_item_compose(this.recipe, count));
  }

  private showPrice() {
    this.cost.show(this.price.id, this.price.amount * this.picker.amount);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    ITEM_COMPOSE_VIEW: ItemComposeView;
  }
}
