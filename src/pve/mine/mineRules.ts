import { DAY, getTodayTime } from "@/foundation/text/DurationText";
import { MineType } from "./MineConst";
import type { MinePoint } from "./protocol";
import type { MineRow } from "./rows";

/** The share of their power that miners have at this energy. */
export function efficiencyAt(energy: number, { energyRatio, maxEnergy }: MineRow): number {
  return (energyRatio.findLast((most) => energy <= most) ?? 0) / maxEnergy;
}

/** Server seconds of the first of these hours of the day that has not passed at `now`. */
export function nextOClock(hours: number[], now: number): number {
  const today = hours.map((hour) => Math.ceil(getTodayTime(hour) / 1000));
  return today.find((time) => time >= now) ?? today[0] + DAY;
}

/** The earliest end of those that run; the largest number when none does. */
export function soonestEnd(works: { endTime: number }[]): number {
  return Math.min(Number.MAX_SAFE_INTEGER, ...works.map(({ endTime }) => endTime).filter((time) => time > 0));
}

/** Miners of the player's side at a point: the owner's at home, the robber's on a visit. */
export const ownSideOf = (point: MinePoint, type: MineType) =>
  type === MineType.OWN ? point.dispatchNum : point.robNum;

/** Miners of the other side. */
export const otherSideOf = (point: MinePoint, type: MineType) =>
  type === MineType.OWN ? point.robNum : point.dispatchNum;

/** How far a point has been hauled at this server time. */
export const progressAt = (point: MinePoint, now: number) =>
  point.totalProcess + (now - point.lastUpdateTime) * point.totalSpeed;

/** The speed of a point between these powers; a near draw goes slowly to the owner. */
export function netSpeed(ownerPower: number, robPower: number, isContested: boolean, least: number): number {
  const speed = ownerPower - robPower;
  return isContested && Math.abs(speed) < least ? least : speed;
}

/** Seconds until a point reaches the end that it moves to; infinite when it stands still. */
export function secondsToEnd(total: number, progress: number, speed: number): number {
  if (speed === 0) return Number.POSITIVE_INFINITY;
  return Math.ceil((speed > 0 ? total - progress : total + progress) / Math.abs(speed));
}

/** A group that the player thinks of sending. */
export interface Plan {
  point: MinePoint;
  /** The work that the point takes. */
  total: number;
  type: MineType;
  miners: number;
  efficiency: number;
}

/** Server time in seconds at which the point would end with this group; infinite when it never would. */
export function estimateEnd(
  { point, total, type, miners, efficiency }: Plan,
  misc: MineRow,
  now: number,
): number {
  const isContested = otherSideOf(point, type) > 0;
  if (miners === ownSideOf(point, type) || (!miners && !isContested)) return point.endTime;
  const power = (each: number) => Math.floor(each * efficiency * miners);
  const [owner, robber] =
    type === MineType.OWN
      ? [power(misc.ownerPower), point.robPower]
      : [point.ownerPower, power(misc.normalPower)];
  const speed = netSpeed(owner, robber, isContested, misc.minEnergy);
  return now + secondsToEnd(total, progressAt(point, now), speed);
}
