import { GeneralQuality } from "@/foundation/config/ToolConst";
import { getFloorValue } from "@/foundation/text/MapTools";
import { HorseFormationPto } from "../HorseFormationPto";
import { HorsePatrolPto } from "../patrol/HorsePatrolPto";
import type { HorseRecord } from "../protocol";
import { misc, priceOf, qualityOf, qualityRow } from "../tables";
import { HorseStablePto } from "./HorseStablePto";

/** A slot of the bag. */
export interface HorseBagCell {
  horse?: HorseRecord;
  /** Whether the player owns the slot. */
  open: boolean;
  /** Whether it is the next one to buy. */
  showCost?: boolean;
}

/** Share of the feed in a horse's levels that its release gives back. */
const RETRIEVED = 0.8;

/** The bag's order: the horse shown if there is one, those in the formation, high quality, low level, low id. */
export function doSort(horses: HorseRecord[], shownHid = ""): HorseRecord[] {
  const { formationMap } = HorseFormationPto;
  const rank = ({ hid }: HorseRecord) => (hid === shownHid ? 2 : Number(formationMap.has(hid)));
  return [...horses].sort(
    (a, b) => rank(b) - rank(a) || qualityOf(b) - qualityOf(a) || a.lv - b.lv || a.tmpId - b.tmpId,
  );
}

/** The slots of a grid with so many in a row: horses, free slots, the next to buy, locked ones to the row's end. */
export function bagCells(horses: HorseRecord[], capacity: number, inRow: number): HorseBagCell[] {
  if (!horses.length) return [];
  const rows = Math.ceil(Math.max(horses.length, capacity + 1) / inRow);
  return Array.from({ length: Math.min(misc().maxSlotCnt, rows * inRow) }, (_, i) => {
    if (horses[i]) return { horse: horses[i], open: true };
    return { open: i < capacity, showCost: i === capacity };
  });
}

/** What the next slot of the bag costs. Reckoned twice: here and in standin/server/horses/horses.ts. */
export const nextSlotPrice = () => priceOf(getFloorValue(HorseStablePto.extSize + 1, misc().extraSlotCost));

/**
 * The feed that the release of these horses is expected to bring.
 * Reckoned twice: here and in standin/server/horses/breed.ts.
 */
export function refundOf(horses: HorseRecord[]): number {
  return horses.reduce((sum, horse) => {
    const { breakAmount = 0, costGrowth = 0 } = qualityRow(qualityOf(horse)) ?? {};
    return sum + breakAmount + Math.round((1 + horse.lv) * horse.lv * 0.5 * costGrowth * RETRIEVED);
  }, 0);
}

/**
 * What to ask before these horses are released: `onPatrol` if one of them is out, also whether a dear one of the others may go,
 * and "" where nothing is lost.
 */
export function farewell(horses: HorseRecord[], onPatrol: string): string {
  const isOut = ({ hid }: HorseRecord) => HorsePatrolPto.isOnPatrol(hid);
  const isDear = horses.some((horse) => !isOut(horse) && qualityOf(horse) === GeneralQuality.ORANGE);
  if (horses.some(isOut)) return isDear ? `已选择橙阶坐骑，${onPatrol}` : onPatrol;
  return isDear ? "已选择橙阶坐骑进行放生，是否继续" : "";
}
