/*
 * Plays the server's part against the generals' modules: tests hand records and replies straight
 * to the `rpc_client_` methods, then read red dots, opened views or emitted events. Those modules
 * keep their state in static fields, so each test starts from an empty scene and an empty bag and
 * sets the generals it needs through `own`. Items go in before the step under test, because costs
 * and dots are worked out from what is held at that moment.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Component } from "@/engine/Component";
import { engine } from "@/engine/Engine";
import { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import type { SureTipParams } from "@/foundation/dialog/SureTipView";
import { isRedDot } from "@/foundation/service/light";
import { hear, openEmptyScene, unlockAll } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { holdOnly } from "@/home/items/testing";
import { hearRequests } from "@/startup/rpc/testing";
import { GameForcePto } from "./GameForcePto";
import { GeneralDots } from "./GeneralDots";
import { GeneralFramePto } from "./GeneralFramePto";
import { GeneralLookupPto } from "./GeneralLookupPto";
import { GeneralPto } from "./GeneralPto";
import { GeneralTables } from "./GeneralTables";
import { unlockText } from "./skills";
import { generalOf, own } from "./testing";

/** Purple with 80 fragments to the first star, and red with 20. */
const XU_CHU = 201001;
const ZHANG_FEI = 201012;
const UNIVERSAL = 103011;

/**
 * The star-up test adds "sent" to this same list, so one comparison covers both sending and
 * refusing.
 */
let tips: string[];
beforeEach(async () => {
  tips = await openEmptyScene();
  // `updateRed` returns early while its feature is locked, which would leave the head-frame dot
  // untouched.
  unlockAll();
  // No fragments are left that could pay for a star.
  holdOnly({});
});

test("roster and team ask for the player while fragments pay for the next star", () => {
  const dots = () => ({
    roster: isRedDot(RedDotConfig.GENERAL_BAG),
    team: isRedDot(GeneralDots.getGeneralStarKey(1)),
  });
  // One fragment short of 80: universal ones do not make up for a purple general's, so even 500
  // light nothing.
  holdOnly({ 211001: 79, [UNIVERSAL]: 500 });
  own([generalOf(XU_CHU)]);
  expect(dots()).toEqual({ roster: false, team: false });
  holdOnly({ 211001: 80 });
  expect(dots()).toEqual({ roster: true, team: true });
  // A place without `gid` counts as free, so the team's dot goes out while the roster still holds
  // the general.
  GeneralPto.rpc_client_general_single_formation_info(1, { ...generalOf(0), gid: "" });
  expect(dots()).toEqual({ roster: true, team: false });
  holdOnly({ 211001: 99_999 });
  // Star 50 is the highest and its next star costs infinitely many fragments, so no stock can
  // light a dot.
  GeneralPto.rpc_client_general_update(generalOf(XU_CHU, 50));
  expect(dots()).toEqual({ roster: false, team: false });
});

// The red general's first star costs 20: 3 + 17 just suffices and asks, while 5 + 10 = 15 is
// refused.
test.each([
  [ZHANG_FEI, 0, 20, 0, "sent"],
  [ZHANG_FEI, 0, 3, 17, "是否使用3个张飞碎片和17个万能碎片进行升星？"],
  [ZHANG_FEI, 0, 0, 25, "是否使用20个万能碎片进行升星？"],
  [ZHANG_FEI, 0, 5, 10, "张飞碎片不足,无法升星"],
  [ZHANG_FEI, 50, 9999, 9999, "张飞碎片不足,无法升星"],
  [XU_CHU, 0, 79, 9999, "许褚碎片不足,无法升星"],
])(
  "star-up of %i at star %i with %i own and %i universal fragments: %s",
  (id, star, held, universal, outcome) => {
    const send = vi
      .spyOn(GeneralPto, "rpc_server_general_up_star")
      .mockImplementation(() => tips.push("sent") > 0);
    const show = vi.spyOn(ViewManager.Instance, "showView").mockResolvedValue(engine.scene);
    holdOnly({ [id + 10_000]: held, [UNIVERSAL]: universal });
    own([generalOf(id, star)]);
    GeneralPto.generalStarUp(`g${id}`);
    const question = show.mock.lastCall?.[1] as SureTipParams | undefined;
    // When a question is shown, neither a tip nor a request may have come along with it.
    expect(question ? [question.text, ...tips] : tips).toEqual([outcome]);
    question?.sureFun?.();
    // The star arrives between two confirmations: `ask` finds star + 1 where it expects the old
    // star, so the second one sends nothing.
    own([generalOf(id, star + 1)]);
    question?.sureFun?.();
    if (question) expect(send.mock.calls).toEqual([[`g${id}`]]);
    expect(question?.renewal?.ask()).toBeUndefined();
  },
);

