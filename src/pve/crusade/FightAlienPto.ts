import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { light } from "@/foundation/service/light";
import { ServerTime } from "@/foundation/service/ServerTime";
import { tableRow } from "@/foundation/service/tables";
import { Rank_Type } from "@/pvp/Rank_Type";
import { GameConst } from "@/startup/config/GameConst";
import { UserCmdPto } from "@/startup/login/UserCmdPto";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import {
  calls,
  type YzActInfo,
  type YzEnemyDetail,
  type YzLegionRow,
  type YzMonsterInfo,
  type YzPlayerRow,
  type YzRoomInfo,
  type YzRoomPlayer,
  type YzTopRow,
} from "./protocol";
import type { CrusadeRow, EnemyRow } from "./rows";

/** The crusade: for half an hour all legions fight the aliens together, in rooms of ten enemies. */
export class FightAlienPto {
  /** The players in the room. */
  static roomP: YzRoomPlayer[] = [];
  /** The best three. */
  static topInfos: YzTopRow[] = [];
  /** The boards, and the rows of the player and of the player's legion. */
  static playerRankInfos: YzPlayerRow[] = [];
  static legionRankInfos: YzLegionRow[] = [];
  static myRank: YzPlayerRow | undefined;
  static legionRank: YzLegionRow | undefined;

  private static _yzInfo: YzActInfo | undefined;
  private static _roomInfo: YzRoomInfo | undefined;
  private static _enemyInfo: YzEnemyDetail | undefined;
  /** What has been announced last. */
  private static wasOpen = false;

  static {
    for (const event of [EventConfig.YZ_RED, EventConfig.LEGION_STATUS_UPDATE, EventConfig.USER_LOGIN_FINISH])
      EventManager.Instance.on(event, FightAlienPto.updateRed, FightAlienPto);
  }

  // ---- the window --------------------------------------------------------------------------------------------------

  /** What holds for every crusade. */
  static get yzMisc(): CrusadeRow {
    return tableRow<CrusadeRow>(TableConfig.INFO_YZ_MISC, 1)!;
  }

  /** The crusade's times; nothing before the server has told. */
  static get yzInfo(): YzActInfo | undefined {
    return FightAlienPto._yzInfo;
  }

  /** Whether the crusade runs now. */
  static get isOpen(): boolean {
    const info = FightAlienPto._yzInfo;
    return info !== undefined && info.actStartTime <= ServerTime.now() && ServerTime.now() <= info.actEndTime;
  }

  /** Server time in seconds at which it ends. */
  static get endTime(): number {
    return FightAlienPto._yzInfo?.actEndTime ?? 0;
  }

  /** Lights the dot while a crusade runs that the player has not looked at; only a legion's member gets in to look. */
  static updateRed(): void {
    const isNew = FightAlienPto.isOpen && UserCmdPto.getTipBoolen(CommonTipsConfig.FA_OPEN);
    light(RedDotConfig.YZ, isNew && GameConst.LEGION_ID !== "");
  }

  private static actTimeUpdate() {
    const { isOpen } = FightAlienPto;
    if (isOpen === FightAlienPto.wasOpen) return;
    FightAlienPto.wasOpen = isOpen;
    FightAlienPto.updateRed();
    // The answer brings the next window.
    if (!isOpen) FightAlienPto.rpc_server_fight_alien_info();
    EventManager.Instance.emit(isOpen ? EventConfig.YZ_OPEN : EventConfig.YZ_END);
  }

  @c2s(calls) static rpc_server_fight_alien_info: Send<typeof calls.rpc_server_fight_alien_info>;

  @s2c(calls) static rpc_client_fight_alien_info(info: YzActInfo): void {
    if (!FightAlienPto._yzInfo) GlobalSchedule.Instance.schedule(FightAlienPto.actTimeUpdate, 1);
    FightAlienPto._yzInfo = info;
    FightAlienPto.actTimeUpdate();
    EventManager.Instance.emit(EventConfig.YZ_UPDATE);
  }

  // ---- the room ----------------------------------------------------------------------------------------------------

  /** The room that the player has entered last. */
  static get roomInfo(): YzRoomInfo | undefined {
    return FightAlienPto._roomInfo;
  }

  /** The enemy whom the player has looked at last. */
  static get enemyInfo(): YzEnemyDetail | undefined {
    return FightAlienPto._enemyInfo;
  }

  /** An enemy's row of the design table, or nothing. */
  static getYzEnemy(idx: number): EnemyRow | undefined {
    return tableRow<EnemyRow>(TableConfig.INFO_YZ_ENEMY, idx);
  }

  /** How an enemy of the room fares. */
  static getEnemyInfo(idx: number): YzMonsterInfo | undefined {
    return enemies().find((enemy) => enemy.idx === idx);
  }

  /** Number of the room's enemies who stand. */
  static getDealNum(): number {
    return enemies().filter(({ isDead }) => !isDead).length;
  }

