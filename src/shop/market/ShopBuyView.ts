/*
 * Asks how many of one offer to buy and sends the purchase. initView stores the offer and fills
 * the popup; after that, picks and item updates redraw the total, and new records of the shop
 * renew the limit. The offer's ver ties the popup to one set of goods, so it ends once the shop
 * holds another.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ShopType, ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { hear, playClick, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { AmountPicker } from "@/foundation/widget/AmountPicker";
import { Popup } from "@/foundation/widget/frames/Popup";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { ItemPto } from "@/home/items/ItemPto";
import { isSoldOut, mostOf, priceColor, type ShopOffer } from "./goods";
import { MarketPto } from "./MarketPto";

/** Lets the player choose how many of some goods to buy. */
export class ShopBuyView extends Popup {
  @BindView(ItemBase) private item!: ItemBase;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblDesc!: Label;
  @BindView(AmountPicker) private picker!: AmountPicker;
  @BindView(SpriteExtends) private iconRes!: SpriteExtends;
  @BindView(Label) private lblPrice!: Label;
  @BindView(Button) private btnSure!: Button;

  private offer: ShopOffer | undefined;

  /** The goods as the shop has them by now. */
  private get goods() {
    const [offered, type, ver] = this.offer!;
    const shop = MarketPto.getMarketInfo(type);
    // A pid is looked up only under the same ver. With no record, another ver or a missing pid,
    // the goods as offered stand in.
    return (shop?.ver === ver && shop.mps.find(({ pid }) => pid === offered.pid)) || offered;
  }

  override onLoad() {
    super.onLoad();
    this.picker.showMost = true;
    this.picker.picked.on(() => this.showTotal());
  }

  override onEnable() {
    // A change in the player's items can alter whether the total is covered, and so its colour.
    hear(this, this.showTotal, EventConfig.ITEM_UPDATE);
    hear(this, this.onRecord, EventConfig.MARKET_INFO_UPDATE);
  }

  override initView(entry?: ViewInfo, offer?: ShopOffer) {
    super.initView(entry, offer);
    // Stored before the limits are set, because the goods getter reads the offer.
    this.offer = offer;
    if (!offer) return;
    const [goods] = offer;
    const { cost, reward } = goods;
    const row = ItemPto.getTable(reward.id);
    this.item.updateData(reward.id, reward.amount);
    this.lblName.text = row?.name ?? "";
    this.lblDesc.text = row?.desc ?? "";
    this.iconRes.loadSpriteFrame(...UrlConfig.getItemSmallIconById(cost.id));
    // The upper limit is a function that reads the latest goods and the held currency at each
    // call, so a refresh of the picker takes in both.
    this.picker.setLimits(1, () => mostOf(this.goods, ItemPto.getItemCounts(cost.id)));
    this.showTotal();
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnSure || !this.offer) return;
    playClick();
    const [, type, ver] = this.offer;
    // Taken from the latest record, so stock that ran out while the popup was open is noticed
    // before anything is sent.
    const { goods } = this;
    const count = this.picker.amount;
    // The checks run in order: stock, then currency, then sending. At 30 each, a count of 4 asks
    // for 120. sendBuy returns false while the same purchase is on its way, and the popup then
    // stays open.
    if (isSoldOut(goods)) showTips("今日限购次数已用完");
    else if (
      ItemPto.checkItemEnough(goods.cost.id, goods.cost.amount * count, true, this.closeView, this) &&
      MarketPto.sendBuy(type, goods.pid, count, ver)
    )
      this.closeView();
  }

  /** There may be fewer left; once the shop has other goods, nobody would sell these any more. */
  private onRecord(shop: ShopType) {
    // Without an offer the type is undefined, which no shop's record matches.
    const [, type, ver] = this.offer ?? [];
    if (shop !== type) return;
    // MarketPto stores a record before it emits the event, so the ver read here is already the new
    // one.
    if (MarketPto.getMarketInfo(shop)?.ver === ver) this.picker.refresh();
    else this.end();
  }

  private showTotal() {
    if (!this.offer) return;
    const [{ cost }] = this.offer;
    const total = cost.amount * this.picker.amount;
    this.lblPrice.text = String(total);
    this.lblPrice.color = priceColor(ItemPto.getItemCounts(cost.id) < total);
  }
}

/**
 * Ties the key SHOP_BUY, with which MarketPto.choose opens this popup, to its class; it affects
 * types only.
 */
declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    SHOP_BUY: ShopBuyView;
  }
}