test("only the card of the general who was chosen last opens, and once however often he was tapped", () => {
  hearRequests();
  const show = vi.spyOn(ViewManager.Instance, "showView").mockResolvedValue(engine.scene);
  const chosen = [201001, 201002, 201002];
  for (const id of chosen) GeneralLookupPto.showPreview(id, 0, 1);
  // The first answer finds 201002 awaited instead of 201001 and is dropped; the second opens the
  // card and resets `awaitedCard` to 0, so the third matches nothing.
  for (const id of chosen) GeneralLookupPto.rpc_client_general_property_custom(id, [0, 1], { extra: "{}" });
  expect(show.mock.calls).toEqual([
    [ViewConfig.GENERAL_DESC, expect.objectContaining({ gen: expect.objectContaining({ gTmpId: 201002 }) })],
  ]);
});

test("each look-up gets its own answer; none reaches a screen that is gone, and a lost one shifts nothing", () => {
  hearRequests();
  const seen: unknown[] = [];
  const screen = engine.scene.addChild(new Node("screen")).addComponent(class extends Component {});
  // The callback's `gTmpId` comes from the request and its force from the answer, so each pair
  // shows which look-up got which answer.
  const look = (id: number, owner?: Component) =>
    GeneralLookupPto.lookGenInfo(id, 5, 60, ({ gTmpId, force }) => seen.push([gTmpId, force[1]]), owner);
  const answer = (id: number, force: number) =>
    GeneralLookupPto.rpc_client_general_property_custom(id, [0, force], { extra: "{}" });
  for (const id of [201001, 201002, 201003, 201004]) look(id);
  look(201005, screen);
  screen.node.destroy();
  answer(0, 1);
  answer(0, 2);
  // 201003 never gets an answer, and force 4 must still land at 201004.
  answer(201004, 4);
  answer(201005, 5);
  expect(seen).toEqual([
    [201001, 1],
    [201002, 2],
    [201004, 4],
  ]);
});

test("the newcomer decides whether a better general waits", () => {
  own([generalOf(202001)]);
  GeneralPto.rpc_client_general_add([generalOf(202005)]);
  expect(isRedDot(GeneralDots.getGeneralChangeKey(2))).toBe(true);
  // 202005 stays in the roster, yet the dot goes out: the last newcomer alone settles it.
  GeneralPto.rpc_client_general_add([generalOf(202002)]);
  expect(isRedDot(GeneralDots.getGeneralChangeKey(2))).toBe(false);
});

test("camps are counted in the team alone", () => {
  own([generalOf(201001), generalOf(202001), generalOf(203010)], [generalOf(203003)]);
  // The counts add up to 3, so 203003, which is owned but has no place in the team, is left out.
  expect(GeneralPto.getBuffInfo()).toEqual([2, 1, 0, 0]);
});

test("buffs say which star unlocks them", () => {
  // The keys join template and skill id; the first skill is never locked and gives −1.
  const stars = ["jn201001", "TP1001", "TP1002", "TP1003"].map(
    (id) => GeneralTables.getSkillInfo(XU_CHU + id)?.lockNum,
  );
  expect(stars).toEqual([-1, 1, 2, 3]);
  // White ends at its fifth star, so star 6 reads as green 1; star 0 is named without a number.
  expect([0, 2, 5, 6].map(unlockText)).toEqual([
    "武将白色星解锁",
    "武将白色2星解锁",
    "武将白色5星解锁",
    "武将绿色1星解锁",
  ]);
});

test("a newly earned head frame asks for the player until it has been looked at", () => {
  const dot = () => isRedDot(GeneralDots.getGeneralStyleKey(1));
  own([generalOf(XU_CHU, 9)]);
  expect(dot()).toBe(false);
  // The team's slot is not sent again: `updateRed` takes only the `gid` from it and reads the star
  // from the roster.
  GeneralPto.rpc_client_general_update(generalOf(XU_CHU, 10));
  expect(dot()).toBe(true);
  GeneralFramePto.markSeen(generalOf(XU_CHU, 10));
  expect(dot()).toBe(false);
});

test("only a gain after the first force is announced", () => {
  const heard = hear(EventConfig.GEN_FORCE_UP);
  // The first message only sets the base and the fall to 10 is silent; the gain is 1210 − 10 =
  // 1200, counted from the last force and not from the earlier 20.
  for (const second of [20, 10, 1210]) GameForcePto.rpc_client_game_force([0, 0], [10, second, 10, 10]);
  expect(heard.mock.calls).toEqual([[[0, 1200, 0, 0].map((deltaForce) => ({ deltaForce }))]]);
});
