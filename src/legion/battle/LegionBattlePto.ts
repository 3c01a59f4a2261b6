import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { Deadline } from "@/foundation/service/Deadline";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { light } from "@/foundation/service/light";
import { ServerTime } from "@/foundation/service/ServerTime";
import { tableRow } from "@/foundation/service/tables";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { BasicPto } from "@/home/player/BasicPto";
import { firstRequests } from "@/startup/requestQueue";
import { c2s, c2sOnce, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send, SendOnce } from "@/startup/rpc/vocabulary";
import { isOfficer, RewardState } from "../LegionConst";
import { LegionPto } from "../LegionPto";
import { lightIfOpen } from "../signals";
import { DefenderState, LegionBattleData, SeasonState } from "./LegionBattleData";
import {
  type BattleLegion,
  type BattleMember,
  type BattlePair,
  type BattlePlayer,
  type BattleReport,
  type BattleSeason,
  type BattleStatus,
  calls,
  type MemberResult,
  type TurnResult,
} from "./protocol";
import type { BattleMiscRow, BattleRewardRow } from "./rows";
import { isFightPhase, nextBoundary, PHASES, phaseAt, windowOf, windowText } from "./seasonTimes";

const TURNS = [1, 2];
const byUid = <T extends { uid: number }>(rows: T[]) => new Map(rows.map((row) => [row.uid, row]));

/** The legion battle: a season in which a legion signs up and then fights another one, twice. */
export class LegionBattlePto {
  private static _seasonInfo: BattleSeason | undefined;
  private static _legionStatus: BattleStatus | undefined;
  private static _matchInfo: BattlePair | undefined;
  private static _playerMap = new Map<number, BattlePlayer>();
  private static _memberMap = new Map<number, BattleMember>();
  private static readonly _reports = new Map<number, { attacks: BattleReport[]; defences: BattleReport[] }>();
  private static readonly _results = new Map<number, { result: TurnResult; members: MemberResult[] }>();
  private static readonly boundary = new Deadline(() => LegionBattlePto.reqOverview());
  private static readonly lastCall = new Deadline(() => LegionBattlePto.checkFightCntRed());

  /** −1 outside every phase, 0 while legions sign up or are paired, 1 while they fight. */
  static stateNum = -1;

  static {
    firstRequests.register({ rank: 9, fun: () => LegionBattlePto.reqOverview() });
  }

  /** What holds for every season. */
  static get legionBattleMisc(): BattleMiscRow {
    return tableRow<BattleMiscRow>(TableConfig.INFO_LEGION_BATTLE_MISC, 1)!;
  }

  /** What an outcome brings. */
  static fightReward(key: number): BattleRewardRow | undefined {
    return tableRow(TableConfig.INFO_LEGION_BATTLE_REWARD, key);
  }

  // ---- the season --------------------------------------------------------------------------------------------------

  /** The season that runs or ran last; nothing before the server has told. */
  static get seasonInfo(): BattleSeason | undefined {
    return LegionBattlePto._seasonInfo;
  }

  /** Whether the player's legion can see the season. */
  static isShow(): boolean {
    const times = LegionBattlePto._seasonInfo?.stateTime;
    if (!times || openLock(UnLockConfig.JTJS) || !LegionPto.isLegion) return false;
    return times.signStart < ServerTime.now() && ServerTime.now() < times.fighting2End;
  }

  /** Server time in seconds at which the running fight phase ends; 0 outside of them. */
  static get endTime(): number {
    const times = LegionBattlePto._seasonInfo?.stateTime;
    const phase = times && phaseAt(times, ServerTime.now(), PHASES.filter(isFightPhase));
    return phase ? windowOf(times, phase)![1] : 0;
  }

  /** The turn that the legion is in, 1 or 2; 0 when it has not signed up. */
  static getTurn(): number {
    if (LegionBattlePto._legionStatus?.isSigned !== 1) return 0;
    const firstTurn: unknown[] = [SeasonState.SignUp, SeasonState.Group, SeasonState.Fight];
    return firstTurn.includes(LegionBattlePto._seasonInfo?.state) ? 1 : 2;
  }

  /** The same as a numeral. */
  static getTurnStr(): string {
    return ["", "一", "二"][LegionBattlePto.getTurn()];
  }

  /** From when to when a phase lasts, in words. */
  static getStateTime(state: number): string {
    const times = LegionBattlePto._seasonInfo?.stateTime;
    const [start, end] = (times && windowOf(times, state)) ?? [ServerTime.now(), ServerTime.now()];
    return windowText(start, end);
  }

  /** Asks for all that is known of the season. */
  static reqOverview(): void {
    LegionBattlePto.rpc_server_legion_battle_overview();
  }

  @c2s(calls) static rpc_server_legion_battle_overview: Send<typeof calls.rpc_server_legion_battle_overview>;

