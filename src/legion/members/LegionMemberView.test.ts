/*
 * Checks that an open menu belongs to a member and not to a place in the list. Every test starts
 * with the player as leader, members 7 and 8, and the menu open for 8. New member lists then
 * arrive through LegionPto, and the tests look at the arrows, the question and the sent calls.
 */
import { beforeEach, expect, test } from "vitest";
import { engine } from "@/engine/Engine";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { openView } from "@/foundation/view/habits";
import { pass, press, settle, whichShow, wordsOf } from "@/foundation/view/testing";
import { List } from "@/foundation/widget/list/List";
import sureTip from "../../../assets/common/prefab/sure_tip_view.prefab";
import layout from "../../../assets/res/prefab/legion/legion_member_view.prefab";
import { Legion_Op, Legion_Position, ONLINE } from "../LegionConst";
import { LegionPto } from "../LegionPto";
import type { LegionMember } from "../protocol";
import { join, ME, openLegion } from "../testing";

const { Leader, Member } = Legion_Position;
const person = (uid: number, force: number, position = Member): LegionMember => ({
  uid,
  position,
  offlineTime: ONLINE,
  force: [0, force],
  name: String(uid),
  avatar: "",
  grade: 1,
});
/**
 * The player is put into every answer, as a leader with force 1, so the tests name just the
 * others.
 */
const answer = (...members: LegionMember[]) =>
  LegionPto.rpc_client_legion_member("L1", [person(ME, 1, Leader), ...members]);
const listOf = (name: string) => engine.scene.seek(name)!.getComponent(List)!;
const arrowOf = (place: number) => listOf("list").getItemByListId(place)!.seek("btnCheck")!;
/** Presses the last line of the menu as soon as that counts, and lets what it opens come. */
async function kickOut() {
  pass(0.3);
  const lines = listOf("listOp");
  press(lines.getItemByListId(lines.numItems - 1)!);
  await settle();
}
/** Places of the members whose arrow says that their menu is open. */
const opened = () => listOf("list").ids.flatMap((_, place) => (arrowOf(place).angle ? [place] : []));

/**
 * Assigned anew before each test, from the stage opened for it.
 */
let sent: unknown[][];

/** Opens the menu of the member who stands third, the weakest of two. */
beforeEach(async () => {
  ({ sent } = await openLegion({
    [ViewConfig.LEGION_MEMBER.path]: layout,
    [ViewConfig.SURE_TIP.path]: sureTip,
  }));
  // Comes before the view opens, because the view asks for the members of the player's legion, and
  // the player's position decides what the menu offers.
  join("L1", Leader);
  await openView(ViewConfig.LEGION_MEMBER);
  answer(person(7, 700), person(8, 600));
  pass(0.5);
  // The player stands first in spite of the lowest force, then 7 with 700 and 8 with 600, so place
  // 2 is member 8.
  press(arrowOf(2));
  sent.length = 0;
});

test("a late answer sorts the members anew: the menu goes along with the one it was opened for", async () => {
  // With 800, member 8 is now the strongest of the others and moves from place 2 to place 1, right
  // behind the player.
  answer(person(5, 500), person(8, 800), person(7, 700), person(6, 650));
  expect(opened()).toEqual([1]);
  // The menu must have moved along too, not just the turned arrow.
  expect(engine.scene.seek("nodeContent")!.toWorld().y).toBeCloseTo(arrowOf(1).toWorld().y);
  await kickOut();
  // Choosing the line only asks the question; the call leaves after btnSure.
  expect({ question: wordsOf("desc"), sent }).toEqual({ question: "是否把 8 踢出军团？", sent: [] });
  press("btnSure");
  expect(sent).toEqual([["legion_operate", Legion_Op.KickOut, 8, 0]]);
  expect(opened()).toEqual([]);
});

test("nobody is asked any more whether to throw out a member who has left", async () => {
  await kickOut();
  const question = wordsOf("desc");
  // Member 8 is missing from this answer, so the open question has to go without a press and
  // without a call.
  answer(person(7, 700));
  pass(0.5);
  expect({ question, open: whichShow("btnSure"), sent }).toEqual({
    question: "是否把 8 踢出军团？",
    open: [],
    sent: [],
  });
});

test("the menu of a member who has left the legion closes", () => {
  // Member 6 now takes the place where 8 stood, and must not inherit the menu.
  answer(person(7, 700), person(6, 650));
  expect(engine.scene.seek("opView")!.active).toBe(false);
  expect(opened()).toEqual([]);
});
