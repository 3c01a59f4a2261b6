/*
 * Plays through the defence editor as a player would, with fingers on the grid and presses on
 * buttons, while the tests speak for the server by calling the rpc_client methods of DefensePto.
 * Each test opens the editor on a layout, acts, and then checks things such as the requests sent,
 * the tips, the counters or whether layer.isEditor still reports unsaved changes. Many of them are
 * about timing: answers that come late, that belong to an older request, or that are lost with the
 * connection. The variables tips, sent and question start afresh before each test, and layer is
 * replaced whenever the editor is opened.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { General } from "@/battle/map/General";
import { MapUtil } from "@/battle/map/MapUtil";
import { engine } from "@/engine/Engine";
import { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { type SureTipParams, SureTipView } from "@/foundation/dialog/SureTipView";
import { EventManager } from "@/foundation/service/EventManager";
import { openView } from "@/foundation/view/habits";
import { placeholder } from "@/foundation/view/placeholder";
import { allWordsOf, loseConnection, pass, press, shown, touchDown } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { GeneralPto } from "@/generals/GeneralPto";
import { GameConst } from "@/startup/config/GameConst";
import { passOverRequests } from "@/startup/rpc/testing";
import layout from "../../../assets/res/prefab/editor/defence_format_view.prefab";
import type { DefenseEntry } from "../protocol";
import { openCamp, ownBuildings } from "../testing";
import { DefenceObjectLayer } from "./DefenceObjectLayer";
import { DefensePto } from "./DefensePto";

let tips: string[];
let sent: unknown[][];
let question: SureTipParams | undefined;
let layer: DefenceObjectLayer;

const entry = (bid: number, tmpId: number, col: number, row: number): DefenseEntry => ({
  bid,
  tmpId,
  pos: [col, row],
  extraInfo: "",
});
const camp = entry(1, 1001, 9, 32);

/**
 * Makes the team one general with this template. The tests take hold of him at [6, 19], and a
 * saved layout names him entry(-1, -1, col, row), without his gid or gTmpId. Calling it again
 * replaces the team, but an open editor takes that up through onShowView.
 */
function field(gTmpId: number) {
  const general = { gid: "a", gTmpId, name: "", grade: 1, star: 0, headSkinId: 0, force: [0, 1] };
  vi.spyOn(GeneralPto, "teamGenerals", "get").mockReturnValue([general]);
}

async function open(...entries: DefenseEntry[]) {
  // The layout has to be known before the view opens, as the editor starts from it.
  DefensePto.rpc_client_defense_info(entries);
  const view = await openView(ViewConfig.DEFENCE_FORMAT_EDITOR);
  layer = view.getComponentInChildren(DefenceObjectLayer)!;
  pass(0.5);
}

async function reopen() {
  ViewManager.Instance.closeView(ViewConfig.DEFENCE_FORMAT_EDITOR);
  await open(camp);
}

/** One finger over these [col, row], which may lie between tiles. */
function stroke(...tiles: number[][]) {
  // rowCol2xy takes the row first, the reverse of the pairs used here. With a single tile the
  // finger goes down and up on the same point, which is a tap.
  const points = tiles.map(([col, row]) => layer.node.toWorld(MapUtil.rowCol2xy(row, col)));
  touchDown(points[0]);
  for (const point of points.slice(1)) engine.touches.move(1, point);
  engine.touches.end(1, points.at(-1)!);
}

/**
 * Presses save, agrees to the question if there is one, and returns the layout in the last
 * request. If the press sends nothing, that is the layout of an earlier request, or undefined when
 * there was none.
 */
function save() {
  press("btnSave");
  question?.sureFun?.();
  return sent.at(-1)?.[1];
}

/** The connection is lost and comes back, and with it this layout, or the one that the client knows. */
function reconnect(saved = [...DefensePto.getDefenseData()]) {
  // The default is worked out at the call, before the connection goes, and is a new array with the
  // same entries.
  loseConnection();
  DefensePto.rpc_client_defense_info(saved);
  EventManager.Instance.emit(EventConfig.GAME_RECONNECT);
}

