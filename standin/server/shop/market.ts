/*
 * Sells goods from shops whose stock is held separately for each player. A stall is made or
 * renewed only when it is looked up, so requests go through stallOf, which replaces goods whose
 * time has come. Purchases and paid refreshes check everything, take the price, change the stall
 * and then report through conclude. Quick purchases stand apart: they have their own price table
 * and touch no stall.
 */
import { ShopType } from "@/foundation/config/ViewConfig";
import { isSoldOut } from "@/shop/market/goods";
import { calls, type Goods } from "@/shop/market/protocol";
import { clock } from "../../clock";
import { countDeed } from "../../deeds";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { type Rewards, times } from "../../rewards";
import { table } from "../../tables";
import { gain, pay, startWith } from "../home/items";
import { isVeteran } from "../home/player";
import { brawlScoreOf } from "../legion/brawlers";
import { placeOf } from "../legion/legions";
import { CONTRIBUTION, SHOPS, stockOf } from "./stock";

/** What a shop holds for one player, until the server time `ts`. */
interface Stall {
  /**
   * Rises with each new set of goods. A purchase must name the current one, so a choice made from
   * older goods is refused.
   */
  ver: number;
  goods: Goods[];
  ts: number;
}

const stalls = state(() => new Map<number, Stall>());

startWith((player): Rewards => (isVeteran(player) ? { [CONTRIBUTION]: 2_400 } : {}));

/** A shop as it is now: one whose time has come has new goods. */
function stallOf(player: Player, type: number): Stall {
  const known = player.get(stalls).get(type);
  // The end time itself is outside the stall's span: at exactly ts the goods are already replaced.
  if (known && clock.now() < known.ts) return known;
  // The first stall gets version 1, and later ones count on from the expired one, so a version
  // does not come back for the same player and shop.
  const stall = { ver: (known?.ver ?? 0) + 1, goods: stockOf(player, type), ts: SHOPS[type].nextTime() };
  player.get(stalls).set(type, stall);
  return stall;
}

function sendStall(player: Player<typeof calls>, type: number) {
  if (!SHOPS[type]) return;
  const { ver, goods, ts } = stallOf(player, type);
  // A shop that cannot be refreshed for a price sends zeros.
  const [k, v] = SHOPS[type].refresh ?? [0, 0];
  player.send("rpc_client_market_info", type, ver, goods, { k, v, type: 0, ts });
}

/** The legion's shops serve its members, and the brawl's best goods those who have scored. */
function isServed(player: Player, type: number, pid = 0) {
  // A ware with no row here, or with an unlock of 0, needs no score.
  const unlock = table<{ unlock: number }>("info_legion_brawl_product_unlock")[pid]?.unlock;
  if (type === ShopType.LEGION_BRAWL && unlock && brawlScoreOf(player) < unlock) return false;
  // Compared with undefined, so that a place of 0 would count as membership too.
  return type in SHOPS && (!SHOPS[type].isOfLegion || placeOf(player) !== undefined);
}

/**
 * All refusals come before the first change and the payment is the last of them, so a refused
 * purchase leaves both stock and purse as they were.
 */
function buy(player: Player, type: number, pid: number, count: number, ver: number): boolean {
  if (!isServed(player, type, pid) || count < 1) return false;
  // Looking the stall up may renew it and raise its version, which is why the version is compared
  // only afterwards.
  const stall = stallOf(player, type);
  const goods = stall.goods.find((one) => one.pid === pid);
  if (!goods || ver !== stall.ver || isSoldOut(goods)) return false;
  const { cost, reward, totalAmount } = goods;
  // A totalAmount of 0 means no limit, so the stock is then neither checked nor reduced. With 2
  // left, a count of 3 stops before pay is called; a count of 2 at 300 each takes 600.
  if ((totalAmount && count > goods.amount) || !pay(player, { [cost.id]: cost.amount * count })) return false;
  if (totalAmount) goods.amount -= count;
  // One purchase is one deed, whatever its count.
  if (type === ShopType.SECRET_ID) countDeed(player, "ShopBuyTemplate");
  gain(player, "market.buy", { [reward.id]: reward.amount * count });
  return true;
}

function refresh(player: Player, type: number): boolean {
  const price = SHOPS[type]?.refresh;
  if (!price || !isServed(player, type)) return false;
  const stall = stallOf(player, type);
  if (!pay(player, { [price[0]]: price[1] })) return false;
  // What was free does not come again for a price.
  const gifts = stall.goods.filter(({ cost }) => !cost.amount);
  // The kept gifts are the same objects with their remaining amounts, so a gift already taken
  // stays sold out. Free wares in the new set are dropped, or they would stand there twice. The
  // stall's ts is left alone, so paying does not put off the regular renewal.
  stall.goods = [...gifts, ...stockOf(player, type).filter(({ cost }) => cost.amount)];
  stall.ver++;
  countDeed(player, "ShopRefreshTemplate");
  return true;
}

/** The client takes a shop's record for success, so a refusal is told in another way. */
function conclude(player: Player<typeof calls>, type: number, isDone: boolean) {
  if (isDone) sendStall(player, type);
  else player.send("rpc_client_market_tips", type);
}

feature(calls, {
  deeds: ["ShopBuyTemplate", "ShopRefreshTemplate"],
  answers: {
    rpc_server_market_list: (player) => player.send("rpc_client_market_list", Object.keys(SHOPS).map(Number)),
    rpc_server_market_info: sendStall,
    rpc_server_market_buy: (player, type, pid, count, ver) =>
      conclude(player, type, buy(player, type, pid, count, ver)),
    rpc_server_market_update: (player, type) => conclude(player, type, refresh(player, type)),

    rpc_server_market_fast_buy(player, itemId, count, fastBuyKey) {
      const costItem = table<{ costItem: Record<string, number> }>("info_market_fast_buy")[itemId]?.costItem;
      // An item without a price or a count below 1 never gets as far as pay.
      const isBought = count > 0 && costItem !== undefined && pay(player, times(costItem, count));
      if (isBought) gain(player, "market.fastBuy", { [itemId]: count });
      player.send("rpc_client_market_fast_buy", resultOf(isBought), fastBuyKey);
    },
  },
  commands: {
    "renew market"(player, seconds = "5") {
      // The lookup makes sure there is a stall to change. The message still shows the present
      // goods, with their new end; they are replaced at the first lookup after it.
      stallOf(player, ShopType.SECRET_ID).ts = clock.now() + Number(seconds);
      sendStall(player, ShopType.SECRET_ID);
    },
  },
});
