/*
 * Plays the horse screens through as a player and a server would, and checks texts, visible nodes
 * and outgoing requests. Taps go through buttons or touches, while the server's part is played by
 * calling the rpc_client_ methods directly. Before each test a new stage is opened, and tips and
 * sent are bound to what it records. Updates show up after settle or after a passed frame, so a
 * check made without either looks at the state before the screens have caught up.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { engine } from "@/engine/Engine";
import { type Prefab, prefab } from "@/engine/layout";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewEntry, type ViewParams } from "@/foundation/config/ViewConfig";
import { confirmDialog } from "@/foundation/dialog/confirmDialog";
import { EventManager } from "@/foundation/service/EventManager";
import { openView } from "@/foundation/view/habits";
import { placeholder } from "@/foundation/view/placeholder";
import {
  loseConnection,
  pass,
  press,
  settle,
  touchDown,
  whichShow,
  wordsOf,
} from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { List } from "@/foundation/widget/list/List";
import { GeneralPto } from "@/generals/GeneralPto";
import { hold } from "@/home/items/testing";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { firstRequests } from "@/startup/requestQueue";
import { HorseCatchPto } from "./catch/HorseCatchPto";
import { HorseFormationPto } from "./HorseFormationPto";
import { HorsePto } from "./HorsePto";
import { HorsePatrolPto } from "./patrol/HorsePatrolPto";
import { HorseStablePto } from "./stable/HorseStablePto";
import {
  BLUE,
  FEED,
  GREEN,
  horseOf,
  LASSO,
  ORANGE,
  OTHER_ORANGE,
  openStable,
  own,
  passives,
  YUANBAO,
} from "./testing";

const files = import.meta.glob<Prefab>("../../assets/res/prefab/horse/*.prefab.ts", {
  eager: true,
  import: "default",
});
/**
 * The layouts are stored under paths such as prefab/horse/name: \w+ stops at the first dot and so
 * cuts off .prefab.ts. The question dialog and the quick purchase are not in that folder and are
 * added by hand.
 */
const layouts = {
  ...Object.fromEntries(
    Object.entries(files).map(([file, layout]) => [/prefab\/horse\/\w+/.exec(file)![0], layout]),
  ),
  [ViewConfig.SURE_TIP.path]: prefab(() => confirmDialog("sure_tip_view")),
  [ViewConfig.ITEM_FAST_BUY.path]: placeholder(ViewConfig.ITEM_FAST_BUY),
};

/**
 * Searches step by step, each name below the node found before. Naming the view first picks the
 * right node when several open views have one of the same name.
 */
const seek = (...names: string[]) => names.reduce((node, name) => node.seek(name)!, engine.scene);
async function click(...names: string[]) {
  seek(...names)
    .getComponent(Button)!
    .click();
  await settle();
}
/**
 * Empties the record after opening, so that requests sent by the opening itself do not count.
 * Setting the length keeps the array that the recorder writes to; a new array would stay empty.
 */
async function open<Entry extends ViewEntry>(view: Entry, ...params: ViewParams<Entry>) {
  openView(view, ...params);
  await settle();
  sent.length = 0;
}
/**
 * Gives the text of the open question or false if none is open, so one comparison covers both.
 */
const question = () =>
  ViewManager.Instance.isOpen(ViewConfig.SURE_TIP) && wordsOf("desc", seek("sure_tip_view"));
const confirm = () => click("sure_tip_view", "btnSure");
/**
 * Tells the client that there is one kind of patrol with this many places, taken by these horses.
 * A repeated call replaces the earlier state.
 */
const patrol = (canOnHookCnt: number, ...hids: string[]) =>
  HorsePatrolPto.rpc_client_horse_on_hook_info([{ onHookType: 1, canOnHookCnt, hids }], 300);

let tips: string[];
let sent: unknown[][];
// openStable leaves the player without horses, bought slots or horses on patrol. The 5000 of each
// item let a test pay unless it sets a smaller amount itself.
beforeEach(async () => {
  ({ tips, sent } = await openStable(layouts));
  for (const id of [FEED, LASSO, YUANBAO]) hold(id, 5000);
});

