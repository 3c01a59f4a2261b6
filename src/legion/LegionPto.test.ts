/*
 * Tests the player's legion by calling the handlers of server messages directly, as if the server
 * had answered, and checking what follows: requests sent, red dots, screens and stored records.
 * Every test begins with `openLegion`; those that need a membership then give a status through
 * `join`. Much hangs on how a status differs from the one before it: the first counts neither as
 * joining nor as leaving, so the order of the `join` calls is part of each case.
 */
import { expect, test, vi } from "vitest";
import { engine } from "@/engine/Engine";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { isRedDot } from "@/foundation/service/light";
import { lightIfOpen } from "@/foundation/unlock/lightIfOpen";
import { ViewManager } from "@/foundation/view/ViewManager";
import { LegionActivityPto } from "./daily/LegionActivityPto";
import { LegionHelpPto } from "./daily/LegionHelpPto";
import { LegionRedPacketPto } from "./daily/LegionRedPacketPto";
import { LegionJoiningPto } from "./join/LegionJoiningPto";
import { Legion_Op, Legion_Position } from "./LegionConst";
import { LegionPto } from "./LegionPto";
import { join, openLegion } from "./testing";

const { Leader, Deputy, Member } = Legion_Position;
const packet = { packId: 1, uid: 2, name: "", avatar: "" };

/** Lets every view count as open, and answers the names of those that are then closed or shown. */
function watchViews() {
  // The mocks push into these same two arrays, so a test may take them before it acts and still
  // see every later name.
  const [closed, shown]: string[][] = [[], []];
  // `enterMenu` gives up unless the creation menu counts as open.
  vi.spyOn(ViewManager.Instance, "isOpen").mockReturnValue(true);
  vi.spyOn(ViewManager.Instance, "closeView").mockImplementation(({ viewName }) => closed.push(viewName));
  vi.spyOn(ViewManager.Instance, "showView").mockImplementation(async ({ viewName }) => {
    shown.push(viewName);
    return engine.scene;
  });
  return { closed, shown };
}

test("the first status moves no screen and asks for the legion's offers; joining then replaces the menu", async () => {
  const { sent } = await openLegion();
  const { closed, shown } = watchViews();
  join("");
  // With a status already known and the same legion in it, nothing is asked again; hence each
  // request stands only once below.
  join("");
  expect({ closed, shown }).toEqual({ closed: [], shown: [] });
  expect(sent).toEqual([["market_info", 4], ["legion_active_drawed"], ["legion_brawl_turn_info"]]);

  join("a", Leader);
  // `enterMenu` shows the new menu before its first `await`, so at this point the old one is not
  // yet closed.
  expect({ closed, shown }).toEqual({ closed: [], shown: ["LegionMenuView"] });
  // Gives `enterMenu` its turn to go on after the `await`, where it closes the old menu.
  await Promise.resolve();
  expect(closed).toEqual(["LegionCreateMenuView"]);
  expect(sent).toContainEqual(["legion_request_list"]);
});

test("a leader hears of those who have applied during an outage", async () => {
  const { sent } = await openLegion();
  join("a", Leader);
  // Emptied in place, because this array goes on recording; it drops the request that the first
  // status caused.
  sent.length = 0;
  EventManager.Instance.emit(EventConfig.GAME_RECONNECT);
  // The position was the leader's already, so this status asks for no list; the single request
  // comes from `catchUp`.
  join("a", Leader);
  expect(sent.filter(([name]) => name === "legion_request_list")).toHaveLength(1);
});

test("an applicant who has his answer is gone before the new list comes", async () => {
  const { sent } = await openLegion();
  join("a", Leader);
  LegionJoiningPto.rpc_client_legion_request_list(
    [2, 3].map((uid) => ({ uid, name: "", avatar: "", grade: 1, force: [0, 1] })),
  );
  // Result 1 is success; with another the handler returns before it touches the applicants.
  LegionPto.rpc_client_legion_operate(1, Legion_Op.Reject, 2);
  // No new list has been delivered, so applicant 2 can only have been removed locally.
  expect(LegionJoiningPto.requesList?.map(({ uid }) => uid)).toEqual([3]);
  expect(sent.at(-1)).toEqual(["legion_request_list"]);
});

