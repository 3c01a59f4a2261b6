/*
 * Stores the latest answer for four of the rank boards and tells listeners which one changed. A
 * request goes out with a board's type, the server answers through the handler of that board, and
 * getRank then returns what was stored. Only the manoeuvre board is requested from here, at start
 * or on unlocking; the others wait for a caller.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { firstRequests } from "@/startup/requestQueue";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { type ActRankRow, calls, type ManeuverRankRow } from "./protocol";
import { Rank_Type } from "./Rank_Type";

export { Rank_Type } from "./Rank_Type";

/** The rows of each board. */
interface RankRows {
  /**
   * These keys also limit getRank: a type without an entry, such as FORCE, does not compile. A new
   * board needs an entry here and a handler that fills it.
   */
  [Rank_Type.MANEUVER]: ManeuverRankRow;
  [Rank_Type.TREA_HUNT]: ActRankRow;
  [Rank_Type.WAR_SIMULATE]: ActRankRow;
  [Rank_Type.MILLION_FORGE]: ActRankRow;
}

/** A rank board with the best first, and the player's own place. */
export interface Rank<Row> {
  board: Row[];
  mine: Row;
}

/** The rank boards. */
export class RankPto {
  /**
   * The mapped type ties each board to its own row type. A key stays absent until its first
   * answer.
   */
  private static readonly _ranks: { [T in keyof RankRows]?: Rank<RankRows[T]> } = {};

  static {
    const fetchManeuver = () => RankPto.rpc_server_fetch_rank_info(Rank_Type.MANEUVER);
    // The two registrations complement each other: this one serves players who have the feature at
    // the start, the next one those who open it later.
    firstRequests.register({ rank: 12, fun: fetchManeuver, when: () => !openLock(UnLockConfig.YW) });
    FuncOpenManager.ins.whenOpened(UnLockConfig.YW, fetchManeuver);
  }

  /** A board as it came last; nothing before it was asked for. */
  static getRank<T extends keyof RankRows>(type: T): Rank<RankRows[T]> | undefined {
    return RankPto._ranks[type];
  }

  @c2s(calls) static rpc_server_fetch_rank_info: Send<typeof calls.rpc_server_fetch_rank_info>;

  /**
   * Like the handlers below, it replaces the whole board and stores it before telling, so that
   * listeners already find the new rows in getRank.
   */
  @s2c(calls) static rpc_client_rank_maneuver_info(board: ManeuverRankRow[], mine: ManeuverRankRow): void {
    RankPto._ranks[Rank_Type.MANEUVER] = { board, mine };
    tell(Rank_Type.MANEUVER);
  }

  @s2c(calls) static rpc_client_rank_trea_hunt_info(board: ActRankRow[], mine: ActRankRow): void {
    RankPto._ranks[Rank_Type.TREA_HUNT] = { board, mine };
    tell(Rank_Type.TREA_HUNT);
  }

  @s2c(calls) static rpc_client_rank_war_simul_info(board: ActRankRow[], mine: ActRankRow): void {
    RankPto._ranks[Rank_Type.WAR_SIMULATE] = { board, mine };
    tell(Rank_Type.WAR_SIMULATE);
  }

  @s2c(calls) static rpc_client_rank_million_forge_info(board: ActRankRow[], mine: ActRankRow): void {
    RankPto._ranks[Rank_Type.MILLION_FORGE] = { board, mine };
    tell(Rank_Type.MILLION_FORGE);
  }
}

/**
 * The type goes along with the event because all boards share it.
 */
function tell(type: Rank_Type) {
  EventManager.Instance.emit(EventConfig.UPDATE_RANK_INFO, type);
}
