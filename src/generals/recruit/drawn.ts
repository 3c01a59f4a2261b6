import { LocalStorageConfig } from "@/foundation/config/LocalStorageConfig";
import { GeneralQuality } from "@/foundation/config/ToolConst";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { ItemCategory } from "@/home/items/ItemCategory";
import { ItemPto } from "@/home/items/ItemPto";
import { GeneralTables } from "../GeneralTables";
import type { GeneralRow } from "../rows";

/** The general that a drawn item stands for. */
export interface Drawn {
  gTmpId: number;
  row: GeneralRow;
  isFragment: boolean;
}

/** What an item of a draw is; nothing for one that the tables do not know as a general or its fragment. */
export function drawnOf(itemId: number): Drawn | undefined {
  const item = ItemPto.getTable(itemId);
  const isFragment = item?.category !== ItemCategory.general;
  const gTmpId = isFragment ? ItemPto.getGeneralFragment(itemId) : itemId;
  const row = item && GeneralTables.getGenTable(gTmpId);
  return row && { gTmpId, row, isFragment };
}

/** How brightly a draw is announced: 1 for purple at best, 2 for orange, 3 above. */
export function flareLevel(items: ItemAmount[]): number {
  const best = Math.max(GeneralQuality.PURPLE, ...items.map(({ id }) => drawnOf(id)?.row.quality ?? 0));
  return Math.min(3, best - GeneralQuality.PURPLE + 1);
}

/** Seconds from one light to the next, and until the last one at most. */
const LIGHTS = { step: 0.25, all: 1 };

/** Seconds that each card waits for its light: those above purple come one after another, the best one last. */
export function lightDelays(items: ItemAmount[]): number[] {
  const qualities = items.map(({ id }) => drawnOf(id)?.row.quality ?? 0);
  const best = [...qualities.keys()]
    .filter((i) => qualities[i] > GeneralQuality.PURPLE)
    .sort((a, b) => qualities[a] - qualities[b]);
  const step = Math.min(LIGHTS.step, LIGHTS.all / best.length);
  return items.map((_, i) => step * Math.max(0, best.indexOf(i)));
}

/** The numbers from 0 below `count`, shuffled so that none keeps its place: the order in which cards drop. */
export function dropOrder(count: number, random = Math.random): number[] {
  const order = Array.from({ length: count }, (_, i) => i);
  for (let place = count - 1; place > 0; place--) {
    const other = Math.floor(random() * place);
    [order[place], order[other]] = [order[other], order[place]];
  }
  return order;
}

/** Whether the player has asked to see results at once. */
export const skipsAnimation = () => DeviceStore.get(LocalStorageConfig.RECRUIT_SKIP_ANI) === "1";
