/*
 * Fills the shop's screens at login with fixed offers and answers the market requests. The secret
 * shop shows three ticket packs of 5, 10 and 15, and the other shop types get an empty list. A
 * fast buy takes its price from a table, charges it through pay and hands the items over with
 * gain.
 */
import { ShopType } from "@/foundation/config/ViewConfig";
import { calls } from "@/shop/protocol";
import { clock } from "../clock";
import { feature } from "../feature";
import { table } from "../tables";
import { gain, pay } from "./items";

const HOUR = 3600;
const DAY = 24 * HOUR;
const YUANBAO = 101000;
const TICKET = 103000;

/** Tickets for nothing, then for yuanbao. */
const goods = [0, 30, 80].map((price, i) => ({
  pid: i + 1,
  cost: { id: YUANBAO, amount: price },
  reward: { id: TICKET, amount: 5 * (i + 1) },
  amount: 1,
  totalAmount: 1,
  percent: 100,
}));

feature(calls, {
  login(player) {
    const now = clock.now();
    player.send("rpc_client_gift_rcmd_info", []);
    player.send("rpc_client_discount_info", now, now + 5 * HOUR, 1);
    player.send("rpc_client_activity_target_info", {
      actId: 1001,
      startTime: now,
      endTime: now + 3 * DAY,
      curVal: 6,
      targets: [
        { rewardId: 1, drawed: 0 },
        { rewardId: 2, drawed: 0 },
      ],
      gifts: [],
    });
    player.send("rpc_client_accumulated_charge_amount_info", now, now + 26 * HOUR);
    player.send("rpc_client_accumulated_charge_days_info", 0, 0);
  },
  answers: {
    rpc_server_market_info(player, shopType) {
      const ts = clock.now() + 4 * HOUR;
      const isStocked = shopType === ShopType.SECRET_ID;
      player.send("rpc_client_market_info", shopType, 1, isStocked ? goods : [], {
        k: YUANBAO,
        v: 20,
        type: 0,
        ts,
      });
    },
    rpc_server_market_fast_buy(player, itemId, count, fastBuyKey) {
      // An item that isn't in the table, or has no cost there, ends up with an empty price.
      const { costItem = {} } =
        table<{ costItem: Record<string, number> }>("info_market_fast_buy")[itemId] ?? {};
      const price = Object.fromEntries(Object.entries(costItem).map(([id, one]) => [id, one * count]));
      // Payment comes last, after the checks. A count of 0 or less would make the price zero or
      // negative, and an empty price would give the item away. A unit cost of 20 and a count of 3
      // charge 60.
      const isBought = count > 0 && Object.keys(price).length > 0 && pay(player, price);
      if (isBought) gain(player, "market.fastBuy", { [itemId]: count });
      // The key goes back unchanged with the result, also after a refusal.
      player.send("rpc_client_market_fast_buy", isBought ? 1 : 2, fastBuyKey);
    },
  },
});
