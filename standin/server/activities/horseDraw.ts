/*
 * Sells draws for tickets while the activity runs, and keeps a shelf of limited gifts beside them.
 * A draw request pays first and then picks weighted prizes; gifts are taken for free by request or
 * sold as HORSE_GIFT, and both ways draw on the same shelf. There is no state of its own here
 * beyond the shelf and the tickets among the player's items.
 */
import type { HorseGiftRow, HorseMiscRow } from "@/activities/horse/ActivityHorsePto";
import { calls } from "@/activities/horse/protocol";
import { MULTI_DRAWS, PickMode } from "@/activities/PickMode";
import { Mission_Type } from "@/home/missions/MissionConst";
import { drawPrize } from "../../chance";
import { feature, resultOf } from "../../feature";
import type { Player } from "../../Player";
import { together } from "../../rewards";
import { table } from "../../tables";
import { gain, pay, startWith } from "../home/items";
import { isVeteran } from "../home/player";
import { ProductKind } from "../shop/ProductKind";
import { Shelf } from "../shop/Shelf";
import { isRunning, spanOf, timetable } from "./timetable";

const { drawCostItemId: ticket, drawWeight } = table<HorseMiscRow>("info_act_horse_misc")[1];
const shelf = new Shelf<HorseGiftRow>("info_act_horse_gift", (row) => row.limitBuy);

function sendGifts(player: Player<typeof calls>) {
  player.send("rpc_client_activity_horse_gift_info", shelf.entries(player));
}

startWith((player) => (isVeteran(player) ? { [ticket]: 24 } : {}));

timetable("horse", {
  missions: [Mission_Type.ACT_HORSE_TASK],
  announce(player: Player<typeof calls>) {
    const { start, end } = spanOf(player, "horse");
    player.send("rpc_client_activity_horse_info", start, end);
    sendGifts(player);
  },
  // Tickets still in hand are left alone and carry over into the next run.
  restart: (player) => shelf.refill(player),
});

shelf.sell(ProductKind.HORSE_GIFT, (player) => isRunning(player, "horse"), sendGifts);

feature(calls, {
  // The client lifts the limits of its list by itself.
  nextDay: (player) => shelf.refill(player),

  answers: {
    rpc_server_activity_horse_pick(player, mode) {
      const draws = mode === PickMode.MULTI ? MULTI_DRAWS : 1;
      // The payment stands last, so that no ticket is spent once the activity has ended.
      const isDone = isRunning(player, "horse") && pay(player, { [ticket]: draws });
      const lot = () => drawPrize(player, drawWeight);
      // Each draw calls lot afresh, and the prizes are joined so that they are handed over in one
      // go.
      if (isDone) gain(player, "activityHorse.pickHorse", together(Array.from({ length: draws }, lot)));
      player.send("rpc_client_activity_horse_pick", resultOf(isDone));
    },

    rpc_server_activity_horse_buy_free_gift(player, giftId) {
      const isDone = isRunning(player, "horse") && shelf.take(player, giftId);
      sendGifts(player);
      player.send("rpc_client_activity_horse_buy_free_gift", resultOf(isDone), giftId);
    },
  },
});
