import { getInt64 } from "@/foundation/text/NumberText";
import { showTips } from "@/foundation/view/habits";
import { BasicPto } from "@/home/player/BasicPto";
import type { LegionEntry } from "../protocol";
import { memberLimit } from "../rows";
import { LegionJoiningPto } from "./LegionJoiningPto";

/** Whether a legion has as many members as its level allows. */
export const isFull = ({ lsi }: LegionEntry) => lsi.totalMember >= memberLimit(lsi.lv);

/** Whether a legion asks for more force than the player has. */
export const isTooStrong = ({ lsi }: LegionEntry) =>
  getInt64(lsi.joinForce) > getInt64(BasicPto.playerInfo?.force ?? [0, 0]);

/** Applies, in one request, to all of these that would take the player. */
export function applyTo(entries: LegionEntry[]): void {
  const open = entries.filter((entry) => !isFull(entry) && !isTooStrong(entry));
  if (open.length) LegionJoiningPto.rpc_server_legion_request_join(open.map(({ lsi }) => lsi.legionId));
  else if (entries.length && entries.every(isFull)) showTips("该军团已满员，无法申请");
}
