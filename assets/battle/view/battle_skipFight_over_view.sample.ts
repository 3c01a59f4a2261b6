/*
 * Sample result for this view: a legion battle at 32 percent, without stars or rewards.
 */
import { BattleType } from "@/battle/BattleType";

export default {
  battleType: BattleType.LegionBattle,
  percent: 32,
  star: 0,
  starInfoList: [0, 0, 0],
  rewards: [],
};
