import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { NetName } from "@/startup/rpc/NetName";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { BattleCmd } from "../BattleConst";
import { GamePto } from "../GamePto";
import type { FightGeneralRecord, FightSoldierRecord } from "../protocol";
import { Queue } from "../Queue";
import { type Frame, readCommands, readFrame } from "./frames";
import { calls } from "./protocol";

const toRoom = c2s(calls, NetName.BATTLE);
const fromRoom = s2c(calls, NetName.BATTLE);

/** The player in the room of a fight: the orders that go there, and the scene and the frames that come back. */
export class SfightUserPto {
  /** What the room answered to the login; below 0 it has refused. */
  static curFightId = 0;
  /** True while the retreat is under way that asks for the next siege target. */
  static pvpSideSearchNextFlag = false;

  private static readonly frameQueue = new Queue<Frame>();
  private static initCreateData: object[] = [];
  private static initAttrData: object[] = [];
  private static initObjStatusData: object[] = [];

  /** Takes the oldest frame that waits. */
  static getServerCmd(): Frame | undefined {
    return SfightUserPto.frameQueue.dequeue();
  }

  /** How many frames wait. */
  static getCmdQueueSize(): number {
    return SfightUserPto.frameQueue.size;
  }

  /** Forgets the frames that wait. */
  static clearCmdQueue(): void {
    SfightUserPto.frameQueue.clear();
  }

  /** The fighters of the first scene, as they came. */
  static getInitCreateData(): object[] {
    return SfightUserPto.initCreateData;
  }

  /** The attributes of the first fighters. */
  static getInitAttrData(): object[] {
    return SfightUserPto.initAttrData;
  }

  /** The statuses of the first fighters. */
  static getInitObjStatusData(): object[] {
    return SfightUserPto.initObjStatusData;
  }

  /** Forgets the first scene. */
  static clearInitData(): void {
    SfightUserPto.initCreateData = [];
    SfightUserPto.initAttrData = [];
    SfightUserPto.initObjStatusData = [];
  }

  @toRoom static rpc_server_sfight_user_auth: Send<typeof calls.rpc_server_sfight_user_auth>;
  @toRoom static rpc_server_sfight_user_skip_fight: Send<typeof calls.rpc_server_sfight_user_skip_fight>;
  @toRoom static rpc_server_sfight_user_start_fight: Send<typeof calls.rpc_server_sfight_user_start_fight>;
  @toRoom static rpc_server_sfight_user_retreat: Send<typeof calls.rpc_server_sfight_user_retreat>;
  @toRoom static rpc_server_sfight_user_quick: Send<typeof calls.rpc_server_sfight_user_quick>;
  @toRoom static rpc_server_sfight_user_unquick: Send<typeof calls.rpc_server_sfight_user_unquick>;
  @toRoom static rpc_server_sfight_user_assign_general: Send<
    typeof calls.rpc_server_sfight_user_assign_general
  >;
  @toRoom static rpc_server_sfight_user_assign_soldier: Send<
    typeof calls.rpc_server_sfight_user_assign_soldier
  >;

  @fromRoom static rpc_client_sfight_user_auth(fightId: number): void {
    SfightUserPto.curFightId = fightId;
    EventManager.Instance.emit(EventConfig.BATTLE_ROOM_USER_AUTH, fightId);
  }

  @fromRoom static rpc_client_sfight_user_init_fight(sceneJson: string, frameRate: number): void {
    for (const [kind, records] of readCommands(sceneJson)) {
      if (kind === BattleCmd.Create) SfightUserPto.initCreateData = records;
      else if (kind === BattleCmd.AttrChange) SfightUserPto.initAttrData = records;
      else if (kind === BattleCmd.AddStatus) SfightUserPto.initObjStatusData = records;
    }
    EventManager.Instance.emit(EventConfig.BATTLE_FIGHT_SCENE_DATA_RECEIVE, frameRate);
  }

  @fromRoom static rpc_client_sfight_user_frame(frameNo: number, frameJson: string): void {
    SfightUserPto.frameQueue.enqueue(readFrame(frameNo, frameJson));
  }

  @fromRoom static rpc_client_sfight_user_retreat(result: number): void {
    EventManager.Instance.emit(EventConfig.BATTLE_USER_RETREAT, result);
  }

  @fromRoom static rpc_client_sfight_user_dw_attack_info(
    generals: FightGeneralRecord[],
    soldiers: FightSoldierRecord[],
  ): void {
    GamePto.defenceWarUpdateFight(generals, soldiers);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.BATTLE_ROOM_USER_AUTH]: [fightId: number];
    [EventConfig.BATTLE_FIGHT_SCENE_DATA_RECEIVE]: [frameRate: number];
    [EventConfig.BATTLE_USER_RETREAT]: [result: number];
  }
}
