import { getInt64 } from "@/foundation/text/NumberText";
import { showTips } from "@/foundation/view/habits";
import { BasicPto } from "@/home/player/BasicPto";
import { PendingCall } from "@/startup/rpc/PendingCall";
import type { LegionEntry } from "../protocol";
import { memberLimit } from "../rows";
import { LegionJoiningPto } from "./LegionJoiningPto";

/** Whether a legion has as many members as its level allows. */
export const isFull = ({ lsi }: LegionEntry) => lsi.totalMember >= memberLimit(lsi.lv);

/** Whether a legion asks for more force than the player has. */
export const isTooStrong = ({ lsi }: LegionEntry) =>
  getInt64(lsi.joinForce) > getInt64(BasicPto.playerInfo?.force ?? [0, 0]);

/** Applies, in one request, to all of these that would take the player and have not been asked yet. */
export function applyTo(entries: LegionEntry[]): void {
  const { rpc_server_legion_request_join } = LegionJoiningPto;
  const open = entries.filter((entry) => !entry.applied && !isFull(entry) && !isTooStrong(entry));
  const waiting = PendingCall.waitingArgs(rpc_server_legion_request_join);
  const asked = new Set(waiting.flat(2));
  const ids = open.map(({ lsi }) => lsi.legionId).filter((id) => !asked.has(id));
  if (ids.length) rpc_server_legion_request_join(ids);
  // Does not leave twice, but tells whoever has waited long.
  else if (open.length) rpc_server_legion_request_join(...waiting.at(-1)!);
  else if (entries.length && entries.every(isFull)) showTips("该军团已满员，无法申请");
}
