/*
 * Offers a missing item for sale in the amount the player needs. The opener passes the item, the
 * number missing and a key for what follows the purchase; these set the range and the start of the
 * picker. Each pick redraws text and price, and the sure button checks the whole price before it
 * sends the order with the key.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { standClear } from "@/foundation/dialog/standClear";
import { tableRow } from "@/foundation/service/tables";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { AmountPicker } from "@/foundation/widget/AmountPicker";
import { Popup } from "@/foundation/widget/frames/Popup";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { MarketPto } from "@/shop/market/MarketPto";
import { closeWhenDone } from "@/startup/rpc/closeWhenDone";
import { ItemPto } from "../ItemPto";
import type { ItemInfo } from "../protocol";

/** What is to be bought, and what the purchase is for: a key of `FastBuyConfig`, or "". */
export interface FastBuyParams {
  itemId: number;
  fastBuyKey: string;
  /**
   * How many are missing; the picker starts there, and 0 is allowed.
   */
  counts: number;
}

/** The most that one purchase offers, unless the player needs more. */
const MOST = 100;

/** Sells the player what is missing, at once. */
export class ItemFastBuyView extends Popup {
  @BindView(ItemBase) private item!: ItemBase;
  @BindView(Label) private lblDesc!: Label;
  @BindView(AmountPicker) private picker!: AmountPicker;
  @BindView(PriceLabel) private cost!: PriceLabel;
  @BindView(Button) private btnSure!: Button;

  private itemId = 0;
  private fastBuyKey = "";
  /** What one costs. */
  private price: ItemInfo | undefined;

  override onLoad() {
    super.onLoad();
    this.picker.picked.on(() => this.showPrice());
  }

  override initView(entry: ViewInfo, { itemId, fastBuyKey, counts }: FastBuyParams) {
    super.initView(entry, { itemId, fastBuyKey, counts });
    this.itemId = itemId;
    this.fastBuyKey = fastBuyKey;
    const row = tableRow<{ costItem: Record<string, number> }>(TableConfig.INFO_MARKET_FAST_BUY, itemId);
    // Takes the last cost of the row. Without a row the price stays undefined: no cost is drawn
    // and the sure button sends nothing.
    this.price = rewardsToArray(row?.costItem).at(-1);
    this.item.updateData(itemId, 0);
    // What goes on by itself afterwards needs all that is missing.
    const least = fastBuyKey ? Math.max(1, counts) : 1;
    // With a key and 3 missing the range is 3 to 100, starting at 3; without a key it goes down to
    // 1. With 150 missing the upper end rises to 150, since 100 would not cover the need. With 0
    // missing the `Math.max` above keeps the lower end at 1.
    this.picker.setLimits(least, () => Math.max(MOST, counts), counts);
    this.showPrice();
    standClear(this.node, this.btnSure.node);
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button !== this.btnSure || !this.price) return;
    const { amount } = this.picker;
    // Checks the price of the whole amount, as the picker's limits know nothing of what the player
    // can pay.
    if (ItemPto.checkItemEnough(this.price.id, this.price.amount * amount))
      closeWhenDone(this, MarketPto.rpc_server_market_fast_buy(this.itemId, amount, this.fastBuyKey));
  }

  /**
   * Runs at the opening and after each pick, so it relies on `itemId`, `price` and the limits
   * being set before.
   */
  private showPrice() {
    const { amount } = this.picker;
    this.lblDesc.text = `购买${ItemPto.nameOf(this.itemId)}x${amount}`;
    if (this.price) this.cost.show(this.price.id, this.price.amount * amount);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    ITEM_FAST_BUY: ItemFastBuyView;
  }
}
