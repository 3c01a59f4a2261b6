/*
 * Sells cheers of two kinds, each with its own limit and price. Limits and prices come from the
 * misc row and the number already bought from `bossInfo`, so nothing is counted here and each boss
 * update redraws the rest. A click goes from button to kind, then through the limit and the price
 * to the request.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { NodeUtils } from "@/foundation/picture/NodeUtils";
import { getTimeDesc, TimeType } from "@/foundation/text/DurationText";
import { hear, playClick, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { ItemPto } from "@/home/items/ItemPto";
import { priceOf } from "../parts/habits";
import { cheerText } from "./cheerText";
import { LegionBossPto } from "./LegionBossPto";
import { CHEERS, CheerKind } from "./rows";

const USED_UP = { [CheerKind.Coin]: "金币鼓舞次数已达上限", [CheerKind.Gold]: "元宝鼓舞次数已达上限" };

/** Cheers of this kind that the player may still buy. */
function cheersLeft(kind: CheerKind) {
  // The same field name is read twice: in the misc row it is the limit, in the boss record the
  // number bought. A limit of 5 with 2 bought leaves 3. Before a record has come, nothing counts
  // as bought.
  const { times } = CHEERS[kind];
  return LegionBossPto.legionBossMisc[times] - (LegionBossPto.bossInfo?.[times] ?? 0);
}

/**
 * Spread as arguments into both the check of the player's items and the price label, so what is
 * shown and what is checked can't differ.
 */
const cheerPrice = (kind: CheerKind) => priceOf(LegionBossPto.legionBossMisc[CHEERS[kind].cost]);

/** Where a member buys a cheer for all who fight the boss. */
export class LegionBossBuffView extends Popup {
  @BindView(Label) private lblCheer!: Label;
  @BindView(Label) private lblTime!: Label;
  @BindView(Label) private lblLeft!: Label;
  @BindView(Button) private btnCoin!: Button;
  @BindView(Button) private btnMoney!: Button;

  override onEnable() {
    hear(this, this.showCheersLeft, EventConfig.LEGION_BOSS_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    // The effect of a single cheer, not of those that last now; it stays the same while the view
    // is open.
    this.lblCheer.text = cheerText(1);
    this.lblTime.text = getTimeDesc(LegionBossPto.legionBossMisc.cheerKeepTime, TimeType.TIME_2);
    this.showCheersLeft();
  }

  override onClickHandler(button: Button) {
    playClick();
    const kind = this.kindOf(button);
    // The limit comes before the price, so a player who has used up a kind hears of that and not
    // of missing items.
    if (cheersLeft(kind) <= 0) showTips(USED_UP[kind]);
    else if (ItemPto.checkItemEnough(...cheerPrice(kind)) && LegionBossPto.rpc_server_legion_boss_cheer(kind))
      this.closeView();
  }

  private showCheersLeft() {
    // Both kinds share one total, while each button below turns gray by its own count.
    this.lblLeft.text = `${cheersLeft(CheerKind.Coin) + cheersLeft(CheerKind.Gold)}次`;
    for (const button of [this.btnCoin, this.btnMoney]) {
      const kind = this.kindOf(button);
      button.node.getComponentInChildren(PriceLabel)?.show(...cheerPrice(kind));
      NodeUtils.setGray(button.node, cheersLeft(kind) <= 0);
    }
  }

  private kindOf(button: Button) {
    // Whatever isn't the coin button counts as gold, so a third button in this view would need a
    // case of its own here.
    return button === this.btnCoin ? CheerKind.Coin : CheerKind.Gold;
  }
}
