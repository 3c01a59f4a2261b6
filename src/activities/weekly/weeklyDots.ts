import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { ItemPto } from "@/home/items/ItemPto";
import { MissionNews } from "@/home/missions/MissionNews";
import { RankPto } from "@/pvp/rank/RankPto";
import { ACT_Id } from "../ACT_Id";
import { hasFreeGift, lastEntry } from "../rules";
import type { ExchangeEntry } from "./protocol";
import { exchangeRow } from "./rows";
import { WeeklyActPto } from "./WeeklyActPto";
import { missionsOf, weeklyActs } from "./weeklyActs";
import { gameOf } from "./weeklyGames";

// The red dots that all weekly activities have; those of one that is not open are out.

/** Red while a free gift is to be had. */
export function checkGiftRed(actId: ACT_Id): void {
  if (!(actId in ACT_Id)) return;
  const isWaiting = hasFreeGift(WeeklyActPto.getGiftList(actId), TableConfig.INFO_WEEKLY_ACT_GIFT);
  light(weeklyActs[actId].giftDot, WeeklyActPto.checkWeeklyActIsOpen(actId) && isWaiting);
}

/** Whether an offer belongs to a round reached, is not sold out, and the player can pay for it. */
export function canExchange(actId: ACT_Id, { exchangeId, leftCnt }: ExchangeEntry): boolean {
  const row = exchangeRow(exchangeId);
  if (!row || leftCnt <= 0 || row.roundLimit > WeeklyActPto.getRound(actId)) return false;
  const { id, amount } = lastEntry(row.cost);
  return ItemPto.checkItemEnough(id, amount, false);
}

/** Red while there is such an offer. */
export function checkExchangeRed(actId: ACT_Id): void {
  if (!(actId in ACT_Id)) return;
  const isWithinReach = WeeklyActPto.getExchangeList(actId).some((entry) => canExchange(actId, entry));
  light(weeklyActs[actId].exchangeDot, WeeklyActPto.checkWeeklyActIsOpen(actId) && isWithinReach);
}

/** Red while the rank reward can be claimed. */
export function checkRankRed(actId: ACT_Id): void {
  const { rank } = weeklyActs[actId];
  const isDue = WeeklyActPto.hasRankReward(actId) && WeeklyActPto.getDrawed(actId) !== 1;
  if (rank) light(rank.dot, WeeklyActPto.checkWeeklyActIsOpen(actId) && isDue);
}

/** Keeps an activity's dots true for the rest of the run, and fetches its board when it opens and when its game stops. */
export function followActivity(actId: ACT_Id): void {
  const { lock, rank } = weeklyActs[actId];
  const check = () => {
    gameOf(actId).checkRed();
    for (const checkDot of [checkGiftRed, checkExchangeRed, checkRankRed]) checkDot(actId);
    for (const { kind } of missionsOf(weeklyActs[actId])) MissionNews.checkRed(kind);
  };
  const renew = () => {
    check();
    if (rank && WeeklyActPto.checkWeeklyActIsOpen(actId)) RankPto.rpc_server_fetch_rank_info(rank.type);
  };
  const events = EventManager.Instance;
  const owner = weeklyActs[actId];
  events.removeAll(owner);
  events.on(EventConfig.ACT_INFO_UPDATE, renew, owner);
  events.on(EventConfig.FUNC_OPEN, (unlockId: string) => unlockId === lock && renew(), owner);
  events.on(EventConfig.ACT_EXSTOP_TIME, (stopped: ACT_Id) => stopped === actId && renew(), owner);
  events.on(EventConfig.ACT_END, check, owner);
  events.on(EventConfig.ITEM_UPDATE, check, owner);
  events.on(EventConfig.USER_LOGIN_FINISH, check, owner);
  events.on(EventConfig.UPDATE_RANK_INFO, () => checkRankRed(actId), owner);
  renew();
}
