import type { Size } from "@/engine/geometry";
import { GENERAL_SIZE } from "./GameObjConst";
import { MapConst, type TilePos } from "./MapConst";
import { MapUtil } from "./MapUtil";

const { MAP_ROW, MAP_COL, DEFENSE_PLACE_BUILIDNG_MIN_ROW } = MapConst;

/** 1 where a wall stands above, below, to the left and to the right. */
export type NearWalls = number[];

/** Who occupies which tile, and where the walls stand. */
export class MapGrid {
  /** Tile key → the id of what stands there. */
  readonly tileStatus = new Map<number, number>();
  /** Tile key → the id of the piece of wall there. */
  readonly wallMap = new Map<number, number>();

  /** Marks the free tiles of a footprint, from its lower left one. */
  mark(id: number, { row, col }: TilePos, { width, height }: Size) {
    for (let up = 0; up < height; up++) {
      for (let along = 0; along < width; along++) {
        const key = MapUtil.tileKey(row + up, col + along);
        if (!this.tileStatus.get(key)) this.tileStatus.set(key, id);
      }
    }
  }

  /** Marks the block around a general's tile. */
  markGeneral(id: number, { row, col }: TilePos) {
    this.mark(id, { row: row - 1, col: col - 1 }, GENERAL_SIZE);
  }

  /** Enters a piece of wall; 0 takes it away. */
  setWall({ row, col }: TilePos, id: number) {
    this.wallMap.set(MapUtil.tileKey(row, col), id);
  }

  /** The walls around a tile. */
  nearWalls({ row, col }: TilePos): NearWalls {
    const wall = (up: number, along: number) =>
      this.wallMap.get(MapUtil.tileKey(row + up, col + along)) ? 1 : 0;
    return [wall(1, 0), wall(-1, 0), wall(0, -1), wall(0, 1)];
  }

  /** The ids in the defender's area from back to front: far rows first, each from the left. */
  drawOrder(): number[] {
    const ids = new Set<number>();
    for (let row = MAP_ROW - 1; row >= DEFENSE_PLACE_BUILIDNG_MIN_ROW; row--) {
      for (let col = 0; col < MAP_COL; col++) {
        const id = this.tileStatus.get(MapUtil.tileKey(row, col));
        if (id) ids.add(id);
      }
    }
    return [...ids];
  }

  /** Frees every tile. */
  clear() {
    this.tileStatus.clear();
    this.wallMap.clear();
  }
}
