import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { calls } from "@/startup/login/protocol";
import { feature } from "../../feature";
import { type Player, state } from "../../Player";

/** What the player has still to see: 0 once seen. */
const tips = state(
  () =>
    new Map([
      ["giftNewbieRead", 1],
      ["mineLog", 0],
    ]),
);

/** Tells the player that there is something to see under this key, or with 0 that there is not. */
export function setTip(player: Player<typeof calls>, key: string, value: number): void {
  player.get(tips).set(key, value);
  player.send("rpc_client_common_tips", key, value);
}

/** Whether the player has yet to see what this mark stands for. */
export const hasTip = (player: Player, from: string) => Boolean(player.get(tips).get(from));

feature(calls, {
  order: 90,
  login(player) {
    for (const [from, value] of player.get(tips)) player.send("rpc_client_common_tips", from, value);
  },
  answers: {
    rpc_server_common_tips_click(player, from) {
      // The month card's page is seen under one key and marked under another.
      setTip(player, from === CommonTipsConfig.MONTH_RED ? CommonTipsConfig.MONTH_CARD : from, 0);
    },
  },
});
