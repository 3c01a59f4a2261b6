/*
 * Asks the server for the brawl's two boards and keeps the last answer of each. A request goes out
 * through a `rpc_server_` member, the answer comes in through the matching `rpc_client_` method,
 * and `keep` stores it and tells listeners which board has changed.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { Rank_Type } from "@/pvp/Rank_Type";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { type BrawlLegionRow, type BrawlPersonRow, calls } from "../protocol";

/** One of the brawl's two boards. */
export interface BrawlBoard {
  board: (BrawlPersonRow | BrawlLegionRow)[];
  mine: BrawlPersonRow | BrawlLegionRow;
}

/** The boards of the brawl, and the rewards of their places. */
export class LegionBrawlBoardsPto {
  /**
   * Static, so a board outlives the dialog that asked for it and can be shown at once when the
   * dialog opens again.
   */
  private static readonly boards = new Map<Rank_Type, BrawlBoard>();

  /** The board of players or of legions, as it came last. */
  static getRankData(type: Rank_Type): BrawlBoard | undefined {
    // Undefined until the first answer for this board has come.
    return LegionBrawlBoardsPto.boards.get(type);
  }

  @c2s(calls) static rpc_server_legion_brawl_person_rank: Send<
    typeof calls.rpc_server_legion_brawl_person_rank
  >;
  @c2s(calls) static rpc_server_legion_brawl_legion_rank: Send<
    typeof calls.rpc_server_legion_brawl_legion_rank
  >;
  @c2s(calls)
  static rpc_server_legion_brawl_get_reward: Send<typeof calls.rpc_server_legion_brawl_get_reward>;

  @s2c(calls) static rpc_client_legion_brawl_person_rank(
    board: BrawlPersonRow[],
    mine: BrawlPersonRow,
  ): void {
    LegionBrawlBoardsPto.keep(Rank_Type.LEGION_BRAWL_PERSON, { board, mine });
  }

  @s2c(calls) static rpc_client_legion_brawl_legion_rank(
    board: BrawlLegionRow[],
    mine: BrawlLegionRow,
  ): void {
    LegionBrawlBoardsPto.keep(Rank_Type.LEGION_BRAWL_LEGION, { board, mine });
  }

  /** The claim shows in the player's next record. */
  @s2c(calls) static rpc_client_legion_brawl_get_reward(): void {}

  private static keep(type: Rank_Type, board: BrawlBoard) {
    // Stored before the event goes out, because listeners get only the type and read the board
    // back through `getRankData`.
    LegionBrawlBoardsPto.boards.set(type, board);
    EventManager.Instance.emit(EventConfig.LEGION_BRAWL_RANK_UPDATE, type);
  }
}

/**
 * Types the event's arguments, so that emitters and listeners agree on a single `Rank_Type`.
 */
declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.LEGION_BRAWL_RANK_UPDATE]: [type: Rank_Type];
  }
}
