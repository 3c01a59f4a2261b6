/*
 * Fills the battle result panel from one fight record and turns presses, or a countdown that runs
 * out, into events for the rest of the game. Showing a result sets headline, rewards and deeds
 * first, then measures the scroll, and last offers the ways on that the result rules allow. The
 * fight's kind is kept, because presses arrive later without the record. Each way on ends in an
 * event: going on leaves the panel up, while leaving also hides it. A press, a new result or
 * hiding the panel stops the running countdown.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { SureTipView } from "@/foundation/dialog/SureTipView";
import { EventManager } from "@/foundation/service/EventManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { Tools } from "@/foundation/text/Tools";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { playClick, showTips } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ViewManager } from "@/foundation/view/ViewManager";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { ManeuverPto } from "@/pve/maneuver/ManeuverPto";
import { PvePto } from "@/pve/road/PvePto";
import { PvpPto } from "@/pvp/capture/PvpPto";
import { BattleType } from "../BattleType";
import { passStar } from "../flow/homecoming";
import { GamePto } from "../GamePto";
import { battleMisc } from "../map/rows";
import type { FightResultExt, FightResultRecord } from "../protocol";
import { rulesOf } from "../typeRules";
import { isWin } from "../wins";
import { BattleOverAvter } from "./BattleOverAvter";
import { BattleOverGeneralItem, type GeneralOutcome } from "./BattleOverGeneralItem";
import { BattleSkipFightOverItem } from "./BattleSkipFightOverItem";
import { ResultButtons } from "./ResultButtons";
import { ResultScroll } from "./ResultScroll";
import { signed, waysAfter } from "./resultRules";

/** The scroll's upper edge, and from its lower edge to the buttons. */
const TOP = 170;
const BUTTONS_BELOW = 110;
/** Seconds before midnight from which the defence war begins no fight. */
const DAY_END = 300;

/** The result of a fight that was fought: how it went, what it brought, and where to go from here. */
export class BattleOverView extends BaseComponent {
  @BindView() private panel!: Node;
  @BindView(ResultScroll) private result!: ResultScroll;
  @BindView(CellRack) private nodeGeneral!: CellRack;
  @BindView() private bossLa!: Node;
  @BindView(Label) private attackNum!: Label;
  @BindView() private yizhuResult!: Node;
  @BindView() private winLines!: Node;
  @BindView() private loseLine!: Node;
  @BindView(Label) private lblGetScore!: Label;
  @BindView(Label) private lblTotalHurt!: Label;
  @BindView() private nodePvp!: Node;
  @BindView(BattleOverAvter) private avterMine!: BattleOverAvter;
  @BindView(BattleOverAvter) private avterTarget!: BattleOverAvter;
  @BindView() private loseGo!: Node;
  @BindView(CellRack) private goNode!: CellRack;
  @BindView(ResultButtons) private buttons!: ResultButtons;
  @BindView(Button) private btnExit!: Button;
  @BindView(Button) protected btnNext!: Button;
  @BindView(PriceLabel) private nodeCost!: PriceLabel;
  @BindView(Label) private nextTime!: Label;

  /**
   * Set anew by each result; the press handler, the deeds and the ways on all read it from here.
   */
  private battleType = BattleType.PvEUnify;
  /** Seconds until the next fight begins by itself. */
  private countdown = 0;

  /** Shows the panel. */
  showBattleResult(result: FightResultRecord, generals: GeneralOutcome[], ext: FightResultExt): void {
    const { battleType, star } = result;
    // Stars alone do not decide: with a pass mark of 2, a stage fought to 1 star is lost.
    const isWon = isWin(result, passStar());
    const isStage = battleType === BattleType.PvEUnify;
    this.battleType = battleType;
    this.panel.active = true;
    FeatureLinks.guide?.firstFightExit();
    // This is the lowest stage id at which a next fight is offered at all, so the guide is told of
    // it only there and only after a victory.
    if (isStage && isWon && PvePto.nowPassId === PvePto.pveMiscInfo.next_show_lv)
      FeatureLinks.guide?.firstFightNext();
    // Other kinds pass undefined instead of a number; the scroll also drops the stars after a
    // defeat.
    this.result.showHeadline(
      result,
      isWon,
      isStage || rulesOf(battleType).gauge === "stars" ? star : undefined,
    );
    this.result.playMusic(isWon);
    this.result.showRewards(GamePto.getResultItems());
    this.showDeeds(generals, ext);
    this.winLines.active = isWon;
    this.loseLine.active = !isWon;
    this.loseGo.active = !isWon && (isStage || battleType === BattleType.Trial_MJ);
    // The cells are filled only when they show. An open shortcut leaves the fight with its jump
    // id, while a locked one only tells its reason and the panel stays.
    if (this.loseGo.active)
      this.goNode.show(battleMisc().fail_go, (cell, jumpId) =>
        cell.getComponent(BattleSkipFightOverItem)?.updateData(jumpId, () => this.leave(jumpId)),
      );
    // The height counts active lines only, so whatever switches lines on or off has to run before
    // this. Lines of 100 in all give 96 + 100 + 40 = 236, raised to 280; the scroll's middle is
    // then at 170 - 140 = 30 and the buttons at 170 - 280 - 110 = -220.
    const height = this.result.fit();
    this.result.node.y = TOP - height / 2;
    this.buttons.node.y = TOP - height - BUTTONS_BELOW;
    this.showWays(isWon, ext);
  }

  /** Hides the panel. */
  resetAll(): void {
    // A countdown left running could begin the next fight from a hidden panel.
    this.stopCountdown();
    this.panel.active = false;
  }

