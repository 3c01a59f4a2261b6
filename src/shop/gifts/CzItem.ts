/*
 * Turns a value gift into the pack form that `PackRowItem` shows.
 */
import { PackRowItem } from "../cells/PackRowItem";
import { GiftChaozhiPto } from "./GiftChaozhiPto";
import type { ValueGift } from "./protocol";

/** The row of a value gift. */
export class CzItem extends PackRowItem {
  /** Shows a gift. */
  updateDate({ giftId, bought }: ValueGift) {
    const row = GiftChaozhiPto.getCzGiftTabel(giftId);
    if (!row) return;
    const { desc, limit, product_id: productId = "", reward = {} } = row;
    const take = () => GiftChaozhiPto.rpc_server_gift_chaozhi_draw_reward(giftId);
    // With a product, `freeReward` stays undefined, so contents, price and order come from the
    // product; without one, `take` claims the row's own reward.
    this.showPack(productId, { desc, freeReward: productId ? undefined : reward }, { bought, limit, take });
  }
}
