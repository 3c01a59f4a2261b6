import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { getInt64 } from "@/foundation/text/NumberText";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { calls } from "./protocol";

/** What a place of the team has gained in force; below 0 for a loss. */
export interface ForceChange {
  deltaForce: number;
}

/** The player's force, which all fights are measured by. */
export class GameForcePto {
  /** The whole force of the player; 0 before the server has told. */
  static total = 0;

  private static slots: number[] = [];

  /** The force of a fight type's place in the team. */
  static getGenForceByFight(fightType: number): number {
    return GameForcePto.slots[fightType - 1] ?? 0;
  }

  @s2c(calls) static rpc_client_game_force(total: number[], slots: number[]): void {
    const changes = slots.map(
      (force, i): ForceChange => ({ deltaForce: force - (GameForcePto.slots[i] ?? force) }),
    );
    GameForcePto.total = getInt64(total);
    GameForcePto.slots = slots;
    EventManager.Instance.emit(EventConfig.FORCE_UPDATE);
    if (changes.some(({ deltaForce }) => deltaForce > 0))
      EventManager.Instance.emit(EventConfig.GEN_FORCE_UP, changes);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.GEN_FORCE_UP]: [changes: ForceChange[]];
  }
}
