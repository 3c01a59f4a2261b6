/*
 * Plays the server and the player against the real hub and comparison views, on a clock that the
 * tests move by hand. Server messages are called directly on the Pto classes, buttons are pressed
 * by name, and the requests that go out are collected in `sent`. The Pto classes keep their state
 * in statics, so the setup before each test has to clear what the last one left. Most tests then
 * follow one path: a draw, its answer, the end of the spin, and a decision about the talent.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { prefab } from "@/engine/layout";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { confirmDialog } from "@/foundation/dialog/confirmDialog";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { openView } from "@/foundation/view/habits";
import { loseConnection, openEmptyScene, pass, press, settle, wordsOf } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { holdOnly } from "@/home/items/testing";
import { GameConst } from "@/startup/config/GameConst";
import { hearRequests } from "@/startup/rpc/testing";
import hubLayout from "../../../assets/res/prefab/talent/general_talent_view.prefab";
import compareLayout from "../../../assets/res/prefab/talent/talent_vs_view.prefab";
import { expectAfter } from "../testing";
import { weightsOf } from "./odds";
import { skillValues } from "./TalentBuffItem";
import { TalentDrawsPto } from "./TalentDrawsPto";
import { OpenTalentState, TalentPage, TalentPto } from "./TalentPto";
import { TalentSettingPto } from "./TalentSettingPto";

const STONE = 103001;
const { TALENT, TALENT_VS, SURE_TIP } = ViewConfig;

/**
 * Each request is its name followed by its arguments, such as ["talent_draw", 1].
 */
let sent: unknown[][];
let tips: string[];

const talent = (tid: string, qua = 2) => ({ tid, tfTmpId: 250001, qua, lv: 12, props: [] });
/**
 * The setup makes the first call of a connection, which only stores the setting. A further call
 * within a test therefore starts the automatic drawing.
 */
const setting = (qua = 2, extra = "") =>
  TalentSettingPto.rpc_client_talent_setting_info({ qua, amount: 2, extra });
const hasEnded = () => TalentDrawsPto.state === OpenTalentState.END;

/** The server answers a draw with talents of these forces, all for the slot of one whose force is 50. */
function bring(...forces: number[]) {
  // The talents come first, because the draws name them only by `openId`. The second argument of
  // the last message is the result: 1 here, while the test of a refusal sends 2.
  TalentPto.rpc_client_talent_list(forces.map((force) => talent(`t${force}`)));
  TalentDrawsPto.rpc_client_talent_draw_info(
    forces.map((force, i) => ({
      index: i + 1,
      openId: `t${force}`,
      swapId: "",
      fmtForce: [0, 50],
      swapForce: [0, force],
    })),
  );
  TalentDrawsPto.rpc_client_talent_draw(forces.length, 1);
}

/**
 * Lets one round of the rings pass, and then whatever opens after it.
 */
async function spinOut() {
  pass(1.1);
  await settle();
}

beforeEach(async () => {
  tips = await openEmptyScene({
    [TALENT.path]: hubLayout,
    [TALENT_VS.path]: compareLayout,
    [SURE_TIP.path]: prefab(() => confirmDialog("sure_tip_view")),
  });
  TalentDrawsPto.rpc_client_talent_draw_info([]);
  // Forgets the setting and any pending request of the test before, so that `setting()` below
  // counts as the first of a new connection.
  loseConnection();
  sent = hearRequests();
  holdOnly({ [STONE]: 9 });
  TalentPto.rpc_client_talent_list([talent("worn", 5), talent("second", 4), talent("third", 7)]);
  TalentPto.rpc_client_talent_formation([
    { fightType: 1, tids: ["worn", "second", "third"] },
    { fightType: 2, tids: ["worn", "", "third"] },
  ]);
  setting();
  await openView(TALENT, TalentPage.DRAW);
  await settle();
});

// The setup asks for the draw page, and the single tip is what the player gets for that.
test("the hub falls back to the talents while the tactics are locked", () => {
  expect({ isInTalent: ViewManager.Instance.checkIsInTalent(), tips: tips.length }).toEqual({
    isInTalent: true,
    tips: 1,
  });
});

// The scores run from 0 to 10000, and the weights of each must add up to 10000. The fourth quality
// has its last chance at 2500 and none at 2501. For the skill, fight type 1 wears qualities 5, 4
// and 7, so the lowest is 4; type 2 has an empty slot and type 3 no formation, so both give 0.
test("every potential has odds that add up, and the skill follows the three talents", () => {
  const odds = (score: number) => weightsOf(TalentPto.getTalentQua(score));
  const scores = Array.from({ length: 10_001 }, (_, score) => score);
  expect(scores.filter((score) => odds(score).reduce((sum, one) => sum + one) !== 10_000)).toEqual([]);
  expect([odds(790), odds(2500)[3], odds(2501)[3]]).toEqual([[0, 0, 0, 4500, 4374, 920, 127, 58, 21], 1, 0]);
  expect(TalentPto.getTalentQua(10_001)).toBeUndefined();
  expect([1, 2, 3].map(TalentPto.getBuffNum)).toEqual([4, 0, 0]);
  expect([skillValues([24, 10], 30), skillValues([24, 170], 0)]).toEqual([
    [24, 3],
    [24, 1.7],
  ]);
});

