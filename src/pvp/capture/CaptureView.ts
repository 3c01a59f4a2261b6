/*
 * Shows the player's siege standing and leads on to the search, the records, the ranks and the
 * rules. Opening the view asks the server for fresh numbers but draws at once from what PvpPto
 * holds. Each later PVP_UPDATE_INFO event draws them again through show. The search price is read
 * only on opening, as it comes from the design table and not from the server's answer.
 */
import { BattleManager } from "@/battle/BattleManager";
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { BaseView } from "@/foundation/view/BaseView";
import { hear, openView, playClick, showRules } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { ResItem } from "@/foundation/widget/items/ResItem";
import { ItemId } from "@/home/items/ItemId";
import { Rank_Type } from "../Rank_Type";
import { PvpPto } from "./PvpPto";

/** Before the enemy's walls: how the player stands in the sieges, and the search for the next city. */
export class CaptureView extends BaseView {
  @BindView(ResItem) private res!: ResItem;
  @BindView(Label) private lblScore!: Label;
  @BindView(ProgressBar) private barWins!: ProgressBar;
  @BindView(PriceLabel) private cost!: PriceLabel;
  @BindView(Button) private btnSearch!: Button;
  @BindView(Button) private btnRecord!: Button;
  @BindView(Button) private btnRank!: Button;
  @BindView(Button) private btnTips!: Button;
  @BindView(Button) private btnClose!: Button;
  @BindView() private redRecord!: Node;

  override onEnable() {
    // PvpPto emits this event for new standings and also for a changed report flag, so show covers
    // the red dot too.
    hear(this, this.show, EventConfig.PVP_UPDATE_INFO);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.keepFresh(() => PvpPto.rpc_server_pvp_info());
    const cost = PvpPto.getCost();
    // A free search has no price item, so the resource display falls back to jinBi while the price
    // itself is hidden.
    this.res.setResType(cost?.[0] ?? ItemId.jinBi);
    this.cost.node.active = cost !== undefined;
    if (cost) this.cost.show(...cost);
    // Draws without waiting for the answer; before the first one both wins and score are 0.
    this.show();
  }

  private show() {
    const { score, winCnt } = PvpPto.getPvpInfo();
    // The fallback of 1 keeps the division below valid when the table row is absent.
    const most = PvpPto.misc?.dailyWinCnt ?? 1;
    this.lblScore.text = getNumberSimplify(score);
    // The bar takes a fraction and its label the plain counts: 3 wins of 5 give 0.6 and 3/5.
    this.barWins.progress = winCnt / most;
    this.barWins.node.getComponentInChildren(Label)!.text = `${winCnt}/${most}`;
    this.redRecord.active = PvpPto.logRedFlag;
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnSearch) BattleManager.Instance.gotoPvPSiege();
    else if (button === this.btnRecord) openView(ViewConfig.CAPTURE_RECORD);
    else if (button === this.btnRank) JumpViewUtils.gotoRank(Rank_Type.PVP);
    else if (button === this.btnTips) showRules(TextConfig.PVP);
    else if (button === this.btnClose) this.closeView();
  }
}
