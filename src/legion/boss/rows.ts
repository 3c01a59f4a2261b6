import type { Rewards } from "@/foundation/text/MapTools";
import { getInt64 } from "@/foundation/text/NumberText";

/** What a cheer is paid with. */
export enum CheerKind {
  Coin = 1,
  Gold = 2,
}

/** The columns of a cheer's price, and of its count both in the table and in the boss record. */
export const CHEERS = {
  [CheerKind.Coin]: { cost: "coinCheerCost", times: "coinCheerTimes" },
  [CheerKind.Gold]: { cost: "goldCheerCost", times: "goldCheerTimes" },
} as const;

/** Row 1 of `info_legion_boss_misc`. */
export interface BossMiscRow {
  /** Monday is 1, Sunday 7. */
  openDays: number[];
  /** Seconds that a cheer lasts. */
  cheerKeepTime: number;
  coinCheerTimes: number;
  goldCheerTimes: number;
  coinCheerCost: Rewards;
  goldCheerCost: Rewards;
  /** Buff id → what one cheer adds, in hundredths of a percent. */
  cheerBuff: Record<string, number>;
  /** Missions for the damage that the player does. */
  taskList: string[];
  /** What a damage box may hold. */
  damageReward: Record<string, { weight: number; reward: Rewards }>;
}

/** A row of `info_legion_boss`. */
export interface BossRow {
  name: string;
  image: string;
  robotId: number;
  /** What each challenge brings. */
  fightRewards: Rewards;
}

/** A row of `info_legion_boss_step`, keyed by layer. */
export interface BossStepRow {
  /** The accumulated damage that completes the layer. */
  needDamage: number[];
}

/** The layer that this damage has reached, and the damage that completes it; the last layer has no end. */
export function layerAt(damage: number, steps: Record<string, BossStepRow>): { layer: number; need: number } {
  const layers = Object.entries(steps).map(([key, row]) => ({
    layer: Number(key),
    need: getInt64(row.needDamage),
  }));
  return layers.find(({ need }) => need > damage) ?? layers[layers.length - 1];
}

/** Whether the boss can be fought on the day of this server time, where the device stands. */
export const isBossDay = ({ openDays }: Pick<BossMiscRow, "openDays">, time: number) =>
  openDays.includes(new Date(time * 1000).getDay() || 7);