/**
 * Walls first, then towers, as the labels write them: ["24", "2"] when only the camp stands.
 */
const left = () => [...allWordsOf("lblWallLeft"), ...allWordsOf("lblDefenceLeft")];

beforeEach(async () => {
  ({ tips, sent } = await openCamp({
    "prefab/editor/defence_format_view": layout,
    [ViewConfig.SURE_TIP.path]: placeholder(ViewConfig.SURE_TIP),
  }));
  question = undefined;
  // Only records the question. A test agrees by calling sureFun itself, or leaves it open by doing
  // nothing.
  vi.spyOn(SureTipView, "openSureTip").mockImplementation((params) => {
    question = params;
  });
  ownBuildings({ 1000: 5, 1001: 11, 1002: 5 });
  field(201001);
});

test("a drag moves by whole tiles, keeps what is left over, stops at the edge and makes no node", async () => {
  await open(camp, entry(2, 1002, 18, 25));
  const nodes = Node.count;
  // 1.5 tiles to the right and 0.5 back make one tile in all, and the piece must end exactly
  // there.
  stroke([18, 25], [19.5, 25], [19, 25]);
  expect(layer.getBuildingNode(1002)?.node.x).toBe(20 * 30);
  // The refused step is remembered: the way back begins with undoing it.
  stroke([19, 25], [20, 25], [21, 25], [20, 25]);
  expect(Node.count).toBe(nodes);
  // Beyond the area, and up while it is there.
  stroke([20, 25], [16, 25], [30, 27]);
  // The finger ends ten columns and two rows from where it began, but the tower stops at column 20
  // while still following to row 27.
  expect(save()).toContainEqual(entry(2, 1002, 20, 27));
  // Neither dragging nor an unanswered save may write into the layout that DefensePto holds.
  expect(DefensePto.getDefenseData()[1].pos).toEqual([18, 25]);
});

test("nothing goes on while the lifted piece does not fit", async () => {
  await open(camp, entry(2, 1002, 6, 32));
  // Three tiles to the right put the tower on the camp's place at [9, 32]. The tap on free ground
  // and the three presses then make the four tips, and nothing is sent or asked.
  stroke([6, 32], [9, 32]);
  stroke([1, 25]);
  for (const name of ["btnSave", "btnTry", "btnClose"]) press(name);
  expect({ tips, sent, question }).toEqual({
    tips: Array(4).fill("请先正确放置当前编辑节点"),
    sent: [],
    question: undefined,
  });
});

test("a quick finger draws every wall that it crosses, up to the allowance", async () => {
  await open(camp);
  press("place_building_item", 0);
  // The way crosses 22 tiles along row 28 and 6 more up column 21, 28 in all, of which only 24 may
  // become walls.
  stroke([0, 28], [21, 28], [21, 22]);
  expect(left()).toEqual(["0", "2"]);
  // The last wall has used up the allowance and so ended the drawing. This press therefore tries
  // to start anew and brings the tip; had drawing still been on, it would just have stopped it.
  press("place_building_item", 0);
  stroke([2, 30]);
  expect(tips).toEqual(["已达到可设置的数量上限"]);
  // 1 is the camp and 24 are the walls.
  expect(save()).toHaveLength(1 + 4 + 24);
});

test("walls follow the finger that moves, also when a thumb comes meanwhile, and when it lies on a wall", async () => {
  await open(camp);
  press("place_building_item", 0);
  const at = (col: number, row: number) => layer.node.toWorld(MapUtil.rowCol2xy(row, col));
  touchDown(at(0, 28));
  engine.touches.begin(2, at(0, 30));
  engine.touches.move(1, at(5, 28));
  engine.touches.end(1, at(5, 28));
  // 24 less 17 is 7: six walls from column 0 to 5, and one where the second finger came down at
  // [0, 30].
  expect(left()[0]).toBe("17");
  engine.touches.end(2, at(0, 30));
  // The second finger now rests on the wall it made before. It must not keep the first from
  // drawing columns 7 to 12, six more walls, which takes 17 down to 11.
  engine.touches.begin(2, at(0, 30));
  stroke([7, 28], [12, 28]);
  engine.touches.end(2, at(0, 30));
  expect(left()[0]).toBe("11");
});

