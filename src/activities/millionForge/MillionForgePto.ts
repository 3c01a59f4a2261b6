import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { tableRow } from "@/foundation/service/tables";
import type { Rewards } from "@/foundation/text/MapTools";
import { ItemPto } from "@/home/items/ItemPto";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { ACT_Id } from "../ACT_Id";
import type { GiftEntry } from "../protocol";
import { lastEntry } from "../rules";
import type { ExchangeEntry } from "../weekly/protocol";
import { WeeklyActPto } from "../weekly/WeeklyActPto";
import { checkExchangeRed, checkRankRed, followActivity } from "../weekly/weeklyDots";
import { weeklyGame } from "../weekly/weeklyGames";
import { calls, type MillionForgeInfo } from "./protocol";

/** The row of `info_million_forge_misc`. */
export interface MillionForgeMiscRow {
  /** Forgings that count twice for one `doubleCost`, and the most that can be stored. */
  doubleTimes: number;
  maxDoubleTimes: number;
  doubleCost: Rewards;
  /** Hours before the end from which forging counts no more. */
  exStopHour: number;
  totalRound: number;
}

/** The million forge, a weekly activity that ranks the players by what they forge. */
export class MillionForgePto {
  private static info: MillionForgeInfo = { score: 0, doubleLeft: 0, round: 0, rankRwrdDrawed: 0 };

  static {
    weeklyGame(ACT_Id.MILLION_FORGE, {
      round: () => MillionForgePto.roundNum,
      checkRed: () => MillionForgePto.checkCharmRed(),
      rankDrawed: () => MillionForgePto.rankRwrdDrawed,
      misc: () => ({ ...MillionForgePto.misc, pickCost: MillionForgePto.misc.doubleCost }),
      exchange: (exchangeId) => MillionForgePto.rpc_server_million_forge_exchange(exchangeId),
      drawRankReward: () => MillionForgePto.rpc_server_million_forge_rank_draw(),
    });
  }

  /** Begins to keep the activity's red dots and board. */
  static initEvents(): void {
    followActivity(ACT_Id.MILLION_FORGE);
  }

  /** Whether it runs and the player may join. */
  static checkMillionForgeIsOpen(): boolean {
    return WeeklyActPto.checkWeeklyActIsOpen(ACT_Id.MILLION_FORGE);
  }

  /** Its constants. */
  static get misc(): MillionForgeMiscRow {
    return tableRow<MillionForgeMiscRow>(TableConfig.INFO_MILLION_FORGE_MISC, 1)!;
  }

  /** The points that forging has brought. */
  static get score(): number {
    return MillionForgePto.info.score;
  }

  /** Forgings that will still count twice. */
  static get doubleLeft(): number {
    return MillionForgePto.info.doubleLeft;
  }

  /** Whether there is room for the forgings of one more charm. */
  static get canStoreCharm(): boolean {
    const { doubleTimes, maxDoubleTimes } = MillionForgePto.misc;
    return MillionForgePto.doubleLeft + doubleTimes <= maxDoubleTimes;
  }

  /** The level of the highest open vault; 0 before the server has told. */
  static get roundNum(): number {
    return MillionForgePto.info.round;
  }

  /** 1 once the rank reward has been claimed. */
  static get rankRwrdDrawed(): number {
    return MillionForgePto.info.rankRwrdDrawed;
  }

  /** What its vaults hold. */
  static get exchangeList(): ExchangeEntry[] {
    return WeeklyActPto.getExchangeList(ACT_Id.MILLION_FORGE);
  }

  /** Its gift packs. */
  static get giftList(): GiftEntry[] {
    return WeeklyActPto.getGiftList(ACT_Id.MILLION_FORGE);
  }

  @c2s(calls) static rpc_server_million_forge_exchange: Send<typeof calls.rpc_server_million_forge_exchange>;
  @c2s(calls) static rpc_server_million_forge_rank_draw: Send<
    typeof calls.rpc_server_million_forge_rank_draw
  >;
  /** Uses one charm. */
  @c2s(calls) static rpc_server_million_forge_use: Send<typeof calls.rpc_server_million_forge_use>;

  @s2c(calls) static rpc_client_million_forge_info(info: MillionForgeInfo): void {
    const isNewRound = info.round !== MillionForgePto.roundNum;
    MillionForgePto.info = info;
    if (isNewRound) EventManager.Instance.emit(EventConfig.ACT_EXCHANGE_ROUND_UPDATE);
    MillionForgePto.checkCharmRed();
    checkExchangeRed(ACT_Id.MILLION_FORGE);
    checkRankRed(ACT_Id.MILLION_FORGE);
    EventManager.Instance.emit(EventConfig.MILLION_FORGE_INFO_UPDATE);
  }

  @s2c(calls) static rpc_client_million_forge_exchange_list(entries: ExchangeEntry[]): void {
    WeeklyActPto.setExchangeList(ACT_Id.MILLION_FORGE, entries);
  }

  @s2c(calls) static rpc_client_million_forge_gift_list(entries: GiftEntry[]): void {
    WeeklyActPto.setGiftList(ACT_Id.MILLION_FORGE, entries);
  }

  @s2c(calls) static rpc_client_million_forge_use(result: number): void {
    if (result === 1) EventManager.Instance.emit(EventConfig.MILLION_FORGE_USE_UPDATE);
  }

  // What these two have changed comes in pushes of its own.
  @s2c(calls) static rpc_client_million_forge_exchange(_result: number): void {}
  @s2c(calls) static rpc_client_million_forge_rank_draw(_result: number): void {}

  private static checkCharmRed() {
    const { id, amount } = lastEntry(MillionForgePto.misc.doubleCost);
    const canUse = WeeklyActPto.canPlay(ACT_Id.MILLION_FORGE) && MillionForgePto.canStoreCharm;
    light(RedDotConfig.MILLION_FORGE_LIANBING_DO, canUse && ItemPto.checkItemEnough(id, amount, false));
  }
}
