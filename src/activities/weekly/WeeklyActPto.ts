import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import { tableRow } from "@/foundation/service/tables";
import { HOUR } from "@/foundation/text/DurationText";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { RankPto } from "@/pvp/rank/RankPto";
import { Milestone, whenReached } from "@/startup/milestones";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { ACT_Id } from "../ACT_Id";
import { ActivityPto } from "../ActivityPto";
import type { GiftEntry } from "../protocol";
import { calls, type ExchangeEntry } from "./protocol";
import { type ActivityMiscRow, exchangeRow } from "./rows";
import { type ActBoard, weeklyActs } from "./weeklyActs";
import { checkExchangeRed, checkGiftRed, followActivity } from "./weeklyDots";
import { gameOf, miscOf, playedActs } from "./weeklyGames";

/** What the weekly activities share: their times, exchanges, gifts and rank rewards. Each game has a class of its own. */
export class WeeklyActPto {
  private static readonly _exchangeMap = new Map<ACT_Id, ExchangeEntry[]>();
  private static readonly _giftMap = new Map<ACT_Id, GiftEntry[]>();

  static {
    whenReached(Milestone.AT_HOME, () => WeeklyActPto.initEvents());
  }

  /** Begins to keep the red dots and boards of all weekly activities. */
  static initEvents(): void {
    for (const actId of playedActs()) followActivity(actId);
  }

  /** Whether the activity runs and the player may join. */
  static checkWeeklyActIsOpen(actId: ACT_Id): boolean {
    return ActivityPto.checkIsOpen(actId) && !openLock(weeklyActs[actId].lock);
  }

  /** Whether the guy hunt runs and the player may join. */
  static checkGuyHuntIsOpen(): boolean {
    return WeeklyActPto.checkWeeklyActIsOpen(ACT_Id.GUY_HUNT);
  }

  /** Whether the treasure hunt runs and the player may join. */
  static checkTreaHuntIsOpen(): boolean {
    return WeeklyActPto.checkWeeklyActIsOpen(ACT_Id.TREA_HUNT);
  }

  /** Whether the war simulation runs and the player may join. */
  static checkWarSimulateIsOpen(): boolean {
    return WeeklyActPto.checkWeeklyActIsOpen(ACT_Id.WAR_SIMULATE);
  }

  /** Server time in seconds at which the game stops; exchange and gifts stay until the activity's end. */
  static getExStopTime(actId: ACT_Id): number {
    return ActivityPto.getEndTime(actId) - miscOf(actId).exStopHour * HOUR;
  }

  /** Whether that time has come. */
  static isStopped(actId: ACT_Id): boolean {
    return ServerTime.now() >= WeeklyActPto.getExStopTime(actId);
  }

  /** Whether the activity is open and its game has not stopped. */
  static canPlay(actId: ACT_Id): boolean {
    return WeeklyActPto.checkWeeklyActIsOpen(actId) && !WeeklyActPto.isStopped(actId);
  }

  /** The round, or the level of the vault, that the player has reached; 0 before the server has told. */
  static getRound(actId: ACT_Id): number {
    return gameOf(actId).round();
  }

  /** The frame of `ACTIVITY_EXT_ATLAS` that names a round. */
  static getRoundImg(round: number): string {
    return `text_visit_title${String(round + 1).padStart(2, "0")}`;
  }

  /** The constants of the guy hunt's board and of the war simulation's rounds. */
  static get misc(): ActivityMiscRow {
    return tableRow<ActivityMiscRow>(TableConfig.INFO_ACTIVITY_MISC, 1)!;
  }

  /** What the activity's currency buys. */
  static getExchangeList(actId: ACT_Id): ExchangeEntry[] {
    return WeeklyActPto._exchangeMap.get(actId) ?? [];
  }

  /** The activity's gift packs. */
  static getGiftList(actId: ACT_Id): GiftEntry[] {
    return WeeklyActPto._giftMap.get(actId) ?? [];
  }

  /** 1 once the activity's rank reward has been claimed. */
  static getDrawed(actId: ACT_Id): number {
    return gameOf(actId).rankDrawed?.() ?? 0;
  }

  /** The activity's board; the guy hunt has none. */
  static getRankType(actId: ACT_Id): ActBoard | undefined {
    return weeklyActs[actId].rank?.type;
  }

  /** Whether the game has stopped with the player on its board, claimed or not. */
  static hasRankReward(actId: ACT_Id): boolean {
    const type = WeeklyActPto.getRankType(actId);
    const mine = type && RankPto.getRank(type)?.mine;
    return mine !== undefined && mine.rankOrder !== -1 && WeeklyActPto.isStopped(actId);
  }

  /** Exchanges once. */
  static exchange(actId: ACT_Id, exchangeId: number): void {
    const send = gameOf(actId).exchange ?? WeeklyActPto.rpc_server_weekly_act_exchange;
    send(exchangeId);
  }

  /** Claims the activity's rank reward. */
  static drawRankReward(actId: ACT_Id): void {
    const type = WeeklyActPto.getRankType(actId);
    const { drawRankReward } = gameOf(actId);
    if (drawRankReward) drawRankReward();
    else if (type) WeeklyActPto.rpc_server_weekly_act_rank_draw(type);
  }

  /** Keeps what an activity's currency buys by now. */
  static setExchangeList(actId: ACT_Id, entries: ExchangeEntry[]): void {
    WeeklyActPto._exchangeMap.set(actId, entries);
    checkExchangeRed(actId);
    EventManager.Instance.emit(EventConfig.ACT_EXCHANGE_UPDATE);
  }

  /** Keeps an activity's gift packs. */
  static setGiftList(actId: ACT_Id, entries: GiftEntry[]): void {
    WeeklyActPto._giftMap.set(actId, entries);
    checkGiftRed(actId);
    EventManager.Instance.emit(EventConfig.ACT_GIFT_UPDATE);
  }

  @c2s(calls) static rpc_server_weekly_act_exchange: Send<typeof calls.rpc_server_weekly_act_exchange>;
  /** Takes a free gift of any of the four. */
  @c2s(calls) static rpc_server_activity_gift_buy_free: Send<typeof calls.rpc_server_activity_gift_buy_free>;
  @c2s(calls) static rpc_server_weekly_act_rank_draw: Send<typeof calls.rpc_server_weekly_act_rank_draw>;

  @s2c(calls) static rpc_client_weekly_act_exchange_list(entries: ExchangeEntry[], actId: ACT_Id): void {
    WeeklyActPto.setExchangeList(actId, entries);
  }

  @s2c(calls) static rpc_client_weekly_act_exchange(result: number, exchangeId: number): void {
    const row = exchangeRow(exchangeId);
    if (result !== 1 || !row) return;
    const entry = WeeklyActPto.getExchangeList(row.actId).find((one) => one.exchangeId === exchangeId);
    if (entry) entry.leftCnt--;
    checkExchangeRed(row.actId);
    EventManager.Instance.emit(EventConfig.ACT_EXCHANGE_UPDATE);
  }

  @s2c(calls) static rpc_client_weekly_act_gift_list(entries: GiftEntry[], actId: ACT_Id): void {
    WeeklyActPto.setGiftList(actId, entries);
  }

  // What these two have changed comes in pushes of its own.
  @s2c(calls) static rpc_client_weekly_act_rank_draw(_result: number, _rankType: number): void {}
  @s2c(calls) static rpc_client_activity_gift_buy_free(_result: number, _giftId: string): void {}
}