test("the page opens on the generals' slot, and its marks follow the slot shown", async () => {
  // Slots 1 and 3 are taken and slot 2 is empty. The page is to open on slot 3, whose horse has
  // the highest level.
  own([horseOf("a", GREEN), horseOf("b", BLUE, { lv: 200 })], "a", "", "b");
  GeneralPto.tapFightType = 3;
  await open(ViewConfig.HORSE);
  const shown = () => whichShow("lblGradeMax", "btnStrength", "lvRed");
  expect({ level: wordsOf("lblLv"), shown: shown() }).toEqual({
    level: "200级",
    shown: ["lblGradeMax"],
  });
  // The change of feed and the answer for slot 1 both concern a horse that can still grow. Neither
  // may bring the upgrade button or the red mark to slot 3.
  hold(FEED, 0);
  hold(FEED, 10);
  HorseFormationPto.rpc_client_horse_apply(1, 1, "a");
  expect({ level: wordsOf("lblLv"), shown: shown() }).toEqual({
    level: "200级",
    shown: ["lblGradeMax"],
  });
  press("typeImg");
  expect({ slot: GeneralPto.tapFightType, shown: shown() }).toEqual({
    slot: 1,
    shown: ["btnStrength", "lvRed"],
  });
});

test.each<[string, () => void]>([
  ["the finger lifts", () => engine.touches.end(1, seek("btnStrength").toWorld())],
  ["the finger leaves", () => engine.touches.move(1, { x: 0, y: 500 })],
  ["the feed is gone", () => hold(FEED, 0)],
  [
    "the level is the highest",
    () => HorsePto.rpc_client_horse_update([horseOf("a", GREEN, { lv: 200 })], ""),
  ],
  ["something comes to lie over it", () => engine.touches.ground.change()],
  ["the page closes", () => ViewManager.Instance.closeView(ViewConfig.HORSE_STRENGTH)],
])("a held button feeds five times a second until %s", async (_, stop) => {
  own([horseOf("a", GREEN)], "a");
  await open(ViewConfig.HORSE_STRENGTH, { fightType: 1 });
  touchDown(seek("btnStrength").toWorld());
  // One request goes out at the touch and five more up to 1.0 seconds, which makes the six
  // expected below.
  pass(1.1);
  stop();
  pass(0.3);
  // Feed is there again while the finger may still be down, so a feeding that was merely paused
  // would go on and be noticed in the next second.
  hold(FEED, 5000);
  pass(1);
  // Ends the touch for the cases whose stop leaves the finger down.
  engine.touches.end(1, { x: 0, y: 500 });
  expect(sent).toEqual(Array(6).fill(["horse_upgrade", "a"]));
});

test("the choice of a horse outlasts a reconnection and another slot's answer, and ends when the slot has its horse", async () => {
  const horses = [horseOf("a", ORANGE), horseOf("b", BLUE), horseOf("c", GREEN)];
  own(horses);
  await open(ViewConfig.HORSE_APPLY, { fightType: 1, horseItem: horses[2] });
  // Takes all horses away and lists b and c anew, as a reconnection does. The answer after it is
  // for slot 2, whereas the choice is made for slot 1.
  own(horses.slice(1));
  HorseFormationPto.rpc_client_horse_apply(1, 2, "b");
  await settle();
  await click("btnSure");
  expect(sent).toEqual([["horse_apply", 1, "c"]]);
  // Slot 1 now has c, so there is nothing left to choose and the view has to close by itself.
  own(horses, "c");
  await settle();
  expect(ViewManager.Instance.isOpen(ViewConfig.HORSE_APPLY)).toBe(false);
});