test("a tower counts from when it is in the hand until it is removed, and not when there is no room for it", async () => {
  await open(camp);
  press("place_building_item", 1);
  expect(left()).toEqual(["24", "1"]);
  press("btnRemove");
  // Adding a tower and removing it again leaves the layout equal to the saved one, so there is
  // nothing to send.
  press("btnSave");
  expect({ left: left(), tips, sent }).toEqual({ left: ["24", "2"], tips: ["无更新"], sent: [] });

  // 11 by 11 walls on every second column from 1 to 21 and every second row from 15 to 35; number
  // 12, for example, stands at [3, 17]. The gaps are one tile wide and leave no place for a tower.
  const lattice = Array.from({ length: 121 }, (_, i) =>
    entry(i + 1, 1000, 1 + 2 * (i % 11), 15 + 2 * Math.floor(i / 11)),
  );
  // Without generals nobody but the walls stands on the field.
  vi.spyOn(GeneralPto, "teamGenerals", "get").mockReturnValue([]);
  layer.onShowView();
  press("btnRecom");
  DefensePto.rpc_client_fetch_cur_recommend_defense(lattice);
  press("place_building_item", 1);
  // The refused tower must not stay counted: 2 are left, as before the press.
  expect({ left: left()[1], tip: tips.at(-1) }).toEqual({ left: "2", tip: "没有足够的空地" });
});

// Each row holds how the save ends, the tip it brings and whether the editor stays. The two lost
// connections differ in the layout that comes back: the old one means failure, the one that was
// sent means success although no answer to the save ever came.
test.each([
  ["is kept", () => DefensePto.rpc_client_defense_save(1), "保存成功", false],
  ["is refused", () => DefensePto.rpc_client_defense_save(2), "保存失败，请调整布局后重试", true],
  ["is passed over", passOverRequests, "保存失败，请检查网络后重试", true],
  ["is lost with the connection", () => reconnect(), "保存失败，请检查网络后重试", true],
  ["is kept as the connection is lost", () => reconnect(sent[0][1] as DefenseEntry[]), "保存成功", false],
])("leaving waits for the save, which %s", async (_, answer, tip, stays) => {
  await open(camp);
  stroke([6, 19], [7, 20]);
  press("btnClose");
  question?.sureFun?.();
  // Agreeing twice must still send one request only.
  question?.sureFun?.();
  expect(sent).toEqual([["defense_save", expect.arrayContaining([entry(-1, -1, 7, 20)])]]);
  // Waiting alone decides nothing; the editor stays until there is an answer.
  pass(6);
  expect({ tips, isEditor: layer.isEditor }).toEqual({ tips: ["请稍候"], isEditor: true });
  answer();
  expect({ tips, isEditor: layer.isEditor }).toEqual({ tips: ["请稍候", tip], isEditor: stays });
  pass(0.5);
  expect(shown("defence_format_view").length).toBe(Number(stays));
});

// The state is judged by comparing layouts, not by whether something was touched. [8, 20] differs
// from the [7, 20] that was sent and stays unsaved; going there and back ends on what was sent and
// counts as saved.
test.each<[string, boolean, ...way: number[][]]>([
  ["stays unsaved", true, [8, 20]],
  ["and moved back is saved", false, [8, 20], [7, 20]],
])("what is moved while a save is on its way %s", async (_, isEditor, ...way) => {
  await open(camp);
  stroke([6, 19], [7, 20]);
  const saved = save() as DefenseEntry[];
  stroke([7, 20], ...way);
  // A server may tell the layout that it has kept, before its answer.
  DefensePto.rpc_client_defense_info(saved);
  DefensePto.rpc_client_defense_save(1);
  expect(layer.isEditor).toBe(isEditor);
});

