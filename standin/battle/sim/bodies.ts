import { BuildingType, type FightSide, FightType } from "@/battle/map/GameObjConst";
import type { WireTile } from "@/battle/map/MapConst";
import type { FightGeneralRecord } from "@/battle/protocol";
import { table } from "../../tables";
import type { BaseEntry } from "../Fight";
import type { Body } from "./Fighter";

// Hit points and attack are only weights here: `share` turns those of a whole army into numbers.

const NOBODY = { gid: 0, sid: 0, bid: 0, tmpId: 0, extra: "" };

/** Weights of hit points and attack. */
const SOLDIER = { hp: 1100, attack: 55 };
const BUILDINGS: Partial<Record<BuildingType, { hp: number; attack: number }>> = {
  [BuildingType.BaseCamp]: { hp: 5000, attack: 0 },
  [BuildingType.Tower]: { hp: 1700, attack: 110 },
};
/** Of each tile of a wall or a gate. */
const BARRIER = { hp: 300, attack: 0 };

/** A general. */
export function generalBody(
  { gid, grade, star, bodyRadius }: FightGeneralRecord,
  side: FightSide,
  pos: WireTile,
): Body {
  const { hp, attack, attackRange } = table<{ hp: number; attack: number; attackRange: number }>(
    "info_generals",
  )[gid];
  const record = { ...NOBODY, side, type: FightType.General, pos, gid, grade };
  return { record, hp, attack, range: attackRange, speed: 2.5, radius: bodyRadius * 0.07, star };
}

/** One soldier. */
export function soldierBody(sid: number, grade: number, side: FightSide, pos: WireTile): Body {
  const { attackRange, speed } = table<{ attackRange: number; speed: number }>("info_character")[sid];
  const record = { ...NOBODY, side, type: FightType.Solder, pos, sid, grade };
  return { record, ...SOLDIER, range: attackRange + 0.2, speed: speed / 24, radius: 0.7 };
}

/** A building of a base. */
export function buildingBody(
  { bid, tmpId, pos, extraInfo = "" }: BaseEntry,
  grade: number,
  side: FightSide,
): Body {
  const {
    buildingType,
    size,
    attackRange = 0,
  } = table<{
    buildingType: BuildingType;
    size: number[];
    attackRange?: number;
  }>("info_building")[tmpId];
  const tile: WireTile = [pos[0], pos[1]];
  const record = {
    ...NOBODY,
    side,
    type: FightType.Building,
    pos: tile,
    bid,
    tmpId,
    grade,
    extra: extraInfo,
  };
  const weights = BUILDINGS[buildingType];
  const { hp, attack } = weights ?? { ...BARRIER, hp: BARRIER.hp * size[0] };
  return { record, hp, attack, range: attackRange, speed: 0, radius: size[0] / 2, size, isBarrier: !weights };
}

/** Shares out hit points and attack among an army, by the weights of its members; walls come on top. */
export function share(army: Body[], hp: number, attack: number): void {
  const members = army.filter(({ isBarrier }) => !isBarrier);
  const hpUnit = hp / members.reduce((sum, body) => sum + body.hp, 0);
  const attackUnit = attack / (members.reduce((sum, body) => sum + body.attack, 0) || 1);
  for (const body of army) {
    body.hp = Math.ceil(body.hp * hpUnit);
    body.attack *= attackUnit;
  }
}
