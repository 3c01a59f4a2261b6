import { OuterBuildingMinBid, OuterBuildingMinTid } from "@/battle/map/GameObjConst";
import { BASECAMP_ID, WALL_ID } from "./MilitaryConst";
import type { DefenseEntry } from "./protocol";

/** What a layout holds besides base camp, outworks and generals. */
export interface PlaceCounts {
  walls: number;
  towers: number;
  /** Template of a tower → how many of it. */
  byTemplate: Record<number, number>;
}

/** Counts the wall pieces and towers of a layout. */
export function countPlaced(entries: Iterable<Pick<DefenseEntry, "bid" | "tmpId">>): PlaceCounts {
  const counts: PlaceCounts = { walls: 0, towers: 0, byTemplate: {} };
  for (const { bid, tmpId } of entries) {
    if (bid <= 0 || bid >= OuterBuildingMinBid || tmpId >= OuterBuildingMinTid || tmpId === BASECAMP_ID)
      continue;
    if (tmpId === WALL_ID) counts.walls++;
    else {
      counts.towers++;
      counts.byTemplate[tmpId] = (counts.byTemplate[tmpId] ?? 0) + 1;
    }
  }
  return counts;
}
