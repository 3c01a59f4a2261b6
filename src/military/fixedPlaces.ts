import type { TilePos } from "@/battle/map/MapConst";

/** The lower-left tile of the base camp in a bare base. */
export const BASE_CAMP_PLACE: TilePos = { col: 9, row: 32 };

/** The centre tiles of the generals in a bare base, team slot 1 first. */
export const GENERAL_PLACES: readonly TilePos[] = [
  { col: 6, row: 19 },
  { col: 14, row: 19 },
  { col: 3, row: 23 },
  { col: 17, row: 23 },
];
