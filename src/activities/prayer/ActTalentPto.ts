import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import type { WindowNews } from "@/foundation/service/ActivityWindow";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { tableRow } from "@/foundation/service/tables";
import type { Rewards } from "@/foundation/text/MapTools";
import { MissionNews } from "@/home/missions/MissionNews";
import { isFreePack, type PackRow } from "@/shop/common/rows";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { MULTI_DRAWS } from "../PickMode";
import { setPickDots, type Weighted } from "../rules";
import { TimedEvent } from "../TimedEvent";
import { calls, type PrayerGift, type PrayerInfo, type PrayerScore } from "./protocol";

/** Row of `info_act_draw`: one prayer draw. */
export interface PrayerRow {
  /** The ticket; one pays for one draw. */
  actItemId: number;
  /** The first two are the limited rewards. */
  drawWeight: Weighted[];
  /** Score → what its box holds. */
  amountReward: Record<string, Rewards>;
}

/** Row of `info_act_draw_gift`. */
export interface PrayerGiftRow extends PackRow {
  actId: number;
  /** Purchases a day. */
  limitBuy: number;
}

/** A box of the score bar, which opens at the score `id`. */
export interface PrayerBox {
  id: number;
  reward: Rewards;
  isReached: boolean;
  isClaimed: boolean;
}

/** The prayer draw, in which tickets win generals, horses, tactics or treasures. */
export class ActTalentPto {
  private static readonly times = new TimedEvent(EventConfig.ACT_TALENT_TIME_UPDATE, UnLockConfig.CQHD, () =>
    ActTalentPto.checkRed(),
  );
  private static _taInfo: PrayerInfo | undefined;
  private static _data: PrayerScore | undefined;
  private static _giftList: PrayerGift[] = [];

  static {
    EventManager.Instance.on(EventConfig.ITEM_UPDATE, ActTalentPto.checkRed, ActTalentPto);
  }

  /** Whether it runs and the player may join. */
  static checkIsOpen(): boolean {
    return ActTalentPto.times.isJoinable && ActTalentPto.actCfg !== undefined;
  }

  /** Which draw runs, and until when; nothing before the server has told. */
  static get taInfo(): PrayerInfo | undefined {
    return ActTalentPto._taInfo;
  }

  /** Server time in seconds at which it ends. */
  static get endTime(): number {
    return ActTalentPto.times.endTime;
  }

  /** The version that requests send back. */
  static get ver(): number {
    return ActTalentPto._taInfo?.ver ?? 0;
  }

  /** Its ticket and rewards. */
  static get actCfg(): PrayerRow | undefined {
    const info = ActTalentPto._taInfo;
    return info && tableRow(TableConfig.INFO_ACT_DRAW, info.actId);
  }

  /** The player's score. */
  static get data(): PrayerScore | undefined {
    return ActTalentPto._data;
  }

  /** The boxes of the score bar, the lowest first. */
  static get taas(): PrayerBox[] {
    const { amount = 0, took = [] } = ActTalentPto._data ?? {};
    return Object.entries(ActTalentPto.actCfg?.amountReward ?? {}).map(([score, reward]) => {
      const id = Number(score);
      return { id, reward, isReached: amount >= id, isClaimed: took.includes(id) };
    });
  }

  /** Today's gift packs. */
  static get giftList(): PrayerGift[] {
    return ActTalentPto._giftList;
  }

  @c2s(calls) static rpc_server_draw_act_draw: Send<typeof calls.rpc_server_draw_act_draw>;
  /** Takes a pack that is free or priced in an item. */
  @c2s(calls) static rpc_server_draw_act_gift_buy: Send<typeof calls.rpc_server_draw_act_gift_buy>;
  /** Opens all boxes that the score has reached. */
  @c2s(calls) static rpc_server_draw_act_amount_reward: Send<typeof calls.rpc_server_draw_act_amount_reward>;

  @s2c(calls) static rpc_client_draw_act_info(info: PrayerInfo): void {
    ActTalentPto._taInfo = info;
    ActTalentPto.times.set(info.startTs, info.endTs);
    EventManager.Instance.emit(EventConfig.ACT_TALENT_UPDATE_INFO);
  }

  @s2c(calls) static rpc_client_draw_act_amount(data: PrayerScore): void {
    ActTalentPto._data = data;
    ActTalentPto.checkRed();
    EventManager.Instance.emit(EventConfig.ACT_TALENT_UPDATE_AMOUNT);
  }

  @s2c(calls) static rpc_client_draw_act_gift_list(gifts: PrayerGift[]): void {
    ActTalentPto._giftList = gifts;
    ActTalentPto.checkRed();
    EventManager.Instance.emit(EventConfig.ACT_TALENT_UPDATE_GIFT);
  }

  /** The cells are places in `drawWeight`, from 0; their items have come before. */
  @s2c(calls) static rpc_client_draw_act_draw(result: number, cells: number[]): void {
    if (result === 1) EventManager.Instance.emit(EventConfig.ACT_TALENT_DRAW_RESULT, cells);
  }

  // What these two have changed comes in pushes of its own.
  @s2c(calls) static rpc_client_draw_act_gift_buy(_result: number): void {}
  @s2c(calls) static rpc_client_draw_act_amount_reward(_result: number): void {}

  private static checkRed() {
    const { actCfg, taas, giftList } = ActTalentPto;
    const isOpen = ActTalentPto.checkIsOpen();
    const ticket = { id: actCfg?.actItemId ?? 0, amount: 1 };
    const isGiftWaiting = giftList.some(({ id, amount }) => {
      const row = tableRow<PrayerGiftRow>(TableConfig.INFO_ACT_DRAW_GIFT, id);
      return row && isFreePack(row) && amount < row.limitBuy;
    });
    setPickDots([RedDotConfig.ACT_TALENT_DO_1, RedDotConfig.ACT_TALENT_DO_10], isOpen, ticket, MULTI_DRAWS);
    light(RedDotConfig.ACT_TALENT_TARGET, isOpen && taas.some((box) => box.isReached && !box.isClaimed));
    light(RedDotConfig.ACT_TALENT_GIFT, isOpen && isGiftWaiting);
    MissionNews.checkActTalentMissionRed();
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.ACT_TALENT_TIME_UPDATE]: WindowNews;
    [EventConfig.ACT_TALENT_DRAW_RESULT]: [cells: number[]];
  }
}
