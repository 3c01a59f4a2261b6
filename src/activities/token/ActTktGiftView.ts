/*
 * Draws the token's gift page from the state in ThreeKingdomsTokenPto and sends the claims back
 * through it. The page keeps no state of its own: a claim only sends a request, and the push that
 * answers it changes the state and fires an event, upon which everything is drawn again.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { fillList, hear } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { GiftRow } from "@/foundation/widget/items/GiftRow";
import { ThresholdRow } from "@/foundation/widget/items/ThresholdRow";
import { List } from "@/foundation/widget/list/List";
import { sortedPacks } from "@/shop/common/rows";
import { ActTktGiftItem } from "./ActTktGiftItem";
import { ThreeKingdomsTokenPto } from "./ThreeKingdomsTokenPto";

/** The token's gifts: the free reward of the day, the jackpot for gifts bought, and the packs. */
export class ActTktGiftView extends BaseView {
  @BindView(GiftRow) private daily!: GiftRow;
  @BindView(ThresholdRow) private jackpot!: ThresholdRow;
  @BindView(List) private list!: List;

  override onEnable() {
    const { ACT_TKT_UPDATE, ACT_TKT_GIFT_UPDATE, ACT_TKT_JACKPOT_UPDATE } = EventConfig;
    hear(this, this.updateInfo, ACT_TKT_UPDATE, ACT_TKT_GIFT_UPDATE, ACT_TKT_JACKPOT_UPDATE);
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    // The events report later changes only, so the first drawing has to be done here from what is
    // already known.
    this.updateInfo();
  }

  private updateInfo() {
    const token = ThreeKingdomsTokenPto;
    const goal = token.getCurMax();
    this.daily.show({
      title: "每日免费奖励",
      rewards: token.misc.freeDailyReward,
      price: "免费",
      limit: "每日1次",
      isFree: true,
      isSoldOut: token.freeDrawed,
      buy: () => token.rpc_server_activity_tkt_draw_daily(),
    });
    // Without a present tier there is no goal, and the whole jackpot row is hidden. Goal and
    // rewards are read from the same tier, so they belong together.
    this.jackpot.node.active = goal !== undefined;
    if (goal !== undefined)
      this.jackpot.show({
        title: `累计购买${goal}次礼包`,
        rewards: token.getCurReward() ?? {},
        progress: token.getBuyGiftsCnts(),
        goal,
        isClaimed: token.jackpotDrawed,
        claim: () => token.rpc_server_activity_tkt_draw_jackpot(),
      });
    const gifts = sortedPacks(token.gifts, TableConfig.INFO_ACT_TKT_GIFT, ({ giftId }) => giftId);
    fillList(this.list, ActTktGiftItem, knownBy(gifts, "giftId"), (row, gift) => row.updateData(gift));
  }
}
