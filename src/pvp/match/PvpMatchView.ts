/*
 * Runs the arena's main screen on the state that MatchPto holds. Opening it sends the requests and
 * draws what is already there; the listeners set in onEnable redraw the clock, the purse, the
 * challengers or the top three when their event comes. A refresh passes from the button through
 * offerRefresh, which asks for payment if there is a price, to refresh, which raises _refreshFlag.
 * The next list of challengers reads that flag and lowers it.
 */
import { BattleType } from "@/battle/BattleType";
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { engine } from "@/engine/Engine";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { tableRow } from "@/foundation/service/tables";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { BaseView } from "@/foundation/view/BaseView";
import { followDot, hear, openView, playClick, showRules, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { ResItem } from "@/foundation/widget/items/ResItem";
import { askToPay } from "@/home/items/askToPay";
import { ItemId } from "@/home/items/ItemId";
import { BasicPto } from "@/home/player/BasicPto";
import { offerTicket } from "../offerTicket";
import { Rank_Type } from "../Rank_Type";
import { SkipfightPto } from "../SkipfightPto";
import { MatchClock } from "./MatchClock";
import { MatchPanels } from "./MatchPanels";
import { MatchPto } from "./MatchPto";

/** The arena of matched fights: whom the player may challenge, with what, and until when. */
export class PvpMatchView extends BaseView {
  @BindView(MatchClock) private lblTime!: MatchClock;
  @BindView(MatchPanels) private nodeView!: MatchPanels;
  @BindView(ResItem) private res!: ResItem;
  @BindView(Button) private btnRefresh!: Button;
  @BindView(Label) private lblFree!: Label;
  @BindView(PriceLabel) private nodeCost!: PriceLabel;
  @BindView(Button) private btnTick!: Button;
  @BindView() private tick!: Node;
  @BindView(Button) private btnTips!: Button;
  @BindView(Button) private btnRank!: Button;
  @BindView(Button) private btnReward!: Button;
  @BindView(Button) private btnReport!: Button;
  @BindView(Button) private btnBack!: Button;
  @BindView() private red!: Node;

  /** Whether the next challengers answer a refresh, and so appear one after another. */
  private _refreshFlag = false;

  override onLoad() {
    super.onLoad();
    this.res.setIcon(ItemId.PVPZL);
    // The text goes along with the callback and arrives in offerTicket as soldOut.
    this.res.bindCallBack(offerTicket, this, "已达到累积次数上限，无法继续购买");
    followDot(this, RedDotConfig.MATCH_LOG, this.red);
  }

  override onEnable() {
    const events = EventManager.Instance;
    events.on(EventConfig.UPATE_MATCH_SEASON_INFO, () => this.lblTime.countDown(), this);
    events.on(EventConfig.UPATE_MATCH_USER_INFO, this.showPurse, this);
    events.on(EventConfig.UPATE_MATCH_FIGHT_LIST, this.showChallengers, this);
    events.on(EventConfig.UPATE_MATCH_TOP3_LIST, () => this.nodeView.showTop(), this);
    hear(this, this.showSkip, EventConfig.SKIP_FIGHT_UPDATE, EventConfig.PLAYER_GRADE_UP);
  }

  /** The hub, which says `fromCopy`, has just asked for the season itself. */
  override initView(entry?: ViewInfo, params?: { fromCopy?: boolean }) {
    super.initView(entry, params);
    // Reset before the requests go out, so that their answers are not drawn with a value left from
    // an earlier opening.
    this.nodeView.initTop = false;
    // Coming from the hub, a second request for the season would only repeat the one just sent.
    if (!params?.fromCopy) MatchPto.rpc_server_match_info();
    this.showPurse();
    this.lblTime.countDown();
    this.keepFresh(() => MatchPto.rpc_server_match_fight_list(), EventConfig.FORCE_UPDATE);
    this.lblTime.askAtNextTurn();
    this.showSkip();
  }

  private showPurse() {
    const { userInfo } = MatchPto;
    // Before the first user info there is nothing to count, so the labels stay as they are until
    // its event calls this again.
    if (!userInfo) return;
    const price = MatchPto.getRefreshCost();
    this.res.setCounts(userInfo.tili);
    // The sign of the price decides: 0 shows the free count, above 0 shows the cost, and a
    // negative price hides both. With a price of 20, lblFree is hidden and nodeCost shows 20.
    this.lblFree.node.active = price === 0;
    this.lblFree.text = `免费次数: ${userInfo.refrechCnt}`;
    this.nodeCost.node.active = price > 0;
    if (price > 0) this.nodeCost.show(ItemId.yuanbao, price);
  }

  private showChallengers() {
    // The flag is read here and once more below, so it may be cleared only after both.
    this.nodeView.showChallengers(this._refreshFlag);
    // The second half of a double tap would send the new ones away unseen.
    if (this._refreshFlag) engine.touches.ground.change(this.node.worldBox);
    // One refresh accounts for one list; a later list that no refresh asked for is shown without
    // the flag.
    this._refreshFlag = false;
  }

  private showSkip() {
    const row = tableRow<{ skipLevel?: number }>(TableConfig.INFO_BATTLE_TYPE, BattleType.PvPMatch);
    // With a skipLevel of 20, grade 19 hides the switch and grade 20 shows it. A missing player
    // counts as grade 0, and a missing row or level as 0, which shows the switch to everyone.
    this.btnTick.node.active = (BasicPto.playerInfo?.grade ?? 0) >= (row?.skipLevel ?? 0);
    this.tick.active = SkipfightPto.getSkipFight(BattleType.PvPMatch) === 1;
  }

  override onClickHandler(button: Button) {
    // A negative cost means that no price can be offered. Leaving here keeps it away from
    // offerRefresh, which tells only 0 from the rest, and also skips the click sound.
    if (button === this.btnRefresh && MatchPto.getRefreshCost() < 0) {
      showTips("数据有问题");
      return;
    }
    if (button === this.btnRefresh) this.offerRefresh();
    else if (button === this.btnTick) SkipfightPto.toggle(BattleType.PvPMatch);
    else if (button === this.btnTips) showRules(TextConfig.MATCH);
    else if (button === this.btnRank) JumpViewUtils.gotoRank(Rank_Type.MATCH);
    else if (button === this.btnReward) openView(ViewConfig.PVP_MATCH_REWARD);
    else if (button === this.btnReport) openView(ViewConfig.PVP_MATCH_REPORT);
    else if (button === this.btnBack) this.closeView();
    playClick();
  }

  private offerRefresh() {
    // A free refresh goes out at once, without a question.
    if (MatchPto.getRefreshCost() === 0) {
      this.refresh();
      return;
    }
    // A function and not a value, so that the amount is read from MatchPto when the question is
    // put and not when the button was tapped.
    const price = () => ({
      id: ItemId.yuanbao,
      amount: MatchPto.getRefreshCost(),
      question: "是否花费%s刷新挑战列表?",
    });
    // No price is returned when saysIdle() gives a truthy result, and so there is nothing to ask.
    // The payment must lead to this class's refresh and not straight to the request, or
    // _refreshFlag would stay down and the new challengers would be shown like any other list.
    askToPay(
      () => (MatchPto.saysIdle() ? undefined : price()),
      () => this.refresh(),
      EventConfig.UPATE_MATCH_USER_INFO,
      MatchPto.rpc_server_match_refresh,
    );
  }

  /**
   * Sends the request and returns whether it went out, which askToPay receives as the result of
   * its callback.
   */
  private refresh() {
    const isSent = MatchPto.rpc_server_match_refresh();
    // A call that was not sent must not lower a flag raised by an earlier one whose list is still
    // awaited: true stays true when isSent is false.
    this._refreshFlag ||= isSent;
    return isSent;
  }
}

/**
 * Adds PVP_MATCH to the interface ViewClasses by declaration merging, which ties that name to this
 * class for the type checker.
 */
declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    PVP_MATCH: PvpMatchView;
  }
}
