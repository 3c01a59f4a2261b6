/*
 * Draws the popup in which a member buys the day's gift, and draws it again whenever the activity
 * score or the purchase changes. Drawing goes through show, which reads the present state from
 * LegionActivityPto and the figures from legionMisc, so the view keeps no copy that could grow
 * stale. A click only sends the purchase. The button gives way to the sold-out node once
 * giftBought is 1 and an event has called show again.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { followDot, hear, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { sortByQuality } from "@/foundation/widget/items/sortByQuality";
import { ItemPto } from "@/home/items/ItemPto";
import { priceOf } from "../parts/habits";
import { legionMisc } from "../rows";
import { LegionActivityPto } from "./LegionActivityPto";

/** The legion's gift of the day, whose price falls once the legion has been active enough. */
export class LegionGiftView extends Popup {
  @BindView(RewardStrip) private rewards!: RewardStrip;
  @BindView(Label) private lblRule!: Label;
  @BindView(ProgressBar) private barActive!: ProgressBar;
  @BindView(Label) private lblActive!: Label;
  @BindView(Button) private btnBuy!: Button;
  @BindView(PriceLabel) private cost!: PriceLabel;
  @BindView() private soldOut!: Node;
  @BindView() private buyRed!: Node;

  /**
   * Worked out anew at each read, so that the label and the click both follow the discount as it
   * stands at that moment. The result starts with the item id, followed by the amount.
   */
  private get price() {
    const { giftCost, giftDiscount } = legionMisc();
    return priceOf(LegionActivityPto.isGiftReduced ? giftDiscount : giftCost);
  }

  override onEnable() {
    hear(this, this.show, EventConfig.LEGION_GIFT_UPDATE, EventConfig.LEGION_ACTIVE_INFO_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    followDot(this, RedDotConfig.LEGION_MISSION_GIFT, this.buyRed);
    this.show();
  }

  override onClickHandler() {
    playClick();
    const [id, amount] = this.price;
    // Without enough of the item no request goes out. The amount sent is the most the player will
    // pay, which matters when the discount ends between this click and the server's handling of
    // it.
    if (ItemPto.checkItemEnough(id, amount)) LegionActivityPto.rpc_server_legion_active_buy_gift(amount);
  }

  private show() {
    const { giftItem, giftCost, giftDiscount, giftDiscountActive } = legionMisc();
    // Before the server has told, the score counts as 0 and giftBought is undefined. That is not
    // 1, so the view then offers the gift with an empty bar.
    const { active = 0, giftBought } = LegionActivityPto;
    const [[, full], [, reduced]] = [giftCost, giftDiscount].map(priceOf);
    this.rewards.show(sortByQuality(giftItem), giftBought === 1);
    this.lblRule.text = `军团活跃度达到${giftDiscountActive}，原价${full}元宝降至${reduced}元宝`;
    // A score of 150 against a threshold of 200 gives 0.75.
    this.barActive.progress = active / giftDiscountActive;
    this.lblActive.text = `${active}/${giftDiscountActive}`;
    this.cost.show(...this.price);
    this.btnBuy.node.active = giftBought !== 1;
    this.soldOut.active = giftBought === 1;
  }
}
