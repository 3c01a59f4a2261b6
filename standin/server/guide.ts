/*
 * Remembers how far each player has come in the guide chains. The client reports finished steps
 * one by one, and gets the whole list back at login.
 */
import { calls } from "@/home/guide/protocol";
import type { ChainRow } from "@/home/guide/rows";
import { feature } from "../feature";
import { state } from "../Player";
import { table } from "../tables";
import { career } from "./player";

/** Chain → the highest step that the player has finished; whoever is not new has finished them all. */
const progress = state((player) => {
  // A chain has several rows but one entry in the map, where a later row replaces an earlier one:
  // steps 1, 2, 3 in table order leave 3.
  const steps = player.get(career).isAlwaysNew ? [] : Object.values(table<ChainRow>("info_sys_guide"));
  return new Map(steps.map(({ guide, step }) => [guide, step]));
});

feature(calls, {
  login(player) {
    const steps = Array.from(player.get(progress), ([guide, step]) => ({ guide, step }));
    player.send("rpc_client_guide_finish_list", steps);
  },
  answers: {
    rpc_server_guide_finish(player, guide, step) {
      player.get(progress).set(guide, step);
    },
    rpc_server_guide_debug(player, reason) {
      console.log(`[guide] ${player.name}: ${reason}`);
    },
  },
});
