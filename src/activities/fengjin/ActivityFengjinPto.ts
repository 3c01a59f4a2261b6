import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import type { WindowNews } from "@/foundation/service/ActivityWindow";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { wholeTable } from "@/foundation/service/tables";
import type { Rewards } from "@/foundation/text/MapTools";
import { Mission_Type } from "@/home/missions/MissionConst";
import { MissionNews } from "@/home/missions/MissionNews";
import type { PackRow } from "@/shop/common/rows";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import type { GiftEntry } from "../protocol";
import { hasFreeGift } from "../rules";
import { TimedEvent } from "../TimedEvent";
import { calls } from "./protocol";

/** Row of `info_act_seal_score`: a reward for so many of the activity's missions. */
export interface SealScoreRow {
  need: number;
  reward: Rewards;
}

/** Row of `info_act_seal_shop`. */
export interface SealShopRow extends PackRow {
  /** Purchases in the whole activity. */
  limitBuy: number;
}

/** Such a reward, and whether the player has it. */
export interface SealGoal extends SealScoreRow {
  id: number;
  isClaimed: boolean;
}

/** The seal activity, with missions, rewards for their number, and a shop of its own. */
export class ActivityFengjinPto {
  /** Its times. */
  static readonly info = new TimedEvent(EventConfig.FENGJIN_TIME_UPDATE, UnLockConfig.FJGS, () =>
    ActivityFengjinPto.checkRed(),
  );

  private static _score = 0;
  private static claimed: number[] = [];
  private static _goods: GiftEntry[] = [];

  /** Whether it runs. */
  static get isOpen(): boolean {
    return ActivityFengjinPto.info.isOpen;
  }

  /** Missions of the activity that the player has completed. */
  static get score(): number {
    return ActivityFengjinPto._score;
  }

  /** The rewards for that score. */
  static get goals(): SealGoal[] {
    const rows = wholeTable<SealScoreRow>(TableConfig.INFO_FENGJIN_SCORE);
    return Object.entries(rows).map(([key, row]) => {
      const id = Number(key);
      return { ...row, id, isClaimed: ActivityFengjinPto.claimed.includes(id) };
    });
  }

  /** What its shop sells. */
  static get goods(): GiftEntry[] {
    return ActivityFengjinPto._goods;
  }

  @c2s(calls) static rpc_server_act_seal_score_reward: Send<typeof calls.rpc_server_act_seal_score_reward>;
  @c2s(calls) static rpc_server_act_seal_buy: Send<typeof calls.rpc_server_act_seal_buy>;

  @s2c(calls) static rpc_client_act_seal_info(startTime: number, endTime: number): void {
    ActivityFengjinPto.info.set(startTime, endTime);
  }

  @s2c(calls) static rpc_client_act_seal_score(score: number, claimed: number[]): void {
    ActivityFengjinPto._score = score;
    ActivityFengjinPto.claimed = claimed;
    ActivityFengjinPto.checkRed();
    EventManager.Instance.emit(EventConfig.FENGJIN_UPDATE);
  }

  @s2c(calls) static rpc_client_act_seal_shop(goods: GiftEntry[]): void {
    ActivityFengjinPto._goods = goods;
    ActivityFengjinPto.checkRed();
    EventManager.Instance.emit(EventConfig.FENGJIN_LIST_UPDATE);
  }

  // What these two have changed comes in pushes of its own.
  @s2c(calls) static rpc_client_act_seal_score_reward(_result: number): void {}
  @s2c(calls) static rpc_client_act_seal_buy(_result: number): void {}

  private static checkRed() {
    const { info, goals, score, goods } = ActivityFengjinPto;
    light(
      RedDotConfig.FENGJIN_SCORE,
      info.isJoinable && goals.some((goal) => goal.need <= score && !goal.isClaimed),
    );
    light(RedDotConfig.FENGJIN_SHOP, info.isJoinable && hasFreeGift(goods, TableConfig.INFO_FENGJIN_SHOP));
    MissionNews.checkRed(Mission_Type.FENGJIN_TASK);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.FENGJIN_TIME_UPDATE]: WindowNews;
  }
}
