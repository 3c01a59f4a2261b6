import { type Gift, GiftRow } from "@/foundation/widget/items/GiftRow";
import { PayPto } from "@/startup/pay/PayPto";
import type { Pack } from "./protocol";
import { contentsOf, type OfferPackRow, priceOf } from "./rows";

/** The row of a pack that is free, or a product of the same key. */
export class OfferPackItem extends GiftRow {
  /** Shows a pack; `take` asks for a free one, and `words` replace what the row would say. */
  showPack(
    { giftId, boughtCnt }: Pack,
    row: OfferPackRow | undefined,
    take: (giftId: string) => void,
    words: Partial<Gift> = {},
  ) {
    if (!row) return;
    const { desc, freeReward, buyLimit } = row;
    this.show({
      title: desc,
      rewards: contentsOf(giftId, row),
      price: freeReward ? "免费" : priceOf(giftId),
      limit: `限购${boughtCnt}/${buyLimit}`,
      isFree: freeReward !== undefined,
      isSoldOut: boughtCnt >= buyLimit,
      buy: () => (freeReward ? take(giftId) : PayPto.createOrder(giftId)),
      ...words,
    });
  }
}
