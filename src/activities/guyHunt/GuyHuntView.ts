/*
 * Runs a pick from the button to the shown items, with GuyHuntPto holding the state. A click
 * passes the checks in pick and sends the request; the reply changes GuyHuntPto first and then
 * raises the event that starts showPick. The board plays its light, the score follows once the
 * cells are open, and the held items come a pause later. A full info push instead redraws
 * everything at once through updateAll, which also frees the picks again.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { followDot, hear, openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CountdownLabel } from "@/foundation/widget/CountdownLabel";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { ScoreTrack } from "@/foundation/widget/items/ScoreTrack";
import { ItemPto } from "@/home/items/ItemPto";
import { Winnings } from "@/home/items/Winnings";
import { ACT_Id } from "../ACT_Id";
import { confirmRest, multiCaption, refuseIfStopped } from "../common/screens";
import { PickMode } from "../PickMode";
import { lastEntry } from "../rules";
import { weeklyMisc } from "../weekly/rows";
import { WeeklyActPto } from "../weekly/WeeklyActPto";
import { GuyHuntBoard } from "./GuyHuntBoard";
import { GuyHuntMissionRewardBox } from "./GuyHuntMissionRewardBox";
import { GuyHuntPto } from "./GuyHuntPto";

const ACT = ACT_Id.GUY_HUNT;
/** Seconds between the opening of the cells and the items. */
const PAUSE = 1;

/** The guy hunt's page: the board, the score with its rewards, and the picks. */
export class GuyHuntView extends BaseView {
  @BindView(GuyHuntBoard) private board!: GuyHuntBoard;
  @BindView(ScoreTrack) private track!: ScoreTrack;
  @BindView(ItemBase) private iconScore!: ItemBase;
  @BindView(Label) private lblScore!: Label;
  @BindView(SpriteExtends) private imgRound!: SpriteExtends;
  @BindView(CountdownLabel) private lblTime!: CountdownLabel;
  @BindView(Button) private btnHunt!: Button;
  @BindView(Button) private btnHunt10!: Button;
  @BindView(Label) private lblMulti!: Label;
  @BindView(Button) private btnNext!: Button;
  @BindView(Button) private btnMission!: Button;
  @BindView(PriceLabel) private nodeCommon!: PriceLabel;
  @BindView(PriceLabel) private nodeAdvance!: PriceLabel;
  @BindView() private red!: Node;
  @BindView() private red10!: Node;
  @BindView() private redMission!: Node;
  @BindView() private bgFinished!: Node;

  private readonly misc = weeklyMisc(ACT);
  /**
   * The cost of a single pick; a multiple pick costs this amount times multiTimes, both on the
   * label and in the check before sending.
   */
  private readonly price = lastEntry(this.misc.pickCost);
  private readonly winnings = new Winnings();
  /** Whether the show of a pick keeps the buttons from working. */
  private isBusy = false;

  override onEnable() {
    hear(this, this.updateAll, EventConfig.GUY_HUNT_INFO_UPDATE);
    hear(this, this.updateBox, EventConfig.GUY_HUNT_TARGET_SUCC);
    hear(this, this.showPick, EventConfig.GUY_HUNT_HUNT_BACK);
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    const { id, amount } = this.price;
    this.nodeCommon.show(id, amount);
    this.nodeAdvance.show(id, amount * this.misc.multiTimes);
    this.lblMulti.text = multiCaption(ACT);
    this.lblTime.follow(() => WeeklyActPto.getExStopTime(ACT), "寻访时间结束");
    followDot(this, RedDotConfig.GUY_HUNT_DO_1, this.red);
    followDot(this, RedDotConfig.GUY_HUNT_DO_10, this.red10);
    followDot(this, RedDotConfig.GUY_HUNT_ACTIVE_MISSION, this.redMission);
    // Draws from the state already stored, since the info push may have come before the page was
    // opened.
    this.updateAll();
  }

