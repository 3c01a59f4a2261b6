import { TableConfig } from "@/foundation/config/TableConfig";
import { ServerTime } from "@/foundation/service/ServerTime";
import { tableIds, tableRow, wholeTable } from "@/foundation/service/tables";
import { getFloorValue } from "@/foundation/text/MapTools";
import { BasicPto } from "@/home/player/BasicPto";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { HookType } from "../HorseConst";
import { HorsePto } from "../HorsePto";
import type { HookPlaces, HorseRecord } from "../protocol";
import type { Cost } from "../rows";
import { misc, priceOf, qualityOf, qualityRow } from "../tables";
import { HorsePatrolPto } from "./HorsePatrolPto";

/** A place on patrol. */
export interface PatrolSlot {
  /** Who stands there; "" for nobody. */
  hid: string;
  type: HookType;
  /** Whether the player may use it. */
  open: boolean;
  /** Key of `info_horse_hook_slot`, for one that is still to be bought. */
  id?: number;
  /** Whether it waits for the month card. */
  yueka?: boolean;
}

/** The requests that make the best of the idle horses. */
export interface PatrolPlan {
  placements: { type: HookType; hids: string[] }[];
  swaps: { type: HookType; oldHid: string; newHid: string }[];
}

/** Feed that this horse earns in one period. */
export const hookIncomeOf = (horse: HorseRecord) => qualityRow(qualityOf(horse))?.hookIncome ?? 0;

/** The player's horses among these; the patrol may still name one that is gone. */
export const horsesOf = (hids: string[]) => hids.flatMap((hid) => HorsePto.getHorseItem(hid) ?? []);

/** Free places of a kind. */
export const roomOf = ({ canOnHookCnt, hids }: HookPlaces) => canOnHookCnt - hids.length;

/** The horses that could go on patrol, the best first. */
export const idleHorses = () =>
  HorsePatrolPto.getOnHookList()[1]
    .filter(({ hid }) => !HorsePatrolPto.isLeaving(hid))
    .sort(HorsePto.dosort);

/** Whether the horse would earn more than the one of this hid. */
export function earnsMore(horse: HorseRecord | undefined, hid: string): boolean {
  const other = HorsePto.getHorseItem(hid);
  return horse !== undefined && other !== undefined && qualityOf(horse) > qualityOf(other);
}

/** The feed that waits by the client's estimate, the most that can wait, and what each period adds. */
export function waitingIncome(): { income: number; cap: number; rate: number } {
  const { hookIncomeRate, hookRewardItemId } = misc();
  const now = ServerTime.now();
  let [income, rate] = [0, 0];
  for (const horse of horsesOf(HorsePatrolPto.hookInfo?.flatMap(({ hids }) => hids) ?? [])) {
    // One that has just been sent home is still listed.
    if (!horse.hookTs || horse.hookTs >= now) continue;
    income += hookIncomeOf(horse) * Math.floor((now - horse.hookTs) / hookIncomeRate);
    rate += hookIncomeOf(horse);
  }
  for (const { id, amount } of HorsePatrolPto.hookRewards ?? [])
    if (id === hookRewardItemId) income += amount;
  const caps = wholeTable<{ maxHookIncome: number }>(TableConfig.INFO_HORSE_HOOK_MAX);
  return { income, rate, cap: getFloorValue(BasicPto.playerInfo?.grade ?? 1, caps)?.maxHookIncome ?? 0 };
}

/** What the place of this id costs. */
export const hookSlotPrice = (id: number) =>
  priceOf(tableRow<{ cost: Cost }>(TableConfig.INFO_HORSE_HOOK_SLOT, id)?.cost);

/** All places in the screen's order: horses from the best, free places, those to buy, that of the month card. */
export function patrolSlots(kinds: HookPlaces[]): PatrolSlot[] {
  const { initOnHookSlot, yuekaOnHookSlot } = misc();
  const sorted = [...kinds].sort((a, b) => a.onHookType - b.onHookType);
  const open = sorted.flatMap(({ onHookType: type, canOnHookCnt, hids }) =>
    Array.from({ length: canOnHookCnt }, (_, k) => ({ type, horse: horsesOf(hids).at(k) })),
  );
  const taken = open.flatMap(({ type, horse }) => (horse ? [{ type, horse }] : []));
  taken.sort((a, b) => HorsePto.dosort(a.horse, b.horse));
  const locked = sorted.flatMap(({ onHookType: type, canOnHookCnt }): PatrolSlot[] => {
    const slot = { type, hid: "", open: false };
    if (type === HookType.MonthCard)
      return ClientConfig.isSupportPayment && canOnHookCnt < yuekaOnHookSlot
        ? [{ ...slot, yueka: true }]
        : [];
    const bought = Math.max(0, canOnHookCnt - initOnHookSlot);
    return tableIds(TableConfig.INFO_HORSE_HOOK_SLOT)
      .slice(bought)
      .map((id) => ({ ...slot, id }));
  });
  return [
    ...[...taken, ...open.filter(({ horse }) => !horse)].map(({ type, horse }) => ({
      hid: horse?.hid ?? "",
      type,
      open: true,
    })),
    ...locked,
  ];
}

/** Fills the free places with the best idle horses; those left take the places of horses of a lower quality. */
export function planPatrol(kinds: HookPlaces[], idle: HorseRecord[]): PatrolPlan {
  const left = [...idle];
  const placements = kinds
    .map((kind) => ({ type: kind.onHookType, hids: left.splice(0, roomOf(kind)).map(({ hid }) => hid) }))
    .filter(({ hids }) => hids.length)
    .sort((a, b) => a.type - b.type);
  const weakestFirst = patrolSlots(kinds)
    .filter(({ hid }) => hid)
    .reverse();
  const swaps = weakestFirst.flatMap(({ type, hid }, i) =>
    earnsMore(left[i], hid) ? [{ type, oldHid: hid, newHid: left[i].hid }] : [],
  );
  return { placements, swaps };
}
