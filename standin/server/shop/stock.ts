/*
 * Describes what each shop sells, for which currency and until when, and makes sets of goods from
 * that. The table is fixed and shared by all players, while stockOf builds new objects on every
 * call, so that a caller may count down the amounts in its own set. Chance plays a part only in
 * shops that have picks.
 */
import { ShopType } from "@/foundation/config/ViewConfig";
import type { Goods } from "@/shop/market/protocol";
import { endOfDay, endOfWeek, HOUR } from "../../calendar";
import { anyBelow, anyOf } from "../../chance";
import { clock } from "../../clock";
import type { Player } from "../../Player";

const YUANBAO = 101000;
const COINS = 101001;
const TOKENS = 108001;
export const CONTRIBUTION = 103002;

/** A limit of 0 is none. */
type Ware = [item: number, amount: number, currency: number, price: number, limit: number];

interface Shop {
  /** Its goods count from this id. */
  firstPid: number;
  /**
   * A ware's place decides its pid: the third ware of a shop starting at 10001 is 10003. Inserting
   * or moving one changes the ids of those behind it, and with them whatever other tables say
   * about these ids.
   */
  wares: Ware[];
  /** Shows the first ware and so many others by chance, some of them cheaper; without it all, as they are. */
  picks?: number;
  /** Price of new goods before their time. */
  refresh?: [item: number, amount: number];
  isOfLegion?: boolean;
  /** Server time in seconds of the next goods. */
  nextTime(): number;
}

/** The shops by their kinds. */
// biome-ignore format: a table
export const SHOPS: Record<number, Shop> = {
  [ShopType.SECRET_ID]: {
    firstPid: 10001, picks: 8, refresh: [YUANBAO, 100], nextTime: () => clock.now() + 4 * HOUR,
    wares: [
      [COINS, 5000, YUANBAO, 0, 1], [103010, 1, YUANBAO, 300, 2], [103011, 5, YUANBAO, 6000, 1], [103001, 20, YUANBAO, 600, 3],
      [108003, 10, YUANBAO, 500, 2], [104000, 10, COINS, 8000, 5], [103006, 10, YUANBAO, 150, 3], [106001, 5, COINS, 6000, 4],
      [104001, 2, YUANBAO, 600, 2], [103000, 20, COINS, 10000, 5], [106000, 50, COINS, 5000, 5], [103015, 1, YUANBAO, 100, 3],
      [103003, 10, COINS, 6000, 4], [103004, 10, COINS, 4000, 5], [103005, 1, YUANBAO, 400, 2], [103017, 1, YUANBAO, 200, 2],
      [105007, 1, YUANBAO, 240, 3],
    ],
  },
  [ShopType.PVP_ID]: {
    firstPid: 20001, nextTime: endOfWeek,
    wares: [[103010, 1, TOKENS, 5, 3], [103011, 5, TOKENS, 20, 1], [103000, 20, TOKENS, 2, 0]],
  },
  [ShopType.RES_ID]: {
    firstPid: 30001, nextTime: endOfDay,
    wares: [[COINS, 10000, YUANBAO, 100, 0], [103000, 10, YUANBAO, 200, 0], [103003, 20, YUANBAO, 100, 0]],
  },
  [ShopType.LEGION_ID]: {
    firstPid: 40001, isOfLegion: true, nextTime: endOfDay,
    wares: [
      [103000, 5, CONTRIBUTION, 0, 1], [103010, 1, CONTRIBUTION, 300, 2], [103011, 2, CONTRIBUTION, 1200, 1],
      [108003, 5, CONTRIBUTION, 150, 5], [104000, 10, CONTRIBUTION, 100, 5], [103001, 10, CONTRIBUTION, 160, 3],
      [103004, 5, CONTRIBUTION, 80, 5], [200110, 1, CONTRIBUTION, 400, 2], [COINS, 5000, CONTRIBUTION, 50, 0],
    ],
  },
  [ShopType.LEGION_BRAWL]: {
    firstPid: 50001, isOfLegion: true, nextTime: endOfWeek,
    wares: [
      [103000, 10, CONTRIBUTION, 0, 1], [200103, 1, YUANBAO, 9800, 1], [103010, 5, YUANBAO, 1200, 2],
      [103011, 10, YUANBAO, 4800, 1], [104001, 5, YUANBAO, 600, 3], [108003, 5, CONTRIBUTION, 120, 5],
    ],
  },
};

/**
 * The full price holds three of the seven places, so it is drawn from the list more often than any
 * single discount.
 */
const PERCENTS = [100, 100, 100, 90, 80, 70, 50];

/** New goods for a shop. */
export function stockOf(player: Player, type: number): Goods[] {
  const { firstPid, wares, picks } = SHOPS[type];

  const goods = wares.map(([id, amount, currency, price, limit], i): Goods => {
    // Free wares and shops without picks keep 100 percent.
    const percent = picks && price ? anyOf(player, PERCENTS) : 100;
    // A price of 600 at 70 percent becomes 420. Prices in shops with picks should be multiples of
    // 10: as the percentages are too, the result then stays whole.
    const cost = { id: currency, amount: (price * percent) / 100 };
    return {
      pid: firstPid + i,
      cost,
      reward: { id, amount },
      amount: limit,
      totalAmount: limit,
      percent,
      extra: "",
    };
  });
  // Takes out one ware at a time from behind the first until picks of them are left beside it:
  // with 17 wares and 8 picks, 8 go and 9 stay. The 1 added to the index protects the first ware.
  // The pids were given before, so they still point to the right wares, with gaps between them.
  while (picks && goods.length > picks + 1) goods.splice(1 + anyBelow(player, goods.length - 1), 1);
  return goods;
}
