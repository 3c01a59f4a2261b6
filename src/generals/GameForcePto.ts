import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { getInt64 } from "@/foundation/text/NumberText";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { calls } from "./protocol";

/** The player's force, which all fights are measured by. */
export class GameForcePto {
  /** The whole force of the player; 0 before the server has told. */
  static total = 0;

  @s2c(calls) static rpc_client_game_force(total: number[]): void {
    GameForcePto.total = getInt64(total);
    EventManager.Instance.emit(EventConfig.FORCE_UPDATE);
  }
}
