/*
 * Drives the list of legions by pressing buttons and by calling the client side of
 * LegionJoiningPto as the server would, then compares the page label, tips, rows and sent calls.
 * Most cases start from openList, which delivers a general list and clears the record of calls.
 * They cover paging, applying to a whole page, sorting anew under the reader, and answers that
 * come late.
 */
import { expect, test } from "vitest";
import { EditBox } from "@/engine/components/EditBox";
import { engine } from "@/engine/Engine";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { openView } from "@/foundation/view/habits";
import { pass, press, shown, wordsOf } from "@/foundation/view/testing";
import { List } from "@/foundation/widget/list/List";
import applications from "../../../assets/res/prefab/legion/legion_apply_view.prefab";
import layout from "../../../assets/res/prefab/legion/legion_list_view.prefab";
import type { LegionEntry } from "../protocol";
import { openLegion } from "../testing";
import { LegionJoiningPto } from "./LegionJoiningPto";

/** A legion of the first level, which has room for 15; the higher its number, the weaker it is. */
const legion = (number: number, totalMember = 1, joinForce = 0): LegionEntry => ({
  lsi: {
    legionId: `L${number}`,
    name: "",
    icon: "",
    lv: 1,
    totalMember,
    joinForce: [0, joinForce],
    totalForce: [0, 100 - number],
  },
  applied: 0,
});

/**
 * Delivers the entries as the answer to an empty query, which makes them the general list. The
 * record is emptied in place, so the array that a test takes from the stage is still the one being
 * written to.
 */
async function openList(entries: LegionEntry[]) {
  const stage = await openLegion({ [ViewConfig.LEGION_LIST.path]: layout });
  await openView(ViewConfig.LEGION_LIST);
  LegionJoiningPto.rpc_client_legion_search({ name: "" }, entries);
  pass(0.5);
  stage.sent.length = 0;
  return stage;
}

test("applying to all asks those of the shown page that would take the player, once", async () => {
  // Sorted by force, L1 to L5 fill the first page and L6 to L9 the second. There L8 is full with
  // 15 of 15 and L7 asks for 1001, which leaves L6 and L9.
  const { sent } = await openList([
    legion(9),
    legion(8, 15),
    legion(7, 1, 1001),
    ...[6, 5, 4, 3, 2, 1].map((one) => legion(one)),
  ]);
  press("btnAdd");
  // There is no third page, so the second press must leave the label at 2/2.
  press("btnAdd");
  expect(wordsOf("quaLabel")).toBe("2/2");
  press("btnApply");
  press("btnApply");
  expect(sent).toEqual([["legion_request_join", ["L6", "L9"]]]);
});

test("a legion that has the application, or will have it, is not asked again", async () => {
  // L4 has been applied to already. After L1 is asked through its row, L2 and L3 are left for the
  // page's button, and its second press finds both among the waiting calls.
  const { sent } = await openList([legion(1), legion(2), legion(3), { ...legion(4), applied: 1 }]);
  press("btnJoin");
  press("btnApply");
  press("btnApply");
  expect(sent).toEqual([
    ["legion_request_join", ["L1"]],
    ["legion_request_join", ["L2", "L3"]],
  ]);
});

test("two neighbours at a page's edge change places, and the page stays", async () => {
  const entries = [1, 2, 3, 4, 5, 6, 7].map((one) => legion(one));
  await openList(entries);
  press("btnAdd");
  // L6 goes from 94 to 96, passing L5 at 95. Of the shown L6 and L7, one now stands at place 4 on
  // the first page and the other at place 6 on the second, so the second stays.
  entries[5].lsi.totalForce = [0, 96];
  // The entry was changed in place, so an empty update is enough: it raises the event that sorts
  // the list.
  LegionJoiningPto.rpc_client_legion_update_item([]);
  expect(wordsOf("quaLabel")).toBe("2/2");
});

test("a late answer sorts the legions anew: the page goes along, and applying means those that the player has seen", async () => {
  const entries = [9, 8, 7, 6, 5, 4, 3, 2, 1].map((one) => legion(one));
  const { sent } = await openList(entries);
  const answer = (...now: LegionEntry[]) => {
    LegionJoiningPto.rpc_client_legion_search({ name: "" }, now);
    return wordsOf("quaLabel");
  };
  // The second page holds L6 to L9 at this point. The four stronger legions of the next answer
  // move L2 to L6 onto it.
  press("btnAdd");
  // Five to a page: L6 now opens the third.
  expect(answer(...entries, ...[0, -1, -2, -3].map((one) => legion(one)))).toBe("2/3");
  // A bare touch straight after the change must send nothing, as the player has not yet seen the
  // new legions. The press that follows applies to them.
  const point = engine.scene.seek("btnApply")!.toWorld();
  engine.touches.begin(1, point);
  engine.touches.end(1, point);
  expect(sent).toEqual([]);
  press("btnApply");
  expect(sent).toEqual([["legion_request_join", ["L2", "L3", "L4", "L5", "L6"]]]);
  // None of the shown legions is left, so the page index 1 is cut back to the single page there
  // is.
  expect(answer(legion(0))).toBe("1/1");
});

test.each([
  [[legion(1, 15)], ["该军团已满员，无法申请"]],
  [[legion(1, 15), legion(2, 1, 1001)], []],
  [[], []],
])("with nobody to apply to, only a page of full legions says so", async (entries, said) => {
  // The three rows are a full legion alone, a full one beside one that asks for too much, and no
  // legion at all. Only the first gives the tip.
  const { sent, tips } = await openList(entries);
  press("btnApply");
  expect({ sent, tips }).toEqual({ sent: [], tips: said });
});

test("that nobody applies is said only once the server has answered", async () => {
  await openLegion({ [ViewConfig.LEGION_APPLY.path]: applications });
  await openView(ViewConfig.LEGION_APPLY);
  const before = shown("nodeEmpty").length;
  LegionJoiningPto.rpc_client_legion_request_list([]);
  expect([before, shown("nodeEmpty").length]).toEqual([0, 1]);
});

test("what was searched for stays away once the player has cleared the name", async () => {
  await openList([legion(1), legion(2)]);
  const name = engine.scene.seek("editName")!.getComponent(EditBox)!;
  const found = () => {
    LegionJoiningPto.rpc_client_legion_search({ name: "L1" }, [legion(1)]);
    return engine.scene.seek("list")!.getComponent(List)!.numItems;
  };
  // The name box is still empty here, so the search result is dropped and the two general legions
  // remain. With L1 typed in, the same answer is shown.
  const afterClearing = found();
  name.text = "L1";
  expect({ afterClearing, afterSearch: found() }).toEqual({ afterClearing: 2, afterSearch: 1 });
});