  /** Asks once for each enemy whose time to come back has passed. */
  private static cdTimeUpdate() {
    for (const enemy of enemies()) {
      if (enemy.recoverTime <= 0 || isRecovering(enemy)) continue;
      enemy.recoverTime = 0;
      FightAlienPto.rpc_server_fight_alien_room_update_info(enemy.idx);
    }
    if (!enemies().some(isRecovering)) GlobalSchedule.Instance.unschedule(FightAlienPto.cdTimeUpdate);
  }

  @c2s(calls) static rpc_server_fight_alien_room: Send<typeof calls.rpc_server_fight_alien_room>;
  @c2s(calls) static rpc_server_fight_alien_leave_room: Send<typeof calls.rpc_server_fight_alien_leave_room>;
  @c2s(calls)
  static rpc_server_fight_alien_room_update_info: Send<typeof calls.rpc_server_fight_alien_room_update_info>;
  @c2s(calls) static rpc_server_fight_alien_monster_detail: Send<
    typeof calls.rpc_server_fight_alien_monster_detail
  >;
  @c2s(calls)
  static rpc_server_fight_alien_fight: Send<typeof calls.rpc_server_fight_alien_fight>;

  @s2c(calls) static rpc_client_fight_alien_room_info(room: YzRoomInfo): void {
    FightAlienPto._roomInfo = room;
    if (enemies().some(isRecovering)) GlobalSchedule.Instance.schedule(FightAlienPto.cdTimeUpdate, 1);
    EventManager.Instance.emit(EventConfig.YZ_ROOM_UPDATE);
  }

  @s2c(calls) static rpc_client_fight_alien_room_update_info(enemy: YzMonsterInfo): void {
    const place = enemies().findIndex(({ idx }) => idx === enemy.idx);
    if (place < 0) return;
    enemies()[place] = enemy;
    EventManager.Instance.emit(EventConfig.YZ_PASS_UPDATE, enemy);
  }

  @s2c(calls) static rpc_client_fight_alien_monster_detail(detail: YzEnemyDetail): void {
    FightAlienPto._enemyInfo = detail;
    EventManager.Instance.emit(EventConfig.YZ_ENEMY_UPDATE);
  }

  /** The fight comes by itself. */
  @s2c(calls) static rpc_client_fight_alien_fight(): void {}

  @s2c(calls) static rpc_client_fight_alien_room_player_info(players: YzRoomPlayer[]): void {
    FightAlienPto.roomP = players;
    EventManager.Instance.emit(EventConfig.YZ_ROOM_PLAYER);
  }

  @s2c(calls) static rpc_client_fight_alien_room_player_add(player: YzRoomPlayer): void {
    if (FightAlienPto.roomP.some(({ uid }) => uid === player.uid)) return;
    FightAlienPto.roomP.push(player);
    EventManager.Instance.emit(EventConfig.YZ_ROOM_PLAYER, player);
  }

  // ---- the boards --------------------------------------------------------------------------------------------------

  @c2s(calls)
  static rpc_server_fetch_fight_alien_player_small_rank: Send<
    typeof calls.rpc_server_fetch_fight_alien_player_small_rank
  >;
  @c2s(calls) static rpc_server_fight_alien_legion_reward: Send<
    typeof calls.rpc_server_fight_alien_legion_reward
  >;

  @s2c(calls) static rpc_client_rank_fight_alien_player_small_info(best: YzTopRow[]): void {
    FightAlienPto.topInfos = best;
    EventManager.Instance.emit(EventConfig.YZ_RANK_TOP);
  }

  @s2c(calls) static rpc_client_rank_fight_alien_legion_info(board: YzLegionRow[], mine?: YzLegionRow): void {
    FightAlienPto.legionRankInfos = board;
    FightAlienPto.legionRank = mine;
    EventManager.Instance.emit(EventConfig.UPDATE_RANK_INFO, Rank_Type.YZ_LEGION);
  }

  @s2c(calls) static rpc_client_rank_fight_alien_player_info(board: YzPlayerRow[], mine?: YzPlayerRow): void {
    FightAlienPto.playerRankInfos = board;
    FightAlienPto.myRank = mine;
    EventManager.Instance.emit(EventConfig.UPDATE_RANK_INFO, Rank_Type.YZ_PLAYER);
  }

  /** The rewards come by mail. */
  @s2c(calls) static rpc_client_fight_alien_legion_reward(): void {}
}

const enemies = () => FightAlienPto.roomInfo?.monsterInfos ?? [];
const isRecovering = ({ recoverTime }: YzMonsterInfo) => recoverTime > ServerTime.now();

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.YZ_PASS_UPDATE]: [enemy: YzMonsterInfo];
    [EventConfig.YZ_ROOM_PLAYER]: [player?: YzRoomPlayer];
  }
}
