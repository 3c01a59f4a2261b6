import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { TableManager } from "@/foundation/service/TableManager";
import { tableRow } from "@/foundation/service/tables";
import { getFloorValue } from "@/foundation/text/MapTools";
import { keepDots } from "@/foundation/unlock/keepDots";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { ItemPto } from "@/home/items/ItemPto";
import { BasicPto } from "@/home/player/BasicPto";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { BASECAMP_ID, hasRewardWaiting } from "./MilitaryConst";
import { type BuildingRecord, calls } from "./protocol";
import type { BuildingAmountRow, BuildingRow, ByLevel } from "./rows";

export { BASECAMP_ID, WALL_ID } from "./MilitaryConst";

/** The player's base camp, wall and towers, each kind with one level. */
export class BuildingPto {
  private static readonly buildings = new Map<number, BuildingRecord>();

  static {
    keepDots(UnLockConfig.JS, () => BuildingPto.updateRed());
    for (const event of [EventConfig.ITEM_UPDATE, EventConfig.PLAYER_GRADE_UP])
      EventManager.Instance.on(event, () => BuildingPto.updateRed(), BuildingPto);
  }

  /** All buildings, or only those that can stand in the layout. */
  static getBuildingList(unlockedOnly = false): BuildingRecord[] {
    return [...BuildingPto.buildings.values()].filter((one) => !unlockedOnly || BuildingPto.isUnlocked(one));
  }

  /** The building of one template. */
  static getBuildingById(tmpId: number): BuildingRecord | undefined {
    return BuildingPto.buildings.get(tmpId);
  }

  /** The building of one template, or as it is while it is locked when none has come. */
  static recordOrLocked(tmpId: number): BuildingRecord {
    const locked = { tmpId, grade: 1, canUpGrade: 0, upCompleteTime: 0, extra: "", achRec: [] };
    return BuildingPto.getBuildingById(tmpId) ?? locked;
  }

  /** The base camp; nothing before the server has told. */
  static getBaseCampInfo(): BuildingRecord | undefined {
    return BuildingPto.buildings.get(BASECAMP_ID);
  }

  /** The base camp's level. */
  static get baseCampLv(): number {
    return BuildingPto.getBaseCampInfo()?.grade ?? 1;
  }

  /** How many towers and wall pieces the base camp's level allows. */
  static get allowance(): { towers: number; walls: number } {
    const table = TableManager.Instance.getWholeTable<BuildingAmountRow>(TableConfig.INFO_BUILDING_AMOUNT);
    const amounts = getFloorValue(BuildingPto.baseCampLv, table)?.building_amount;
    return { towers: amounts?.[1] ?? 0, walls: amounts?.[2] ?? 0 };
  }

  /** The row of one template. */
  static getTable(tmpId: number): BuildingRow | undefined {
    return tableRow<BuildingRow>(TableConfig.INFO_BUILDING, tmpId);
  }

  /** What a map by levels says for this grade. */
  static getMinValue<T>(grade: number, map: ByLevel<T> | undefined): T | undefined {
    return getFloorValue(grade, map);
  }

  /** Whether the base camp is high enough for this building. */
  static isUnlocked({ grade, canUpGrade }: BuildingRecord): boolean {
    return grade > 1 || canUpGrade !== 0;
  }

  /** Cost items for the next level. Reckoned twice: here and in standin/server/military/buildings.ts. */
  static priceOf(row: BuildingRow, { grade }: BuildingRecord): number {
    return BuildingPto.getMinValue(grade, row.costItemNum) ?? 0;
  }

  /** Whether the player has the items, and for the base camp the level, to raise it now. */
  static canUpgrade(row: BuildingRow, record: BuildingRecord): boolean {
    return (
      BuildingPto.isUnlocked(record) &&
      record.grade < row.maxLV &&
      ItemPto.getItemCounts(row.costItemId) >= BuildingPto.priceOf(row, record) &&
      (BasicPto.playerInfo?.grade ?? 0) >= (BuildingPto.getMinValue(record.grade, row.upGradeCond) ?? 0)
    );
  }

  /** Whether the reward of a level waits. */
  static checkBuildingArchive(row: BuildingRow, { grade, achRec }: BuildingRecord): boolean {
    return hasRewardWaiting(row.achievement, grade, achRec);
  }

  /** Whether the player can do something with this building now. */
  static checkBuildingRed(row: BuildingRow, record: BuildingRecord): boolean {
    return BuildingPto.canUpgrade(row, record) || BuildingPto.checkBuildingArchive(row, record);
  }

  private static updateRed() {
    if (!BuildingPto.buildings.size || !TableManager.Instance.isLoaded || openLock(UnLockConfig.JS)) return;
    const isLit = BuildingPto.getBuildingList().some((record) => {
      const row = BuildingPto.getTable(record.tmpId);
      return row && BuildingPto.checkBuildingRed(row, record);
    });
    light(RedDotConfig.MILITARY_BUILDING, isLit);
  }

  @s2c(calls) static rpc_client_building_list(records: BuildingRecord[]): void {
    for (const record of records) BuildingPto.buildings.set(record.tmpId, record);
    for (const { tmpId } of records) EventManager.Instance.emit(EventConfig.BUILDING_INFO_UPDATE, tmpId);
    BuildingPto.updateRed();
  }

  @s2c(calls) static rpc_client_building_single(record: BuildingRecord): void {
    BuildingPto.rpc_client_building_list([record]);
  }

  @c2s(calls)
  static rpc_server_building_upgrade: Send<typeof calls.rpc_server_building_upgrade>;

  @s2c(calls) static rpc_client_building_upgrade(tmpId: number, result: number): void {
    EventManager.Instance.emit(EventConfig.BUILDING_UPGRADE_RESULT, tmpId, result);
  }

  @c2s(calls) static rpc_server_building_preview_next_prop: Send<
    typeof calls.rpc_server_building_preview_next_prop
  >;

  @s2c(calls) static rpc_client_building_preview_next_prop(tmpId: number, extra: string): void {
    EventManager.Instance.emit(EventConfig.BUILDING_PROP_PREVIEW, tmpId, extra);
  }

  @c2s(calls)
  static rpc_server_building_get_achievement_reward: Send<
    typeof calls.rpc_server_building_get_achievement_reward
  >;

  @s2c(calls) static rpc_client_building_get_achievement_reward(
    tmpId: number,
    level: number,
    result: number,
  ): void {
    EventManager.Instance.emit(EventConfig.BUILDING_GET_ARCHIVE_REWARD, tmpId, level, result);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.BUILDING_INFO_UPDATE]: [tmpId: number];
    [EventConfig.BUILDING_UPGRADE_RESULT]: [tmpId: number, result: number];
    [EventConfig.BUILDING_PROP_PREVIEW]: [tmpId: number, extra: string];
    [EventConfig.BUILDING_GET_ARCHIVE_REWARD]: [tmpId: number, level: number, result: number];
  }
}
