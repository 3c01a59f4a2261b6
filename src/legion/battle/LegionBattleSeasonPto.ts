import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { Deadline } from "@/foundation/service/Deadline";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { ServerTime } from "@/foundation/service/ServerTime";
import { tableRow } from "@/foundation/service/tables";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { dailyRequests } from "@/home/checkin/dailyRequests";
import { firstRequests } from "@/startup/requestQueue";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { LegionPto } from "../LegionPto";
import { checkFightCntRed, checkSignUpRed } from "./battleDots";
import { LegionBattleData } from "./LegionBattleData";
import { type BattleSeason, calls } from "./protocol";
import type { BattleMiscRow } from "./rows";
import { isFightPhase, nextBoundary, PHASES, phaseAt, windowOf, windowText } from "./seasonTimes";

/** The season of the legion battle, and its phases by the clock. */
export class LegionBattleSeasonPto {
  private static _seasonInfo: BattleSeason | undefined;
  private static readonly boundary = new Deadline(() => LegionBattleSeasonPto.reqOverview());
  private static readonly lastCall = new Deadline(() => checkFightCntRed());

  /** −1 outside every phase, 0 while legions sign up or are paired, 1 while they fight. */
  static stateNum = -1;

  static {
    firstRequests.register({ rank: 9, fun: () => LegionBattleSeasonPto.reqOverview() });
    dailyRequests.register({
      rank: 31,
      when: () => LegionBattleSeasonPto.isOver,
      fun: () => LegionBattleSeasonPto.reqOverview(),
    });
    const { LEGION_STATUS_UPDATE, LEGION_MEMBER_LIST_UPDATE } = EventConfig;
    for (const event of [LEGION_STATUS_UPDATE, LEGION_MEMBER_LIST_UPDATE])
      EventManager.Instance.on(
        event,
        () => LegionBattleSeasonPto._seasonInfo && checkSignUpRed(),
        LegionBattleSeasonPto,
      );
  }

  /** What holds for every season. */
  static get legionBattleMisc(): BattleMiscRow {
    return tableRow<BattleMiscRow>(TableConfig.INFO_LEGION_BATTLE_MISC, 1)!;
  }

  /** The season that runs or ran last; nothing before the server has told. */
  static get seasonInfo(): BattleSeason | undefined {
    return LegionBattleSeasonPto._seasonInfo;
  }

  /** Whether the known season has ended: its record does not say when the next one begins. */
  private static get isOver(): boolean {
    const times = LegionBattleSeasonPto._seasonInfo?.stateTime;
    return !!times && times.fighting2End <= ServerTime.now();
  }

  /** Whether the player's legion can see the season. */
  static isShow(): boolean {
    const times = LegionBattleSeasonPto._seasonInfo?.stateTime;
    if (!times || openLock(UnLockConfig.JTJS) || !LegionPto.isLegion) return false;
    return times.signStart <= ServerTime.now() && ServerTime.now() < times.fighting2End;
  }

  /** Server time in seconds at which the running fight phase ends; 0 outside of them. */
  static get endTime(): number {
    const times = LegionBattleSeasonPto._seasonInfo?.stateTime;
    const phase = times && phaseAt(times, ServerTime.now(), PHASES.filter(isFightPhase));
    return phase ? windowOf(times, phase)![1] : 0;
  }

  /** From when to when a phase lasts, in words. */
  static getStateTime(state: number): string {
    const times = LegionBattleSeasonPto._seasonInfo?.stateTime;
    const [start, end] = (times && windowOf(times, state)) ?? [ServerTime.now(), ServerTime.now()];
    return windowText(start, end);
  }

  /** Asks for all that is known of the season. */
  static reqOverview(): void {
    LegionBattleSeasonPto.rpc_server_legion_battle_overview();
  }

  @c2s(calls) static rpc_server_legion_battle_overview: Send<typeof calls.rpc_server_legion_battle_overview>;

  @s2c(calls) static rpc_client_legion_battle_turn(season: BattleSeason): void {
    if (!LegionBattleSeasonPto._seasonInfo)
      GlobalSchedule.Instance.schedule(LegionBattleSeasonPto.timeStateUpdate, 1);
    LegionBattleSeasonPto._seasonInfo = season;
    LegionBattleData.LEGION_BATTLE_TURN = season.state;
    LegionBattleSeasonPto.updateMinEndTime(season);
    EventManager.Instance.emit(EventConfig.LEGION_BATTLE_TURN, season);
  }

  /** Waits for the next moments at which something changes without a word from the server. */
  private static updateMinEndTime({ stateTime }: BattleSeason) {
    const now = ServerTime.now();
    const next = nextBoundary(stateTime, now) ?? now;
    // Not all clients in the same second.
    if (next > now) LegionBattleSeasonPto.boundary.at(next + 2 + 3 * Math.random());
    else LegionBattleSeasonPto.boundary.cancel();
    checkFightCntRed();
    if (LegionBattleSeasonPto.lastCallTime > now)
      LegionBattleSeasonPto.lastCall.at(LegionBattleSeasonPto.lastCallTime);
  }

  /** Server time in seconds from which nobody is called to challenge any more; 0 outside the fight phases. */
  static get lastCallTime(): number {
    const season = LegionBattleSeasonPto._seasonInfo;
    if (!season || !isFightPhase(season.state)) return 0;
    return (
      windowOf(season.stateTime, season.state)![1] -
      LegionBattleSeasonPto.legionBattleMisc.fightEndProtectTime
    );
  }

  private static timeStateUpdate() {
    const phase = phaseAt(LegionBattleSeasonPto._seasonInfo!.stateTime, ServerTime.now());
    const stateNum = phase ? Number(isFightPhase(phase)) : -1;
    if (stateNum === LegionBattleSeasonPto.stateNum) return;
    LegionBattleSeasonPto.stateNum = stateNum;
    EventManager.Instance.emit(EventConfig.LEGION_BATTLE_SHOW);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.LEGION_BATTLE_TURN]: [season: BattleSeason];
  }
}