test("one upgrade fills the bag once, and a horse that is mounted meanwhile cannot be released", async () => {
  const horseItem = horseOf("a", GREEN);
  own([horseItem, horseOf("b", GREEN)], "b");
  await open(ViewConfig.HORSE_STRENGTH, { fightType: 1 });
  const filled = vi.fn();
  EventManager.Instance.on(EventConfig.LIST_CHILDREN_CREATE_COMPLETE, filled, filled);
  // The record and the answer to the upgrade arrive before the screen settles. Each of them gives
  // a reason to redraw, yet the list may be filled only once.
  HorsePto.rpc_client_horse_update([horseOf("b", GREEN, { lv: 2 })], "");
  HorsePto.rpc_client_horse_upgrade(1, "b");
  await settle();
  expect({ fillings: filled.mock.calls.length, level: wordsOf("lblLv") }).toEqual({
    fillings: 1,
    level: "Lv.2",
  });

  await open(ViewConfig.HORSE_DETAILS, { horseItem });
  expect(seek("horse_details_view", "btnBreak").active).toBe(true);
  // Horse a takes slot 1 from b while its details are open. The button must go without the view
  // being opened again.
  HorseFormationPto.rpc_client_horse_formation(["a", "", "", ""]);
  await settle();
  expect(seek("horse_details_view", "btnBreak").active).toBe(false);
});

test("a padlock turns once, however often it is tapped before the answer, and can be tapped again after an outage", async () => {
  const horseItem = horseOf("a", GREEN, { passiveSkills: passives("ZQBD1001") });
  own([horseItem]);
  await open(ViewConfig.HORSE_DETAILS, { horseItem });
  // The request carries the whole list of skills to keep and not a change, so sending it a second
  // time cannot turn the lock back.
  await click("unlock");
  await click("unlock");
  expect(sent).toEqual([["horse_lock_skill", "a", ["ZQBD1001"]]]);
  // The lost connection ends the wait for the answer. The skill still counts as unlocked, so the
  // next tap repeats the same request.
  loseConnection();
  await click("unlock");
  expect(sent[1]).toEqual(sent[0]);
  // This time the server has turned it, and only its answer was lost.
  HorsePto.rpc_client_horse_list([{ ...horseItem, lockSkills: ["ZQBD1001"] }]);
  EventManager.Instance.emit(EventConfig.GAME_RECONNECT);
  await settle();
  // The new record shows the skill as locked, so this tap asks for an empty list.
  await click("lock");
  expect(sent.at(-1)).toEqual(["horse_lock_skill", "a", []]);
});

test("every locked place on patrol asks the price of the next one, and waits for a player who is short", async () => {
  patrol(1);
  await open(ViewConfig.HORSE_ONHOOK);
  // With one place open, index 2 is the place after the next one. It still asks the price of the
  // next, since places are bought in order.
  seek("list", "content").children[2].seek("nodeLock")!.getComponent(Button)!.click();
  await settle();
  // One short of the price: confirming sends nothing and the question stays open, so the player
  // can confirm again once the amount is there.
  hold(YUANBAO, 999);
  await confirm();
  expect({ question: question(), sent }).toEqual({
    question: expect.stringMatching(/1000.*永久开启巡视位置/),
    sent: [],
  });
  hold(YUANBAO, 1000);
  await confirm();
  expect({ question: question(), sent }).toEqual({ question: false, sent: [["horse_extend_hook_slot"]] });
});

test("the question about a price follows it, and the player pays what it says", async () => {
  patrol(1);
  await open(ViewConfig.HORSE_ONHOOK);
  await click("nodeLock");
  // A second place is opened while the question is on the screen. The price rises from 1000 to
  // 3000, and confirming accepts the new one.
  patrol(2);
  expect(question()).toContain("3000");
  await confirm();
  expect({ question: question(), sent }).toEqual({ question: false, sent: [["horse_extend_hook_slot"]] });
});

