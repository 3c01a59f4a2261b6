/*
 * Hands out the daily sign-in rewards. The number of sign-ins so far selects both the table of
 * days and the day in it, and `nextTime` holds back the next one until the day ends. The client is
 * told at login, on a new day and after signing in.
 */
import { calls } from "@/home/checkin/protocol";
import { isNewbieWeek, maySign } from "@/home/checkin/signWeek";
import { endOfDay } from "../../calendar";
import { clock } from "../../clock";
import { countDeed } from "../../deeds";
import { feature } from "../../feature";
import { type Player, state } from "../../Player";
import { table } from "../../tables";
import { gain } from "./items";

type Days = Record<string, number>[];

const signs = state((player) => ({ total: player.grade > 1 ? 3 : 0, nextTime: 0 }));

function sendSigns(player: Player<typeof calls>) {
  const { nextTime, total } = player.get(signs);
  // A time of 0 tells the client that the player may sign in now.
  player.send("rpc_client_check_in_info", maySign(nextTime, clock.now()) ? 0 : nextTime, total, []);
}

feature(calls, {
  deeds: ["SignTemplate"],
  login: sendSigns,
  nextDay: sendSigns,
  answers: {
    rpc_server_day_check_in(player) {
      const own = player.get(signs);
      if (!maySign(own.nextTime, clock.now())) return;
      const row = table<{ day_checkin: Days; newbie_day_checkin: Days }>("info_sign")[1];
      const days = isNewbieWeek(own.total, true) ? row.newbie_day_checkin : row.day_checkin;
      // Starts over after the last day: with 7 days, a total of 9 gives index 2, the third day.
      // The total must therefore rise only afterwards.
      const rewards = days[own.total % days.length];
      own.total++;
      own.nextTime = endOfDay();
      countDeed(player, "SignTemplate");
      sendSigns(player);
      gain(player, "checkin.day", rewards);
    },
  },
});
