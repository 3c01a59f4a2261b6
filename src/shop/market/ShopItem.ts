/*
 * Draws one row of goods and passes presses on to MarketPto.choose. updateData stores the offer,
 * sets the look by whether the goods are sold out, a gift or free, and leaves the price to
 * showPrice. The row follows no events itself: ShopView calls updateData again when records or
 * items change.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import type { ShopType } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { dressButton } from "@/foundation/widget/buttonLook";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { ItemPto } from "@/home/items/ItemPto";
import { isFree, isGift, isSoldOut, priceColor, type ShopOffer } from "./goods";
import { MarketPto } from "./MarketPto";
import type { Goods } from "./protocol";

/** A niche of a shop: goods with their price, limit and discount. */
export class ShopItem extends ListItem {
  @BindView(Button) private btnGet!: Button;
  @BindView(ItemBase) private item!: ItemBase;
  @BindView(SpriteExtends) private light!: SpriteExtends;
  @BindView() private priceNode!: Node;
  @BindView(SpriteExtends) private discountLabel!: SpriteExtends;
  @BindView() private priceTag!: Node;
  @BindView(SpriteExtends) private iconRes!: SpriteExtends;
  @BindView(Label) private lblPrice!: Label;
  @BindView(Label) private itemName!: Label;
  @BindView(Label) private lblCount!: Label;
  @BindView() private imgSellOut!: Node;
  @BindView() private red!: Node;

  private offer!: ShopOffer;

  /** Shows goods of a shop's offer `ver`. */
  updateData(goods: Goods, type: ShopType, ver: number) {
    const { reward, amount, totalAmount } = goods;
    // An item without a table row gets an empty name and the light of quality 1.
    const { name = "", quality = 1 } = ItemPto.getTable(reward.id) ?? {};
    const isGone = isSoldOut(goods);
    // The ver travels with the goods, so that the buying popup can tell whether the shop still has
    // the same set.
    this.offer = [goods, type, ver];
    this.item.updateData(reward.id, reward.amount, true, isGone);
    this.itemName.text = name;
    this.light.node.active = !isGone;
    this.light.loadSpriteFrame(`light_${quality}`, UrlConfig.SHOP_ATLAS);
    // Needs both a total and something left: 3 left reads 限购：3, while goods without a total, or
    // sold out, show nothing.
    this.lblCount.text = totalAmount > 0 && amount > 0 ? `限购：${amount}` : "";
    this.imgSellOut.active = isGone;
    this.red.active = isGift(goods);
    this.btnGet.interactable = !isGone;
    // Sold out is tested first, so free goods that are gone turn grey, not gold.
    dressButton(this.btnGet, this.lblPrice, isGone ? "grey" : isFree(goods) ? "gold" : "jade");
    this.showPrice(goods);
  }

  /**
   * Does not look at which button was pressed; choose decides between taking the goods and opening
   * the popup.
   */
  override onClickHandler() {
    MarketPto.choose(this.offer);
    playClick();
  }

  private showPrice(goods: Goods) {
    const { cost, percent } = goods;
    const isPriced = !isFree(goods);
    // Sold-out goods never count as short of currency, whatever the player holds.
    const isShort = !isSoldOut(goods) && ItemPto.getItemCounts(cost.id) < cost.amount;
    this.priceTag.active = isPriced;
    // The discount shows only on priced goods below 100 percent.
    this.priceNode.active = isPriced && percent < 100;
    this.lblPrice.text = isPriced ? String(cost.amount) : "免费";
    this.lblPrice.node.x = isPriced ? 16 : 0;
    Object.assign(this.lblPrice, { color: priceColor(isShort), outline: 5, outlineColor: "#1C120C" });
    if (isPriced) this.iconRes.loadSpriteFrame(...UrlConfig.getItemSmallIconById(cost.id));
    // Reads the flag set above, so it must come after it. A percent of 80 loads txt_shop_08.
    if (this.priceNode.active)
      this.discountLabel.loadSpriteFrame(`txt_shop_0${percent / 10}`, UrlConfig.SHOP_ATLAS);
  }
}
