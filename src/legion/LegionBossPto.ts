import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import { TableManager } from "@/foundation/service/TableManager";
import { dailyRequests } from "@/home/checkin/dailyRequests";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { LegionPto } from "./LegionPto";
import { calls, type LegionBossInfo } from "./protocol";

/** Row 1 of `info_legion_boss_misc`. */
interface LegionBossRow {
  /** Missions for the damage that the player does. */
  taskList: string[];
  /** Monday is 1. */
  openDays: number[];
}

/** The boss that a legion fights together. */
export class LegionBossPto {
  /** The player's fights of this day; nothing before the server has told. */
  static bossInfo: LegionBossInfo | undefined;

  static {
    dailyRequests.register({
      rank: 23,
      when: () => LegionPto.inLegion(),
      fun: () => LegionBossPto.rpc_server_legion_boss_info(),
    });
  }

  /** What holds for all fights. */
  static get legionBossMisc(): LegionBossRow | undefined {
    return TableManager.Instance.getTable(TableConfig.INFO_LEGION_BOSS_MISC, 1);
  }

  /** Whether the boss can be fought today. */
  static get isOpen(): boolean {
    return (
      LegionBossPto.legionBossMisc?.openDays.includes(new Date(ServerTime.now() * 1000).getDay() || 7) ??
      false
    );
  }

  @c2s(calls) static rpc_server_legion_boss_info: Send<typeof calls.rpc_server_legion_boss_info>;

  @s2c(calls) static rpc_client_legion_boss_info(info: LegionBossInfo): void {
    LegionBossPto.bossInfo = info;
    EventManager.Instance.emit(EventConfig.LEGION_BOSS_UPDATE);
  }
}
