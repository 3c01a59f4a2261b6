/*
 * Plays the server's part by calling the client handlers directly, then checks costs, red dots,
 * shelves, the summary and the words on screen. `TreasureMainPto` keeps its treasures between
 * calls, so the setup reopens the scene and clears the list before a test begins. Tests with views
 * wait with `settle` before they read or press anything.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { engine } from "@/engine/Engine";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager, type EventWith } from "@/foundation/service/EventManager";
import { isRedDot } from "@/foundation/service/light";
import { openView } from "@/foundation/view/habits";
import { allWordsOf, openEmptyScene, press, settle, wordsOf } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { holdOnly } from "@/home/items/testing";
import { hearRequests } from "@/startup/rpc/testing";
import infoLayout from "../../../assets/res/prefab/treasure/treasure_info_view.prefab";
import resultLayout from "../../../assets/res/prefab/treasure/treasure_result_view.prefab";
import { nameOf, shelvesOf, summarise } from "./rules";
import { TreasureMainPto as Pto } from "./TreasureMainPto";

// Only `openLock` is replaced; the module's other exports stay real. No test here depends on how
// far a player has come.
vi.mock("@/foundation/unlock/UnlockRules", async (real) => ({
  ...(await real<object>()),
  openLock: () => "",
}));

const { TREASURE_INFO_VIEW, TREASURE_RESULT } = ViewConfig;
const treasure = (tid: number, star: number) => ({ tid, star, grade: 0, force: [0, 100] });

/** The player's items change to these. */
function change(event: EventWith<[itemIds: number[]]>, items: Record<number, number>) {
  // The event carries item ids without amounts, so the new holdings must be in place before
  // listeners hear of it.
  holdOnly(items);
  EventManager.Instance.emit(event, Object.keys(items).map(Number));
}

beforeEach(async () => {
  await openEmptyScene({ [TREASURE_INFO_VIEW.path]: infoLayout, [TREASURE_RESULT.path]: resultLayout });
  hearRequests();
  Pto.rpc_client_treasure_all_info([]);
});

test("stars raise the attributes from the second one on, and cost more by the ten", () => {
  // Stars 0 and 1 both give 100. Leaving star 1 adds 28 percent points, hence 128 at star 2, and
  // at star 50 the value is 19 times the first.
  expect([0, 1, 2, 50].map((star) => Pto.getTreasureSpAttr(220101, star)[101])).toEqual([
    100, 100, 128, 1900,
  ]);
  // The player does not own 220103 yet: there is no cost for a next star, but the whole way to the
  // top can already be told.
  expect({ next: Pto.getStarCost(220103), toMax: Pto.getToMaxCost(220103) }).toEqual({
    next: undefined,
    toMax: 2030,
  });
  // The cost depends on the stored star, so a record goes in before each question. Star 9 still
  // costs 20, star 10 costs 30, and the last star gives 0, not undefined.
  const costs = [9, 10, 50].map((star) => {
    Pto.rpc_client_treasure_info(treasure(220103, star));
    return Pto.getStarCost(220103);
  });
  expect(costs).toEqual([20, 30, 0]);
});

test("dots follow fragments and stones, and lead the shelves", () => {
  Pto.rpc_client_treasure_all_info([treasure(220201, 50)]);
  change(EventConfig.ITEM_INCREASE, { 105101: 30, 105102: 30, 105109: 999, 105007: 4 });
  // A dot ranks 1000 and ownership 100, plus the quality. The owned 220201 comes third because at
  // star 50 it has no dot; with one it would rank above 1100 and lead.
  expect(shelvesOf(1)[0]).toEqual([220102, 220101, 220201]);
  // Three stand in a row, so eight rows mean 22 to 24 treasures.
  expect(shelvesOf(1)).toHaveLength(8);
  expect(isRedDot(RedDotConfig.TREASURE_RECRUIT_COMMON)).toBe(true);
  expect(isRedDot(RedDotConfig.TREASURE_RECRUIT_ADVANCE)).toBe(false);
  // One fragment fewer than 30 puts out the dot of 220101, while 220102 with exactly 30 keeps its
  // own.
  change(EventConfig.ITEM_REDUCE, { 105101: 29, 105102: 30 });
  expect([220101, 220102, 220201].filter((id) => isRedDot(Pto.getTreasureKey(id)))).toEqual([220102]);
});

