/*
 * Shows one of the growth gifts, picked by the type given on opening, with its level, price, buy
 * button and ladder of rungs. What the gift looks like comes from GROWTH_KINDS, and what the
 * player has reached, bought and taken comes from GiftGrowPto. `initView` sets up what stays fixed
 * for a type, while `show` repaints what the server can change.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { fillList, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { PayPto } from "@/startup/pay/PayPto";
import { clearNews } from "../common/news";
import { OfferView } from "../common/OfferView";
import { priceOf } from "../common/rows";
import { DevelopmentItem } from "./DevelopmentItem";
import { GiftGrowPto } from "./GiftGrowPto";
import { GROWTH_KINDS } from "./growthKinds";
import { rungInView } from "./rungs";

/** One growth gift: its ladder of free and paid rewards, and the button that buys the paid ones. */
export class DevelopmentGiftView extends OfferView {
  @BindView(SpriteExtends) private imgTitle!: SpriteExtends;
  @BindView(Label) private lblLevel!: Label;
  @BindView(Button) private btnBuy!: Button;
  @BindView(Label) private lblPrice!: Label;
  @BindView(List) private list!: List;

  protected readonly events = [EventConfig.DEVELOP_GIFT_UPDATE];

  private type = 1;

  /**
   * Built from the type, so type 2 reads `product_id_type_2`; empty when the table names no such
   * product.
   */
  private get productId() {
    return GiftGrowPto.getPayId(this.type) ?? "";
  }

  override initView(entry?: ViewInfo, type = 1) {
    // The type must be a key of GROWTH_KINDS, 1 to 4, since taking fields from a missing entry
    // throws.
    const { tipDot, seenFlag, title, painting } = GROWTH_KINDS[type];
    this.type = type;
    // It may have shown another gift until now.
    this.list.numItems = 0;
    // Called after the type is set and the list emptied, so that a `show` run from within it would
    // already paint the new gift and count as a first look.
    super.initView(entry, type);
    clearNews(tipDot, seenFlag);
    this.imgTitle.loadSpriteFrame(title, UrlConfig.GIFT_PACK_ATLAS);
    this.imgScene.loadSpriteFrame(painting, UrlConfig.GIFT_PACK_ATLAS);
    this.lblPrice.text = priceOf(this.productId);
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnBuy) return;
    playClick();
    PayPto.createOrder(this.productId);
  }

  protected show() {
    const { type } = this;
    const { measure, unit } = GROWTH_KINDS[type];
    const rungs = GiftGrowPto.getGiftInfos(type) ?? [];
    // Must be read before `fillList` below, which gives the list its rows; afterwards the count no
    // longer tells a first look from a repaint.
    const isFirstLook = !this.list.numItems;
    this.lblLevel.text = `${measure}：${GiftGrowPto.curLevel(type)}${unit}`;
    this.btnBuy.node.active = !GiftGrowPto.isBuy(type);
    fillList(this.list, DevelopmentItem, rungs, (row, rung) => row.updateData(rung, type));
    // Later it stays where the player reads: he may claim in any order.
    if (isFirstLook) this.list.scrollTo(rungInView(rungs));
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    DEVELOP: DevelopmentGiftView;
  }
}
