/*
 * Feeds the state of `ActivityDailyRewardPto` to the shared pack popup, renaming `time` to
 * `endTime` and passing the draw call as `take`.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { ActivityDailyRewardPto } from "./ActivityDailyRewardPto";
import { type PackOffer, PackOfferView } from "./PackOfferView";

/** The daily gifts. */
export class ActivityFlView extends PackOfferView {
  protected readonly events = [EventConfig.ACT_DAILY_UPDATE];

  protected get offer(): PackOffer {
    const { isOpen, time: endTime, packs, rpc_server_daily_reward_draw: take } = ActivityDailyRewardPto;
    return { isOpen, endTime, packs, take };
  }
}
