/*
 * Keeps count per player of the advertisements watched and hands out what they bring. A request
 * issues a credential, and the finishing call has to return it with the same advertisement before
 * the counter rises. Watching and paying to skip end in the same grant: the gift from the tables,
 * then the bonus that another feature may have registered.
 */
import { type AdCounter, calls } from "@/startup/ads/protocol";
import type { AdGiftRow, AdRow } from "@/startup/ads/rows";
import { anyBelow } from "../../chance";
import { clock } from "../../clock";
import { feature } from "../../feature";
import { type Player, state } from "../../Player";
import { table } from "../../tables";
import { gain, pay } from "../home/items";

const rows = table<AdRow>("info_adv");

/** Advertisement → what it brings, where that is more than a gift. */
const bonuses = new Map<number, (player: Player) => void>();

const noCounters = () => Object.keys(rows).map((id): AdCounter => ({ id: Number(id), cnt: 0, ts: 0 }));

const watching = state(() => ({
  counters: noCounters(),
  /** What the next play must be reported with, and the advertisement that it is good for. */
  credential: "",
  adId: 0,
}));

/** Lets a feature grant the bonus of its advertisement. */
export function whenWatched(adId: number, grant: (player: Player) => void): void {
  bonuses.set(adId, grant);
}

function grantBonus(player: Player<typeof calls>, adId: number) {
  const gift = table<AdGiftRow>("info_adv_gift")[rows[adId].extra?.ad_pack_id ?? 0];
  if (gift) gain(player, "ads.gift", gift.reward);
  bonuses.get(adId)?.(player);
}

feature(calls, {
  order: 80,
  login(player) {
    player.send("rpc_client_ads_info", player.get(watching).counters);
  },
  // Only the counters start afresh: a credential issued before midnight stays good, and its play
  // counts for the new day.
  nextDay(player) {
    player.get(watching).counters = noCounters();
    player.send("rpc_client_ads_info", player.get(watching).counters);
  },

  answers: {
    rpc_server_ads_request(player, adId) {
      const credential = `play-${anyBelow(player, 1e9)}`;
      // Each request replaces the last one, so just the newest play can be finished.
      Object.assign(player.get(watching), { adId, credential });
      player.send("rpc_client_ads_request", credential);
    },

    rpc_server_ads_finish(player, adId, credential) {
      const own = player.get(watching);
      const counter = own.counters.find(({ id }) => id === adId);
      const { count, cd = 0 } = rows[adId] ?? {};
      const isGood = adId === own.adId && credential !== "" && credential === own.credential;
      // Used up before the checks, so a refused report spends it too.
      own.credential = "";
      // With a count of 3, plays pass at cnt 0, 1 and 2 and are refused at 3; a negative count
      // sets no limit.
      if (!counter || !isGood || counter.ts > clock.now() || (count >= 0 && counter.cnt >= count))
        return player.send("rpc_client_ads_info", own.counters);
      counter.cnt++;
      counter.ts = clock.now() + cd;
      player.send("rpc_client_ads_info", [counter]);
      grantBonus(player, adId);
    },

    rpc_server_ads_skip(player, adId) {
      const price = rows[adId]?.skip_need_items;
      if (price && pay(player, price)) grantBonus(player, adId);
    },
  },
});
