/*
 * Draws an offer from two sources, its config row and the count left in the entry, and sends the
 * exchange when tapped. `updateData` remembers the offer for `onClickHandler`, which checks the
 * round and the price afresh, as both may have changed since the drawing.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { playClick, setUsable, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { ItemPto } from "@/home/items/ItemPto";
import type { ACT_Id } from "../ACT_Id";
import { lastEntry } from "../rules";
import type { ExchangeEntry } from "../weekly/protocol";
import { type ExchangeRow, exchangeRow } from "../weekly/rows";
import { WeeklyActPto } from "../weekly/WeeklyActPto";
import { weeklyActs } from "../weekly/weeklyActs";
import { canExchange } from "../weekly/weeklyDots";
import { vaultLockText } from "./vaults";

/** One offer of an exchange. */
export class WeeklyActExchangeItem extends ListItem {
  @BindView(ItemBase) private item!: ItemBase;
  @BindView(Label) private itemName!: Label;
  @BindView(Label) private lblCount!: Label;
  @BindView(Label) private lblLock!: Label;
  @BindView(Label) private lblPrice!: Label;
  @BindView(SpriteExtends) private iconRes!: SpriteExtends;
  @BindView(Button) private btnGet!: Button;
  @BindView() private imgSellout!: Node;
  @BindView() private imgLock!: Node;
  @BindView() private getRed!: Node;

  /**
   * What a tap acts on; undefined until an offer with a config row has been shown.
   */
  private offer: { actId: ACT_Id; exchangeId: number; row: ExchangeRow } | undefined;

  /** Shows an offer of this activity. */
  updateData(actId: ACT_Id, { exchangeId, leftCnt }: ExchangeEntry) {
    const row = exchangeRow(exchangeId);
    // Set before the early return, so that a reused cell given an unknown id drops its former
    // offer and a tap does no more than click.
    this.offer = row && { actId, exchangeId, row };
    if (!row) return;
    const { hasVaults = false, verb } = weeklyActs[actId];
    const [good, price] = [lastEntry(row.good), lastEntry(row.cost)];
    const isSoldOut = leftCnt <= 0;
    const isOpen = WeeklyActPto.getRound(actId) >= row.roundLimit;
    // A locked offer keeps its price button where the activity has vaults, and a tap then tells
    // what opens it. Elsewhere the lock text takes the button's place. With a `roundLimit` of 3,
    // round 2 is locked and round 3 is open.
    const showsPrice = isOpen || hasVaults;
    this.item.updateData(good.id, good.amount);
    this.itemName.text = this.item.item?.name ?? "";
    this.lblCount.text = `限兑${leftCnt}次`;
    this.lblCount.node.active = !isSoldOut;
    this.imgSellout.active = isSoldOut;
    this.imgLock.active = !isOpen;
    this.lblLock.text = `第${row.roundLimit}轮${verb}开放`;
    this.lblLock.node.active = !showsPrice;
    this.btnGet.node.active = showsPrice;
    setUsable(this.btnGet, !isSoldOut);
    this.getRed.active = canExchange(actId, { exchangeId, leftCnt });
    this.iconRes.loadSpriteFrame(...UrlConfig.getItemSmallIconById(price.id));
    this.lblPrice.text = String(price.amount);
    // Red marks a price the player cannot pay: at a price of 50, holding 49 is red and holding 50
    // is white. A sold-out offer stays white whatever is held.
    this.lblPrice.color =
      !isSoldOut && ItemPto.getItemCounts(price.id) < price.amount ? "#ff0000" : "#FFFFFF";
  }

  override onClickHandler() {
    playClick();
    if (!this.offer) return;
    const { actId, exchangeId, row } = this.offer;
    const { id, amount } = lastEntry(row.cost);
    // The lock comes first, so a player who also lacks the items is told about the round. The
    // exchange is sent only once both checks have passed.
    if (WeeklyActPto.getRound(actId) < row.roundLimit) showTips(vaultLockText(row.roundLimit));
    else if (ItemPto.checkItemEnough(id, amount)) WeeklyActPto.exchange(actId, exchangeId);
  }
}
