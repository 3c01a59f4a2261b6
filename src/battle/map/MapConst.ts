/** The tile map of every fight and of the defence editor. Rows grow upwards, from the attacker's edge. */
export const MapConst = {
  /** Width of a tile in pixels. */
  GRID_WIDTH: 30,
  /** Height of a tile in pixels. */
  GRID_HEIGHT: 30,
  /** Number of rows. */
  MAP_ROW: 36,
  /** Number of columns. */
  MAP_COL: 22,
  /** A tile's key is its row times this, plus its column. */
  MAP_TILE_MULTI_VALUE: 1000,
  /** The last row on which the attacker may deploy. */
  ATTACK_DROP_ABLE_MAX_ROW: 10,
  /** The first row of the defender's area. */
  DEFENSE_PLACE_BUILIDNG_MIN_ROW: 15,
} as const;

/** The whole map in pixels. */
export const MAP_SIZE = {
  width: MapConst.MAP_COL * MapConst.GRID_WIDTH,
  height: MapConst.MAP_ROW * MapConst.GRID_HEIGHT,
} as const;

/** A tile as the client holds it. */
export interface TilePos {
  row: number;
  col: number;
}

/** A tile as servers and saved layouts write it: the column first. */
export type WireTile = readonly [col: number, row: number];
