import { type SureTipParams, SureTipView } from "@/foundation/dialog/SureTipView";
import type { EventName } from "@/foundation/service/EventManager";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { showTips } from "@/foundation/view/habits";
import { ItemPto } from "@/home/items/ItemPto";
import { PendingCall } from "@/startup/rpc/PendingCall";
import type { ACT_Id } from "../ACT_Id";
import { weeklyMisc } from "../weekly/rows";
import { WeeklyActPto } from "../weekly/WeeklyActPto";
import { weeklyActs } from "../weekly/weeklyActs";

// Small things that the screens of all activities do.

/** The words on the button that makes several picks: 寻宝10次. */
export const multiCaption = (actId: ACT_Id) => `${weeklyActs[actId].verb}${weeklyMisc(actId).multiTimes}次`;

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
    text: `当前剩余${left()}${what}，消耗${ItemPto.nameOf(id)}*${left() * amount}`,
    sureFun: () => !send(),
    renewal: { after: change, ask: () => (left() ? ask() : undefined) },
  });
  if (!PendingCall.holdsUp(order)) SureTipView.openSureTip(ask());
}
