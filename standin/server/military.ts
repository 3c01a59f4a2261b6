/*
 * Answers a request for the defence war with fixed layers and the current world day.
 */
import { calls } from "@/military/protocol";
import { feature } from "../feature";
import { worldDay } from "./checkin";

feature(calls, {
  answers: {
    rpc_server_defence_war_info(player) {
      const info = { curLayerId: 5, maxPassLayerId: 4, dayNo: worldDay(), selectPropCnt: 0 };
      player.send("rpc_client_defence_war_info", info);
    },
  },
});
