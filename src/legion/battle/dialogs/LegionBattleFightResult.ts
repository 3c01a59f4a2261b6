/*
 * Shows one turn at a time: both sides, the outcome, the members by score and the player's reward.
 * initView sets up the turn buttons and the requests for the results; the answers are stored in
 * LegionBattleRecordsPto, and their event leads to show. That method reads everything anew from
 * the stored state, so it serves a switch of turns, a claimed reward and a changed status alike.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, hear } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { isSelf } from "@/home/player/isSelf";
import { RewardState } from "../../LegionConst";
import { SeasonState, TurnOutcome } from "../LegionBattleData";
import { LegionBattlePto } from "../LegionBattlePto";
import { LegionBattleRecordsPto } from "../LegionBattleRecordsPto";
import { LegionBattleLegionItem } from "../pages/LegionBattleLegionItem";
import { TurnReward } from "../pages/TurnReward";
import { LegionBattleResultItem } from "./LegionBattleResultItem";
import { TurnButtons } from "./TurnButtons";

/**
 * None has no entry on purpose of the fallback in show, which covers a turn that is still being
 * fought.
 */
const OUTCOMES: Record<number, string> = { [TurnOutcome.Won]: "胜利", [TurnOutcome.Lost]: "战败" };

/** How each turn has ended, what the members have added to it, and the player's reward. */
export class LegionBattleFightResult extends Popup {
  @BindView(TurnButtons) private turns!: TurnButtons;
  @BindView() private redTurn1!: Node;
  @BindView() private redTurn2!: Node;
  @BindView(LegionBattleLegionItem) private legionSelf!: LegionBattleLegionItem;
  @BindView(LegionBattleLegionItem) private legionEnemy!: LegionBattleLegionItem;
  @BindView(Label) private lblOutcome!: Label;
  @BindView(List) private list!: List;
  @BindView() private nodeEmpty!: Node;
  @BindView(Label) private lblOwnScore!: Label;
  @BindView(TurnReward) private reward!: TurnReward;

  override onEnable() {
    const { LEGION_BATTLE_FIGHT_RESULT, LEGION_BATTLE_GET_REWARD, LEGION_BATTLE_LEGION_STATUS } = EventConfig;
    hear(this, this.show, LEGION_BATTLE_FIGHT_RESULT, LEGION_BATTLE_GET_REWARD, LEGION_BATTLE_LEGION_STATUS);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    // Starts on turn 2 only if its reward alone waits; with both or neither waiting it is turn 1.
    const first = !isWaiting(1) && isWaiting(2) ? 2 : 1;
    this.turns.offer(() => this.show(), first);
    this.keepFresh(() => {
      // Nothing is returned here: each answer comes later as LEGION_BATTLE_FIGHT_RESULT.
      for (const turn of this.turns.reached)
        LegionBattleRecordsPto.rpc_server_legion_battle_fight_result(turn);
    }, EventConfig.LEGION_BATTLE_LEGION_STATUS);
  }

  private show() {
    const { turn } = this.turns;
    const result = LegionBattleRecordsPto.getFightResult(turn);
    // Copied first, because sort works in place and would reorder the list that
    // LegionBattleRecordsPto keeps.
    const rows = [...(LegionBattleRecordsPto.getFightResultPlayerList(turn) ?? [])].sort(
      (a, b) => b.score - a.score,
    );
    this.redTurn1.active = isWaiting(1);
    this.redTurn2.active = isWaiting(2);
    // Until the answer has come, nobody knows whether there was an opponent.
    this.legionSelf.node.active = this.legionEnemy.node.active = result !== undefined;
    this.legionSelf.initLegionInfo(SeasonState.Fight, result?.my);
    this.legionEnemy.initLegionInfo(SeasonState.Fight, result?.enemy);
    // Without an enemy the text stays empty, even if an outcome is given; with one, an outcome of
    // 0 reads as still fighting.
    this.lblOutcome.text = result?.enemy ? (OUTCOMES[result.outcome] ?? "激战中") : "";
    // The index starts at 0 and the rows are sorted, so the highest score gets rank 1.
    fillList(this.list, LegionBattleResultItem, knownBy(rows, "uid"), (row, one, i) =>
      row.updateData(i + 1, one),
    );
    // Needs an answer that names no enemy; a missing answer alone does not show the note.
    this.nodeEmpty.active = result !== undefined && !result.enemy;
    // A player who is not among the turn's members gets 0.
    this.lblOwnScore.text = `积分：${rows.find(({ uid }) => isSelf(uid))?.score ?? 0}`;
    this.reward.show(turn);
  }
}

const isWaiting = (turn: number) => LegionBattlePto.rewardStateOf(turn) === RewardState.Ready;
