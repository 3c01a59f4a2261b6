import { BindView } from "@/foundation/view/ViewDecorator";
import { RewardState } from "../../LegionConst";
import type { Person } from "../../parts/PersonLine";
import { LegionBattlePto } from "../LegionBattlePto";
import { LegionBattleRecordsPto } from "../LegionBattleRecordsPto";
import type { BattleMember } from "../protocol";
import { FightMvpInfo } from "./FightMvpInfo";
import { TurnReward } from "./TurnReward";

/** What the player has done in this turn, and the reward of the last turn that is over. */
export class FightSelfInfo extends FightMvpInfo {
  @BindView(TurnReward) private reward!: TurnReward;

  override initView(member: BattleMember | undefined, player: Person | undefined) {
    super.initView(member, player);
    const turnIn = (state: RewardState) =>
      [1, 2].find((turn) => LegionBattlePto.rewardStateOf(turn) === state);
    const turn = turnIn(RewardState.Ready) ?? (LegionBattlePto.rewardStateOf(2) ? 2 : 1);
    if (LegionBattlePto.rewardStateOf(turn))
      LegionBattleRecordsPto.rpc_server_legion_battle_fight_result(turn);
    this.reward.show(turn);
  }

  /** Shows a player who takes no part. */
  initViewBySelf(avatar: string, name: string, force: number[]) {
    this.initView(undefined, { uid: 0, avatar, name, force });
  }
}
