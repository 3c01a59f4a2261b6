/*
 * Runs two awards for topping up, one for the sum paid and one for the number of days with a
 * payment. Both come from the same function, which pairs a TimedOffer with a claim handler; the
 * offer also announces itself at login. A payment updates topUps while the offers stand, and the
 * claims compare those totals with the demands in the tables.
 */
import type { ChargeRow } from "@/shop/charge/ChargeAward";
import { calls } from "@/shop/charge/protocol";
import { DAY, dayNumber } from "../../calendar";
import { feature } from "../../feature";
import { type Player, state } from "../../Player";
import { table } from "../../tables";
import { gain } from "../home/items";
import { isVeteran } from "../home/player";
import { whenPaid } from "../startup/pay";
import { TimedOffer } from "./TimedOffer";

const { newbie_open_days } = table<{ newbie_open_days: number }>("info_charge_misc")[1];

/** What the player has topped up while the awards ran; a veteran did so yesterday. */
const topUps = state((player) => ({
  yuan: isVeteran(player) ? 100 : 0,
  days: new Set(isVeteran(player) ? [dayNumber() - 1] : []),
}));

/** One of the two awards; `tables` is the common beginning of its tables' names. */
function award(kind: "amount" | "days", tables: string, countOf: (player: Player) => number) {
  // Created anew in each call, so the two awards keep separate lists of claimed keys.
  const claimed = state((): number[] => []);
  // The callback uses offer before the constructor has returned, which works because it runs
  // later. The written type is needed, as it can't be inferred from an initialiser that refers to
  // itself.
  const offer: TimedOffer = new TimedOffer(kind, newbie_open_days * DAY, (player: Player<typeof calls>) =>
    player.send(`rpc_client_accumulated_charge_${kind}_info`, {
      ...offer.spanOf(player),
      actType: isVeteran(player) ? 2 : 1,
      cnt: countOf(player),
      ids: player.get(claimed),
    }),
  );
  const claim = (player: Player, key: number) => {
    // For the amount award this reads info_charge_all for veterans and info_charge_new for the
    // rest. An unknown key finds no row and fails the check below.
    const row = table<ChargeRow>(`${tables}_${isVeteran(player) ? "all" : "new"}`)[key];
    const isReached = row && countOf(player) >= (row[`charge_${kind}_demand`] ?? 0);
    if (isReached && offer.stands(player) && !player.get(claimed).includes(key)) {
      player.get(claimed).push(key);
      gain(player, "charge.award", row.reward);
    }
    offer.announce(player);
  };
  return { offer, claim };
}

const amount = award("amount", "info_charge", (player) => player.get(topUps).yuan);
const days = award("days", "info_charge_days", (player) => player.get(topUps).days.size);

whenPaid((player, yuan) => {
  const own = player.get(topUps);
  if (amount.offer.stands(player)) own.yuan += yuan;
  // A set counts a day once, however many payments it has. A veteran who pays twice today stands
  // at 2, yesterday included.
  if (days.offer.stands(player)) own.days.add(dayNumber());
  for (const { offer } of [amount, days]) offer.announce(player);
});

feature(calls, {
  answers: {
    rpc_server_accumulated_charge_amount_pick_reward: amount.claim,
    rpc_server_accumulated_charge_days_pick_reward: days.claim,
  },
});