test("filling the patrol is reported once, when the server has agreed", async () => {
  // One of the two places is free and c has the other. The best horse, a, gets the free place, and
  // b replaces the weaker c.
  own([horseOf("a", ORANGE), horseOf("b", BLUE), horseOf("c", GREEN, { hookTs: 1 })]);
  patrol(2, "c");
  await open(ViewConfig.HORSE_ONHOOK);
  await click("buttons", "btnAdd");
  expect(sent).toEqual([
    ["horse_on_hook", 1, ["a"]],
    ["horse_hook_switch", 1, "c", "b"],
  ]);
  HorsePatrolPto.rpc_client_horse_on_hook(2, 1, ["a"]);
  // splice empties the tips while reading them, so the next check sees only what follows.
  expect(tips.splice(0)).toEqual(["巡视安排失败"]);
  // Two agreeing answers in a row may bring just one tip.
  HorsePatrolPto.rpc_client_horse_hook_switch(1);
  HorsePatrolPto.rpc_client_horse_hook_switch(1);
  expect(tips).toEqual(["添加成功"]);
});

test("a place on patrol is taken with the answer, before the record comes or after it", () => {
  const hids = () => HorsePatrolPto.hookInfo?.flatMap((kind) => kind.hids);
  patrol(2, "a");
  // The answer comes while the record knows only a, so b has to be added. Later the record already
  // has b, and the same answer must not add it twice.
  HorsePatrolPto.rpc_client_horse_on_hook(1, 1, ["b"]);
  const before = hids();
  patrol(2, "a", "b");
  HorsePatrolPto.rpc_client_horse_on_hook(1, 1, ["b"]);
  expect([before, hids()]).toEqual([
    ["a", "b"],
    ["a", "b"],
  ]);
});

test("two free places that are touched one after the other get two horses, also before the server has answered", async () => {
  own([horseOf("a", ORANGE), horseOf("b", BLUE)]);
  patrol(2);
  await open(ViewConfig.HORSE_ONHOOK);
  const places = seek("list", "content").children;
  // The first place is touched twice and still sends one request. The second place gets b, because
  // a is already promised although no answer has come.
  for (const i of [0, 0, 1]) places[i].seek("btnAdd")!.getComponent(Button)!.click();
  expect(sent).toEqual([
    ["horse_on_hook", 1, ["a"]],
    ["horse_on_hook", 1, ["b"]],
  ]);
});

test.each([
  ["btnNormal", 1],
  ["btnPremium", 0],
])("%s asks while an orange horse is wild, and spends once", async (name, kind) => {
  // Fixes the setting for advertisements, so that the outcome does not depend on the configuration
  // of the run.
  vi.spyOn(ClientConfig, "isSupportAds", "get").mockReturnValue(false);
  const offer = (hid: string) =>
    HorseCatchPto.rpc_client_horse_catch_info(0, 3, 0, 0, 2, [horseOf(hid, ORANGE)]);
  offer("");
  await open(ViewConfig.HORSE_CATCH);
  await click(name);
  // The record of the same horses changes nothing.
  offer("");
  await settle();
  expect({ question: question(), sent }).toEqual({
    question: "存在可驯服的橙色坐骑，是否继续刷新",
    sent: [],
  });
  // The horse that caused the question is no longer wild, so the open question closes without
  // being answered.
  offer("tamed");
  await settle();
  expect(question()).toBe(false);
  // The first tap spends without asking. The second comes before the answer and sends nothing
  // more.
  await click(name);
  await click(name);
  expect({ question: question(), sent }).toEqual({
    question: false,
    sent: [["horse_catch_list_refresh", kind]],
  });
});

test("horses that come at once are shown one after the other", async () => {
  // Both horses arrive in one update but are queued. Each tap on lblTips ends one showing, and
  // after the second the view is closed.
  HorsePto.rpc_client_horse_update([horseOf("a", GREEN), horseOf("b", GREEN + 1)], "horse.accquire");
  await settle();
  const names = [wordsOf("lblName")];
  await click("lblTips");
  names.push(wordsOf("lblName"));
  await click("lblTips");
  expect({ names, isOpen: ViewManager.Instance.isOpen(ViewConfig.HORSE_GET) }).toEqual({
    names: ["黄骠", "青骢"],
    isOpen: false,
  });
});