// The answer comes after 2.5, in the middle of the third round. The end is expected 0.8 later, at
// 3.3, which is three rounds of 1.1. The empty swap at the bottom settles the drawn talent, since
// the next press would otherwise open the comparison.
test("two taps buy one draw, which spins whole rounds until its own answer", () => {
  for (let draw = 1; draw <= 2; draw++) {
    press("btnDraw");
    pass(0.1);
    press("btnDraw");
    pass(2.4);
    bring(60);
    expectAfter(0.8, hasEnded);
    expect(sent).toHaveLength(draw);
    TalentDrawsPto.rpc_client_talent_swap({ ...TalentDrawsPto.retInfo[0], swapId: "" });
  }
});

test.each([
  [false, []],
  [true, [["talent_draw", 1]]],
])("potential stones hold up a draw with a question, but not a guide's (%s)", async (isGuided, requests) => {
  RedDotManager.Instance.setRedPointCnt(RedDotConfig.TALENT_LEVEL, 1);
  GameConst.IS_SYS_GUIDING = isGuided;
  press("btnDraw");
  await settle();
  // Both globals go back before the assertion, so that a failure here does not spread to the tests
  // below.
  GameConst.IS_SYS_GUIDING = false;
  RedDotManager.Instance.setRedPointCnt(RedDotConfig.TALENT_LEVEL, 0);
  expect({ asks: ViewManager.Instance.isOpen(SURE_TIP), sent }).toEqual({ asks: !isGuided, sent: requests });
});

// The second setting sends the first draw by itself, even though its extra text cannot be parsed.
// The second request comes from the button, which shows that the refusal has left the way free.
test("a refusal ends the automatic draw", () => {
  setting(2, "no JSON");
  TalentDrawsPto.rpc_client_talent_draw(1, 2);
  press("btnDraw");
  expect({ sent, isRepeat: TalentSettingPto.isRepeat }).toEqual({
    sent: [
      ["talent_draw", 1],
      ["talent_draw", 1],
    ],
    isRepeat: false,
  });
});

// The worn force is 50. Forces 50 and 40 are both sold, since an equal one is no gain. Of 40 and
// 51 only the first is sold, by its index 1, and the second is left for the player.
test("the automatic draw sells what is no stronger and pauses at what is", async () => {
  setting(2, '{"zl":["1"],"dz":["1"]}');
  bring(50, 40);
  expectAfter(1.2, () => sent.at(-1)?.[0] === "talent_sell");
  expect(sent.at(-1)).toEqual(["talent_sell", [1, 2]]);
  TalentDrawsPto.rpc_client_talent_sell([1, 2], 1);
  press("btnDraw");
  expectAfter(1.3, () => sent.at(-1)?.[0] === "talent_draw");
  expect(sent.at(-1)).toEqual(["talent_draw", 2]);
  bring(40, 51);
  await spinOut();
  expect({ last: sent.at(-1), isEnough: TalentSettingPto.isEought, force: wordsOf("warNum") }).toEqual({
    last: ["talent_sell", [1]],
    isEnough: true,
    force: "51",
  });
});

// Quality 9 would reject both talents, so the automatic drawing is stopped before the rings rest.
// The talent of force 70 has index 2, and that index must be in the one swap that two presses
// send.
test("the comparison acts on the talent that it shows, once", async () => {
  setting(9);
  bring(60, 70);
  press("btnCloseSeting");
  await spinOut();
  expect(wordsOf("warNum")).toBe("70");
  press("btnChange");
  press("btnChange");
  expect(sent.slice(1)).toEqual([["talent_swap", 2]]);
});

test("a confirmed sale may close the comparison before the question has gone", async () => {
  const errors = vi.spyOn(console, "error");
  press("btnDraw");
  bring(60);
  await spinOut();
  press("btnOut");
  await settle();
  press("btnSure");
  // The answer arrives before anything could settle, so the comparison closes while the question
  // is still on its way out.
  TalentDrawsPto.rpc_client_talent_sell([1], 1);
  await settle();
  const open = [TALENT_VS, SURE_TIP].filter((entry) => ViewManager.Instance.isOpen(entry));
  expect({ last: sent.at(-1), open, errors: errors.mock.calls }).toEqual({
    last: ["talent_sell", [1]],
    open: [],
    errors: [],
  });
});

test("the question about a sale goes with the comparison when the connection is lost", async () => {
  press("btnDraw");
  bring(60);
  await spinOut();
  press("btnOut");
  await settle();
  const asks = () => ViewManager.Instance.isOpen(SURE_TIP);
  expect(asks()).toBe(true);
  loseConnection();
  await settle();
  expect(asks()).toBe(false);
});

// Force 40 is below the worn 50, so the sale goes out without a question. The drawn talent
// outlasts the lost connection, so the next press on the draw button opens the comparison again
// and sends no second draw.
test("a talent whose sale was lost with the connection can be compared again", async () => {
  press("btnDraw");
  bring(40);
  await spinOut();
  press("btnOut");
  loseConnection();
  setting();
  await settle();
  press("btnDraw");
  await settle();
  press("btnOut");
  expect(sent).toEqual([
    ["talent_draw", 1],
    ["talent_sell", [1]],
    ["talent_sell", [1]],
  ]);
});
