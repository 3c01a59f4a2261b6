/*
 * Ranks the legions by total force and sends the whole list, with the row of the player's own
 * legion beside it.
 */
import { int64ToNumArr } from "@/foundation/text/NumberText";
import type { calls } from "@/pvp/protocol";
import { Rank_Type } from "@/pvp/Rank_Type";
import { answerBoard } from "../../boards";
import type { Player } from "../../Player";
import { legions, placeOf } from "./legions";
import { totalForceOf } from "./roster";

const UNRANKED = { rankOrder: -1, legionId: "", name: "", icon: "", grade: 0, force: [0, 0] };

// The board of legions, by the force of all their members.
answerBoard(Rank_Type.LEGION, (player: Player<typeof calls>) => {
  // Each force is reckoned once, on copies, so sorting leaves the shared list of legions in its
  // order.
  const board = legions
    .map((legion) => ({ ...legion, force: totalForceOf(legion) }))
    .sort((a, b) => b.force - a.force)
    .map(({ id, name, icon, lv, force }, i) => ({
      rankOrder: i + 1,
      legionId: id,
      name,
      icon,
      grade: lv,
      force: int64ToNumArr(force),
    }));
  // Without a legion no id matches, and UNRANKED is sent.
  const mine = board.find(({ legionId }) => legionId === placeOf(player)?.legion.id);
  player.send("rpc_client_rank_legion_info", board, mine ?? UNRANKED);
});
