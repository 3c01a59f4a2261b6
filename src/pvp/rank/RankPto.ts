/*
 * Keeps the last answer of the server for each kind of board and tells listeners when one has
 * changed. A request names the kind, and the answer arrives through the handler of that kind,
 * which passes its rows and the player's own row to `keep`. `keep` stores them and then emits the
 * event, and views read the board back with `getRank`. The board of the maneuver is also fetched
 * without any view, at the start or once its feature opens.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { firstRequests } from "@/startup/requestQueue";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { placeholders } from "../placeholders";
import {
  type ActRankRow,
  calls,
  type ForceRankRow,
  type InvadeRankRow,
  type LegionRankRow,
  type PavilionRankRow,
  type RoadRankRow,
  type ScoreRankRow,
  type TrialRankRow,
} from "../protocol";
import { Rank_Type } from "../Rank_Type";

export { Rank_Type } from "../Rank_Type";

/** The rows of each board that is kept here; match, crusade and brawl keep their own. */
export interface RankRows {
  /**
   * Each key ties a kind to its row type, so `getRank` and `keep` give and take the right rows
   * without casts. A new board needs an entry here and a handler below.
   */
  [Rank_Type.FORCE]: ForceRankRow;
  [Rank_Type.LEGION]: LegionRankRow;
  [Rank_Type.PVE]: RoadRankRow;
  [Rank_Type.PVE_ADVENTURE]: RoadRankRow;
  [Rank_Type.PVP]: ScoreRankRow;
  [Rank_Type.TRIAL]: TrialRankRow;
  [Rank_Type.TREA_HUNT]: ActRankRow;
  [Rank_Type.WAR_SIMULATE]: ActRankRow;
  [Rank_Type.MILLION_FORGE]: ActRankRow;
  [Rank_Type.DEFENSE_PAVILION]: PavilionRankRow;
  [Rank_Type.MANEUVER]: ScoreRankRow;
  [Rank_Type.ALIEN_INVADE]: InvadeRankRow;
}

/** A rank board with the best first, and the player's own place. */
export interface Rank<Row> {
  board: Row[];
  /**
   * Comes separately from `board`, so the player has a row here even when too low for the list;
   * its place is then -1.
   */
  mine: Row;
}

/**
 * Every entry is optional, because a board is missing until its first answer.
 */
type Boards = { [T in keyof RankRows]?: Rank<RankRows[T]> };

/** The rank boards, each as the server sent it last. */
export class RankPto {
  /** The boards that have come, by kind. */
  static readonly rankDic: Boards = {};

  static {
    const fetchManeuver = () => RankPto.rpc_server_fetch_rank_info(Rank_Type.MANEUVER);
    // Asked for with the first requests only if `openLock` reports no lock. A player who opens the
    // feature later is served by `whenOpened` in the next line.
    firstRequests.register({ rank: 12, fun: fetchManeuver, when: () => !openLock(UnLockConfig.YW) });
    FuncOpenManager.ins.whenOpened(UnLockConfig.YW, fetchManeuver);
  }

  /** A board as it came last; null before it has come. */
  static getRank<T extends keyof RankRows>(type: T): Rank<RankRows[T]> | null {
    // Turns a missing entry into null, so a board that has not come differs from one that came
    // empty.
    return RankPto.rankDic[type] ?? null;
  }

  /** The board, or the bare list of its placeholders before it has come. */
  static getRankData<T extends keyof RankRows>(type: T) {
    // The two results differ in shape: a `Rank` with `board` and `mine`, or a plain array. Callers
    // have to tell them apart; for sieges, for example, the result is `[]` at first.
    return RankPto.getRank(type) ?? RankPto.getTempData(type);
  }

  /** Rows to show while the boards of force and of the trial are on their way; none for the others. */
  static getTempData(type: Rank_Type): ForceRankRow[] | TrialRankRow[] {
    if (type === Rank_Type.FORCE) return placeholders({ lordLv: 0 });
    // Chapter 1 and level 1 make a placeholder read like a real stage; chapter 0 would be worded
    // as nothing passed.
    return type === Rank_Type.TRIAL ? placeholders({ lordLv: 0, chapterId: 1, levelId: 1 }) : [];
  }

  /**
   * Gives no rows back to the caller. The answer comes later through one of the handlers below.
   */
  @c2s(calls) static rpc_server_fetch_rank_info: Send<typeof calls.rpc_server_fetch_rank_info>;

  /**
   * The message does not say which board it is, so each handler names its kind itself.
   */
  @s2c(calls) static rpc_client_rank_force_info(board: ForceRankRow[], mine: ForceRankRow): void {
    keep(Rank_Type.FORCE, { board, mine });
  }

  @s2c(calls) static rpc_client_rank_legion_info(board: LegionRankRow[], mine: LegionRankRow): void {
    keep(Rank_Type.LEGION, { board, mine });
  }

  @s2c(calls) static rpc_client_rank_pve_info(board: RoadRankRow[], mine: RoadRankRow): void {
    keep(Rank_Type.PVE, { board, mine });
  }

  @s2c(calls) static rpc_client_rank_pve_adventure_info(board: RoadRankRow[], mine: RoadRankRow): void {
    keep(Rank_Type.PVE_ADVENTURE, { board, mine });
  }

  @s2c(calls) static rpc_client_rank_pvp_info(board: ScoreRankRow[], mine: ScoreRankRow): void {
    keep(Rank_Type.PVP, { board, mine });
  }

  @s2c(calls) static rpc_client_rank_trial_info(board: TrialRankRow[], mine: TrialRankRow): void {
    keep(Rank_Type.TRIAL, { board, mine });
  }

  @s2c(calls) static rpc_client_rank_trea_hunt_info(board: ActRankRow[], mine: ActRankRow): void {
    keep(Rank_Type.TREA_HUNT, { board, mine });
  }

  @s2c(calls) static rpc_client_rank_war_simul_info(board: ActRankRow[], mine: ActRankRow): void {
    keep(Rank_Type.WAR_SIMULATE, { board, mine });
  }

  @s2c(calls) static rpc_client_rank_million_forge_info(board: ActRankRow[], mine: ActRankRow): void {
    keep(Rank_Type.MILLION_FORGE, { board, mine });
  }

  /**
   * The protocol calls this board by another name than `Rank_Type` does.
   */
  @s2c(calls) static rpc_client_rank_defence_war_info(board: PavilionRankRow[], mine: PavilionRankRow): void {
    keep(Rank_Type.DEFENSE_PAVILION, { board, mine });
  }

  @s2c(calls) static rpc_client_rank_maneuver_info(board: ScoreRankRow[], mine: ScoreRankRow): void {
    keep(Rank_Type.MANEUVER, { board, mine });
  }

  @s2c(calls) static rpc_client_rank_alien_invade_info(board: InvadeRankRow[], mine: InvadeRankRow): void {
    keep(Rank_Type.ALIEN_INVADE, { board, mine });
  }
}

/**
 * Replaces the entry whole, with no merging of rows. It must be stored before the event goes out,
 * since listeners get just the kind and fetch the board themselves.
 */
function keep<T extends keyof RankRows>(type: T, rank: Boards[T]) {
  RankPto.rankDic[type] = rank;
  EventManager.Instance.emit(EventConfig.UPDATE_RANK_INFO, type);
}

/**
 * Adds the event to the shared list of parameters, so that `emit` and its listeners are checked
 * for carrying a `Rank_Type`.
 */
declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.UPDATE_RANK_INFO]: [type: Rank_Type];
  }
}
