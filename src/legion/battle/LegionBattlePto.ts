import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { tableRow } from "@/foundation/service/tables";
import { BasicPto } from "@/home/player/BasicPto";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { RewardState } from "../LegionConst";
import { checkAllRed, checkFightCntRed, checkRewardRed } from "./battleDots";
import { SeasonState } from "./LegionBattleData";
import { LegionBattleRecordsPto } from "./LegionBattleRecordsPto";
import { LegionBattleSeasonPto } from "./LegionBattleSeasonPto";
import {
  type BattleLegion,
  type BattleMember,
  type BattlePair,
  type BattlePlayer,
  type BattleStatus,
  calls,
} from "./protocol";
import type { BattleRewardRow } from "./rows";

const byUid = <T extends { uid: number }>(rows: T[]) => new Map(rows.map((row) => [row.uid, row]));

/** The two sides of the legion battle, in which a legion fights another one twice, and the rewards. */
export class LegionBattlePto {
  private static _legionStatus: BattleStatus | undefined;
  private static _matchInfo: BattlePair | undefined;
  private static _playerMap = new Map<number, BattlePlayer>();
  private static _memberMap = new Map<number, BattleMember>();

  /** What an outcome brings. */
  static fightReward(key: number): BattleRewardRow | undefined {
    return tableRow(TableConfig.INFO_LEGION_BATTLE_REWARD, key);
  }

  /** The turn that the legion is in, 1 or 2; 0 when it has not signed up. */
  static getTurn(): number {
    if (LegionBattlePto._legionStatus?.isSigned !== 1) return 0;
    const firstTurn: unknown[] = [SeasonState.SignUp, SeasonState.Group, SeasonState.Fight];
    return firstTurn.includes(LegionBattleSeasonPto.seasonInfo?.state) ? 1 : 2;
  }

  /** The turn that the legion is in as a numeral; "" when it has not signed up. */
  static getTurnStr(): string {
    return ["", "一", "二"][LegionBattlePto.getTurn()];
  }

  /** The player's legion in this season. */
  static get legionStatus(): BattleStatus | undefined {
    return LegionBattlePto._legionStatus;
  }
  /** The player's side of this turn. */
  static get myLegion(): BattleLegion | undefined {
    return LegionBattlePto._matchInfo?.my;
  }
  /** The opponents of this turn, once there are any. */
  static get enemyLegion(): BattleLegion | undefined {
    return LegionBattlePto._matchInfo?.enemy;
  }
  /** The best member of the player's side. */
  static get fightMvpMember(): BattleMember | undefined {
    return LegionBattlePto._matchInfo?.myMVP;
  }

  /** A player of either side. */
  static getPlayerByUid(uid: number): BattlePlayer | undefined {
    return LegionBattlePto._playerMap.get(uid);
  }
  /** How somebody has fared; nothing for who does not take part. */
  static getMemberByUid(uid: number): BattleMember | undefined {
    return LegionBattlePto._memberMap.get(uid);
  }
  /** How the player has fared; nothing for who does not take part. */
  static get ownMember(): BattleMember | undefined {
    return LegionBattlePto.getMemberByUid(BasicPto.playerInfo?.uid ?? 0);
  }

  /** Challenges that a member has left. */
  static challengesLeft({ atkCnt }: BattleMember): number {
    return LegionBattleSeasonPto.legionBattleMisc.atkCnt - atkCnt;
  }

  /** Those who take part on the player's side. */
  static getMyLegionMembers(): BattleMember[] {
    return LegionBattlePto.membersOf(LegionBattlePto.myLegion);
  }
  /** Those who take part on the other side. */
  static getEnemyMembers(): BattleMember[] {
    return LegionBattlePto.membersOf(LegionBattlePto.enemyLegion);
  }

  private static membersOf(side: BattleLegion | undefined) {
    const members = side ? [...LegionBattlePto._memberMap.values()] : [];
    return members.filter(({ uid }) => LegionBattlePto.getPlayerByUid(uid)?.lid === side?.lid);
  }

  /** Forgets the contest of a legion that the player has left. */
  static cleanContest(): void {
    LegionBattlePto._legionStatus = undefined;
    LegionBattlePto._matchInfo = undefined;
    LegionBattlePto._playerMap.clear();
    LegionBattlePto._memberMap.clear();
    LegionBattleRecordsPto.cleanRecords();
    checkAllRed();
  }

  @c2s(calls)
  static rpc_server_legion_battle_sign: Send<typeof calls.rpc_server_legion_battle_sign>;
  @c2s(calls)
  static rpc_server_legion_battle_attack: Send<typeof calls.rpc_server_legion_battle_attack>;

  @s2c(calls) static rpc_client_legion_battle_legion_pair(pair: BattlePair): void {
    LegionBattlePto._matchInfo = pair;
  }

  @s2c(calls) static rpc_client_legion_battle_player_info(players: BattlePlayer[]): void {
    LegionBattlePto._playerMap = byUid(players);
  }

  @s2c(calls) static rpc_client_legion_battle_member_info(members: BattleMember[]): void {
    LegionBattlePto._memberMap = byUid(members);
    checkFightCntRed();
  }

  @s2c(calls) static rpc_client_legion_battle_legion_status(status: BattleStatus): void {
    LegionBattlePto._legionStatus = status;
    checkAllRed();
    EventManager.Instance.emit(EventConfig.LEGION_BATTLE_LEGION_STATUS, status);
  }

  @s2c(calls) static rpc_client_legion_battle_update_member(member: BattleMember): void {
    LegionBattlePto._memberMap.set(member.uid, member);
    checkFightCntRed();
    EventManager.Instance.emit(EventConfig.LEGION_BATTLE_MEMBER_UPDATE, member.uid);
  }

  @s2c(calls) static rpc_client_legion_battle_sign(result: number): void {
    EventManager.Instance.emit(EventConfig.LEGION_BATTLE_SIGN_RESULT, result);
  }

  @s2c(calls) static rpc_client_legion_battle_attack(result: number): void {
    EventManager.Instance.emit(EventConfig.LEGION_BATTLE_ATTACK, result);
  }

  // ---- rewards -----------------------------------------------------------------------------------------------------

  /** What has become of a turn's reward. */
  static rewardStateOf(turn: number): RewardState {
    return LegionBattlePto._legionStatus?.rewardStatus[turn - 1] ?? RewardState.None;
  }

  @c2s(calls)
  static rpc_server_legion_battle_get_reward: Send<typeof calls.rpc_server_legion_battle_get_reward>;

  @s2c(calls) static rpc_client_legion_battle_get_reward(turn: number, result: number): void {
    const status = LegionBattlePto._legionStatus;
    if (status && result === 1) status.rewardStatus[turn - 1] = RewardState.Claimed;
    checkRewardRed();
    EventManager.Instance.emit(EventConfig.LEGION_BATTLE_GET_REWARD, turn, result);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.LEGION_BATTLE_LEGION_STATUS]: [status: BattleStatus];
    [EventConfig.LEGION_BATTLE_MEMBER_UPDATE]: [uid: number];
    [EventConfig.LEGION_BATTLE_SIGN_RESULT]: [result: number];
    [EventConfig.LEGION_BATTLE_ATTACK]: [result: number];
    [EventConfig.LEGION_BATTLE_GET_REWARD]: [turn: number, result: number];
  }
}
