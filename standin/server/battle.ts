/*
 * Answers a request for the trial info with the same fixed figures for every player.
 */
import { calls } from "@/battle/protocol";
import { feature } from "../feature";

feature(calls, {
  answers: {
    rpc_server_trial_info(player) {
      player.send("rpc_client_trial_info", { curLevel: 12, nextLevel: 13, tryTimes: 3 });
    },
  },
});
