import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { dailyRequests } from "@/home/checkin/dailyRequests";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { type AlienInvadeInfo, calls } from "./protocol";

/** The alien invasion: one boss a day whom all players fight. */
export class AlienInvadePto {
  /** This day's boss and the player's attempts; nothing before the server has told. */
  static alienInvade: AlienInvadeInfo | undefined;

  static {
    dailyRequests.register({ rank: 10, fun: () => AlienInvadePto.rpc_server_alien_invade_info() });
  }

  @c2s(calls) static rpc_server_alien_invade_info: Send<typeof calls.rpc_server_alien_invade_info>;

  @s2c(calls) static rpc_client_alien_invade_info(info: AlienInvadeInfo): void {
    AlienInvadePto.alienInvade = info;
    EventManager.Instance.emit(EventConfig.ALIEN_INVADE_INFO_UPDATE);
  }
}
