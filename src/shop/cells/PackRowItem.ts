import { rewardsToArray } from "@/foundation/text/MapTools";
import { showTips } from "@/foundation/view/habits";
import { type Gift, GiftRow } from "@/foundation/widget/items/GiftRow";
import { ItemPto } from "@/home/items/ItemPto";
import { PayPto } from "@/startup/pay/PayPto";
import { contentsOf, isFreePack, type PackRow, priceOf } from "../common/rows";

/** How it stands with a pack. */
export interface PackState {
  /** Before "限购": 每日 or 每周. */
  period?: string;
  bought: number;
  limit: number;
  /** Asks for a pack that money does not buy. */
  take(): void;
}

/** The row of a gift pack, which is free, priced in an item or a store product of the same id. */
export class PackRowItem extends GiftRow {
  /** Shows the pack of this id; `words` replace what the row would say. */
  showPack(
    giftId: string,
    row: Omit<PackRow, "sort">,
    { period = "", bought, limit, take }: PackState,
    words: Partial<Gift> = {},
  ) {
    const { desc, freeReward, cost = {} } = row;
    const price = rewardsToArray(cost).at(-1);
    const buy = () => {
      if (!freeReward) PayPto.createOrder(giftId);
      else if (price && ItemPto.getItemCounts(price.id) < price.amount) showTips("元宝不足。");
      else take();
    };
    this.show({
      title: desc,
      rewards: contentsOf(giftId, row),
      price: price ?? (freeReward ? "免费" : priceOf(giftId)),
      limit: `${period}限购${bought}/${limit}`,
      isFree: isFreePack(row),
      isSoldOut: bought >= limit,
      buy,
      ...words,
    });
  }
}
