import type { Point } from "@/engine/geometry";
import { MapConst, type TilePos, type WireTile } from "./MapConst";

const { GRID_WIDTH, GRID_HEIGHT } = MapConst;

/** Geometry of the tile map. Positions are pixels from the map's lower left corner; every result is new. */
export class MapUtil {
  /** The centre of a tile. */
  static rowCol2xy(row: number, col: number): Point {
    return MapUtil.getObjectCenterPosByTile(row, col, 1, 1);
  }

  /** The centre of a tile that a server wrote. */
  static wire2xy([col, row]: WireTile): Point {
    return MapUtil.rowCol2xy(row, col);
  }

  /** The tile under a point, which may lie outside the map. */
  static xy2rowCol(x: number, y: number): TilePos {
    return { row: Math.floor(y / GRID_HEIGHT), col: Math.floor(x / GRID_WIDTH) };
  }

  /** What occupancy maps know a tile by. */
  static tileKey(row: number, col: number) {
    return row * MapConst.MAP_TILE_MULTI_VALUE + col;
  }

  /** The centre of an object of so many tiles whose lower left tile is given. */
  static getObjectCenterPosByTile(row: number, col: number, width: number, height: number): Point {
    return { x: (col + width / 2) * GRID_WIDTH, y: (row + height / 2) * GRID_HEIGHT };
  }

  /** The lower left tile of an object of so many tiles whose centre is given. */
  static getObjectLBTileByPos(x: number, y: number, width: number, height: number): TilePos {
    return MapUtil.xy2rowCol(x - ((width - 1) * GRID_WIDTH) / 2, y - ((height - 1) * GRID_HEIGHT) / 2);
  }

  /** The direction from the first point to the second, in radians. */
  static getRadian2(x1: number, y1: number, x2: number, y2: number) {
    return Math.atan2(y2 - y1, x2 - x1);
  }

  /** The direction from one point to another, in degrees. */
  static getAngle(from: Point, to: Point) {
    return MapUtil.rad2Angle(MapUtil.getRadian2(from.x, from.y, to.x, to.y));
  }

  /** Radians as degrees. */
  static rad2Angle(radians: number) {
    return (radians * 180) / Math.PI;
  }

  /** Degrees as radians. */
  static angle2Radian(degrees: number) {
    return (degrees * Math.PI) / 180;
  }

  /** The point so far ahead in a direction given in degrees; half a tile unless said. */
  static getForwardPos(pos: Point, angle: number, distance = GRID_WIDTH / 2): Point {
    return MapUtil.getForwardPos2(pos, MapUtil.angle2Radian(angle), distance);
  }

  /** The point so far ahead in a direction given in radians. */
  static getForwardPos2({ x, y }: Point, radians: number, distance: number): Point {
    return { x: x + distance * Math.cos(radians), y: y + distance * Math.sin(radians) };
  }

  /** The distance between two points. */
  static getDist(x1: number, y1: number, x2: number, y2: number) {
    return Math.hypot(x2 - x1, y2 - y1);
  }

  /** Whether a circle (radius in pixels) touches a fighter (radius in tiles). */
  static is2CircleCross(centre: Point, radius: number, fighter: Point, objRadius: number) {
    return MapUtil.getDist(centre.x, centre.y, fighter.x, fighter.y) <= radius + objRadius * GRID_WIDTH;
  }

  /** The corners, in turn, of the strip that begins `offset` from `from` and runs towards `to`. */
  static getRectArea(from: Point, to: Point, offset: number, length: number, width: number) {
    const along = MapUtil.getAngle(from, to);
    const corner = (ahead: number, left: number) =>
      MapUtil.getForwardPos(MapUtil.getForwardPos(from, along, offset + ahead), along + 90, left);
    const half = width / 2;
    return [corner(0, half), corner(length, half), corner(length, -half), corner(0, -half)] as const;
  }

  /** Whether a fighter (radius in tiles) touches the upright box between two opposite corners. */
  static isCircleRectCross(fighter: Point, objRadius: number, a: Point, b: Point) {
    const within = (value: number, one: number, other: number) =>
      Math.min(Math.max(value, Math.min(one, other)), Math.max(one, other));
    const nearest = { x: within(fighter.x, a.x, b.x), y: within(fighter.y, a.y, b.y) };
    return MapUtil.is2CircleCross(nearest, 0, fighter, objRadius);
  }

  /** Whether a fighter (radius in tiles) touches the sector that looks at `far`; the opening is its whole angle. */
  static isCircleSectorCross(
    fighter: Point,
    objRadius: number,
    apex: Point,
    far: Point,
    radius: number,
    opening: number,
  ) {
    const axis = MapUtil.getRadian2(apex.x, apex.y, far.x, far.y);
    const turn = MapUtil.getRadian2(apex.x, apex.y, fighter.x, fighter.y) - axis;
    const outside = Math.abs(Math.atan2(Math.sin(turn), Math.cos(turn))) - opening / 2;
    if (outside <= 0) return MapUtil.is2CircleCross(apex, radius, fighter, objRadius);
    // Beside the sector its nearer edge decides: measure along that edge and across it.
    const distance = MapUtil.getDist(apex.x, apex.y, fighter.x, fighter.y);
    const beside = { x: distance * Math.cos(outside), y: distance * Math.sin(outside) };
    return MapUtil.isCircleRectCross(beside, objRadius, { x: 0, y: 0 }, { x: radius, y: 0 });
  }
}
