/*
 * Runs a draw whose prizes, ticket and gifts depend on the current event row, chosen by `actId`.
 * Each draw costs one ticket and raises `amount`, which both decides when the certain reward falls
 * and unlocks the amount rewards listed in `took`. Two of the prizes are limited per player and
 * leave the lots once used up. Requests carry `ver`, which grows with each restart, so one made
 * for an earlier run is refused.
 */
import { MULTI_DRAWS } from "@/activities/PickMode";
import type { PrayerGiftRow, PrayerRow } from "@/activities/prayer/ActTalentPto";
import { calls } from "@/activities/prayer/protocol";
import { Mission_Type } from "@/home/missions/MissionConst";
import { draw } from "../../chance";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { dueAt, together } from "../../rewards";
import { table } from "../../tables";
import { gain, pay, startWith } from "../home/items";
import { chooseMissions } from "../home/missions";
import { isVeteran } from "../home/player";
import { ProductKind } from "../shop/ProductKind";
import { Shelf } from "../shop/Shelf";
import { isRunning, spanOf, timetable } from "./timetable";

const FIRST_EVENT = 1001;

interface EventRow extends PrayerRow {
  /** The first limited reward, and how often a player may win it. */
  limitItemCfg: [itemId: number, most: number];
  /** The second limited reward, which is also certain at every so many draws. */
  limitSafeItemCfg: [itemId: number, most: number, every: number];
}

const events = table<EventRow>("info_act_draw");
const shelf = new Shelf<PrayerGiftRow>("info_act_draw_gift", (row) => row.limitBuy);

const prayer = state((player) => ({
  actId: FIRST_EVENT,
  ver: 1,
  amount: isVeteran(player) ? 75 : 0,
  took: isVeteran(player) ? [20] : [],
  /** How often each of the two limited rewards has been won. */
  limited: [0, 0],
}));

/** Whether a request is meant for the draw that runs. */
const isCurrent = (player: Player, ver: number) =>
  isRunning(player, "prayer") && ver === player.get(prayer).ver;

/** Makes one draw, and answers its place in `drawWeight`. */
function drawCell(player: Player): number {
  const own = player.get(prayer);
  const { drawWeight, limitItemCfg, limitSafeItemCfg } = events[own.actId];
  // Cells 0 and 1 of `drawWeight` are the two limited rewards, in the same order as the counts in
  // `limited`.
  const isGone = [limitItemCfg, limitSafeItemCfg].map(([, most], cell) => own.limited[cell] >= most);
  // The count goes up on every draw, whatever is won. With `every` at 50, the draw that brings the
  // amount to 50 wins cell 1, unless that reward has reached its most; then the lots decide as
  // usual.
  const isCertain = ++own.amount % limitSafeItemCfg[2] === 0 && !isGone[1];
  // Filters places and not rows, so that the answer still points into the full `drawWeight`.
  const cells = [...drawWeight.keys()].filter((cell) => !isGone[cell]);
  const won = isCertain ? 1 : draw(player, cells, (cell) => drawWeight[cell][0]);
  // On an array, `in` asks for an index: 0 and 1 are found, and a win of cell 5 leaves the counts
  // alone. A certain win uses up the limit too.
  if (won in own.limited) own.limited[won]++;
  return won;
}

function sendScore(player: Player<typeof calls>) {
  const { amount, took } = player.get(prayer);
  player.send("rpc_client_draw_act_amount", { amount, took });
}

function sendGifts(player: Player<typeof calls>) {
  const gifts = shelf.entries(player, (row) => row.actId === player.get(prayer).actId);
  player.send(
    "rpc_client_draw_act_gift_list",
    gifts.map(({ giftId }) => ({ id: giftId, amount: shelf.timesBought(player, giftId) })),
  );
}

const ticketOf = (player: Player) => events[player.get(prayer).actId].actItemId;

function clearTickets(player: Player) {
  const ticket = ticketOf(player);
  pay(player, { [ticket]: player.items.get(ticket) ?? 0 });
}

startWith((player) => (isVeteran(player) ? { [events[FIRST_EVENT].actItemId]: 24 } : {}));

// Keeps the missions whose reward holds the ticket of the current event. The start command
// restarts missions after `restart`, so the new event is already set by then.
chooseMissions(Mission_Type.ACT_TALENT_TASK, (player, { reward }) => ticketOf(player) in reward);

timetable("prayer", {
  missions: [Mission_Type.ACT_TALENT_TASK],
  announce(player: Player<typeof calls>) {
    const { actId, ver } = player.get(prayer);
    const { start, end } = spanOf(player, "prayer");
    player.send("rpc_client_draw_act_info", { actId, ver, startTs: start, endTs: end });
    sendScore(player);
    sendGifts(player);
  },
  close: clearTickets,
  restart(player, event = "") {
    const own = player.get(prayer);
    // Must come before the event changes, since ticketOf looks up the ticket by the `actId` still
    // in place.
    clearTickets(player);
    Object.assign(own, {
      actId: events[event] ? Number(event) : FIRST_EVENT,
      ver: own.ver + 1,
      amount: 0,
      took: [],
      limited: [0, 0],
    });
    shelf.refill(player);
  },
});

shelf.sell(ProductKind.PRAYER_GIFT, (player) => isRunning(player, "prayer"), sendGifts);

feature(calls, {
  nextDay(player) {
    shelf.refill(player);
    sendGifts(player);
  },

  answers: {
    rpc_server_draw_act_draw(player, draws, ver) {
      const own = player.get(prayer);
      const { actItemId, drawWeight } = events[own.actId];
      const isDone =
        isCurrent(player, ver) && [1, MULTI_DRAWS].includes(draws) && pay(player, { [actItemId]: draws });
      // Drawn one after another, as each draw moves the count and may use up a limit for the next.
      // A refused request makes no draws and is answered with an empty list.
      const cells = Array.from({ length: isDone ? draws : 0 }, () => drawCell(player));
      if (isDone) gain(player, "drawAct.draw", together(cells.map((cell) => drawWeight[cell][1])));
      player.send("rpc_client_draw_act_draw", resultOf(isDone), cells);
      sendScore(player);
    },

    rpc_server_draw_act_gift_buy(player, giftId, ver) {
      // Besides the version, the gift must belong to the current event; an unknown id has no row
      // and is refused here, before the shelf is touched.
      const isOffered = isCurrent(player, ver) && shelf.rows[giftId]?.actId === player.get(prayer).actId;
      const isDone = isOffered && shelf.take(player, giftId);
      sendGifts(player);
      player.send("rpc_client_draw_act_gift_buy", resultOf(isDone));
    },

    rpc_server_draw_act_amount_reward(player, ver) {
      const own = player.get(prayer);
      const boxes = events[own.actId].amountReward;
      const due = isCurrent(player, ver) ? dueAt(own.amount, boxes, own.took) : [];
      // Noted at once, so that a repeated request finds nothing due.
      own.took = [...own.took, ...due];
      if (due.length) gain(player, "drawAct.amountReward", together(due.map((score) => boxes[score])));
      sendScore(player);
      player.send("rpc_client_draw_act_amount_reward", resultOf(due.length > 0));
    },
  },
});
