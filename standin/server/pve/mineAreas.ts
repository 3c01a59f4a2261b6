import { MineEnd } from "@/pve/mine/MineConst";
import { netSpeed, progressAt, secondsToEnd } from "@/pve/mine/mineRules";
import type { MinePoint } from "@/pve/mine/protocol";
import type { MineRow, PointRow } from "@/pve/mine/rows";
import { draw } from "../../chance";
import { clock } from "../../clock";
import type { Player } from "../../Player";
import { table } from "../../tables";

// The areas of the mine and how their points move.

export const misc = table<MineRow>("info_mine_misc")[1];
export const resources = table<PointRow & { normalRefreshWeight: number }>("info_collection");

/** Somebody who owns an area, or robs in one. */
export interface Miner {
  uid: number;
  name: string;
  avatar: string;
  grade: number;
}

export interface Area {
  owner: Miner;
  points: MinePoint[];
}

export const areaIdOf = ({ uid }: { uid: number }) => `1_${uid}`;

/** A point that nobody has touched: this resource, or one by chance. */
export function newPoint(player: Player, resource?: number): MinePoint {
  const chosen = () => draw(player, Object.keys(resources), (id) => resources[id].normalRefreshWeight);
  return {
    mineTmp: resource ?? Number(chosen()),
    isEnd: MineEnd.NOBODY,
    totalProcess: 0,
    lastUpdateTime: clock.now(),
    totalSpeed: 0,
    endTime: 0,
    dispatchNum: 0,
    robNum: 0,
    robOneId: "",
    robName: "",
    redList: [],
    ownerPower: 0,
    robPower: 0,
    mineOwnerIcon: "",
    robberOwnerIcon: "",
  };
}

/** Changes who works at a point, which moves on from where it is. */
function change(point: MinePoint, sides: Partial<MinePoint>) {
  const now = clock.now();
  Object.assign(point, sides, { totalProcess: progressAt(point, now), lastUpdateTime: now });
  const { ownerPower, robPower, dispatchNum, robNum, totalProcess, mineTmp } = point;
  point.totalSpeed = netSpeed(ownerPower, robPower, dispatchNum > 0 && robNum > 0, misc.minEnergy);
  point.endTime =
    point.totalSpeed && now + secondsToEnd(resources[mineTmp].total, totalProcess, point.totalSpeed);
}

/** Puts so many of the owner's miners at a point. */
export function work(point: MinePoint, owner: Miner, miners: number, efficiency = 1): void {
  const ownerPower = Math.floor(misc.ownerPower * efficiency * miners);
  change(point, { dispatchNum: miners, ownerPower, mineOwnerIcon: owner.avatar });
}

/** Puts so many of a robber's miners at a point; with none he is gone. */
export function rob(point: MinePoint, robber: Miner, miners: number, efficiency = 1): void {
  change(point, {
    robNum: miners,
    robPower: Math.floor(misc.normalPower * efficiency * miners),
    robOneId: miners ? areaIdOf(robber) : "",
    robName: miners ? robber.name : "",
    robberOwnerIcon: miners ? robber.avatar : "",
  });
}

/** Ends a point whose time has come, and sends all miners home; answers whether it did. */
export function endIfDue(point: MinePoint): boolean {
  if (!point.endTime || point.endTime > clock.now()) return false;
  const isEnd = point.totalSpeed < 0 ? MineEnd.ROBBER : MineEnd.OWNER;
  Object.assign(point, { isEnd, endTime: 0, totalSpeed: 0, dispatchNum: 0, robNum: 0 });
  return true;
}

/** Brings new points for all at which nobody works. */
export function renew(player: Player, area: Area): void {
  area.points = area.points.map((point) => (point.endTime ? point : newPoint(player)));
}

/** A stranger's area: he works at one of its points and has used up another. */
export function strangeArea(player: Player, owner: Miner): Area {
  const points = Array.from({ length: 6 }, () => newPoint(player));
  const worked = owner.uid % 6;
  points[worked] = newPoint(player, 6005);
  work(points[worked], owner, 1);
  points[(worked + 3) % 6].isEnd = MineEnd.OWNER;
  return { owner, points };
}
