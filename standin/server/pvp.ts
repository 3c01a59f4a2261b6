/*
 * Answers a request for the season with its end, 23:00 of the current local day in seconds.
 */
import { calls } from "@/pvp/protocol";
import { clock } from "../clock";
import { feature } from "../feature";

feature(calls, {
  answers: {
    rpc_server_match_info(player) {
      const endTime = new Date(clock.now() * 1000).setHours(23, 0, 0, 0) / 1000;
      player.send("rpc_client_match_season_info", { endTime, isAct: 1 });
    },
  },
});
