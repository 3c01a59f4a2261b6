import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { ServerList } from "@/foundation/service/ServerList";
import { ShowQueue } from "@/foundation/unlock/ShowQueue";
import { ItemPto } from "@/home/items/ItemPto";
import { firstRequests } from "@/startup/requestQueue";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { groupedBy, qualityRowOf, sortKeyOf, specialAttrsAt, sumOfStars, treasureRow } from "./catalogue";
import { calls, type TreasureInfo, type TreasureRecruitInfo } from "./protocol";
import { TreasureDots } from "./TreasureDots";
import { type TreasureChange, TreasureUp } from "./TreasureUp";

const byFragment = groupedBy("fragmentId");

/** The player's treasures, and the appraisal in which their fragments are drawn. */
export class TreasureMainPto {
  /** A treasure's row. */
  static readonly getTable = treasureRow;
  /** A treasure's special attributes at a star. */
  static readonly getTreasureSpAttr = specialAttrsAt;
  /** An attribute's place among those shown. */
  static readonly getSortKey = sortKeyOf;
  /** Fight type → its treasures. */
  static readonly getReasureTypeDic = groupedBy("type");

  private static readonly _treasureDic = new ServerList(({ tid }: TreasureInfo) => tid);
  private static _recruitInfo: TreasureRecruitInfo | undefined;

  static {
    firstRequests.register({ rank: 8, fun: () => TreasureMainPto.rpc_server_treasure_recruit_info() });
  }

  /** How far the next certain prize is; nothing before the server has told. */
  static get recruitInfo(): TreasureRecruitInfo | undefined {
    return TreasureMainPto._recruitInfo;
  }

  /** The owned treasures by their ids. */
  static get treasureDic(): ReadonlyMap<number, TreasureInfo> {
    return TreasureMainPto._treasureDic;
  }

  /** The owned treasures. */
  static get treasureList(): TreasureInfo[] {
    return [...TreasureMainPto._treasureDic.values()];
  }

  /** Fragment → the treasures that are made of it. */
  static get fragmenDic(): ReadonlyMap<number, number[]> {
    return byFragment();
  }

  /** A treasure of the player, or nothing. */
  static getTreasure(tid: number): TreasureInfo | undefined {
    return TreasureMainPto._treasureDic.get(tid);
  }

  /** All treasures of a fight type, owned or not. */
  static getInfoListByType(fightType: number): readonly number[] {
    return TreasureMainPto.getReasureTypeDic().get(fightType) ?? [];
  }

  /** The treasure that is made of this item; 0 for one that is no fragment. */
  static getTreasureFragment(itemId: number): number {
    return byFragment().get(itemId)?.[0] ?? 0;
  }

  /** Path of a treasure's red dot. */
  static getTreasureKey(tid: number): string {
    const row = treasureRow(tid);
    return row ? `${RedDotConfig.TREASURE_MAIN}|${row.type}|${tid}` : "";
  }

  /**
   * Fragments for the next star; nothing for a treasure that is not owned.
   * Reckoned twice: here and in standin/server/equipment/treasures.ts.
   */
  static getStarCost(tid: number): number | undefined {
    const [treasure, quality] = [TreasureMainPto.getTreasure(tid), qualityRowOf(tid)];
    return treasure && quality && (quality.upStarCost[treasure.star] ?? 0);
  }

  /** Fragments from where the treasure is to its highest star. */
  static getToMaxCost(tid: number): number | undefined {
    const [treasure, quality] = [TreasureMainPto.getTreasure(tid), qualityRowOf(tid)];
    if (!quality) return undefined;
    const stars = sumOfStars(quality.upStarCost, treasure?.star ?? 0, quality.maxStar);
    return treasure ? stars : quality.composeCost + stars;
  }

  /** How many of these the player lacks; 0 or less for one who holds enough. */
  static needToExchangeCounts(tid: number): number {
    return (
      (TreasureMainPto.getToMaxCost(tid) ?? 0) - ItemPto.getItemCounts(treasureRow(tid)?.fragmentId ?? 0)
    );
  }

  @c2s(calls) static rpc_server_treasure_recruit_info: Send<typeof calls.rpc_server_treasure_recruit_info>;

  /** Appraises once or five times. */
  @c2s(calls)
  static rpc_server_treasure_recruit: Send<typeof calls.rpc_server_treasure_recruit>;

  @c2s(calls)
  static rpc_server_treasure_compose: Send<typeof calls.rpc_server_treasure_compose>;

  @c2s(calls)
  static rpc_server_treasure_up_star: Send<typeof calls.rpc_server_treasure_up_star>;

  @c2s(calls)
  static rpc_server_treasure_upgrade: Send<typeof calls.rpc_server_treasure_upgrade>;

  /** Turns so many universal fragments into those of a treasure. */
  @c2s(calls)
  static rpc_server_treasure_convert: Send<typeof calls.rpc_server_treasure_convert>;

  @s2c(calls) static rpc_client_treasure_all_info(treasures: TreasureInfo[]): void {
    TreasureMainPto._treasureDic.take(treasures);
    TreasureDots.checkAll();
    EventManager.Instance.emit(EventConfig.TREASURE_LIST);
  }

  @s2c(calls) static rpc_client_treasure_info(treasure: TreasureInfo): void {
    const { tid } = treasure;
    const before = TreasureMainPto.getTreasure(tid);
    TreasureMainPto._treasureDic.set(tid, treasure);
    TreasureDots.checkSingleTreasureRed(tid);
    // The answer says so, too, but it may have come before.
    const rise = before ? TreasureUp.STAR : TreasureUp.COMPOSE;
    const type = before?.star === treasure.star ? TreasureUp.GRADE : rise;
    EventManager.Instance.emit(EventConfig.TREASURE_UP_BACK, { tid, type });
  }

  @s2c(calls) static rpc_client_treasure_compose(tid: number, result: number): void {
    if (result === 1) celebrate({ tid, type: TreasureUp.COMPOSE });
  }

  @s2c(calls) static rpc_client_treasure_up_star(tid: number, result: number): void {
    if (result === 1) celebrate({ tid, type: TreasureUp.STAR });
  }

  @s2c(calls) static rpc_client_treasure_upgrade(tid: number, result: number): void {
    if (result === 1)
      EventManager.Instance.emit(EventConfig.TREASURE_UP_BACK, { tid, type: TreasureUp.GRADE });
  }

  /** The fragments come by themselves. */
  @s2c(calls) static rpc_client_treasure_convert(): void {}

  @s2c(calls) static rpc_client_treasure_recruit_info(info: TreasureRecruitInfo): void {
    TreasureMainPto._recruitInfo = info;
    EventManager.Instance.emit(EventConfig.TREASURE_RECRUIT_INFO_UPDATE);
  }

  @s2c(calls) static rpc_client_treasure_recruit(count: number, result: number): void {
    if (result === 1) EventManager.Instance.emit(EventConfig.TREASURE_RECRUIT_SUCESS, count);
  }
}

function celebrate(change: TreasureChange) {
  ShowQueue.show(ViewConfig.TREASURE_RESULT, change);
  EventManager.Instance.emit(EventConfig.TREASURE_UP_BACK, change);
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.TREASURE_UP_BACK]: [change: TreasureChange];
    [EventConfig.TREASURE_RECRUIT_SUCESS]: [count: number];
  }
}
