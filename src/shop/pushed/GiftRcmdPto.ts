import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { ServerTime } from "@/foundation/service/ServerTime";
import { tableRow } from "@/foundation/service/tables";
import type { Rewards } from "@/foundation/text/MapTools";
import { ShowQueue } from "@/foundation/unlock/ShowQueue";
import { Place } from "@/foundation/unlock/turns";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { clearNews } from "../common/news";
import { calls, type TimedOffer } from "./protocol";

/** Row of `info_gift_rcmd`. */
export interface TimedOfferRow {
  /** "锻造礼包：百炼钢不足". */
  name: string;
  bgImg: string;
  /** Minutes for which it stands. */
  remain: number;
}

/** Row of `info_gift_rcmd_data`: a good that money buys as `productId`, or items as `cost`. */
export interface TimedGoodRow {
  rcmdId: number;
  productId?: string;
  cost?: Rewards;
  reward: Rewards;
  /** Its worth against its price: "900%". */
  desc: string;
}

/** The jump that opens the offers. */
const TO_OFFERS = 25;

const isLive = ({ toBoughtList, expireTime }: TimedOffer) =>
  toBoughtList.length > 0 && expireTime > ServerTime.now();

/** Offers that the server makes for some hours, when the player lacks something. */
export class GiftRcmdPto {
  private static recGiftInfos: TimedOffer[] = [];
  /** Whether the watch for the end of the last offer runs. */
  private static loopFlag = false;

  /** All offers, the newest first. */
  static get recInfos(): TimedOffer[] {
    return GiftRcmdPto.recGiftInfos;
  }

  /** Offers that have neither run out nor been bought out. */
  static get standing(): TimedOffer[] {
    return GiftRcmdPto.recInfos.filter(isLive);
  }

  /** Whether an offer stands. */
  static get isOpen(): boolean {
    return GiftRcmdPto.standing.length > 0;
  }

  /** Server time in seconds at which the first of them ends; without one the newest offer's end, or 0. */
  static get expireTime(): number {
    const ends = GiftRcmdPto.standing.map(({ expireTime }) => expireTime);
    return ends.length ? Math.min(...ends) : (GiftRcmdPto.recInfos[0]?.expireTime ?? 0);
  }

  /** An offer's row. */
  static getGiftRcmdTabel(rcmdId: number): TimedOfferRow | undefined {
    return tableRow(TableConfig.INFO_GIFT_RCMD, rcmdId);
  }

  /** A good's row. */
  static getRcmdDescTabel(goodId: number): TimedGoodRow | undefined {
    return tableRow(TableConfig.INFO_GIFT_RCMD_DATA, goodId);
  }

  /** One step of the watch: the dot goes out with the last offer. */
  static updateTime(): void {
    if (GiftRcmdPto.isOpen) return;
    GiftRcmdPto.loopFlag = false;
    clearNews(RedDotConfig.ACTIVITY_REC, CommonTipsConfig.REC_RED);
    GlobalSchedule.Instance.unschedule(GiftRcmdPto.updateTime);
  }

  /** Opens the offers as soon as that disturbs nothing, like the guide of a feature. */
  static openGuideList(): void {
    ShowQueue.offer(TO_OFFERS, Place.ANYWHERE, () => GiftRcmdPto.isOpen);
  }

  @c2s(calls)
  static rpc_server_gift_rcmd_buy_with_rsrc: Send<typeof calls.rpc_server_gift_rcmd_buy_with_rsrc>;

  @s2c(calls) static rpc_client_gift_rcmd_info(offers: TimedOffer[]): void {
    GiftRcmdPto.recGiftInfos = offers;
    GiftRcmdPto.watch();
    EventManager.Instance.emit(EventConfig.GIFT_REC_UPDATE);
  }

  @s2c(calls) static rpc_client_gift_rcmd_push(offer: TimedOffer): void {
    const offers = GiftRcmdPto.recGiftInfos;
    const place = offers.findIndex(({ rcmdId }) => rcmdId === offer.rcmdId);
    const isNews = place < 0 || !isLive(offers[place]);
    if (place < 0) offers.unshift(offer);
    else offers[place] = offer;
    GiftRcmdPto.watch();
    if (isNews) GiftRcmdPto.openGuideList();
    EventManager.Instance.emit(EventConfig.GIFT_REC_UPDATE);
  }

  private static watch() {
    if (GiftRcmdPto.loopFlag || !GiftRcmdPto.recInfos.length) return;
    GiftRcmdPto.loopFlag = true;
    GlobalSchedule.Instance.schedule(GiftRcmdPto.updateTime, 1);
  }
}
