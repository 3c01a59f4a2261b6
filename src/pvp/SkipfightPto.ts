import type { BattleType } from "@/battle/BattleType";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type SkipSwitch } from "./protocol";

/** The types of battle whose scene the player has chosen to skip. */
export class SkipfightPto {
  private static skipped = new Set<number>();

  static {
    // What was chosen holds no more.
    EventManager.Instance.on(EventConfig.CALL_PASSED_OVER, SkipfightPto.onPassedOver, SkipfightPto);
  }

  /** 1 when fights of this type are skipped, else 0; what the player has chosen holds before the server has agreed. */
  static getSkipFight(battleType: BattleType): number {
    const choices = PendingCall.waitingArgs(SkipfightPto.rpc_server_set_skip_fight);
    const [, wanted] = choices.findLast(([type]) => type === battleType) ?? [];
    return wanted ?? Number(SkipfightPto.skipped.has(battleType));
  }

  /** Skips the fights of this type, or shows them again; like any setting it holds at once. */
  static toggle(battleType: BattleType): void {
    SkipfightPto.rpc_server_set_skip_fight(battleType, 1 - SkipfightPto.getSkipFight(battleType));
    EventManager.Instance.emit(EventConfig.SKIP_FIGHT_UPDATE);
  }

  private static onPassedOver(sender: unknown) {
    if (sender === SkipfightPto.rpc_server_set_skip_fight)
      EventManager.Instance.emit(EventConfig.SKIP_FIGHT_UPDATE);
  }

  @c2s(calls) static rpc_server_set_skip_fight: Send<typeof calls.rpc_server_set_skip_fight>;

  @s2c(calls) static rpc_client_skip_fight_info(switches: SkipSwitch[]): void {
    SkipfightPto.skipped = new Set(switches.filter(({ value }) => value).map(({ battleType }) => battleType));
    EventManager.Instance.emit(EventConfig.SKIP_FIGHT_UPDATE);
  }
}
