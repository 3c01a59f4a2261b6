/*
 * Sells one newbie gift at a time, chosen from the list that GiftNewbiePto holds and described by
 * a row that GiftGrowPto looks up. A purchase only creates an order. When the server sends a
 * shorter list, its event is the one named in `events`, and `show` then paints the next gift or
 * ends the view.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { PayPto } from "@/startup/pay/PayPto";
import { productOf } from "@/startup/pay/product";
import { clearNews } from "../common/news";
import { OfferView } from "../common/OfferView";
import { priceOf } from "../common/rows";
import { GiftGrowPto } from "../growth/GiftGrowPto";
import { GiftNewbiePto } from "./GiftNewbiePto";

/** Sells the next of the newbie gifts, and closes after the last. */
export class NewPeopleGiftView extends OfferView {
  @BindView(RewardStrip) private itemList!: RewardStrip;
  @BindView(Button) private btnBuy!: Button;
  @BindView(Label) private lblPrice!: Label;

  protected readonly events = [EventConfig.NEW_PEOPLE_GIFT];

  /** What it sells now. */
  private productId = "";

  /**
   * Looked up anew on each read. The list is sorted ascending, so its head is the lowest id left;
   * an empty list or a missing row gives undefined.
   */
  private get gift() {
    return GiftNewbiePto.isBuyNewGift ? undefined : GiftGrowPto.newGiftTable(GiftNewbiePto.unboughtList[0]);
  }

  override onLoad() {
    super.onLoad();
    clearNews(RedDotConfig.ACTIVITY_NEW, CommonTipsConfig.NEW_RED);
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnBuy || !this.gift) return;
    playClick();
    PayPto.createOrder(this.gift.productId);
  }

  protected show() {
    if (!this.gift) return this.end();
    const { productId, bg } = this.gift;
    // Compared before the field is overwritten. The field is empty at the first showing, so
    // dependents close only when one product replaces another, not on a repaint of the same one.
    if (this.productId && productId !== this.productId) this.closeDependents();
    this.productId = productId;
    this.paint(bg);
    this.lblPrice.text = priceOf(productId);
    // Rewards run from the highest item id down; an unknown product gives an empty strip.
    this.itemList.show(rewardsToArray(productOf(productId)?.reward ?? {}).sort((a, b) => b.id - a.id));
  }
}
