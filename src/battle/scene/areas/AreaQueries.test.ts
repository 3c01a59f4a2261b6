/*
 * Checks which fighters the area queries find on one staged map, and in what order. The ids are
 * staged out of numeric order on purpose-built tiles, so that entry order and sorted order give
 * different answers.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import type { FightObject } from "@/battle/map/FightObject";
import { FightSide } from "@/battle/map/GameObjConst";
import { MapUtil } from "@/battle/map/MapUtil";
import { openEmptyScene } from "@/foundation/view/testing";
import { building, general, leaveFight, send, soldier, stageFight } from "../testing";
import type { AreaQueries } from "./AreaQueries";

const { SideAttack, SideDefence } = FightSide;
const centre = MapUtil.wire2xy([10, 20]);
const south = MapUtil.wire2xy([10, 5]);

let areas: AreaQueries;
beforeEach(async () => {
  await openEmptyScene();
  areas = stageFight([
    ...[9, 4, 7, 8].map((id) => general(id, 201001, [10, 20])),
    ...[20, 21].map((id) => building(id, 1002, [10, 21])),
    ...[33, 32, 31, 30].map((id) => building(id, 1000, [id - 21, 19])),
    general(40, 201002, [10, 18], SideAttack),
    soldier(41, 101, [9, 20]),
    soldier(42, 101, [10, 12], SideDefence),
  ]).field.areas;
  // General 8 must drop out before the limit is counted: with him there would be four, more than
  // the limit of 3, and the answer would no longer be 9, 4, 7.
  send("DIE", { id: 8 });
});
afterEach(leaveFight);

// Queries are wrapped in functions because the table is built before beforeEach has set areas.
// With a limit of 5, the two buildings leave room for three walls, taken as entered: 33, 32, 31.
test.each<[string, () => FightObject[], number[]]>([
  ["too many: the lowest ids", () => areas.getGeneralsInCircle(centre, 90, SideDefence, 2), [4, 7]],
  [
    "few enough: in their order, without the dead",
    () => areas.getGeneralsInCircle(centre, 90, SideDefence, 3),
    [9, 4, 7],
  ],
  ["walls fill a limit", () => areas.getBuildingsInCircle(centre, 90, 5), [20, 21, 33, 32, 31]],
  ["no walls without one", () => areas.getBuildingsInCircle(centre, 90), [20, 21]],
  [
    "the defence: generals, then buildings",
    () => areas.getObjsInCircle(centre, 90, SideDefence, 9, true),
    [9, 4, 7, 20, 21],
  ],
  [
    "the attack: generals, then any soldiers",
    () => areas.getObjsInCircle(centre, 300, SideAttack),
    [40, 41, 42],
  ],
  ["a strip", () => areas.getObjInFrontRect([south, centre, 60, 180, 30], SideAttack), [42]],
  ["a sector", () => areas.getSoldiersInSector([south, centre, 0, 60, 300]), [42]],
  [
    "a sector whose apex is moved ahead",
    () => areas.getSoldiersInSector([south, centre, 270, 60, 300]),
    [41],
  ],
])("%s", (_, query, fids) => {
  // Compares the order too, not just the set of ids.
  expect(query().map(({ fid }) => fid)).toEqual(fids);
});
