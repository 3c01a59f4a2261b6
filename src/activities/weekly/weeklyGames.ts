import type { ACT_Id } from "../ACT_Id";
import { type WeeklyMiscRow, weeklyMisc } from "./rows";

/** What the shared part of the weekly activities needs of a game. */
interface WeeklyGame {
  /** The round, or the level of the vault, that the player has reached; 0 before the server has told. */
  round(): number;
  /** Sets the dots of the game itself. */
  checkRed(): void;
  /** 1 once the rank reward has been claimed. */
  rankDrawed?(): number;
  /** Its constants, where they lie in a table of its own. */
  misc?(): Pick<WeeklyMiscRow, "exStopHour" | "pickCost">;
  /** Its own requests, where the shared ones do not serve it. */
  exchange?(exchangeId: number): void;
  drawRankReward?(): void;
}

const games = new Map<ACT_Id, WeeklyGame>();

/** Adds the game of a weekly activity. */
export function weeklyGame(actId: ACT_Id, game: WeeklyGame): void {
  games.set(actId, game);
}

/** The activities that have a game. */
export const playedActs = (): ACT_Id[] => [...games.keys()];

/** The game of this activity. */
export function gameOf(actId: ACT_Id): WeeklyGame {
  const game = games.get(actId);
  if (!game) throw new Error(`the weekly activity ${actId} has no game: call weeklyGame in its state class`);
  return game;
}

/** When the game of this activity stops, and what playing it costs. */
export const miscOf = (actId: ACT_Id) => gameOf(actId).misc?.() ?? weeklyMisc(actId);