test("a fusion asks about the patrol, then in the same dialog about the skills", async () => {
  // Spreading the string gives one skill for each letter: "ABC" makes the skills A, B and C.
  const horse = (hid: string, ids: string) => horseOf(hid, GREEN, { passiveSkills: passives(...ids) });
  own([horse("main", "ABC"), { ...horse("old", "A"), lv: 12 }, horse("sub", "DE")], "main");
  patrol(1, "sub");
  await open(ViewConfig.HORSE_FUSION, "main");
  // Nothing is tapped in the list, so the request at the end also shows that sub of level 1 is
  // preselected before old of level 12.
  await click("btnFusion");
  expect(question()).toBe("该坐骑正在巡视中，是否继续融合");
  // The first consent leads only to the second question; nothing is sent until both are confirmed.
  await confirm();
  expect({ question: question(), sent }).toEqual({
    question: "部分副坐骑被动效果将覆盖主坐骑被动效果，是否继续",
    sent: [],
  });
  await confirm();
  expect({ question: question(), sent }).toEqual({
    question: false,
    sent: [["horse_fusion", "main", "sub"]],
  });
});

test("horses that come anew leave the one chosen for the fusion chosen; once it has gone, a tap first has to see the next", async () => {
  const horses = [5, 12, 20].map((lv) => horseOf(`lv${lv}`, GREEN, { lv }));
  const main = horseOf("main", GREEN);
  own([main, ...horses], "main");
  patrol(1);
  await open(ViewConfig.HORSE_FUSION, "main");
  // Index 1 is lv12, between lv5 and lv20. The horse of level 1 that comes later moves it to index
  // 2, so a choice kept by index would now mean lv5.
  press(seek("list").getComponent(List)!.getItemByListId(1)!);
  EventManager.Instance.emit(EventConfig.GAME_RECONNECT);
  HorsePto.rpc_client_horse_update([main, horseOf("lv1", GREEN, { lv: 1 })], "");
  pass(1 / 60);
  sent.length = 0;
  press("btnFusion");
  HorsePto.rpc_client_horse_delete(["lv12"]);
  // Result 0 is a refusal, so no result is shown, but the request counts as answered and another
  // one can be sent.
  HorseStablePto.rpc_client_horse_fusion(0, main);
  pass(1 / 60);
  const point = seek("btnFusion").toWorld();
  // This tap follows one frame after lv12 has gone and may have been meant for it, so it sends
  // nothing. The later press fuses lv20, which has moved up into its place.
  engine.touches.begin(1, point);
  engine.touches.end(1, point);
  expect(sent).toEqual([["horse_fusion", "main", "lv12"]]);
  press("btnFusion");
  expect(sent.at(-1)).toEqual(["horse_fusion", "main", "lv20"]);
});

test("the release screen filters round the corner, leaves ridden horses out, and asks before a dear one goes", async () => {
  own([horseOf("a", ORANGE), horseOf("b", OTHER_ORANGE, { lv: 10 }), horseOf("c", GREEN)], "a");
  await open(ViewConfig.HORSE_BREAK);
  await click("btnSure");
  // A step to the left from the first option leads to the last quality, orange. Horse a is ridden
  // and c is green, so choosing all takes b alone, and the refund shown is for b at level 10.
  await click("btnLeft");
  await click("btnAll");
  await click("btnSure");
  expect({ tips, speed: wordsOf("lblSpeed"), question: question(), sent }).toEqual({
    tips: ["请选择放生的坐骑"],
    speed: "4900",
    question: "已选择橙阶坐骑进行放生，是否继续",
    sent: [],
  });
  await confirm();
  expect(sent).toEqual([["horse_break", ["b"]]]);
});