  override onDisable() {
    // Closing in the middle of a show cancels its end, so the items still held are shown here
    // instead. The busy flag stays as it is until updateAll clears it at the next opening.
    this.unschedule(this.endShow);
    this.winnings.show();
    super.onDisable();
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnHunt) this.pick(PickMode.ONE);
    else if (button === this.btnHunt10) this.pick(PickMode.MULTI);
    else if (button === this.btnNext) GuyHuntPto.rpc_server_guy_hunting_iterate();
    else if (button === this.btnMission) openView(ViewConfig.WEEKLY_ACT_MISSION, { actId: ACT });
  }

  private updateAll() {
    const round = GuyHuntPto.guyHuntRound;
    this.isBusy = false;
    // Round 0 means that the server has not told the round yet, so there is no picture to load.
    if (round) this.imgRound.loadSpriteFrame(WeeklyActPto.getRoundImg(round), UrlConfig.ACTIVITY_EXT_ATLAS);
    this.board.show();
    this.updateBox();
    this.updateButtons();
  }

  /**
   * Picks are offered while cells remain closed, then either the next round or the finished sign.
   * With totalRound 3, a complete board in round 2 shows btnNext, and one in round 3 shows
   * bgFinished.
   */
  private updateButtons() {
    const { isBoardComplete, guyHuntRound } = GuyHuntPto;
    const isLastRound = guyHuntRound >= this.misc.totalRound;
    this.btnHunt.node.active = !isBoardComplete;
    this.btnHunt10.node.active = !isBoardComplete;
    this.btnNext.node.active = isBoardComplete && !isLastRound;
    this.bgFinished.active = isBoardComplete && isLastRound;
  }

  private updateBox() {
    const { curItemGot, targets } = GuyHuntPto;
    this.iconScore.updateData(WeeklyActPto.misc.guy_hunting_cost_id, 0);
    this.iconScore.counts = curItemGot;
    // Targets ascend, so the last one is the highest: a score of 12 with targets 5, 10 and 30
    // reads 12/30. A round without targets reads 0 after the slash.
    this.lblScore.text = `${curItemGot}/${targets.at(-1)?.score ?? 0}`;
    this.track.show(curItemGot, targets, (box, { score, reward }) =>
      box.getComponent(GuyHuntMissionRewardBox)?.updateData(score, reward),
    );
  }

  private pick(mode: PickMode) {
    // Reckoned twice: here and in standin/server/activities/guyHunt.ts.
    const picks = mode === PickMode.MULTI ? this.misc.multiTimes : 1;
    const send = () => GuyHuntPto.rpc_server_guy_hunting_hunt(mode);
    // The order matters: while a show runs, neither the refusal nor the item check is reached. At
    // a price of 2 and multiTimes 10, a multiple pick needs 20 items.
    if (
      this.isBusy ||
      refuseIfStopped(ACT) ||
      !ItemPto.checkItemEnough(this.price.id, this.price.amount * picks)
    )
      return;
    // Fewer inner cells may remain than a multiple pick takes, say 4 for 10 picks; then the player
    // is asked first. The count is passed as a function, so it can be read afresh as cells open.
    if (mode === PickMode.MULTI && GuyHuntPto.cellsLeft < picks)
      confirmRest(
        () => GuyHuntPto.cellsLeft,
        "个区域可以寻访",
        this.price,
        send,
        GuyHuntPto.rpc_server_guy_hunting_hunt,
        EventConfig.GUY_HUNT_HUNT_MISSION,
      );
    else send();
  }

  private showPick(cells: number[], items: ItemAmount[]) {
    // The flipped cells are already stored when this event comes, so the buttons can change before
    // the light has run.
    this.updateButtons();
    // A failed pick brings no cells; leaving here keeps the page from becoming busy with no show
    // to end it.
    if (!cells.length) return;
    this.isBusy = true;
    this.winnings.hold(items);
    // An end still pending from an earlier show would otherwise free the buttons and show the new
    // items too early.
    this.unschedule(this.endShow);
    this.board.reveal(cells, () => {
      // The stored score rose with the reply, but its display waits for the cells to open, so as
      // not to give the result away.
      this.updateBox();
      this.scheduleOnce(this.endShow, PAUSE);
    });
  }

  /**
   * Kept as a field so that scheduleOnce and unschedule get the same function, with this bound to
   * the page.
   */
  private readonly endShow = () => {
    this.isBusy = false;
    this.winnings.show();
  };
}
