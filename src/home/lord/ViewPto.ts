import type { BattleType } from "@/battle/BattleType";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type PlayerLineUp, type PlayerMagicals } from "./protocol";
import { Waiting } from "./Waiting";

const keyOf = (id: number | string, battleType: BattleType) => `${id} ${battleType}`;

/** Looks at other players and at robots. */
export class ViewPto {
  private static readonly lineUps = new Waiting<PlayerLineUp>();
  private static readonly magicals = new Waiting<PlayerMagicals>();
  /** The requests that are still without an answer. */
  private static readonly unanswered = new Map<string, () => void>();

  static {
    // Their answers may have been lost with the connection.
    EventManager.Instance.on(EventConfig.GAME_RECONNECT, ViewPto.askAgain, ViewPto);
  }

  /** Asks for the team with which a player or a robot fights this kind of fight, and for its magicals if wanted. */
  static getPlayerScInfo(
    id: number | string,
    battleType: BattleType,
    onLineUp: (lineUp: PlayerLineUp) => void,
    onMagicals?: (magicals: PlayerMagicals) => void,
  ): void {
    const key = keyOf(id, battleType);
    ViewPto.lineUps.add(key, onLineUp);
    if (onMagicals) ViewPto.magicals.add(key, onMagicals);
    const request = () => ViewPto.rpc_server_view_player(String(id), battleType);
    ViewPto.unanswered.set(key, request);
    request();
  }

  @c2s(calls) static rpc_server_view_player: Send<typeof calls.rpc_server_view_player>;

  @s2c(calls) static rpc_client_view_player(id: string, battleType: number, lineUp: PlayerLineUp): void {
    ViewPto.unanswered.delete(keyOf(id, battleType));
    ViewPto.lineUps.answer(keyOf(id, battleType), lineUp);
  }

  @s2c(calls) static rpc_client_view_magicals(
    id: string,
    battleType: number,
    magicals: PlayerMagicals,
  ): void {
    ViewPto.magicals.answer(keyOf(id, battleType), magicals);
  }

  private static askAgain() {
    for (const request of [...ViewPto.unanswered.values()]) request();
  }
}
