import { type SureTipParams, SureTipView } from "@/foundation/dialog/SureTipView";
import { isUnderWay } from "./isUnderWay";

/**
 * Asks the player before an order leaves, or sends it at once where there is no text:
 * `askFirst({ text }, FriendPto.rpc_server_friend_delete, uid)`. While the same order is on its way nothing is asked, and who
 * presses on is told to wait. `sureFun` is for a yes that does more than send it. Answers whether a question before this one
 * has to stay.
 */
export function askFirst<Args extends unknown[]>(
  { sureFun = () => !order(...args), ...question }: SureTipParams,
  order: (...args: Args) => unknown,
  ...args: Args
): boolean {
  if (isUnderWay(order, ...args)) return true;
  if (!question.text) return Boolean(sureFun());
  SureTipView.openSureTip({ ...question, sureFun });
  return true;
}
