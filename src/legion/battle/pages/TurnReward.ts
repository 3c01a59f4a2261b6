/*
 * Shows the reward of one turn and lets the player claim it. The claim state comes from
 * LegionBattlePto and the outcome from LegionBattleRecordsPto, and these can arrive at different
 * times, so redraw reads both afresh on each of three events. FightSelfInfo chooses the turn and,
 * if it has a reward state, requests its result before calling show.
 */
import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { hear, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { sortByQuality } from "@/foundation/widget/items/sortByQuality";
import { RewardState } from "../../LegionConst";
import { TurnOutcome } from "../LegionBattleData";
import { LegionBattlePto } from "../LegionBattlePto";
import { LegionBattleRecordsPto } from "../LegionBattleRecordsPto";
import { REWARD_KEYS } from "../rows";

/** The legion's reward for a turn, to claim. */
export class TurnReward extends BaseComponent {
  @BindView(RewardStrip) private rewards!: RewardStrip;
  @BindView(Button) private btnGet!: Button;
  @BindView() private taken!: Node;
  @BindView() private nodeNone!: Node;

  /**
   * Remembered between calls, because redraws by event and the claim button both refer to the turn
   * last shown.
   */
  private turn = 1;

  override onEnable() {
    hear(
      this,
      this.redraw,
      EventConfig.LEGION_BATTLE_FIGHT_RESULT,
      EventConfig.LEGION_BATTLE_LEGION_STATUS,
      EventConfig.LEGION_BATTLE_GET_REWARD,
    );
  }

  /** Shows the reward of turn 1 or 2. */
  show(turn: number) {
    this.turn = turn;
    this.redraw();
  }

  override onClickHandler() {
    playClick();
    LegionBattlePto.rpc_server_legion_battle_get_reward(this.turn);
  }

  private redraw() {
    const state = LegionBattlePto.rewardStateOf(this.turn);
    const [isReady, isClaimed] = [state === RewardState.Ready, state === RewardState.Claimed];
    // False unless the reward is ready or claimed, and undefined while the turn's result has not
    // come in.
    const outcome = (isReady || isClaimed) && LegionBattleRecordsPto.getFightResult(this.turn)?.outcome;
    // Without an outcome this falls to the row for a loss, but the next line then shows an empty
    // strip, so no wrong reward appears in the meantime.
    const row = LegionBattlePto.fightReward(outcome === TurnOutcome.Won ? REWARD_KEYS.won : REWARD_KEYS.lost);
    // For a won turn that is ready, the goods of the REWARD_KEYS.won row appear unmarked beside
    // the claim button; once claimed, the same goods are shown with the flag set.
    this.rewards.show(outcome && row ? sortByQuality(row.reward) : [], isClaimed);
    this.btnGet.node.active = isReady;
    this.taken.active = isClaimed;
    // Covers the remaining states, so exactly one of btnGet, taken and nodeNone is visible.
    this.nodeNone.active = !isReady && !isClaimed;
  }
}