test("a dot goes out whose fragments were spent during an outage", () => {
  change(EventConfig.ITEM_INCREASE, { 105101: 30 });
  expect(isRedDot(Pto.getTreasureKey(220101))).toBe(true);
  // No item event follows this change, so the dot can only go out through the new list and the
  // reconnection.
  holdOnly({});
  Pto.rpc_client_treasure_all_info([treasure(220101, 0)]);
  EventManager.Instance.emit(EventConfig.GAME_RECONNECT);
  expect(isRedDot(Pto.getTreasureKey(220101))).toBe(false);
});

test("the summary adds what treasures of a type share, each at its own star, in the table's order", () => {
  // The treasure of type 3 is passed first but comes out last, because an object lists its integer
  // keys in ascending order. The other two share an attribute: 40 × 1.28 at star 2 plus 40 at star
  // 0 makes 91.2, so stars are applied before adding.
  const [shields, ...others] = summarise([treasure(220105, 0), treasure(220101, 2), treasure(220102, 0)]);
  expect(others.map(({ type }) => type)).toEqual([3]);
  expect({ name: nameOf(shields.list[0].key), value: shields.list[0].value }).toEqual({
    name: "攻击加成",
    value: 40 * 1.28 + 40,
  });
});

test("a composed treasure goes on to its stars; a refusal shows nothing", async () => {
  const sent = hearRequests();
  holdOnly({ 105104: 30 });
  openView(TREASURE_INFO_VIEW, 220104);
  await settle();
  press("btnUp");
  // Result 0 is a refusal: the price remains the 30 fragments for composing.
  Pto.rpc_client_treasure_compose(220104, 0);
  await settle();
  expect({ price: wordsOf("price"), showsResult: ViewManager.Instance.isOpen(TREASURE_RESULT) }).toEqual({
    price: "30",
    showsResult: false,
  });

  Pto.rpc_client_treasure_info(treasure(220104, 0));
  Pto.rpc_client_treasure_compose(220104, 1);
  await settle();
  expect({ price: wordsOf("price"), showsResult: ViewManager.Instance.isOpen(TREASURE_RESULT) }).toEqual({
    price: "20",
    showsResult: true,
  });
  ViewManager.Instance.closeView(TREASURE_RESULT);
  await settle();
  press("btnUp");
  // The same button sends both requests: it composes while the treasure is missing and raises a
  // star once its record has come.
  expect(sent).toEqual([
    ["treasure_compose", 220104],
    ["treasure_up_star", 220104],
  ]);

  // After star 50 there is nothing to rise to, so the button and the preview must both vanish.
  Pto.rpc_client_treasure_info(treasure(220104, 50));
  Pto.rpc_client_treasure_upgrade(220104, 1);
  expect({ canRise: engine.scene.seek("btnUp")!.active, next: wordsOf("lblNext") }).toEqual({
    canRise: false,
    next: "",
  });
});

test("a new star shows wherever the treasure is open, also when its record comes after the answer", async () => {
  Pto.rpc_client_treasure_info(treasure(220104, 4));
  openView(TREASURE_INFO_VIEW, 220104);
  await settle();
  // Here the answer overtakes the record, which still says star 4. Both labels must therefore
  // follow the later record too.
  Pto.rpc_client_treasure_up_star(220104, 1);
  await settle();
  Pto.rpc_client_treasure_info(treasure(220104, 5));
  await settle();
  expect(allWordsOf("lblStage")).toEqual(["5阶", "5阶"]);
});
