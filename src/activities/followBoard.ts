import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { type Rank_Type, RankPto } from "@/pvp/RankPto";

/** Boards of weekly activities. */
type ActBoard = Rank_Type.TREA_HUNT | Rank_Type.WAR_SIMULATE | Rank_Type.MILLION_FORGE;

/** Asks for an activity's rank board as soon as the activity is open to the player. */
export function followBoard(board: ActBoard, isOpen: () => boolean): void {
  const fetch = () => {
    if (isOpen() && !RankPto.getRank(board)) RankPto.rpc_server_fetch_rank_info(board);
  };
  EventManager.Instance.on(EventConfig.FUNC_OPEN, fetch, fetch);
  EventManager.Instance.on(EventConfig.ACT_INFO_UPDATE, fetch, fetch);
  fetch();
}