  @s2c(calls) static rpc_client_legion_battle_turn(season: BattleSeason): void {
    if (!LegionBattlePto._seasonInfo) LegionBattlePto.initEvents();
    LegionBattlePto._seasonInfo = season;
    LegionBattleData.LEGION_BATTLE_TURN = season.state;
    LegionBattlePto.updateMinEndTime(season);
    EventManager.Instance.emit(EventConfig.LEGION_BATTLE_TURN, season);
  }

  private static initEvents() {
    for (const event of [EventConfig.LEGION_STATUS_UPDATE, EventConfig.LEGION_MEMBER_LIST_UPDATE])
      EventManager.Instance.on(event, LegionBattlePto.checkSignUpRed, LegionBattlePto);
    GlobalSchedule.Instance.schedule(LegionBattlePto.timeStateUpdate, 1);
  }

  /** Waits for the next moments at which something changes without a word from the server. */
  private static updateMinEndTime({ stateTime }: BattleSeason) {
    const now = ServerTime.now();
    const next = nextBoundary(stateTime, now) ?? now;
    // Not all clients in the same second.
    if (next > now) LegionBattlePto.boundary.at(next + 2 + 3 * Math.random());
    else LegionBattlePto.boundary.cancel();
    LegionBattlePto.checkFightCntRed();
    if (LegionBattlePto.lastCallTime > now) LegionBattlePto.lastCall.at(LegionBattlePto.lastCallTime);
  }

  /** Server time in seconds from which nobody is called to challenge any more; 0 outside the fight phases. */
  private static get lastCallTime() {
    const season = LegionBattlePto._seasonInfo;
    if (!season || !isFightPhase(season.state)) return 0;
    return (
      windowOf(season.stateTime, season.state)![1] - LegionBattlePto.legionBattleMisc.fightEndProtectTime
    );
  }

  private static timeStateUpdate() {
    const phase = phaseAt(LegionBattlePto._seasonInfo!.stateTime, ServerTime.now());
    const stateNum = phase ? Number(isFightPhase(phase)) : -1;
    if (stateNum === LegionBattlePto.stateNum) return;
    LegionBattlePto.stateNum = stateNum;
    EventManager.Instance.emit(EventConfig.LEGION_BATTLE_SHOW);
  }

  // ---- the two legions ---------------------------------------------------------------------------------------------

  /** The player's legion in this season. */
  static get legionStatus(): BattleStatus | undefined {
    return LegionBattlePto._legionStatus;
  }
  /** The player's side of this turn. */
  static get myLegion(): BattleLegion | undefined {
    return LegionBattlePto._matchInfo?.my;
  }
  /** The other side, once there is one. */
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
  /** The same of the player. */
  static get ownMember(): BattleMember | undefined {
    return LegionBattlePto.getMemberByUid(BasicPto.playerInfo?.uid ?? 0);
  }

  /** Challenges that a member has left. */
  static challengesLeft({ atkCnt }: BattleMember): number {
    return LegionBattlePto.legionBattleMisc.atkCnt - atkCnt;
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
    const { _playerMap, _memberMap, _reports, _results } = LegionBattlePto;
    for (const map of [_playerMap, _memberMap, _reports, _results]) map.clear();
    LegionBattlePto.checkAllRed();
  }

  @c2sOnce(calls, "rpc_client_legion_battle_sign")
  static rpc_server_legion_battle_sign: SendOnce<typeof calls.rpc_server_legion_battle_sign>;
  @c2sOnce(calls, "rpc_client_legion_battle_attack")
  static rpc_server_legion_battle_attack: SendOnce<typeof calls.rpc_server_legion_battle_attack>;

  @s2c(calls) static rpc_client_legion_battle_legion_pair(pair: BattlePair): void {
    LegionBattlePto._matchInfo = pair;
  }

  @s2c(calls) static rpc_client_legion_battle_player_info(players: BattlePlayer[]): void {
    LegionBattlePto._playerMap = byUid(players);
  }

  @s2c(calls) static rpc_client_legion_battle_member_info(members: BattleMember[]): void {
    LegionBattlePto._memberMap = byUid(members);
    LegionBattlePto.checkFightCntRed();
  }

  @s2c(calls) static rpc_client_legion_battle_legion_status(status: BattleStatus): void {
    LegionBattlePto._legionStatus = status;
    LegionBattlePto.checkAllRed();
    EventManager.Instance.emit(EventConfig.LEGION_BATTLE_LEGION_STATUS, status);
  }

  @s2c(calls) static rpc_client_legion_battle_update_member(member: BattleMember): void {
    LegionBattlePto._memberMap.set(member.uid, member);
    LegionBattlePto.checkFightCntRed();
    EventManager.Instance.emit(EventConfig.LEGION_BATTLE_MEMBER_UPDATE, member.uid);
  }

  @s2c(calls) static rpc_client_legion_battle_sign(result: number): void {
    EventManager.Instance.emit(EventConfig.LEGION_BATTLE_SIGN_RESULT, result);
  }

  @s2c(calls) static rpc_client_legion_battle_attack(result: number): void {
    EventManager.Instance.emit(EventConfig.LEGION_BATTLE_ATTACK, result);
  }

