import type { BattleType } from "@/battle/BattleType";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type SkipSwitch } from "./protocol";

/** The types of battle whose scene the player has chosen to skip. */
export class SkipfightPto {
  private static _skipped = new Set<number>();
  /** Switches on their way: the server answers each with all of them as they were by then. */
  private static _unanswered = 0;

  static {
    const forget = () => {
      SkipfightPto._unanswered = 0;
    };
    EventManager.Instance.on(EventConfig.GAME_NETWORK_DISCONN, forget, SkipfightPto);
  }

  /** 1 when fights of this type are skipped, else 0. */
  static getSkipFight(battleType: BattleType): number {
    return Number(SkipfightPto._skipped.has(battleType));
  }

  /** Skips the fights of this type, or shows them again; like any setting it holds at once. */
  static toggle(battleType: BattleType): void {
    const value = 1 - SkipfightPto.getSkipFight(battleType);
    if (value) SkipfightPto._skipped.add(battleType);
    else SkipfightPto._skipped.delete(battleType);
    SkipfightPto._unanswered++;
    SkipfightPto.rpc_server_set_skip_fight(battleType, value);
    EventManager.Instance.emit(EventConfig.SKIP_FIGHT_UPDATE);
  }

  @c2s(calls) static rpc_server_set_skip_fight: Send<typeof calls.rpc_server_set_skip_fight>;

  @s2c(calls) static rpc_client_skip_fight_info(switches: SkipSwitch[]): void {
    // Only the last answer knows what the player has chosen by now.
    if (SkipfightPto._unanswered && --SkipfightPto._unanswered) return;
    SkipfightPto._skipped = new Set(
      switches.filter(({ value }) => value).map(({ battleType }) => battleType),
    );
    EventManager.Instance.emit(EventConfig.SKIP_FIGHT_UPDATE);
  }
}
