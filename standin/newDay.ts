import { dayNumber, weekNumber } from "./calendar";
import { runAll } from "./feature";
import { type Player, state } from "./Player";

const lastSeen = state(() => ({ day: dayNumber(), week: weekNumber() }));

/** Begins the player's new day in every feature, and his new week, if one has come since the last look. */
export function catchUpWithDay(player: Player): void {
  const seen = player.get(lastSeen);
  if (seen.day === dayNumber()) return;
  const isNewWeek = seen.week !== weekNumber();
  Object.assign(seen, { day: dayNumber(), week: weekNumber() });
  if (isNewWeek) runAll("nextWeek", player);
  runAll("nextDay", player);
}
