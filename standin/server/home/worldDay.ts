import { calls } from "@/home/checkin/protocol";
import { DAY, endOfDay } from "../../calendar";
import { feature } from "../../feature";
import { career } from "./player";

/** Every start of this server counts as its eleventh day, by which every feature that waits for a day is open. */
const openedAt = endOfDay() - 11 * DAY;

/** The server's age in days. */
export function worldDay(): number {
  return Math.round((endOfDay() - openedAt) / DAY);
}

// The client must know the day and the main mission before anything else.
feature(calls, {
  order: 10,
  login(player) {
    const progress = { mainId: player.get(career).mainMission, worldDay: worldDay() };
    player.send("rpc_client_user_first_protocol", JSON.stringify(progress));
  },
  nextDay(player) {
    player.send("rpc_client_reserve_cross_day", "", JSON.stringify({ worldDay: worldDay() }));
  },
});
