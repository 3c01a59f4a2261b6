/*
 * Lets players spend stamina on finds from randomly drawn places. Stamina is not ticked by a
 * timer: `rested` works out what has come back whenever it is needed, so it must run before points
 * are read or spent. Pills and energy items add points on top, even beyond the usual maximum.
 */
import { rewardsToArray } from "@/foundation/text/MapTools";
import { calls } from "@/pve/adventure/protocol";
import type { AdventureRow, PlaceRow } from "@/pve/adventure/rows";
import { draw } from "../../chance";
import { clock } from "../../clock";
import { feature } from "../../feature";
import { type Player, state } from "../../Player";
import { together } from "../../rewards";
import { table } from "../../tables";
import { gain, pay } from "../home/items";
import { career } from "../home/player";

const misc = table<AdventureRow>("info_adventure_misc")[1];
const places = Object.entries(table<PlaceRow>("info_adventure_place"));

/** How much rarer the top prize is than any other find. */
const RARITY = 4;

const stamina = state(() => ({ points: misc.maxEnergy, since: clock.now() }));

/** The player's stamina, with all that has come back by now. */
function rested(player: Player) {
  const own = player.get(stamina);
  // Only whole points come back. With an interval of 300 seconds, 750 seconds give 2 points and
  // `since` moves on by 600, so the other 150 still count towards the next.
  const regained = Math.floor((clock.now() - own.since) / misc.recoverIntvl);
  // The outer maximum keeps points that pills have lifted above the limit; recovery alone never
  // goes past it.
  own.points = Math.max(own.points, Math.min(misc.maxEnergy, own.points + regained));
  // At the limit the clock restarts, so time spent full is not saved up.
  own.since = own.points < misc.maxEnergy ? own.since + regained * misc.recoverIntvl : clock.now();
  return own;
}

function sendStamina(player: Player<typeof calls>) {
  const { points, since } = rested(player);
  player.send("rpc_client_adventure_info", since + misc.recoverIntvl, points);
}

/**
 * Five ordinary finds and one top prize weigh 5 × 4 + 1 = 21, which makes the prize one draw in
 * 21.
 */
const findAt = (player: Player, { showRewardList, jackpotItemId }: PlaceRow) =>
  draw(player, showRewardList, (find) => (jackpotItemId in find ? 1 : RARITY));

feature(calls, {
  login: sendStamina,
  settle(player) {
    // Must be read first, because `rested` changes this same object.
    const before = player.get(stamina).points;
    const own = rested(player);
    // Stamina that came as an item, like that of a pill taken in the bag, counts at once.
    const held = player.items.get(misc.energyItemId) ?? 0;
    if (held && pay(player, { [misc.energyItemId]: held })) own.points += held;
    if (own.points !== before) sendStamina(player);
  },

  answers: {
    rpc_server_adventure_info: sendStamina,

    rpc_server_adventure(player, isTenFold) {
      const own = rested(player);
      const times = isTenFold ? 10 : 1;
      if (own.points < times || (isTenFold && player.get(career).lordRank < misc.tenLevel))
        return player.send("rpc_client_adventure", isTenFold, 0, [], 0);
      own.points -= times;
      // The place is drawn once, with equal chances, so all ten finds of a tenfold adventure come
      // from it.
      const [placeId, place] = draw(player, places, () => 1);
      const finds = Array.from({ length: times }, () => findAt(player, place));
      sendStamina(player);
      // The finds are merged for the bag, while the client gets them one by one.
      gain(player, "adv.adventure", together(finds));
      player.send("rpc_client_adventure", isTenFold, Number(placeId), finds.flatMap(rewardsToArray), 1);
    },

    rpc_server_adventure_add_energy(player, pills) {
      const own = rested(player);
      const isTaken = pills > 0 && pay(player, { [misc.recvEnergyItemId]: pills });
      if (isTaken) own.points += pills * misc.recvNum;
      player.send("rpc_client_adventure_add_energy", own.points, Number(isTaken));
    },
  },
});
