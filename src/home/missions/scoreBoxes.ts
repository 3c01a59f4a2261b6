import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import { getFloorValue } from "@/foundation/text/MapTools";
import type { MissionScore } from "./protocol";

/** Row of `info_mission_misc`. */
export interface MissionScoreRow {
  /** Player level → score → reward: item id → amount. */
  target_reward: Record<string, Record<string, Record<string, number>>>;
}

/** What a box on the activity bar is to the player. */
export enum BoxState {
  /** The score is not reached. */
  CLOSED,
  /** It can be taken now. */
  READY,
  TAKEN,
}

/** A box on the activity bar. */
export interface ScoreBox {
  /** The score that it needs. */
  score: number;
  /** Item id → amount. */
  reward: Record<string, number>;
  state: BoxState;
}

/** The boxes of a kind of missions, the lowest score first. */
export function scoreBoxes({ type, grade, value, took }: MissionScore): ScoreBox[] {
  const row = tableRow<MissionScoreRow>(TableConfig.INFO_MISSION_MISC, type);
  return Object.entries(getFloorValue(grade, row?.target_reward) ?? {}).map(([key, reward]) => {
    const score = Number(key);
    const state = took.includes(score) ? BoxState.TAKEN : score > value ? BoxState.CLOSED : BoxState.READY;
    return { score, reward, state };
  });
}
