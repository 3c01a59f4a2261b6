/*
 * Keeps a value for each tip per player, pushes them all at login and sets one to 0 when the
 * client reports a click. A name not in the map yet is added.
 */
import { calls } from "@/startup/login/protocol";
import { feature } from "../feature";
import { state } from "../Player";

/** What the player has still to see: 0 once seen. */
const tips = state(
  () =>
    new Map([
      ["giftNewbieRead", 1],
      ["mineLog", 0],
    ]),
);

feature(calls, {
  order: 90,
  login(player) {
    for (const [from, value] of player.get(tips)) player.send("rpc_client_common_tips", from, value);
  },
  answers: {
    rpc_server_common_tips_click(player, from) {
      player.get(tips).set(from, 0);
    },
  },
});
