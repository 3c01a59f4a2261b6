import { TableManager } from "@/foundation/service/TableManager";
import { Stage } from "@/foundation/unlock/Stage";
import { GiftRow } from "@/foundation/widget/items/GiftRow";
import { ItemPto } from "@/home/items/ItemPto";
import { PayPto } from "@/startup/pay/PayPto";
import { productOf } from "@/startup/pay/product";
import { isFreePack, lastEntry, type PackRow } from "../rules";

/** How it stands with a pack. */
export interface PackState {
  /** Before "限购": 每日, 每周 or nothing. */
  period: string;
  bought: number;
  limit: number;
  /** Asks for a pack that money does not buy. */
  take(): void;
}

/** The row of an activity's gift pack, which is free, priced in an item or a store product of the same id. */
export abstract class PackRowItem extends GiftRow {
  /** Shows the pack of this id. */
  protected showPack(giftId: string, row: PackRow, { period, bought, limit, take }: PackState) {
    const { desc, freeReward, cost } = row;
    const product = freeReward ? undefined : productOf(giftId);
    const price = cost && lastEntry(cost);
    const buy = () => {
      if (!freeReward) PayPto.createOrder(giftId);
      else if (price && ItemPto.getItemCounts(price.id) < price.amount) Stage.tips.showTips("元宝不足。");
      else take();
    };
    this.show({
      title: desc,
      rewards: freeReward ?? product?.reward ?? {},
      price: price ?? (freeReward ? "免费" : `￥${product?.CNY ?? ""}`),
      limit: `${period}限购${bought}/${limit}`,
      isFree: isFreePack(row),
      isSoldOut: bought >= limit,
      buy,
    });
  }
}

/** The packs that have a row in this table, in the order of its `sort`. */
export function sortedPacks<T>(packs: T[], table: string, idOf: (pack: T) => string): T[] {
  const sortOf = (pack: T) => TableManager.Instance.getTable<PackRow>(table, idOf(pack))?.sort;
  return packs.filter((pack) => sortOf(pack) !== undefined).sort((a, b) => sortOf(a)! - sortOf(b)!);
}
