import { GiftRow } from "@/foundation/widget/items/GiftRow";
import { PayPto } from "@/startup/pay/PayPto";
import { productOf } from "@/startup/pay/product";
import { priceOf } from "../common/rows";
import { GiftChaozhiPto } from "./GiftChaozhiPto";
import type { ValueGift } from "./protocol";

/** The row of a value gift. */
export class CzItem extends GiftRow {
  /** Shows a gift. */
  updateDate({ giftId, bought }: ValueGift) {
    const row = GiftChaozhiPto.getCzGiftTabel(giftId);
    if (!row) return;
    const { desc, limit, product_id: productId, reward } = row;
    this.show({
      title: desc,
      rewards: (productId ? productOf(productId)?.reward : reward) ?? {},
      price: productId ? priceOf(productId) : "免费",
      limit: `限购${bought}/${limit}`,
      isFree: !productId,
      isSoldOut: bought >= limit,
      buy: () =>
        productId
          ? PayPto.createOrder(productId)
          : GiftChaozhiPto.rpc_server_gift_chaozhi_draw_reward(giftId),
    });
  }
}
