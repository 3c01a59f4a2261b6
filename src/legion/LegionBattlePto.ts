import { EventConfig } from "@/foundation/config/EventConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { ServerTime } from "@/foundation/service/ServerTime";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { firstRequests } from "@/startup/requestQueue";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { LegionPto } from "./LegionPto";
import { type BattleSeason, calls } from "./protocol";

/** The legion battle: two legions fight each other twice in a season. */
export class LegionBattlePto {
  private static _seasonInfo: BattleSeason | undefined;
  /** Whether a fight phase runs; nothing outside a season. */
  private static _isFighting: boolean | undefined;

  static {
    firstRequests.register({ rank: 9, fun: () => LegionBattlePto.rpc_server_legion_battle_overview() });
  }

  /** The season that runs or ran last; nothing before the server has told. */
  static get seasonInfo(): BattleSeason | undefined {
    return LegionBattlePto._seasonInfo;
  }

  /** Whether the player's legion can see the season. */
  static isShow(): boolean {
    const times = LegionBattlePto._seasonInfo?.stateTime;
    if (!times || openLock(UnLockConfig.JTJS) || !LegionPto.inLegion()) return false;
    return times.signStart < ServerTime.now() && ServerTime.now() < times.fighting2End;
  }

  /** Server time in seconds at which the running fight phase ends; 0 outside of them. */
  static get endTime(): number {
    const times = LegionBattlePto._seasonInfo?.stateTime;
    if (!times) return 0;
    if (isNow(times.fightingStart, times.fightingEnd)) return times.fightingEnd;
    return isNow(times.fighting2Start, times.fighting2End) ? times.fighting2End : 0;
  }

  private static timeStateUpdate() {
    const times = LegionBattlePto._seasonInfo?.stateTime;
    const isOver = !times || !isNow(times.signStart, times.fighting2End);
    const isFighting = isOver ? undefined : LegionBattlePto.endTime > 0;
    if (isFighting === LegionBattlePto._isFighting) return;
    LegionBattlePto._isFighting = isFighting;
    EventManager.Instance.emit(EventConfig.LEGION_BATTLE_SHOW);
  }

  @c2s(calls) static rpc_server_legion_battle_overview: Send<typeof calls.rpc_server_legion_battle_overview>;

  @s2c(calls) static rpc_client_legion_battle_turn(season: BattleSeason): void {
    LegionBattlePto._seasonInfo = season;
    EventManager.Instance.emit(EventConfig.LEGION_BATTLE_TURN, season);
    GlobalSchedule.Instance.schedule(LegionBattlePto.timeStateUpdate, 1);
  }
}

function isNow(start: number, end: number) {
  const now = ServerTime.now();
  return start <= now && now <= end;
}
