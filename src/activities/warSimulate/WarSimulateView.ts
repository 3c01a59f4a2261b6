/*
 * Shows the current round of the war simulation and sends its picks. Info events redraw the round,
 * its progress, its reward and the buttons from `WarSimulatePto`, which holds the state. A pick
 * goes through `send`, which treats a multiple pick differently when the round lacks fewer picks
 * than that, and then through `simulate`, which starts the wait for the result.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import type { Node } from "@/engine/Node";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { LocalStorageConfig } from "@/foundation/config/LocalStorageConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { AudioManager } from "@/foundation/service/AudioManager";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { hear, openView } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { ACT_Id } from "../ACT_Id";
import type { Draw } from "../common/DrawPage";
import { confirmRest } from "../common/screens";
import type { PreviewParams } from "../common/WeeklyActRewardPreviewView";
import { PickMode } from "../PickMode";
import { lastEntry } from "../rules";
import { WeeklyActPto } from "../weekly/WeeklyActPto";
import { WeeklyDrawPage } from "../weekly/WeeklyDrawPage";
import { WarSimulatePto } from "./WarSimulatePto";

/** The war simulation's page: the round with its progress and reward, and the picks. */
export class WarSimulateView extends WeeklyDrawPage {
  @BindView(SpriteExtends) private imgRound!: SpriteExtends;
  @BindView(ProgressBar) private barProgress!: ProgressBar;
  @BindView(Label) private lblProgress!: Label;
  @BindView(RewardStrip) private listItem!: RewardStrip;
  @BindView(Button) private btnNext!: Button;
  @BindView() private nodeBtn!: Node;
  @BindView() private bgFinished!: Node;

  protected readonly actId = ACT_Id.WAR_SIMULATE;
  protected readonly eftUrl = "tx_ui_spyw_qizi";
  /**
   * The price and the multiple are fixed when the page is created; `send` compares the same
   * `multiTimes` with the picks left.
   */
  protected readonly draw: Draw = {
    price: lastEntry(WarSimulatePto.misc.pickCost),
    multiTimes: WarSimulatePto.misc.multiTimes,
    skipKey: LocalStorageConfig.WAR_SIM_SKIP_ANIMATION,
    dots: [RedDotConfig.WAR_SIM_DO_1, RedDotConfig.WAR_SIM_DO_10],
  };

  override onEnable() {
    hear(this, this.updateInfo, EventConfig.WAR_SIMULATE_INFO_UPDATE);
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    this.lblTime.follow(() => WeeklyActPto.getExStopTime(this.actId), "演武时间结束");
    this.doors.show(this.actId, RedDotConfig.WAR_SIM_ACTIVE_MISSION);
    this.updateInfo();
  }

  override onClickHandler(button: Button) {
    super.onClickHandler(button);
    // Nothing is redrawn here: the page changes when the info push with the new round arrives.
    if (button === this.btnNext) WarSimulatePto.rpc_server_war_simulate_iterate();
  }

  /**
   * If `multiTimes` is 10 and the round lacks 3, the player is asked first; with 10 or more left
   * the request goes at once. The picks left are handed over as a function, since a push may
   * change them while the question is open.
   */
  protected send(mode: PickMode) {
    // Reckoned twice: here and in standin/server/activities/warSimulate.ts.
    if (mode === PickMode.MULTI && WarSimulatePto.picksLeft < this.draw.multiTimes)
      confirmRest(
        () => WarSimulatePto.picksLeft,
        "次推演",
        this.draw.price,
        () => this.simulate(mode),
        WarSimulatePto.rpc_server_war_simulate_simul,
        EventConfig.WAR_SIMULATE_INFO_UPDATE,
      );
    else if (this.simulate(mode)) AudioManager.ins.playSound(AudioConfig.SPYL);
  }

  protected showChances() {
    const { pickReward, pickExtraRate, pickExtraRwrd } = WarSimulatePto.misc;
    const preview: PreviewParams = {
      weightList: pickReward,
      extraReward: [pickExtraRate, pickExtraRwrd],
      title: "",
      titleAtlas: "",
      str: "演武",
    };
    openView(ViewConfig.WEEKLY_ACT_REWARD_PREVIEW, preview);
  }

  /**
   * Goes through `WarSimulatePto.simulate` and not the bare call, because that notes the picks
   * left, by which the answer is later counted. The wait begins only if the request left.
   */
  private simulate(mode: PickMode) {
    const isSent = WarSimulatePto.simulate(mode);
    if (isSent) this.awaitResult();
    return isSent;
  }

  private updateInfo() {
    const { warSimulateRound: round, warSimulateProgress: progress, target, misc } = WarSimulatePto;
    // Round 0 means that no info has come. Going on would look up index -1, find a target of 0 and
    // divide 0 by 0.
    if (!round) return;
    const isMet = progress >= target;
    this.imgRound.loadSpriteFrame(WeeklyActPto.getRoundImg(round), UrlConfig.ACTIVITY_EXT_ATLAS);
    this.barProgress.progress = progress / target;
    this.lblProgress.text = `${progress}/${target}`;
    // Rounds count from 1 and the table from 0, so round 3 reads index 2; a round without an entry
    // shows an empty reward.
    this.listItem.show(WeeklyActPto.misc.war_simul_round_reward[round - 1] ?? {}, isMet);
    // Exactly one of three states shows. With a target of 50 and 5 rounds, progress 30 shows the
    // pick buttons, 50 in round 4 the button for the next round, and 50 in round 5 the finished
    // mark.
    this.nodeBtn.active = !isMet;
    this.btnNext.node.active = isMet && round < misc.totalRound;
    this.bgFinished.active = isMet && round >= misc.totalRound;
    this.showGuarantee(WarSimulatePto.warSimulateSimuled, "色战法碎片");
  }
}