test("to save and leave while the same save is on its way, or one of an older layout, saves and leaves", async () => {
  // With 0 moves the layout on its way is still the current one, so leaving sends no second
  // request. With 1 move it is out of date, and a second must follow.
  for (const moves of [0, 1]) {
    await open(camp);
    stroke([6, 19], [7, 20]);
    save();
    if (moves) stroke([7, 20], [8, 20]);
    // The calls add up over both rounds: one in the first, for the save, and two in the second,
    // for the save and for leaving with the new change, which makes 3.
    press("btnClose");
    // What the player has just saved is not asked about again.
    expect(SureTipView.openSureTip).toHaveBeenCalledTimes(1 + 2 * moves);
    question?.sureFun?.();
    expect(sent.splice(0)).toHaveLength(1 + moves);
    // Leaving waits for as many answers as there were requests; the first of two must not close
    // the editor.
    for (let i = 0; i <= moves; i++) {
      expect(layer.isEditor).toBe(true);
      DefensePto.rpc_client_defense_save(1);
    }
    pass(0.5);
    expect({ views: shown("defence_format_view"), tips: [...new Set(tips.splice(0))] }).toEqual({
      views: [],
      tips: [...(moves ? [] : ["请稍候"]), "保存成功"],
    });
  }
});

test("the late answer to one save says nothing of the next, which is refused", async () => {
  await open(camp);
  stroke([6, 19], [7, 20]);
  save();
  pass(9);
  stroke([7, 20], [8, 20]);
  press("btnClose");
  question?.sureFun?.();
  // Answers belong to requests in the order of sending: the 1 is for [7, 20] and the 2 for [8,
  // 20]. Taking the 1 for the second save would close the editor on a layout that was refused.
  for (const result of [1, 2]) DefensePto.rpc_client_defense_save(result);
  pass(0.5);
  expect({ tips, isEditor: layer.isEditor, views: shown("defence_format_view").length }).toEqual({
    tips: ["保存失败，请调整布局后重试"],
    isEditor: true,
    views: 1,
  });
});

test("an editor that is opened while a save is on its way goes on from that layout", async () => {
  await open(camp);
  stroke([6, 19], [7, 20]);
  const saved = save() as DefenseEntry[];
  stroke([7, 20], [8, 20]);
  // Opens on the old layout again, with the camp alone, while the save is unanswered. The editor
  // must then show the general at [7, 20] as sent, not at [6, 19] as last kept nor at [8, 20] as
  // left unsaved; the stroke further down takes hold of him there.
  await reopen();
  expect(layer.isEditor).toBe(true);
  DefensePto.rpc_client_defense_info(saved);
  expect(layer.isEditor).toBe(false);
  stroke([7, 20], [7, 21]);
  expect(save()).toContainEqual(entry(-1, -1, 7, 21));
});

// Lifting a general without moving him is no change, so the first case still takes the late
// layout. A tower in the hand counts as work even before it is put down.
test.each<[string, boolean, () => unknown]>([
  ["fills an editor in which nothing has changed", true, () => stroke([6, 19])],
  ["leaves what the player has changed", false, () => stroke([6, 19], [7, 20])],
  ["leaves what the player is about to add", false, () => press("place_building_item", 1)],
])("a saved layout that comes late %s", async (_, isShown, act) => {
  await open(camp);
  act();
  DefensePto.rpc_client_defense_info([camp, entry(2, 1000, 18, 25)]);
  expect(layer.getBuildingNode(1000) !== undefined).toBe(isShown);
});

test("a general who has taken another's slot stands and moves as his own", async () => {
  await open(camp);
  field(201002);
  layer.onShowView();
  // The gid of the General component is the template here, so it tells the newcomer from the one
  // before, though both have gid "a" in the team.
  expect(layer.node.getComponentInChildren(General)?.gid).toBe(201002);
  stroke([6, 19], [7, 19]);
  expect(save()).toContainEqual(entry(-1, -1, 7, 19));
});

