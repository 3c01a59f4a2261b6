import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { ShowQueue } from "@/foundation/unlock/ShowQueue";
import { ItemId } from "@/home/items/ItemId";
import type { ItemInfo } from "@/home/items/protocol";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { BattleType } from "./BattleType";
import { FightSide } from "./map/GameObjConst";
import {
  calls,
  type FightGeneralRecord,
  type FightResultRecord,
  type FightServerRecord,
  type FightSideRecord,
  type FightSoldierRecord,
  type FightUserRecord,
} from "./protocol";
import { isSkippedWin } from "./wins";

const NOBODY: FightSideRecord = {
  userInfo: { name: "", avatar: "", totalForce: [0, 0], grade: 0 },
  generals: [],
  soldiers: [],
};

/** What the game server says of a fight: who fights, where, for what, and how it went. */
export class GamePto {
  private static _battleType = BattleType.PvEUnify;
  private static attack = NOBODY;
  private static defence = NOBODY;
  private static plunderItems: ItemInfo[] = [];
  private static rewardItems: ItemInfo[] = [];

  /** The kind of the last fight that the server has announced. */
  static get battleType(): BattleType {
    return GamePto._battleType;
  }

  /** Who attacks. */
  static getAttackUserInfo(): FightUserRecord {
    return GamePto.attack.userInfo;
  }

  /** Who defends. */
  static getDefenceUserInfo(): FightUserRecord {
    return GamePto.defence.userInfo;
  }

  /** The attacker's team, free places included. */
  static getAttackGeneralDatas(): FightGeneralRecord[] {
    return GamePto.attack.generals;
  }

  /** The attacker's soldiers. */
  static getAttackSoldierDatas(): FightSoldierRecord[] {
    return GamePto.attack.soldiers;
  }

  /** The defender's team, free places included. */
  static getDefenceGeneralDatas(): FightGeneralRecord[] {
    return GamePto.defence.generals;
  }

  /** One general of a side. */
  static getGeneralInfo(side: FightSide, gid: number): FightGeneralRecord | undefined {
    const { generals } = side === FightSide.SideAttack ? GamePto.attack : GamePto.defence;
    return generals.find((general) => general.gid === gid);
  }

  /** What a win would take from the defender. */
  static getPlunderItems(): ItemInfo[] {
    return GamePto.plunderItems;
  }

  /** What the fight has brought; war merit is named even when there is none. */
  static getResultItems(): ItemInfo[] {
    return GamePto.rewardItems.filter(({ id, amount }) => amount !== 0 || id === ItemId.zhangong);
  }

  /** Forgets the plunder. */
  static clearPlunderItems(): void {
    GamePto.plunderItems = [];
  }

  /** Forgets the rewards. */
  static clearRewardItems(): void {
    GamePto.rewardItems = [];
  }

  /** A new wave of the defence war takes the attacker's place. */
  static defenceWarUpdateFight(generals: FightGeneralRecord[], soldiers: FightSoldierRecord[]): void {
    GamePto.attack = { ...GamePto.attack, generals: [...generals], soldiers: [...soldiers] };
  }

  @s2c(calls) static rpc_client_sfight_loading(): void {
    EventManager.Instance.emit(EventConfig.BATTLE_SHOW_LOADING);
  }

  @s2c(calls) static rpc_client_send_fight_info(
    battleType: number,
    roomId: number,
    passwd: string,
    attack: FightSideRecord,
    defence: FightSideRecord,
    serverInfo: FightServerRecord,
  ): void {
    GamePto._battleType = battleType;
    GamePto.attack = attack;
    GamePto.defence = defence;
    GamePto.clearPlunderItems();
    GamePto.clearRewardItems();
    EventManager.Instance.emit(EventConfig.BATTLE_RECEIVE_FIGHT_INFO, battleType, roomId, passwd, serverInfo);
  }

  @s2c(calls) static rpc_client_fight_plunder(items: ItemInfo[]): void {
    GamePto.plunderItems = items;
  }

  @s2c(calls) static rpc_client_sfight_fight_reward(items: ItemInfo[]): void {
    GamePto.rewardItems = items;
  }

  @s2c(calls) static rpc_client_sfight_user_fight_result(
    result: FightResultRecord,
    endReason: number,
    extJson: string,
  ): void {
    EventManager.Instance.emit(EventConfig.BATTLE_RESULT_RECEIVE, result, endReason, extJson);
  }

  @s2c(calls) static rpc_client_sfight_user_skip_fight_result(result: FightResultRecord): void {
    const { battleType } = result;
    if (battleType === BattleType.LegionBrawl) {
      ShowQueue.show(ViewConfig.LEGION_BRAWL_FIGHT_RESULT, result);
      return;
    }
    if (isSkippedWin(result)) EventManager.Instance.emit(EventConfig.BATTLE_END_NORMAL_MISSION, battleType);
    // Another fight may come first, and take the place of its rewards.
    const rewards = GamePto.getResultItems();
    ShowQueue.show(ViewConfig.SKIP_FIGHT_OVER, { ...result, rewards });
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.BATTLE_RECEIVE_FIGHT_INFO]: [
      type: BattleType,
      roomId: number,
      password: string,
      server: FightServerRecord,
    ];
    [EventConfig.BATTLE_RESULT_RECEIVE]: [result: FightResultRecord, reason: number, extJson: string];
    [EventConfig.BATTLE_END_NORMAL_MISSION]: [type: BattleType];
  }
}
