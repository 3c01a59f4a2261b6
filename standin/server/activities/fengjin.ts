/*
 * Runs a timed activity in which completed FENGJIN_TASK missions make up the score, each score
 * goal pays out once per run, and a shelf sells limited goods. The score is not stored here:
 * scoreOf reads it anew whenever it is needed, and the state holds just the claimed goals and the
 * score last told. Settling compares the two, so the client hears of a change without asking.
 */
import type { SealScoreRow, SealShopRow } from "@/activities/fengjin/ActivityFengjinPto";
import { calls } from "@/activities/fengjin/protocol";
import { Mission_Type } from "@/home/missions/MissionConst";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { table } from "../../tables";
import { gain } from "../home/items";
import { completedOf } from "../home/missions";
import { Shelf } from "../shop/Shelf";
import { isRunning, spanOf, timetable } from "./timetable";

const goals = table<SealScoreRow>("info_act_seal_score");
const shelf = new Shelf<SealShopRow>("info_act_seal_shop", (row) => row.limitBuy);

/** `told` is the score that the client knows. */
const seal = state(() => ({ claimed: new Set<number>(), told: 0 }));

const scoreOf = (player: Player) => completedOf(player, Mission_Type.FENGJIN_TASK);

function sendScore(player: Player<typeof calls>) {
  const own = player.get(seal);
  // Noted before sending, so that the next settle finds both scores equal and stays quiet.
  own.told = scoreOf(player);
  player.send("rpc_client_act_seal_score", own.told, [...own.claimed]);
}

timetable("seal", {
  missions: [Mission_Type.FENGJIN_TASK],
  announce(player: Player<typeof calls>) {
    const { start, end } = spanOf(player, "seal");
    player.send("rpc_client_act_seal_info", start, end);
    player.send("rpc_client_act_seal_shop", shelf.entries(player));
    sendScore(player);
  },
  restart(player) {
    player.get(seal).claimed.clear();
    shelf.refill(player);
  },
});

feature(calls, {
  settle(player) {
    if (player.get(seal).told !== scoreOf(player)) sendScore(player);
  },

  answers: {
    rpc_server_act_seal_score_reward(player, id) {
      const { claimed } = player.get(seal);
      // An id without a row gives undefined as its need, which makes the comparison false and
      // refuses the request. With a need of 5, a score of 5 is enough.
      const isDone = isRunning(player, "seal") && scoreOf(player) >= goals[id]?.need && !claimed.has(id);
      if (isDone) {
        claimed.add(id);
        gain(player, "actSeal.score", goals[id].reward);
        sendScore(player);
      }
      player.send("rpc_client_act_seal_score_reward", resultOf(isDone));
    },

    rpc_server_act_seal_buy(player, giftId) {
      const isDone = isRunning(player, "seal") && shelf.take(player, giftId);
      player.send("rpc_client_act_seal_shop", shelf.entries(player));
      player.send("rpc_client_act_seal_buy", resultOf(isDone));
    },
  },
});
