import type { Rewards } from "@/foundation/text/MapTools";

/** Row 1 of `info_legion_battle_misc`. */
export interface BattleMiscRow {
  /** Challenges that a member has in a turn. */
  atkCnt: number;
  /** Defences that a member may lose. */
  defFailCnt: number;
  /** Seconds before a fight phase ends from which nobody is called to challenge. */
  fightEndProtectTime: number;
  signCondition: { sign_member_amount: number; sign_force: number };
}

/** A row of `info_legion_battle_reward`. */
export interface BattleRewardRow {
  desc: string;
  /** 1 for a win, 2 for a loss. */
  fightType: number;
  order: number;
  /** 1 for the legion's turn, 2 for a member's challenge. */
  rewardType: number;
  reward: Rewards;
}

/** Keys of the rewards for a turn won and lost, and for a challenge that takes no shield; each shield adds one. */
export const REWARD_KEYS = { won: 1, lost: 2, noShield: 3 };
