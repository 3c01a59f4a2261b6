/*
 * Shows the boss of the day and starts what a player can do about him: fight, cheer, open boxes,
 * or look at ranks, rewards and his general. All figures come from `LegionBossPto.bossInfo`; a
 * click sends a request or opens a view, and the next record brings the change back through
 * `LEGION_BOSS_UPDATE`. Only the cheers also follow the clock.
 */
import { BattleType } from "@/battle/BattleType";
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { ServerTime } from "@/foundation/service/ServerTime";
import { wholeTable } from "@/foundation/service/tables";
import { getTimeDesc, TimeType } from "@/foundation/text/DurationText";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { followDot, hear, openView, playClick, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { sortByQuality } from "@/foundation/widget/items/sortByQuality";
import { GeneralInfoType } from "@/generals/GeneralInfoType";
import type { PlayerLineUp } from "@/home/lord/protocol";
import { ViewPto } from "@/home/lord/ViewPto";
import { PendingCall } from "@/startup/rpc/PendingCall";
import type { BoxPreview } from "./CaptureRewardPreView";
import { cheerText } from "./cheerText";
import { LegionBossPto } from "./LegionBossPto";
import type { LegionBossInfo } from "./protocol";
import { type BossStepRow, layerAt } from "./rows";

/** The legion's boss: how far the legion has come against him, and the player's challenge. */
export class LegionBossView extends BaseView {
  @BindView(SpriteExtends) private imgBoss!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView(ProgressBar) private barDamage!: ProgressBar;
  @BindView(Label) private lblDamage!: Label;
  @BindView(RewardStrip) private rewards!: RewardStrip;
  @BindView(Label) private lblTimes!: Label;
  @BindView(Label) private lblBoxes!: Label;
  @BindView(Label) private lblCheer!: Label;
  @BindView(Label) private lblCheerCount!: Label;
  @BindView(Label) private lblCheerTime!: Label;
  @BindView(Button) private btnFight!: Button;
  @BindView(Button) private btnRank!: Button;
  @BindView(Button) private btnAchieve!: Button;
  @BindView(Button) private btnBox!: Button;
  @BindView(Button) private btnAddBuff!: Button;
  /**
   * The click handler doesn't compare this one: it is the button left over for the last branch.
   */
  @BindView(Button) protected btnBossInfo!: Button;
  @BindView() private fightRed!: Node;
  @BindView() private achieveRed!: Node;
  @BindView() private getAction!: Node;

  /** The robot whose line-up has been asked for, and the answer. */
  private robotId = 0;
  /**
   * Empty until the answer has come.
   */
  private lineUp: PlayerLineUp | undefined;

  override onLoad() {
    super.onLoad();
    followDot(this, RedDotConfig.LEGION_BOSS_FIGHT, this.fightRed);
    followDot(this, RedDotConfig.LEGION_BOSS_ACHIEVE, this.achieveRed);
    followDot(this, RedDotConfig.LEGION_BOSS_REWARD, this.getAction);
  }

  override onEnable() {
    hear(this, this.redraw, EventConfig.LEGION_BOSS_UPDATE);
    // Cheers run out by the clock without any message from the server, so their count, text and
    // time are worked out anew each second.
    this.schedule(this.showCheers, 1);
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    this.keepFresh(() => LegionBossPto.rpc_server_legion_boss_info());
    // Draws at once from a record that is already held; without one this does nothing, and the
    // update event draws later.
    this.redraw();
  }

  override onClickHandler(button: Button) {
    playClick();
    // Ranks and achievements open without a record. The other buttons need one, so they stay
    // without effect until it has come.
    const info = LegionBossPto.bossInfo;
    if (button === this.btnRank) openView(ViewConfig.LEGION_BOSS_RANK);
    else if (button === this.btnAchieve) openView(ViewConfig.LEGION_BOSS_ACHIEVE);
    else if (!info) return;
    else if (button === this.btnAddBuff) {
      // While a cheer is still pending, `bossInfo` doesn't count it yet, and the cheer view would
      // offer too many.
      if (!PendingCall.holdsUp(LegionBossPto.rpc_server_legion_boss_cheer))
        openView(ViewConfig.LEGION_BOSS_BUFF);
    } else if (button === this.btnFight) fight(info);
    else if (button === this.btnBox) openBox(info);
    else this.showGeneral();
  }

  private redraw() {
    const info = LegionBossPto.bossInfo;
    const boss = info && LegionBossPto.getLegionBoss(info.targetBoss);
    // Without a record, or with a boss key that the table lacks, the view keeps what it showed
    // before.
    if (!info || !boss) return;
    const total = LegionBossPto.getTotal(info.totalDamage);
    const steps = wholeTable<BossStepRow>(TableConfig.INFO_LEGION_BOSS_STEP);
    // A total of 12,000,000 is in layer 3, which ends at 15,000,000: the label reads
    // 12000000/15000000 and the bar stands at 0.8.
    const { layer, need } = layerAt(total, steps);
    this.lblTimes.text = String(info.lastChallengeTimes);
    this.lblTimes.color = info.lastChallengeTimes > 0 ? "#ffffff" : "#ee623d";
    this.imgBoss.loadSpriteFrame(`${UrlConfig.GENERAL_BIG_IMG}/${boss.image}`);
    this.rewards.show(sortByQuality(boss.fightRewards));
    this.lblBoxes.text = String(info.reward);
    this.lblDamage.text = `${total}/${need}`;
    // All damage is measured against the end of the layer, not the part done within it. A total of
    // 5,000,000 is in layer 2, which ends at 10,000,000, so the bar stands at half.
    this.barDamage.progress = total / need;
    this.lblName.text = `${boss.name} ${layer}层`;
    this.showCheers();
    this.fetchLineUp(boss.robotId);
  }

  /**
   * An arrow function held in a field, because the scheduler gets it as a bare function and it
   * must keep its `this`.
   */
  private readonly showCheers = () => {
    const { buffNum, buffTime, legionBossMisc } = LegionBossPto;
    // Time left for the first cheer that still lasts. With 1800 seconds each and starts at 1000
    // and 1600, 300 seconds are left at 2500; at 2800 the second takes over and the display jumps
    // up to 600.
    const left = buffTime + legionBossMisc.cheerKeepTime - ServerTime.now();
    // Without a cheer `buffTime` is 0 and the difference far below zero, hence the fixed text.
    this.lblCheerTime.text = buffNum ? getTimeDesc(left, TimeType.TIME_2) : "00:00:00";
    this.lblCheerCount.text = `${buffNum}次`;
    this.lblCheer.text = cheerText(buffNum);
  };

  private fetchLineUp(robotId: number) {
    // Every redraw comes through here, but the line-up is asked for only when the robot changes.
    // The id is noted before the answer arrives, so redraws in the meantime don't ask again.
    if (robotId === this.robotId) return;
    this.robotId = robotId;
    ViewPto.getPlayerScInfo(robotId, BattleType.LegionBoss, (lineUp) => {
      this.lineUp = lineUp;
    });
  }

  private showGeneral() {
    // Does nothing until the line-up has arrived, or if it holds no general.
    const gen = this.lineUp?.gis[0];
    if (gen) openView(ViewConfig.GENERAL_DESC, { type: GeneralInfoType.WJ, gen, arrt: this.lineUp?.pis[0] });
  }
}

function fight({ lastChallengeTimes }: LegionBossInfo) {
  // The number of challenges isn't lowered here; it changes with the next record from the server.
  if (lastChallengeTimes > 0) LegionBossPto.rpc_server_legion_boss_fight();
  else showTips("挑战次数不足，无法挑战");
}

/** Opens the boxes that wait, or shows what one may hold. */
function openBox({ reward }: LegionBossInfo) {
  // One request serves for all waiting boxes, as it carries no number. The count on screen stays
  // until the next record.
  if (reward > 0) {
    LegionBossPto.rpc_server_legion_boss_reward();
    return;
  }
  // Merges the rewards of all rows into one map for the preview. A key found in several rows
  // appears once, with the amount of the last row: 5 and then 10 gives 10, not 15.
  const contents = Object.values(LegionBossPto.legionBossMisc.damageReward).map((row) => row.reward);
  openView(ViewConfig.CAPTURE_REWARD_PRE, {
    titleStr: "伤害宝箱",
    title: "开启时可随机开出1份奖励",
    reward: Object.assign({}, ...contents),
  } satisfies BoxPreview);
}
