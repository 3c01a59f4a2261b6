/*
 * Checks the order of members, the wording of absences and the operations offered. The tables are
 * loaded first because operationsFor reads the deputy limit and the privileges from them, so the
 * expected menus depend on table data too.
 */
import { beforeAll, expect, test } from "vitest";
import { TableManager } from "@/foundation/service/TableManager";
import { Legion_Op, Legion_Position, ONLINE } from "../LegionConst";
import type { LegionMember } from "../protocol";
import { absenceText, operationsFor, sortMembers } from "./memberRules";

const { Leader, Deputy, Member } = Legion_Position;
const member = (uid: number, position: number, offlineTime = ONLINE, force = [0, 1]): LegionMember => ({
  uid,
  position,
  offlineTime,
  force,
  name: "",
  avatar: "",
  grade: 1,
});

beforeAll(() => TableManager.Instance.init());

// Each uid is the expected place, and the input runs backwards. Member 3 precedes 4 though
// offline, because help counts before presence; 4 beats 5 because the first number of force
// outweighs 5,000,000 in the second; 6 is strongest but offline, hence last.
test("members stand by position, then by need of help, presence and force", () => {
  const members = [
    member(6, Member, 5, [9, 0]),
    member(5, Member, ONLINE, [0, 5_000_000]),
    member(4, Member, ONLINE, [1, 0]),
    member(3, Member, 5),
    member(2, Deputy),
    member(1, Leader, 5),
  ];
  expect(sortMembers(members, (uid) => uid === 3).map(({ info }) => info.uid)).toEqual([1, 2, 3, 4, 5, 6]);
});

test("an absence is told in its largest unit", () => {
  expect([45 * 86400, 2.5 * 86400, 7300, 130, 30].map(absenceText)).toEqual([
    "1个月以上",
    "2天",
    "2小时",
    "2分钟",
    "1分钟",
  ]);
});

// The second and third rows differ only in the number of deputies: one already fills the limit, so
// Promotion disappears.
test.each([
  [Leader, Deputy, 1, "Visit Demoted Transfer KickOut"],
  [Leader, Member, 0, "Visit Promotion Transfer KickOut"],
  [Leader, Member, 1, "Visit Transfer KickOut"],
  [Deputy, Member, 1, "Visit KickOut"],
  [Deputy, Leader, 1, "Visit Seize"],
  [Member, Member, 1, "Visit"],
  [Member, Leader, 1, "Visit Seize"],
])("position %i is offered for position %i, with %i deputies: %s", (own, target, length, offered) => {
  const deputies = Array.from({ length }, () => member(9, Deputy));
  expect(
    operationsFor(own, member(2, target), deputies)
      .map(({ id }) => Legion_Op[id])
      .join(" "),
  ).toBe(offered);
});
