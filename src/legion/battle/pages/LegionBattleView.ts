/*
 * Shows either the season's schedule with the sign-up button or, once the legion has an opponent,
 * the results of the best member and of the player. initView chooses between the two and is run
 * again by the base class when the legion's status changes. The base class also draws both legions
 * and handles the dialog buttons, so the overrides call it first and then add their own part.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { followDot, hear, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { BasicPto } from "@/home/player/BasicPto";
import { isOfficer } from "../../LegionConst";
import { LegionPto } from "../../LegionPto";
import { dressCard } from "../../parts/habits";
import { SeasonState } from "../LegionBattleData";
import { LegionBattlePto } from "../LegionBattlePto";
import { LegionBattleSeasonPto } from "../LegionBattleSeasonPto";
import { isFightPhase, PHASES } from "../seasonTimes";
import { FightMvpInfo } from "./FightMvpInfo";
import { FightSelfInfo } from "./FightSelfInfo";
import { LegionBattlePage } from "./LegionBattlePage";

/**
 * Both grouping phases share a name, as do both fights, so showSchedule puts the turn in front to
 * tell them apart.
 */
const PHASE_NAMES: Record<number, string> = {
  [SeasonState.SignUp]: "报名",
  [SeasonState.Group]: "分组",
  [SeasonState.Fight]: "对战",
  [SeasonState.Group2]: "分组",
  [SeasonState.Fight2]: "对战",
};

/** The first page of the legion battle: signing up, and later how the legion and the player have fared. */
export class LegionBattleView extends LegionBattlePage {
  @BindView() private nodeSchedule!: Node;
  @BindView(CellRack) private phases!: CellRack;
  @BindView(Label) private lblNotice!: Label;
  @BindView(Button) private btnSign!: Button;
  @BindView() private signRed!: Node;
  @BindView() private nodeResults!: Node;
  @BindView(FightMvpInfo) private mvpInfo!: FightMvpInfo;
  @BindView(FightSelfInfo) private selfInfo!: FightSelfInfo;

  override onLoad() {
    super.onLoad();
    followDot(this, RedDotConfig.LEGION_BATTLE_SIGNUP, this.signRed);
  }

  override onEnable() {
    super.onEnable();
    hear(this, this.onSigned, EventConfig.LEGION_BATTLE_SIGN_RESULT);
  }

  override initView() {
    // The base sets lblTurn from the current turn, so it has to run before the label is replaced
    // below.
    super.initView();
    const { state } = this;
    const isSigned = LegionBattlePto.getTurn() > 0;
    const isPaired = !!LegionBattlePto.enemyLegion;
    // Until the second turn has its opponents, the first one's results stand here.
    if (isPaired && state === SeasonState.Group2) this.lblTurn.text = "第一轮";
    // A finished season keeps its last state, so isRunning is asked before a phase name and its
    // time are shown.
    this.lblStatus.text = this.isRunning
      ? `${PHASE_NAMES[state]}时间：${LegionBattleSeasonPto.getStateTime(state)}`
      : "本赛季已结束";
    // Opposite flags keep exactly one of the two panels visible, and only that panel is filled.
    this.nodeSchedule.active = !isPaired;
    this.nodeResults.active = isPaired;
    if (isPaired) this.showResults();
    else this.showSchedule(isSigned);
  }

  override onClickHandler(button: Button) {
    // The base plays the click and opens a dialog for its own buttons. It has no dialog for
    // btnSign, so that click passes through and is handled below.
    super.onClickHandler(button);
    if (button !== this.btnSign) return;
    // Only officers may sign the legion up; others get a tip and no request is sent.
    if (isOfficer(LegionPto.myInfo?.pos)) LegionBattlePto.rpc_server_legion_battle_sign();
    else showTips("军团长或副团长才可报名");
  }

  private showSchedule(isSigned: boolean) {
    const { sign_member_amount, sign_force } = LegionBattleSeasonPto.legionBattleMisc.signCondition;
    // The button goes away as soon as the legion has signed up, even while the sign-up phase still
    // runs.
    const maySign = !isSigned && this.state === SeasonState.SignUp;
    // This text is used only for a legion that has signed up but has no opponent: in a fight phase
    // it failed to be matched, in other phases it still waits.
    const unpaired = isFightPhase(this.state) ? "您的军团本轮未达成匹配条件" : "已报名，等待匹配对手";
    const idle = isSigned ? unpaired : "您的军团未报名本赛季";
    this.btnSign.node.active = maySign;
    this.lblNotice.text = maySign
      ? `需${sign_member_amount}名成员，总战力达到${getNumberSimplify(sign_force)}`
      : idle;
    this.phases.show(PHASES, (line, phase) => {
      // Labels are taken by their order in the cell: the first must hold the name and the second
      // the time.
      const [name, time] = line.getComponentsInChildren(Label);
      // The comparison relies on the order of SeasonState: phases below Group2, such as Group and
      // Fight, belong to the first turn, while Group2 and Fight2 belong to the second. Sign-up
      // comes before both and gets no turn, so Fight2 reads "第二轮对战".
      const turn = phase === SeasonState.SignUp ? "" : phase < SeasonState.Group2 ? "第一轮" : "第二轮";
      name.text = turn + PHASE_NAMES[phase];
      time.text = LegionBattleSeasonPto.getStateTime(phase);
      // Without the isRunning test the last phase would stay marked after the season has ended.
      dressCard(line.getComponent(SpriteExtends)!, this.isRunning && phase === this.state);
    });
  }

  private showResults() {
    const { fightMvpMember: mvp, ownMember: own } = LegionBattlePto;
    const me = BasicPto.playerInfo;
    // Without a best member both arguments are undefined, which FightMvpInfo shows as an open
    // place.
    this.mvpInfo.initView(mvp, mvp && LegionBattlePto.getPlayerByUid(mvp.uid));
    // A player who takes part is shown with his battle record, another one from his general
    // profile with a score of 0. If neither is there, the panel stays as it was.
    if (own) this.selfInfo.initView(own, LegionBattlePto.getPlayerByUid(own.uid));
    else if (me) this.selfInfo.initViewBySelf(me.avatar, me.name, me.force);
  }

  private onSigned(result: number) {
    if (result > 0) showTips("报名成功");
  }
}
