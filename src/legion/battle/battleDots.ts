import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { light } from "@/foundation/service/light";
import { ServerTime } from "@/foundation/service/ServerTime";
import { lightIfOpen } from "@/foundation/unlock/lightIfOpen";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { isOfficer, RewardState } from "../LegionConst";
import { LegionPto } from "../LegionPto";
import { DefenderState, SeasonState } from "./LegionBattleData";
import { LegionBattlePto } from "./LegionBattlePto";
import { LegionBattleSeasonPto } from "./LegionBattleSeasonPto";

// The red dots of the legion battle.

/** Whether the members, as they came last, are many and strong enough to sign up. */
export function meetsSignCondition(): boolean {
  const [count, force] = LegionPto.getMembersCntAndForce();
  const { sign_member_amount, sign_force } = LegionBattleSeasonPto.legionBattleMisc.signCondition;
  return count >= sign_member_amount && force >= sign_force;
}

/** Lights the dot for leader and deputy while their legion could sign up and has not. */
export function checkSignUpRed(): void {
  if (openLock(UnLockConfig.LEGION)) return;
  const maySign = LegionPto.inLegion() && isOfficer(LegionPto.myInfo?.pos);
  if (maySign && (!LegionPto.memberList || LegionPto.lBSignUpRedFlag)) {
    // The list's arrival leads here again.
    LegionPto.reqMembers();
    return;
  }
  const isDue =
    LegionBattleSeasonPto.seasonInfo?.state === SeasonState.SignUp &&
    LegionBattlePto.legionStatus?.isSigned === 0;
  light(RedDotConfig.LEGION_BATTLE_SIGNUP, maySign && isDue && meetsSignCondition());
}

/** Lights the dot while the player has a challenge left, and somebody and time to use it on. */
export function checkFightCntRed(): void {
  const own = LegionBattlePto.ownMember;
  const isLit =
    LegionPto.inLegion() &&
    ServerTime.now() < LegionBattleSeasonPto.lastCallTime &&
    LegionBattlePto.legionStatus?.isCanBattle === 1 &&
    own !== undefined &&
    LegionBattlePto.challengesLeft(own) > 0 &&
    LegionBattlePto.getEnemyMembers().some(({ status }) => status === DefenderState.Open);
  lightIfOpen(UnLockConfig.LEGION, RedDotConfig.LEGION_BATTLE_FIGHT_CNT, isLit);
}

/** Lights the dot while the reward of a turn waits. */
export function checkRewardRed(): void {
  const isReady = [1, 2].some((turn) => LegionBattlePto.rewardStateOf(turn) === RewardState.Ready);
  lightIfOpen(UnLockConfig.LEGION, RedDotConfig.LEGION_BATTLE_REWARD, LegionPto.inLegion() && isReady);
}

/** Sets all three anew. */
export function checkAllRed(): void {
  checkSignUpRed();
  checkRewardRed();
  checkFightCntRed();
}
