import { BattleType } from "@/battle/BattleType";
import type { BattleControlRow, BattleTypeRow } from "@/battle/rows";
import { table } from "../tables";

/** What the player meets: a base with its generals, generals in the open, one giant, or waves against the own base. */
export type Ground = "base" | "field" | "boss" | "waves";

const GROUNDS: Partial<Record<BattleType, Ground>> = {
  [BattleType.PvPMatch]: "field",
  [BattleType.FightAlien]: "field",
  [BattleType.Trial_MJ]: "field",
  [BattleType.LegionBoss]: "boss",
  [BattleType.AlienInvade]: "boss",
  [BattleType.DefensePavilion]: "waves",
};

/** The rules of a kind of fight. */
export function kindOf(type: BattleType) {
  const row = table<BattleTypeRow>("info_battle_type")[type];
  return {
    ...row,
    ...table<BattleControlRow>("info_battle_control")[row.control],
    ground: GROUNDS[type] ?? "base",
  };
}
