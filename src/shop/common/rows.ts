import { tableRow } from "@/foundation/service/tables";
import type { Rewards } from "@/foundation/text/MapTools";
import { productOf } from "@/startup/pay/product";

/** What the rows of all tables of gift packs have; the key of a paid one is also its product's. */
export interface PackRow {
  desc: string;
  sort: number;
  /** Contents of a pack that money does not buy; the others have those of their product. */
  freeReward?: Rewards;
  /** Price of such a pack, where it is not free. */
  cost?: Rewards;
}

/** Row of the packs of an offer. */
export interface OfferPackRow extends PackRow {
  buyLimit: number;
}

/** What a product costs, as a button says it: "￥30". */
export function priceOf(productId: string, symbol = "￥"): string {
  return symbol + (productOf(productId)?.CNY ?? "");
}

/** What a pack holds. */
export function contentsOf(giftId: string, { freeReward }: Partial<PackRow>): Rewards {
  return freeReward ?? productOf(giftId)?.reward ?? {};
}

/** Whether a pack costs nothing. */
export function isFreePack(row: Partial<PackRow> | undefined): boolean {
  return row?.freeReward !== undefined && !row.cost;
}

/** The packs that have a row in this table, in the order of its `sort`. */
export function sortedPacks<T>(packs: T[], table: string, idOf: (pack: T) => string): T[] {
  const sortOf = (pack: T) => tableRow<PackRow>(table, idOf(pack))?.sort;
  return packs.filter((pack) => sortOf(pack) !== undefined).sort((a, b) => sortOf(a)! - sortOf(b)!);
}
