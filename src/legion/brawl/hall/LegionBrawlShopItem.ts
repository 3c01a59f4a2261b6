/*
 * Draws one article of the brawl's shop and passes it on when clicked. `updateData` works out
 * whether the article is locked by score or sold out, and sets price, limit and marks accordingly.
 * It also keeps the goods and their `ver`, which a click hands to `MarketPto.choose`.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { TableConfig } from "@/foundation/config/TableConfig";
import { ShopType } from "@/foundation/config/ViewConfig";
import { tableRow } from "@/foundation/service/tables";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { isFree, isGift, isSoldOut } from "@/shop/market/goods";
import { MarketPto } from "@/shop/market/MarketPto";
import type { Goods } from "@/shop/market/protocol";
import { LegionBrawlPto } from "../LegionBrawlPto";

/** Something for sale in the brawl's shop. */
export class LegionBrawlShopItem extends ListItem {
  @BindView(ItemBase) private item!: ItemBase;
  @BindView(Label) private lblLimit!: Label;
  @BindView(Label) private lblLock!: Label;
  @BindView(PriceLabel) private cost!: PriceLabel;
  @BindView() private free!: Node;
  @BindView(Button) private btnBuy!: Button;
  @BindView() private buyRed!: Node;
  @BindView() private soldOut!: Node;

  private goods!: Goods;
  /**
   * Belongs to `goods`; the two are always set together, so a click never pairs an article with
   * the version of another offer.
   */
  private ver = 0;

  /** Shows goods of the offer `ver`, or the score that they still wait for. */
  updateData(goods: Goods, ver: number) {
    const { pid, cost, reward, amount, totalAmount } = goods;
    const row = tableRow<{ unlock: number }>(TableConfig.INFO_LEGION_BRAWL_PRODUCT_UNLOCK, pid);
    // Reaching the score is enough: with an unlock of 500, a score of 499 is locked and 500 is
    // open. Goods without a row need 0 and are open, even before the player's record has come.
    const isLocked = (LegionBrawlPto.lbu?.score ?? 0) < (row?.unlock ?? 0);
    const isGone = isSoldOut(goods);
    this.goods = goods;
    this.ver = ver;
    this.item.updateData(reward.id, reward.amount);
    // With a total of 5 and an amount of 2 it reads 3/5. A total of 0 or less counts as no limit.
    this.lblLimit.text = totalAmount > 0 ? `限购 ${totalAmount - amount}/${totalAmount}` : "不限购";
    // Sold out goes before locked, so goods that are both show only the sold-out mark.
    this.lblLock.text = isLocked && !isGone ? `${row?.unlock}积分解锁` : "";
    this.free.active = isFree(goods);
    // The price hides for free goods, yet it is still filled below, so a reused row holds no old
    // price.
    this.cost.node.active = !isFree(goods);
    this.cost.show(cost.id, cost.amount);
    this.btnBuy.node.active = !isLocked && !isGone;
    this.buyRed.active = isGift(goods);
    this.soldOut.active = isGone;
  }

  override onClickHandler() {
    playClick();
    MarketPto.choose([this.goods, ShopType.LEGION_BRAWL, this.ver]);
  }
}
