import type { FightObject } from "@/battle/map/FightObject";
import { FightSide } from "@/battle/map/GameObjConst";
import { MapUtil } from "@/battle/map/MapUtil";
import type { Point } from "@/engine/geometry";

/** Whether an area touches a fighter. */
type Area = (fighter: FightObject) => boolean;

/** The strip that begins `offset` pixels from `from` and runs towards `to`. */
type Strip = [from: Point, to: Point, offset: number, length: number, width: number];
/** The sector whose apex lies `offset` pixels from `from` towards `to`; its whole angle in degrees. */
type Sector = [from: Point, to: Point, offset: number, angle: number, radius: number];

/** The fighters among whom an area is searched. */
interface Ranks {
  generalsOf(side: FightSide): Map<number, FightObject>;
  readonly atkSoldiers: Map<number, FightObject>;
  readonly defBuildings: Map<number, FightObject>;
  readonly walls: Map<number, FightObject>;
}

const NO_LIMIT = 999;

function circle(centre: Point, radius: number): Area {
  return ({ node, objRadius }) => MapUtil.is2CircleCross(centre, radius, node, objRadius);
}

function strip(...area: Strip): Area {
  const [first, , opposite] = MapUtil.getRectArea(...area);
  return ({ node, objRadius }) => MapUtil.isCircleRectCross(node, objRadius, first, opposite);
}

function sector(...[from, to, offset, angle, radius]: Sector): Area {
  const direction = MapUtil.getAngle(from, to);
  const apex = MapUtil.getForwardPos(from, direction, Math.max(0, offset));
  const far = MapUtil.getForwardPos(apex, direction, radius);
  const opening = MapUtil.angle2Radian(angle);
  return ({ node, objRadius }) => MapUtil.isCircleSectorCross(node, objRadius, apex, far, radius, opening);
}

const orNone = (limit = 0) => (limit > 0 ? limit : NO_LIMIT);

const living = (fighters: Map<number, FightObject>, area: Area) =>
  [...fighters.values()].filter((fighter) => !fighter.isDie && area(fighter));

/** Those in the area in their order; when they are too many, those with the lowest ids. */
function pick(fighters: Map<number, FightObject>, area: Area, limit?: number) {
  const found = living(fighters, area);
  return found.length > orNone(limit) ? found.sort((a, b) => a.fid - b.fid).slice(0, orNone(limit)) : found;
}

/** Finds the living fighters that an area touches, for skills and towers to show their blows on. Lengths are pixels. */
export class AreaQueries {
  constructor(private readonly field: Ranks) {}

  /** A side's generals in a circle, then its buildings (defence) or all soldiers (attack). */
  getObjsInCircle(centre: Point, radius: number, side: FightSide, limit?: number, noWalls?: boolean) {
    return this.all(circle(centre, radius), side, limit, noWalls);
  }

  /** A side's generals in a circle. */
  getGeneralsInCircle(centre: Point, radius: number, side: FightSide, limit?: number) {
    return pick(this.field.generalsOf(side), circle(centre, radius), limit);
  }

  /** The soldiers in a circle. */
  getSoldiersInCircle(centre: Point, radius: number, limit?: number) {
    return pick(this.field.atkSoldiers, circle(centre, radius), limit);
  }

  /** The buildings in a circle, then as many walls as the limit leaves room for. */
  getBuildingsInCircle(centre: Point, radius: number, limit?: number, noWalls?: boolean) {
    return this.buildings(circle(centre, radius), limit, noWalls);
  }

  /** As `getObjsInCircle`, for a strip. */
  getObjInFrontRect(area: Strip, side: FightSide, limit?: number, noWalls?: boolean) {
    return this.all(strip(...area), side, limit, noWalls);
  }

  /** A side's generals in a strip. */
  getGeneralInFrontRect(area: Strip, side: FightSide, limit?: number) {
    return pick(this.field.generalsOf(side), strip(...area), limit);
  }

  /** The soldiers in a strip. */
  getSoldierInFrontRect(area: Strip, limit?: number) {
    return pick(this.field.atkSoldiers, strip(...area), limit);
  }

  /** As `getBuildingsInCircle`, for a strip. */
  getBuildingInFrontRect(area: Strip, limit?: number, noWalls?: boolean) {
    return this.buildings(strip(...area), limit, noWalls);
  }

  /** As `getObjsInCircle`, for a sector. */
  getObjsInSector(area: Sector, side: FightSide, limit?: number, noWalls?: boolean) {
    return this.all(sector(...area), side, limit, noWalls);
  }

  /** A side's generals in a sector. */
  getGeneralsInSector(area: Sector, side: FightSide, limit?: number) {
    return pick(this.field.generalsOf(side), sector(...area), limit);
  }

  /** The soldiers in a sector. */
  getSoldiersInSector(area: Sector, limit?: number) {
    return pick(this.field.atkSoldiers, sector(...area), limit);
  }

  /** As `getBuildingsInCircle`, for a sector. */
  getBuildingsInSector(area: Sector, limit?: number, noWalls?: boolean) {
    return this.buildings(sector(...area), limit, noWalls);
  }

  private buildings(area: Area, limit = 0, noWalls = false) {
    const found = pick(this.field.defBuildings, area, limit);
    const room = noWalls ? 0 : limit - found.length;
    return room > 0 ? [...found, ...living(this.field.walls, area).slice(0, room)] : found;
  }

  private all(area: Area, side: FightSide, limit?: number, noWalls?: boolean) {
    const generals = pick(this.field.generalsOf(side), area, limit);
    const room = orNone(limit) - generals.length;
    if (room <= 0) return generals;
    const isDefence = side === FightSide.SideDefence;
    return [
      ...generals,
      ...(isDefence ? this.buildings(area, room, noWalls) : pick(this.field.atkSoldiers, area, room)),
    ];
  }
}