test("leaving takes packets and calls for help along, and closes the members' screens but not the missions", async () => {
  await openLegion();
  join("a");
  LegionRedPacketPto.rpc_client_legion_redpack_list(1, [packet]);
  LegionHelpPto.rpc_client_legion_help_info([{ uid: 2, endTime: 2000 }]);
  // Shows that the dot was lit, so that its absence after leaving means something.
  expect(isRedDot(RedDotConfig.LEGION_RED_PACKET)).toBe(true);
  lightIfOpen(UnLockConfig.LEGION, RedDotConfig.LEGION_SHOP, true);
  const { closed } = watchViews();
  join("");
  expect({
    packets: LegionRedPacketPto.hasRedPacket(),
    help: LegionHelpPto.hesHelpInfo(),
    isRed: isRedDot(RedDotConfig.LEGION),
  }).toEqual({ packets: false, help: false, isRed: false });
  // As many as `MEMBERS_ONLY` has entries; a screen added there changes this number.
  expect(closed).toHaveLength(11);
  expect(closed).not.toContain("LegionMissionView");
});

test("calls for help end one after the other", async () => {
  const { passTo } = await openLegion();
  // The later end stands first, so the result must not lean on the order of the list.
  LegionHelpPto.rpc_client_legion_help_info([
    { uid: 3, endTime: 1020 },
    { uid: 2, endTime: 1010 },
  ]);
  // A call is over at its very end time: at 1010 that of player 2 no longer counts, while player
  // 3's lasts until 1020.
  passTo(1010);
  expect([LegionHelpPto.needHelp(2), LegionHelpPto.needHelp(3)]).toEqual([false, true]);
  passTo(1020);
  expect(isRedDot(RedDotConfig.LEGION_HELP)).toBe(false);
});

// The answers come from privileges in the table rows, not from the numbers of the enum. An
// operation whose row names no position is refused to everybody, the leader included.
test.each([
  [Deputy, Legion_Op.KickOut, true],
  [Deputy, Legion_Op.Edit, true],
  [Deputy, Legion_Op.Agree, false],
  [Member, Legion_Op.Edit, false],
  [Leader, Legion_Op.Leave, true],
  [Leader, Legion_Op.AddExp, false],
  [Leader, Legion_Op.Apply, false],
])("position %i may do operation %i: %s", async (pos, op, may) => {
  await openLegion();
  expect(LegionPto.checkPosPrivilege(pos, op)).toBe(may);
});

// At 30 the third score is reached, and claiming it puts the dot out. At 59 the 45 is still
// unclaimed; at 60, with 45 claimed, only the gift is left.
test.each([
  [30, [10, 20], true, false],
  [30, [10, 20, 30], false, false],
  [59, [10, 20, 30], true, false],
  [60, [10, 20, 30, 45], false, true],
])("activity %i with %j claimed: score dot %s, gift dot %s", async (active, claimed, score, gift) => {
  await openLegion();
  join("a");
  LegionActivityPto.rpc_client_legion_active_info(0, active);
  LegionActivityPto.rpc_client_legion_active_drawed(claimed);
  expect(isRedDot(RedDotConfig.LEGION_MISSION_SCORE)).toBe(score);
  expect(isRedDot(RedDotConfig.LEGION_MISSION_GIFT)).toBe(gift);
});

/**
 * Shared by two tests; the handler stores a copy, so the member count written later does not reach
 * this object.
 */
const detail = { name: "", icon: "", intro: "", lv: 1, exp: 0, totalMember: 1, joinForce: [0, 0] };

test("an announcement is no longer than the game lets leaders write", async () => {
  await openLegion();
  join("a");
  LegionPto.rpc_client_legion_detail("a", { ...detail, intro: "集合".repeat(5000) });
  // Of 10,000 characters 50 remain; the limit is worked out from `maxIntroLen`.
  expect(LegionPto.detailInfo?.intro).toBe("集合".repeat(25));
});

test("what is known of one legion never stands for another", async () => {
  await openLegion();
  join("a");
  LegionPto.rpc_client_legion_detail("a", detail);
  LegionPto.rpc_client_legion_member("a", []);
  LegionPto.rpc_client_legion_member("b", [
    { uid: 2, name: "", avatar: "", grade: 1, force: [0, 5], position: 1, offlineTime: 0 },
  ]);
  // Zeros mean a known, empty list; an unknown one would give −1 twice, and the list of "b" a
  // count of 1.
  expect(LegionPto.getMembersCntAndForce()).toEqual([0, 0]);
  // The record said 1; the member list that came after it set the count to its own length.
  expect(LegionPto.detailInfo?.totalMember).toBe(0);
  join("b");
  expect({ members: LegionPto.memberList, details: LegionPto.detailInfo }).toEqual({
    members: undefined,
    details: undefined,
  });
});
