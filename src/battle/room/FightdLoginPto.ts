/*
 * Carries the login to the battle server and passes its replies on as events; it keeps no state,
 * so whoever needs an answer must be listening when it comes.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { NetName } from "@/startup/rpc/NetName";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type FightdLoginResult } from "./protocol";

/** The login to the battle server. */
export class FightdLoginPto {
  @c2s(calls, NetName.BATTLE) static rpc_server_fightd_login: Send<typeof calls.rpc_server_fightd_login>;

  @s2c(calls, NetName.BATTLE) static rpc_client_fightd_login(answer: FightdLoginResult): void {
    // Refusals go out the same way: a `result` below 0 isn't filtered here, so listeners have to
    // check it.
    EventManager.Instance.emit(EventConfig.BATTLE_FIGHTD_LOGIN_RESULT, answer);
  }

  @s2c(calls, NetName.BATTLE) static rpc_client_fightd_close(code: number, reason: string): void {
    EventManager.Instance.emit(EventConfig.BATTLE_FIGHTD_CLOSE, code, reason);
  }
}

/**
 * Ties each event to its arguments for the type checker.
 */
declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.BATTLE_FIGHTD_LOGIN_RESULT]: [answer: FightdLoginResult];
    [EventConfig.BATTLE_FIGHTD_CLOSE]: [code: number, reason: string];
  }
}