test("who releases all horses, one of them on patrol, is asked about the dear ones, too", async () => {
  // Only b makes the question mention an orange horse, as farewell does not count those on patrol
  // as dear. With posted alone, just the patrol would be asked about.
  own([horseOf("posted", ORANGE), horseOf("b", OTHER_ORANGE)]);
  patrol(1, "posted");
  await open(ViewConfig.HORSE_BREAK);
  await click("btnAll");
  await click("btnSure");
  expect(question()).toBe("已选择橙阶坐骑，有选中坐骑正在巡视中，是否继续放生");
});

test.each([
  ["bag", ViewConfig.HORSE_BAG, undefined, () => HorseStablePto.rpc_client_horse_break(1)],
  ["release", ViewConfig.HORSE_BREAK, undefined, () => HorseStablePto.rpc_client_horse_break(1)],
  [
    "fusion",
    ViewConfig.HORSE_FUSION,
    "main",
    () => HorsePto.rpc_client_horse_update([horseOf("main", GREEN)], ""),
  ],
])(
  "a horse that is deleted after the answer leaves the list of the %s",
  async (_, view: ViewEntry, params, answer) => {
    own([horseOf("main", GREEN), horseOf("gone", GREEN)], "main");
    await open(view, params);
    // Counts visible level texts such as 200级 or Lv.2, one for each horse shown. Cells that the
    // list keeps but hides are left out by activeInHierarchy.
    const listed = () => {
      const labels = seek("list", "content").getComponentsInChildren(Label);
      return labels.filter(({ node, text }) => node.activeInHierarchy && /\d级|Lv/.test(text)).length;
    };
    const before = listed();
    // The answer comes before the deletion, so the list is first redrawn with the horse still in
    // it. The deletion has to cause another redrawing.
    answer();
    HorsePto.rpc_client_horse_delete(["gone"]);
    await settle();
    expect(listed()).toBe(before - 1);
  },
);

test.each([
  ["posted", "坐骑正在巡视中，是否继续放生"],
  ["orange", "已选择橙阶坐骑进行放生，是否继续"],
  ["green", false],
])("the release of the %s horse from its details asks %s", async (hid, asked) => {
  own([horseOf("posted", ORANGE), horseOf("orange", ORANGE), horseOf("green", GREEN)]);
  patrol(1, "posted");
  // The details take the record itself, so it is looked up after own has stored the horses.
  await open(ViewConfig.HORSE_DETAILS, { horseItem: HorsePto.getHorseItem(hid)! });
  await click("btnBreak");
  expect({ question: question(), sent }).toEqual({
    question: asked,
    sent: asked ? [] : [["horse_break", [hid]]],
  });
});

test("a new connection shows what the server did while its answers were lost", async () => {
  own([horseOf("a", GREEN), horseOf("released", BLUE)], "a");
  await open(ViewConfig.HORSE_STRENGTH, { fightType: 1 });
  await open(ViewConfig.HORSE_DETAILS, { horseItem: HorsePto.getHorseItem("released")! });
  loseConnection();
  EventManager.Instance.emit(EventConfig.GAME_RECONNECT);
  // The first list after a reconnection replaces the old horses, and the second adds to it. That
  // is why released disappears while a and tamed both remain.
  HorsePto.rpc_client_horse_list([horseOf("a", GREEN, { lv: 2 })]);
  HorsePto.rpc_client_horse_list([horseOf("tamed", ORANGE)]);
  HorseFormationPto.rpc_client_horse_formation(["a", "", "", ""]);
  firstRequests.start();
  await settle();
  expect(HorsePto.getAllHorse().map(({ hid }) => hid)).toEqual(["a", "tamed"]);
  // The level comes from the new record, and the details are closed because their horse no longer
  // exists.
  expect({
    level: wordsOf("lblLv"),
    showsDetails: ViewManager.Instance.isOpen(ViewConfig.HORSE_DETAILS),
  }).toEqual({ level: "Lv.2", showsDetails: false });
  // Other features may send their first requests as well, so only these two are looked for, in
  // whatever order.
  expect(sent).toEqual(expect.arrayContaining([["horse_hook_info"], ["horse_catch_info"]]));
});
