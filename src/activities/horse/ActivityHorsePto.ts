/*
 * Keeps the horse draw's running time and gift entries, and turns their changes into red dots and
 * events. Server pushes enter through the `rpc_client_` methods, while item changes and the new
 * day come through listeners registered when the class is loaded. Views read the getters and send
 * requests through the `rpc_server_` fields. The timed event calls `checkRed` to bring the draw,
 * gift and mission dots up to date together.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import type { WindowNews } from "@/foundation/service/ActivityWindow";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { tableRow } from "@/foundation/service/tables";
import { MissionNews } from "@/home/missions/MissionNews";
import type { PackRow } from "@/shop/common/rows";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { MULTI_DRAWS } from "../PickMode";
import type { GiftEntry } from "../protocol";
import { hasFreeGift, setPickDots, type Weighted } from "../rules";
import { TimedEvent } from "../TimedEvent";
import { calls } from "./protocol";

/** The row of `info_act_horse_misc`. */
export interface HorseMiscRow {
  /** The ticket; one pays for one draw. */
  drawCostItemId: number;
  drawWeight: Weighted[];
}

/** Row of `info_act_horse_gift`. */
export interface HorseGiftRow extends PackRow {
  /** Purchases a day. */
  limitBuy: number;
}

/** The horse draw, in which tickets win what horses need. */
export class ActivityHorsePto {
  private static readonly times = new TimedEvent(EventConfig.ACT_HORSE_TIME_UPDATE, UnLockConfig.BLXM, () =>
    ActivityHorsePto.checkRed(),
  );
  /**
   * Empty until the first push; each push replaces the whole list.
   */
  private static _giftList: GiftEntry[] = [];

  static {
    const events = EventManager.Instance;
    // Tickets are items, so a change of items can decide whether a draw can be paid.
    events.on(EventConfig.ITEM_UPDATE, ActivityHorsePto.checkActHorseDrawRed, ActivityHorsePto);
    events.on(EventConfig.CROSS_DAY, ActivityHorsePto.renewGifts, ActivityHorsePto);
  }

  /** Whether it runs and the player may join. */
  static checkIsOpen(): boolean {
    return ActivityHorsePto.times.isJoinable;
  }

  /** Server time in seconds at which it ends. */
  static get endTime(): number {
    return ActivityHorsePto.times.endTime;
  }

  /** Its ticket and rewards. */
  static get misc(): HorseMiscRow {
    // Row 1 holds all the constants and must exist, since callers read its fields without a check.
    return tableRow<HorseMiscRow>(TableConfig.INFO_ACT_HORSE_MISC, 1)!;
  }

  /** Today's gift packs. */
  static get giftList(): GiftEntry[] {
    return ActivityHorsePto._giftList;
  }

  @c2s(calls) static rpc_server_activity_horse_pick: Send<typeof calls.rpc_server_activity_horse_pick>;
  @c2s(calls)
  static rpc_server_activity_horse_buy_free_gift: Send<typeof calls.rpc_server_activity_horse_buy_free_gift>;

  @s2c(calls) static rpc_client_activity_horse_info(startTime: number, endTime: number): void {
    ActivityHorsePto.times.set(startTime, endTime);
  }

  @s2c(calls) static rpc_client_activity_horse_gift_info(gifts: GiftEntry[]): void {
    // Stored first, because both the dot's check and the listening page read the list from here.
    ActivityHorsePto._giftList = gifts;
    ActivityHorsePto.checkGiftRed();
    EventManager.Instance.emit(EventConfig.ACT_HORSE_UPDATE_GIFT);
  }

  // What these two have changed comes in pushes of its own.
  @s2c(calls) static rpc_client_activity_horse_pick(_result: number): void {}
  @s2c(calls) static rpc_client_activity_horse_buy_free_gift(_result: number, _giftId: string): void {}

  /** The server does not tell that a new day has lifted the limits. */
  private static renewGifts() {
    if (!ActivityHorsePto.checkIsOpen()) return;
    const renewed = ActivityHorsePto._giftList.map(({ giftId }) => {
      const row = tableRow<HorseGiftRow>(TableConfig.INFO_ACT_HORSE_GIFT, giftId);
      // A pack with a limit of 3 gets `leftCnt` 3, whatever was left yesterday; a pack without a
      // table row gets 0.
      return { giftId, leftCnt: row?.limitBuy ?? 0 };
    });
    // Takes the same way as a server push, so the dot and the open page are renewed too.
    ActivityHorsePto.rpc_client_activity_horse_gift_info(renewed);
  }

  private static checkRed() {
    ActivityHorsePto.checkActHorseDrawRed();
    ActivityHorsePto.checkGiftRed();
    MissionNews.checkActHorseMissionRed();
  }

  private static checkActHorseDrawRed() {
    // The cost of one draw; `MULTI_DRAWS` goes along separately for the dot of the larger draw.
    const ticket = { id: ActivityHorsePto.misc.drawCostItemId, amount: 1 };
    setPickDots(
      [RedDotConfig.ACT_HORSE_DO_1, RedDotConfig.ACT_HORSE_DO_10],
      ActivityHorsePto.checkIsOpen(),
      ticket,
      MULTI_DRAWS,
    );
  }

  private static checkGiftRed() {
    const isWaiting = hasFreeGift(ActivityHorsePto._giftList, TableConfig.INFO_ACT_HORSE_GIFT);
    // The gift list stays stored after the activity closes, so an unclaimed pack alone must not
    // light the dot.
    light(RedDotConfig.ACT_HORSE_GIFT, ActivityHorsePto.checkIsOpen() && isWaiting);
  }
}

/**
 * Gives the time event its payload type in the shared event map.
 */
declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.ACT_HORSE_TIME_UPDATE]: WindowNews;
  }
}