  // ---- reports, results and rewards --------------------------------------------------------------------------------

  /** The attacks of a turn for kind 1, else its defences; nothing before they have come. */
  static getFightReports(turn: number, kind: number): BattleReport[] | undefined {
    return LegionBattlePto._reports.get(turn)?.[kind === 1 ? "attacks" : "defences"];
  }
  /** How a turn has ended. */
  static getFightResult(turn: number): TurnResult | undefined {
    return LegionBattlePto._results.get(turn)?.result;
  }
  /** What the members have added to it. */
  static getFightResultPlayerList(turn: number): MemberResult[] | undefined {
    return LegionBattlePto._results.get(turn)?.members;
  }
  /** What has become of a turn's reward. */
  static rewardStateOf(turn: number): RewardState {
    return LegionBattlePto._legionStatus?.rewardStatus[turn - 1] ?? RewardState.None;
  }

  @c2s(calls) static rpc_server_legion_battle_report: Send<typeof calls.rpc_server_legion_battle_report>;
  @c2s(calls) static rpc_server_legion_battle_fight_result: Send<
    typeof calls.rpc_server_legion_battle_fight_result
  >;
  @c2sOnce(calls, "rpc_client_legion_battle_get_reward")
  static rpc_server_legion_battle_get_reward: SendOnce<typeof calls.rpc_server_legion_battle_get_reward>;

  @s2c(calls) static rpc_client_legion_battle_report(
    turn: number,
    attacks: BattleReport[],
    defences: BattleReport[],
  ): void {
    if (TURNS.includes(turn)) LegionBattlePto._reports.set(turn, { attacks, defences });
    EventManager.Instance.emit(EventConfig.LEGION_BATTLE_FIGHT_REPORT, turn);
  }

  @s2c(calls) static rpc_client_legion_battle_fight_result(
    turn: number,
    result: TurnResult,
    members: MemberResult[],
  ): void {
    if (TURNS.includes(turn)) LegionBattlePto._results.set(turn, { result, members });
    EventManager.Instance.emit(EventConfig.LEGION_BATTLE_FIGHT_RESULT, turn);
  }

  @s2c(calls) static rpc_client_legion_battle_get_reward(turn: number, result: number): void {
    const status = LegionBattlePto._legionStatus;
    if (status && result === 1) status.rewardStatus[turn - 1] = RewardState.Claimed;
    LegionBattlePto.checkRewardRed();
    EventManager.Instance.emit(EventConfig.LEGION_BATTLE_GET_REWARD, turn, result);
  }

  // ---- red dots ----------------------------------------------------------------------------------------------------

  /** Whether the members, as they came last, are many and strong enough to sign up. */
  static meetsSignCondition(): boolean {
    const [count, force] = LegionPto.getMembersCntAndForce();
    const { sign_member_amount, sign_force } = LegionBattlePto.legionBattleMisc.signCondition;
    return count >= sign_member_amount && force >= sign_force;
  }

  /** Lights the dot for leader and deputy while their legion could sign up and has not. */
  static checkSignUpRed(): void {
    if (openLock(UnLockConfig.LEGION)) return;
    const maySign = LegionPto.inLegion() && isOfficer(LegionPto.myInfo?.pos);
    if (maySign && (!LegionPto.memberList || LegionPto.lBSignUpRedFlag)) {
      // The list's arrival leads here again.
      LegionPto.reqMembers();
      return;
    }
    const isDue =
      LegionBattlePto._seasonInfo?.state === SeasonState.SignUp &&
      LegionBattlePto._legionStatus?.isSigned === 0;
    light(RedDotConfig.LEGION_BATTLE_SIGNUP, maySign && isDue && LegionBattlePto.meetsSignCondition());
  }

  /** Lights the dot while the player has a challenge left, and somebody and time to use it on. */
  static checkFightCntRed(): void {
    const own = LegionBattlePto.ownMember;
    const isLit =
      LegionPto.inLegion() &&
      ServerTime.now() < LegionBattlePto.lastCallTime &&
      LegionBattlePto._legionStatus?.isCanBattle === 1 &&
      own !== undefined &&
      LegionBattlePto.challengesLeft(own) > 0 &&
      LegionBattlePto.getEnemyMembers().some(({ status }) => status === DefenderState.Open);
    lightIfOpen(RedDotConfig.LEGION_BATTLE_FIGHT_CNT, isLit);
  }

  /** Lights the dot while the reward of a turn waits. */
  static checkRewardRed(): void {
    const isReady = TURNS.some((turn) => LegionBattlePto.rewardStateOf(turn) === RewardState.Ready);
    lightIfOpen(RedDotConfig.LEGION_BATTLE_REWARD, LegionPto.inLegion() && isReady);
  }

  private static checkAllRed() {
    LegionBattlePto.checkSignUpRed();
    LegionBattlePto.checkRewardRed();
    LegionBattlePto.checkFightCntRed();
  }
}