test.each<[string, boolean, () => unknown]>([
  ["fills the editor that has asked for it", true, () => {}],
  ["changes nothing behind a question", false, () => openView(ViewConfig.SURE_TIP)],
  [
    "fills it while a question that is answered slides out",
    true,
    async () => {
      await openView(ViewConfig.SURE_TIP);
      // Not waited for, so the question is still sliding out when the layout comes; it must count
      // as closed already.
      ViewManager.Instance.closeView(ViewConfig.SURE_TIP);
    },
  ],
  ["leaves what the player has changed meanwhile", false, () => stroke([6, 19], [7, 20])],
  ["leaves what the player has in hand", false, () => press("place_building_item", 1)],
  ["leaves an editor that was opened anew", false, reopen],
])("a recommended layout that comes late %s", async (_, isUsed, act) => {
  await open(camp);
  press("btnRecom");
  await act();
  DefensePto.rpc_client_fetch_cur_recommend_defense([camp, entry(2, 1000, 18, 25)]);
  expect(layer.getBuildingNode(1000) !== undefined).toBe(isUsed);
});

/**
 * Presses for the recommended layout and delivers it at once, with no time for a change between.
 */
const recommend = () => {
  press("btnRecom");
  DefensePto.rpc_client_fetch_cur_recommend_defense([camp, entry(2, 1000, 18, 25)]);
};

// Only the player's own changes are worth a question. A recommended layout is unsaved too, but it
// can be had again with one press; moving a general on it makes it his own work.
test.each<[string, boolean, () => unknown]>([
  ["asks who has changed something", true, () => stroke([6, 19], [7, 20])],
  ["asks nobody who has only tried the recommended layout", false, recommend],
  [
    "asks who has changed that",
    true,
    () => {
      recommend();
      stroke([6, 19], [7, 20]);
    },
  ],
])("a reset %s", async (_, asks, act) => {
  await open(camp, entry(2, 1002, 18, 25));
  act();
  press("btnReset");
  expect(question !== undefined).toBe(asks);
});

test("who agrees to the recommended layout is not asked again before it has come", async () => {
  await open(camp, entry(2, 1002, 18, 25));
  stroke([6, 19], [7, 20]);
  press("btnRecom");
  question?.sureFun?.();
  // Cleared so that a second question would show. Agreeing has already dropped the claim to own
  // work, so the next press goes straight through.
  question = undefined;
  recommend();
  expect({ question, isUsed: layer.getBuildingNode(1000) !== undefined }).toEqual({
    question: undefined,
    isUsed: true,
  });
});

test("who resets while his save is on its way is asked only until that is kept", async () => {
  await open(camp, entry(2, 1002, 18, 25));
  stroke([6, 19], [7, 20]);
  const saved = save() as DefenseEntry[];
  press("btnReset");
  DefensePto.rpc_client_defense_info(saved);
  // The text proves that this is the question of the reset, not one left over from the save. Once
  // the saved layout arrives nothing is left to lose, and ask gives undefined.
  expect({ text: question?.text, now: question?.renewal?.ask() }).toEqual({
    text: "布局尚未保存，是否全部清除？",
    now: undefined,
  });
});

test("what is changed between the press for a trial fight and the fight is there again afterwards", async () => {
  await open(camp);
  press("btnTry");
  expect(sent).toEqual([["visit_fight_self"]]);
  // Changed after the request for the fight has gone out, so keeping the layout only at the press
  // would lose this move.
  stroke([6, 19], [7, 20]);
  GameConst.IS_IN_BATTLE = true;
  ViewManager.Instance.enterBattle();
  GameConst.IS_IN_BATTLE = false;
  await open(camp);
  expect({ isEditor: layer.isEditor, saved: save() }).toEqual({
    isEditor: true,
    saved: expect.arrayContaining([entry(-1, -1, 7, 20)]),
  });
});
