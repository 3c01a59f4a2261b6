import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { MineEnd, MineLogKind } from "@/pve/mine/MineConst";
import type { MineLogEntry, MinePoint, MinerGroup } from "@/pve/mine/protocol";
import { HOUR, todayAt } from "../../calendar";
import { clock } from "../../clock";
import { countDeed } from "../../deeds";
import { type Player, state } from "../../Player";
import { personOf, strangerOf } from "../../people";
import { table } from "../../tables";
import { setTip } from "../home/commonTips";
import { gain } from "../home/items";
import { isVeteran } from "../home/player";
import { cardOf } from "../home/profile";
import {
  type Area,
  areaIdOf,
  endIfDue,
  type Miner,
  misc,
  newPoint,
  renew,
  resources,
  rob,
  strangeArea,
  work,
} from "./mineAreas";

// What the server remembers of a player's mining, and what time does to it.

/** A line of the log; the target is the player unless it is named. */
export function entryOf(strTmp: MineLogKind, mineTmp: number, who: Miner, target?: Miner): MineLogEntry {
  const rewards = strTmp === MineLogKind.ATTACKED ? [] : rewardsToArray(resources[mineTmp].rewardTotal);
  return {
    time: clock.now(),
    strTmp,
    mineTmp,
    rewards: rewards.map(({ id, amount }) => ({ itemId: id, num: amount })),
    oneId: areaIdOf(who),
    name: who.name,
    icon: who.avatar,
    targetOneId: target ? areaIdOf(target) : "",
    targetOneName: target?.name ?? "",
    targetOneIcon: target?.avatar ?? "",
  };
}

/** The owner of the area with this id. */
export const ownerOf = (areaId: string) => personOf(Number(areaId.split("_")[1]));

export const mining = state((player) => {
  const owner = cardOf(player);
  const hasMined = isVeteran(player);
  const enemy = strangerOf(40);
  const resourceIds = hasMined ? [1005, 2001, 3004, 6005, 5001, 8004] : [1001, 2002, 3001, 5002, 6001, 7003];
  const points = resourceIds.map((id) => newPoint(player, id));
  const log: MineLogEntry[] = [];
  if (hasMined) {
    work(points[3], owner, 2);
    rob(points[3], enemy, 3);
    work(points[5], owner, 1);
    points[0].totalProcess = 400_000;
    work(points[0], owner, 1);
    const past = [
      entryOf(MineLogKind.WAS_ROBBED, 6002, enemy),
      entryOf(MineLogKind.ATTACKED, 6002, owner, enemy),
      entryOf(MineLogKind.ROBBED, 4003, owner, strangerOf(41)),
      entryOf(MineLogKind.COLLECTED, 1004, owner),
    ];
    log.push(...past.map((entry, i) => ({ ...entry, time: clock.now() - i * i * 3 * HOUR - 600 })));
  }
  return {
    home: { owner, points } as Area,
    /** The strangers' areas that the player has come across, by their ids. */
    abroad: new Map<string, Area>(),
    nearby: [] as Miner[],
    enemies: hasMined ? [enemy] : ([] as Miner[]),
    log,
    buyMinerNum: hasMined ? 7 : 0,
    energy: misc.maxEnergy,
    refreshMineTimes: 0,
    /** Server times in seconds: of the last new points, of the last new rob list. */
    renewedAt: clock.now(),
    lastRefreshTime: 0,
  };
});

/** All miners of the player. */
export const minersOf = (player: Player) => misc.baseMinerNum + player.get(mining).buyMinerNum;

/** A stranger's area, made at the first look. */
export function areaOf(player: Player, owner: Miner): Area {
  const { abroad } = player.get(mining);
  const area = abroad.get(areaIdOf(owner)) ?? strangeArea(player, owner);
  abroad.set(areaIdOf(owner), area);
  return area;
}

/** The player's groups, at home and abroad. */
export function groupsOf(player: Player): MinerGroup[] {
  const { home, abroad } = player.get(mining);
  const robbing = (point: MinePoint) => (point.robOneId === areaIdOf(player) ? point.robNum : 0);
  return [home, ...abroad.values()].flatMap((area) =>
    area.points.flatMap((point, idx) => {
      const num = area === home ? point.dispatchNum : robbing(point);
      return num ? { oneId: areaIdOf(area.owner), idx, num, endTime: point.endTime } : [];
    }),
  );
}

/** Writes a line into the log. */
export function note(player: Player, entry: MineLogEntry): void {
  player.get(mining).log.unshift(entry);
  setTip(player, CommonTipsConfig.MINE_LOG, 1);
}

/** Gives the player a point that his miners have brought in, and tires them. */
function bringIn(player: Player, { mineTmp }: MinePoint, from?: Miner) {
  const own = player.get(mining);
  const { lv, rewardTotal } = resources[mineTmp];
  own.energy = Math.max(0, own.energy - table<{ energyCost: number }>("info_collection_lv")[lv].energyCost);
  countDeed(player, from ? "MineRobCntTemplate" : "MineColletCntTemplate");
  countDeed(player, "MineCollectOrRobCompeteTemplate");
  note(player, entryOf(from ? MineLogKind.ROBBED : MineLogKind.COLLECTED, mineTmp, cardOf(player), from));
  gain(player, "mine.getSettle", rewardTotal);
}

/** Settles all points whose time has come, and renews the areas at their hours. */
export function passTime(player: Player): void {
  const own = player.get(mining);
  for (const point of own.home.points.filter(endIfDue)) {
    if (point.isEnd === MineEnd.OWNER) bringIn(player, point);
    else note(player, entryOf(MineLogKind.WAS_ROBBED, point.mineTmp, ownerOf(point.robOneId)));
  }
  for (const { owner, points } of own.abroad.values())
    for (const point of points.filter(endIfDue))
      if (point.isEnd === MineEnd.ROBBER) bringIn(player, point, owner);

  const hours = misc.refreshTime.flatMap((hour) => [todayAt(hour - 24), todayAt(hour)]);
  if (hours.some((time) => own.renewedAt < time && time <= clock.now())) {
    own.renewedAt = clock.now();
    for (const area of [own.home, ...own.abroad.values()]) renew(player, area);
  }
}
