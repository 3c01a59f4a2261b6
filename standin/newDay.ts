import { dayNumber } from "./calendar";
import { runAll } from "./feature";
import { type Player, state } from "./Player";

const lastSeen = state(() => ({ day: dayNumber() }));

/** Begins the player's new day in every feature, if one has come since the last look. */
export function catchUpWithDay(player: Player): void {
  const seen = player.get(lastSeen);
  if (seen.day === dayNumber()) return;
  seen.day = dayNumber();
  runAll("nextDay", player);
}
