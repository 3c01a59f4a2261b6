/*
 * Tells a player at login which activities run and until when, all reckoned from that moment.
 */
import { ACT_Id } from "@/activities/ACT_Id";
import { calls } from "@/activities/protocol";
import { clock } from "../clock";
import { feature } from "../feature";

/**
 * The clock counts in seconds, so a day is 86,400.
 */
const HOUR = 3600;
const DAY = 24 * HOUR;

feature(calls, {
  login(player) {
    const now = clock.now();
    player.send("rpc_client_running_act_list", [
      { actId: ACT_Id.TREA_HUNT, state: 1, endTime: now + 2 * DAY },
      { actId: ACT_Id.MILLION_FORGE, state: 0, endTime: now - DAY },
    ]);
    player.send("rpc_client_activity_tkt_info", now - DAY, now + 6 * DAY, 0, 0);
  },
});
