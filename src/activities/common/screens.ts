import { type SureTipParams, SureTipView } from "@/foundation/dialog/SureTipView";
import type { EventName } from "@/foundation/service/EventManager";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { showTips } from "@/foundation/view/habits";
import { ItemPto } from "@/home/items/ItemPto";
import { PendingCall } from "@/startup/rpc/PendingCall";
import type { ACT_Id } from "../ACT_Id";
import { WeeklyActPto } from "../weekly/WeeklyActPto";

// Small things that the screens of all activities do.

/** Whether a weekly activity's game has stopped, which a tip then says. */
export function refuseIfStopped(actId: ACT_Id): boolean {
  const isStopped = WeeklyActPto.isStopped(actId);
  if (isStopped) showTips("活动已结束");
  return isStopped;
}

/**
 * Asks whether the player wants to make the few picks that are left: "当前剩余3" + `what` + "，消耗寻访帖*3". Nothing is asked
 * while an `order` of picks is on its way, and `change` tells when fewer are left.
 */
export function confirmRest(
  left: () => number,
  what: string,
  { id, amount }: ItemAmount,
  send: () => boolean,
  order: unknown,
  change: EventName,
): void {
  const ask = (): SureTipParams => ({
    text: `当前剩余${left()}${what}，消耗${ItemPto.getTable(id)?.name}*${left() * amount}`,
    sureFun: () => !send(),
    renewal: { after: change, ask: () => (left() ? ask() : undefined) },
  });
  if (!PendingCall.holdsUp(order)) SureTipView.openSureTip(ask());
}