  override onClickHandler(button: Button) {
    const { battleType } = this;
    // Stopped before anything is decided, so that the countdown cannot begin a fight beside the
    // one the player chooses. Nothing here starts it again, even if the press is refused.
    this.stopCountdown();
    if (button === this.btnExit) this.leave();
    else if (battleType === BattleType.PvPSiege) this.searchNext();
    else if (
      battleType === BattleType.DefensePavilion &&
      Tools.getTodayTime(24) / 1000 - ServerTime.now() <= DAY_END
    ) {
      // With 240 seconds of the day left, 240 <= 300 refuses the fight: the panel stays as it is
      // and no click sounds.
      showTips("跨天前5分钟不能挑战");
      return;
    } else this.goOn();
    playClick();
  }

  /** What the player has done: the damage to a boss, the score of a duel, or how the generals have fared. */
  private showDeeds(generals: GeneralOutcome[], { totalDamage = 0, totalAddScore = 0 }: FightResultExt) {
    const { battleType } = this;
    const { isBoss = false } = rulesOf(battleType);
    const isDuel = battleType === BattleType.Maneuver;
    this.bossLa.active = isBoss;
    this.yizhuResult.active = battleType === BattleType.FightAlien;
    this.attackNum.text = this.lblTotalHurt.text = getNumberSimplify(totalDamage);
    // A score missing from the record counts as 0 and reads "+0".
    this.lblGetScore.text = signed(totalAddScore);
    // Own side first, then the opponent, matching the order of the two rows below. Without deltas
    // the duel's node stays hidden, and the generals do too.
    const duel = isDuel ? ManeuverPto.fightDeltas : undefined;
    this.nodePvp.active = duel !== undefined;
    if (duel) [this.avterMine, this.avterTarget].forEach((row, side) => void row.setItemData(duel[side]));
    // Entries without a positive gid are no generals and get no cell; a boss fight or a duel shows
    // none whatever came in.
    const shown = isBoss || isDuel ? [] : generals.filter(({ gid }) => gid > 0);
    this.nodeGeneral.node.active = shown.length > 0;
    this.nodeGeneral.show(knownBy(shown, "gid"), (cell, general) =>
      cell.getComponent(BattleOverGeneralItem)?.showGeneralInfo(general),
    );
  }

  private showWays(isWon: boolean, ext: FightResultExt) {
    const ways = waysAfter(this.battleType, isWon, ext);
    // The countdown switches the buttons off when it runs out, so each new result has to switch
    // them on again.
    this.buttons.interactable = true;
    this.buttons.show(ways, 2);
    // Only a search for another siege target has a price; after a revenge there is no next button
    // and so no cost.
    const cost = this.battleType === BattleType.PvPSiege && ways.next ? PvpPto.getCost() : undefined;
    this.nodeCost.node.active = cost !== undefined;
    if (cost) this.nodeCost.show(...cost);
    // Ends what an earlier result may have left running, also when this one has no countdown of
    // its own.
    this.stopCountdown();
    if (!ways.countdown) return;
    this.countdown = ways.countdown;
    // Written here as well, so that the full number shows before the first tick lowers it.
    this.nextTime.text = `${this.countdown}秒后自动挑战`;
    this.schedule(this.tick, 1);
  }

  /**
   * One function kept for the life of the component, so that unscheduling names the same one that
   * was scheduled. While another view is opening, covers this one or lies on top, a tick returns
   * early and the seconds stand still.
   */
  private readonly tick = () => {
    const views = ViewManager.Instance;
    // Whoever reads what a reward is has time, and so has who waits for the connection.
    if (views.isOpening || views.isCovered || views.getTopView()?.viewInfo !== ViewConfig.BATTLE) return;
    // Lowered before it is shown: from 5 the ticks give 4, 3, 2, 1 and 0, and the fifth goes on.
    this.nextTime.text = `${--this.countdown}秒后自动挑战`;
    if (this.countdown > 0) return;
    this.stopCountdown();
    // Keeps a press from asking for a second fight after this one has been asked for.
    this.buttons.interactable = false;
    this.goOn();
  };

  private stopCountdown() {
    this.unschedule(this.tick);
    this.nextTime.text = "";
  }

  private searchNext() {
    // Without a known limit every count is below infinity, so the search goes on unasked.
    const most = PvpPto.misc?.dailyWinCnt ?? Number.POSITIVE_INFINITY;
    // With a limit of 10, nine wins go straight on and the tenth brings the question.
    if (PvpPto.getPvpInfo().winCnt < most) {
      this.goOn();
      return;
    }
    SureTipView.openSureTip({
      title: "提示",
      text: `今日胜利次数已达到${most}次，战斗不再有对攻防双方产生影响，是否继续搜索？`,
      sureStr: "确定",
      cancelStr: "取消",
      btnCount: 2,
      showTickKey: "pvp_gcld_daily_max",
      // Only agreeing goes on; otherwise the result stays, with its countdown already stopped by
      // the press.
      sureFun: () => this.goOn(),
    });
  }

  /**
   * Presses, the confirmed search and the countdown all meet here. The panel is not hidden, unlike
   * on leaving.
   */
  private goOn() {
    EventManager.Instance.emit(EventConfig.BATTLE_NEXT_FIGHT);
  }

  /**
   * A plain exit carries no jump id; a shortcut after a defeat carries its own.
   */
  private leave(jumpId?: number) {
    EventManager.Instance.emit(EventConfig.BATTLE_EXIT, true, false, jumpId);
    this.resetAll();
  }
}

/**
 * Merged into the event manager's own interface, this gives the exit event's arguments their types
 * and adds nothing at run time.
 */
declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.BATTLE_EXIT]: [isLeaving: boolean, isBrokenOff: boolean, jumpId?: number];
  }
}
