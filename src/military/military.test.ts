/*
 * Plays the server and the player against the camp's real prefabs: soldiers, buildings and the
 * defence pavilion. A test first feeds state through the `rpc_client_…` methods or the helpers,
 * then opens a view, presses nodes by name and reads the words and marks that show. What the
 * client sends back gathers in `sent`, which `beforeEach` renews together with the camp. Answers
 * are delivered by hand, so each test decides when they come and in which order.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Button } from "@/engine/components/Button";
import { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { EventManager } from "@/foundation/service/EventManager";
import { isRedDot } from "@/foundation/service/light";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { allWordsOf, hearTips, open, pass, press, shown } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ItemPto } from "@/home/items/ItemPto";
import { holdOnly } from "@/home/items/testing";
import { playAs } from "@/home/player/testing";
import { PvpPto } from "@/pvp/capture/PvpPto";
import pavilion from "../../assets/res/prefab/defense_pavilion/defense_pavilion_view.prefab";
import choice from "../../assets/res/prefab/defense_pavilion/pavilion_add_sel_view.prefab";
import swap from "../../assets/res/prefab/defense_pavilion/pavilion_add_swap_view.prefab";
import archive from "../../assets/res/prefab/military/military_archive_view.prefab";
import details from "../../assets/res/prefab/military/military_details_view.prefab";
import camp from "../../assets/res/prefab/military/military_view.prefab";
import { BuildingPto } from "./BuildingPto";
import { MilitaryShowType, SoldierUnlockCond } from "./MilitaryConst";
import { DefenceWarPto } from "./pavilion/DefenceWarPto";
import type { SoldierRecord } from "./protocol";
import { SoldierPto } from "./SoldierPto";
import { unlockTexts } from "./soldierUnlock";
import { openCamp, ownBuildings } from "./testing";

/**
 * One entry for each call to the server, in order: its name without the `rpc_server_` prefix, then
 * its arguments.
 */
let sent: unknown[][];

const soldier = (sid: number, unlockState: number, more: Partial<SoldierRecord> = {}) => ({
  sid,
  unlockState,
  grade: 1,
  exp: 0,
  hp: 100,
  attack: 10,
  levelReward: [],
  ...more,
});
const muster = (...soldiers: SoldierRecord[]) =>
  SoldierPto.rpc_client_soldier_list({ soldiers, selectSoldier: 0 });
/**
 * Note the order: the layer to fight next, the highest one passed, then the choices of additions
 * still open.
 */
const climb = (curLayerId: number, maxPassLayerId: number, selectPropCnt: number) =>
  DefenceWarPto.rpc_client_defence_war_info({ curLayerId, maxPassLayerId, selectPropCnt, dayNo: 7 });

const page = (showType: MilitaryShowType, ...itemIdList: number[]) =>
  open(ViewConfig.MILITARY_DETAIL_VIEW, { showType, itemIdList, showIdx: 0 });

beforeEach(async () => {
  // The parentheses are needed: without them the brace would open a block instead of assigning to
  // the outer `sent`.
  ({ sent } = await openCamp({
    [ViewConfig.MILITARY_VIEW.path]: camp,
    [ViewConfig.MILITARY_DETAIL_VIEW.path]: details,
    [ViewConfig.MILITARY_ARCHIVE_VIEW.path]: archive,
    [ViewConfig.DEFENSE_PAVILION_VIEW.path]: pavilion,
    [ViewConfig.PAVILION_ADDITION_SEL_VIEW.path]: choice,
    [ViewConfig.PAVILION_ADDITION_SWAP_VIEW.path]: swap,
  }));
});

// ---- soldiers ------------------------------------------------------------------------------------------------------

test("the soldiers' dot waits for an unlocked kind and for the feature, and shows a reward that is due", () => {
  const dotWith = (record: SoldierRecord) => {
    muster(record);
    return isRedDot(RedDotConfig.MILITARY_SOLDIER);
  };
  // With one training item held, only the unlock state differs between the two records, so it
  // alone decides about the dot.
  holdOnly({ 103004: 1 });
  expect([dotWith(soldier(101, 0)), dotWith(soldier(101, 2))]).toEqual([false, true]);
  holdOnly({});
  // Nothing is held from here on, so only a reward can light the dot. At grade 35 with 10 and 20
  // taken, the one for 30 is due; once that is taken too, the dot goes out.
  expect(dotWith(soldier(101, 2, { grade: 35, levelReward: [10, 20] }))).toBe(true);
  expect(dotWith(soldier(101, 2, { grade: 35, levelReward: [10, 20, 30] }))).toBe(false);
  // This record has taken no reward at all, so the dot would be lit if the early mission did not
  // keep the feature locked.
  PlayerProgress.mainMission = () => 1;
  expect(dotWith(soldier(101, 2, { grade: 35 }))).toBe(false);
});

test("a selection counts only when the server agrees", () => {
  muster(soldier(101, 2));
  // Spied on only after `muster`, so that events of the list itself do not count. The exact list
  // below also proves that the refusal, code 0, emits nothing.
  const emit = vi.spyOn(EventManager.Instance, "emit");
  SoldierPto.rpc_client_soldier_select(107, 0);
  SoldierPto.rpc_client_soldier_select(101, 1);
  expect(emit.mock.calls).toEqual([
    [EventConfig.SOLDIER_INFO_UPDATE],
    [EventConfig.SOLDIER_SELECT_MISSION, 101, undefined],
  ]);
});

test("an upgrade or a training is refused with a word, and done with any code above 0", () => {
  const tips = hearTips();
  // The answers are called without their class, so they must not depend on `this`. Two of them
  // with the codes -1 and 0 make the four tips; 1 and 2 add none.
  for (const answer of [BuildingPto.rpc_client_building_upgrade, SoldierPto.rpc_client_soldier_upgrade])
    for (const code of [-1, 0, 1, 2]) answer(101, code);
  expect(tips).toEqual(Array(4).fill("升级失败"));
});

test.each([
  [{ cond: SoldierUnlockCond.pve, need: 2 }, undefined, "一统天下通过1-2", "解锁条件：一统天下通过(0-0/1-2)"],
  [{ cond: SoldierUnlockCond.minerNum, need: 3 }, 2, "矿工数量达到3个", "解锁条件：矿工数量(2/3)"],
  [
    { cond: SoldierUnlockCond.itemUse, need: 5, itemId: 103003 },
    4,
    "使用5石料解锁",
    "解锁条件：使用石料解锁(4/5)",
  ],
])("words the condition %o", (goal, have, inList, onPage) => {
  const { brief, caption, progress } = unlockTexts(goal, have);
  expect({ brief, full: caption + progress }).toEqual({ brief: inList, full: onPage });
});

test("a refused unlock changes nothing; a granted one leads on to training, which is paid once and only when held", async () => {
  holdOnly({ 103004: 9 });
  // Reduces the check to a comparison of counts: the 9 items held are enough for 1 but not for 10.
  const check = vi
    .spyOn(ItemPto, "checkItemEnough")
    .mockImplementation((id, need) => ItemPto.getItemCounts(id) >= need);
  muster(soldier(101, 1));
  await page(MilitaryShowType.Soldier, 101);
  press("btnUnlock");
  // The refusal must leave the unlock button in place and must not bring the training button
  // forward.
  SoldierPto.rpc_client_soldier_item_unlock(101, -1);
  expect({ unlock: shown("btnUnlock").length, levelUp: shown("btnLevelUp").length }).toEqual({
    unlock: 1,
    levelUp: 0,
  });
  SoldierPto.rpc_client_soldier_single(soldier(101, 2));
  SoldierPto.rpc_client_soldier_item_unlock(101, 1);
  pass(0.1);
  // The first press switches to ten, which asks for a new preview, and the training is then
  // refused because only 9 are held. The third switches back to one, and the fourth sends the
  // upgrade. The fifth sends nothing, as the upgrade before it has had no answer yet.
  for (const name of ["btnMuilty", "btnLevelUp", "btnMuilty", "btnLevelUp", "btnLevelUp"]) press(name);
  expect(check).toHaveBeenCalledWith(103004, 10);
  expect(sent.map((call) => call.join(" "))).toEqual([
    "soldier_item_unlock 101",
    "soldier_upgrade_preview 101 103004 1",
    "soldier_upgrade_preview 101 103004 10",
    "soldier_upgrade_preview 101 103004 1",
    "soldier_upgrade 101 103004 1",
  ]);
});

test("answers about another page leave the one that shows alone", async () => {
  // A preview does not say which soldier it is about, so the page can match it only by the order
  // of its questions. `newHp` serves as the mark that tells one answer from another.
  const answer = (newHp: number) =>
    SoldierPto.rpc_client_soldier_upgrade_preview({
      oldLevel: 1,
      newLevel: 1,
      oldHp: 1,
      newHp,
      oldAttack: 1,
      newAttack: 1,
    });
  const shownAfter = (newHp: number) => {
    answer(newHp);
    return allWordsOf("lblNext")[0];
  };
  muster(soldier(101, 2), soldier(107, 0), soldier(102, 2));
  await page(MilitaryShowType.Soldier, 101, 107, 102);
  press("btnNext");
  // This answers the question asked for 101, but the page has moved on to 107. The building's
  // answer after it carries the id of the soldier that shows, and must not be taken for his.
  answer(2);
  BuildingPto.rpc_client_building_upgrade(107, 1);
  expect({ title: allWordsOf("title"), next: allWordsOf("lblNext") }).toEqual({
    title: ["刀斧手"],
    next: ["", "", ""],
  });
  // The player turns the pages faster than the server answers.
  for (const name of ["btnPre", "btnPre"]) press(name);
  // Two turned pages leave two questions open. The first answer, 3, belongs to the page passed on
  // the way and is dropped; the second, 4, belongs to the page that shows.
  expect({ title: allWordsOf("title"), after3: shownAfter(3), after4: shownAfter(4) }).toEqual({
    title: ["弓箭手"],
    after3: "",
    after4: "4",
  });
  // The dialog is closed and opened for another kind before the answer comes.
  press("btnNext");
  ViewManager.Instance.closeView(ViewConfig.MILITARY_DETAIL_VIEW);
  pass(0.5);
  await page(MilitaryShowType.Soldier, 102);
  // The closed dialog's question is still open, so 5 answers that one and must not appear; 6
  // answers the new dialog.
  expect([shownAfter(5), shownAfter(6)]).toEqual(["", "6"]);
});

// ---- buildings -----------------------------------------------------------------------------------------------------

test("the camp sums what unlocked buildings add, and begins anew on the other tab", async () => {
  ownBuildings({ 1000: 25, 1001: 160, 1002: 40 });
  muster(soldier(101, 2, { grade: 20 }), soldier(102, 1));
  await open(ViewConfig.MILITARY_VIEW);
  // Joins the sums into one string, so that their number is checked as well: seven on the
  // buildings' tab, eight on the soldiers'. A sum left over from the first tab would show.
  const sums = () => allWordsOf("lblNum", shown("propList")[0]).join();
  expect(sums()).toBe("+ 10%,+ 0%,+ 0%,+ 0%,+ 0%,+ 0%,+ 5%");
  expect({ maxTags: shown("tagMax").length, buttons: shown("btnUp").length }).toEqual({
    maxTags: 1,
    buttons: 0,
  });
  press("btnSoldier");
  expect(sums()).toBe(`+ 5%${",+ 0%".repeat(7)}`);
  expect(shown("nodeEmpty")).toHaveLength(1);
});

test("a camp of which nothing has been told looks as a beginner's, and its button names the base camp", async () => {
  vi.spyOn(BuildingPto, "getBuildingById").mockReturnValue(undefined);
  holdOnly({ 103003: 9 });
  await open(ViewConfig.MILITARY_VIEW);
  expect({
    names: allWordsOf("lblName").slice(0, 2),
    ready: shown("imgCanUnlock"),
    inUse: shown("imgUse"),
  }).toEqual({
    names: ["城墙", "弓箭塔"],
    ready: [],
    inUse: [],
  });
  press("btnUp");
  // Only the last call is compared, whatever the camp may have sent while it opened.
  expect(sent.at(-1)).toEqual(["building_upgrade", 1001]);
});

test("the editor's mark stays while the editor is locked, and goes when it opens", async () => {
  ownBuildings({ 1000: 25 });
  PvpPto.defenseRed = true;
  await open(ViewConfig.MILITARY_VIEW);
  // Replaced once the camp is open, so the count begins with the editor's button and no editor is
  // really built.
  const opened = vi.spyOn(ViewManager.Instance, "showView").mockResolvedValue(new Node());
  const pressAt = (mission: number) => {
    PlayerProgress.mainMission = () => mission;
    press("btnEditor");
    return {
      opened: opened.mock.calls.length,
      marks: shown("redEditor").length,
      defenseRed: PvpPto.defenseRed,
    };
  };
  expect(pressAt(1)).toEqual({ opened: 0, marks: 1, defenseRed: true });
  expect(pressAt(999)).toEqual({ opened: 1, marks: 0, defenseRed: false });
});

// The rows stand on both sides of the steps: the cost rises between 9 and 10, the picture changes
// between 10 and 11. Ten levels share a picture, so 95 falls into the tenth tier.
test.each([
  [9, "0/2", 1],
  [10, "0/3", 1],
  [11, "0/3", 2],
  [95, "0/14", 10],
])("a wall of level %i costs %s and looks as tier %i", async (grade, cost, tier) => {
  holdOnly({});
  ownBuildings({ 1000: grade, 1001: 10 });
  await page(MilitaryShowType.Building, 1000);
  expect(allWordsOf("lblCost")).toEqual([cost]);
  expect(shown("spBuilding")[0].getComponent(SpriteExtends)?.src).toBe(`building/wall/img_wall${tier}_1`);
  expect(allWordsOf("lblNum")).toEqual(["0/0", "-", "-", "-", "-"]);
});

test("a tower shows what grows at its next level, and a locked one nothing of that", async () => {
  ownBuildings({ 1001: 11, 1002: 21 });
  await page(MilitaryShowType.Building, 1002, 1003);
  // The answer comes as JSON text and names building 1002. It has two values, so the third label
  // stays empty.
  const preview = () => BuildingPto.rpc_client_building_preview_next_prop(1002, '{"hp":13000,"attack":320}');
  preview();
  expect(allWordsOf("lblNext")).toEqual(["13000", "320", ""]);
  press("btnNext");
  // The same answer again, now that the locked 1003 shows: it must fill nothing in. The base
  // camp's level 11 against the 21 needed gives the progress, and `sent` shows that the locked
  // page asked for no preview.
  preview();
  expect({
    next: allWordsOf("lblNext"),
    condition: allWordsOf("lblCond"),
    progress: allWordsOf("lblProgress"),
  }).toEqual({ next: ["", "", ""], condition: ["中军大营21级解锁"], progress: ["(11/21)"] });
  expect(sent).toEqual([["building_preview_next_prop", 1002]]);
});

test("a level's reward is asked for once, and shows as taken only when it was given", async () => {
  ownBuildings({ 1001: 11, 1002: 10 });
  await open(ViewConfig.MILITARY_ARCHIVE_VIEW, { showType: MilitaryShowType.Building, id: 1002 });
  press("btnGet");
  // The second press comes before any answer and must not send the request again.
  press("btnGet");
  // The last argument is the result: 0 refuses and leaves the reward untaken, while the 1 further
  // down grants it.
  BuildingPto.rpc_client_building_get_achievement_reward(1002, 10, 0);
  expect({ sent, taken: shown("imgGot").length }).toEqual({
    sent: [["building_get_achievement_reward", 1002, 10]],
    taken: 0,
  });
  BuildingPto.rpc_client_building_get_achievement_reward(1002, 10, 1);
  expect({ waiting: shown("btnGet").length, taken: shown("imgGot").length }).toEqual({
    waiting: 0,
    taken: 1,
  });
});

test("the open camp notices the level for which its next upgrade has waited", async () => {
  ownBuildings({ 1001: 1 });
  await open(ViewConfig.MILITARY_VIEW);
  const before = allWordsOf("lblNeeds");
  playAs({ grade: 16 });
  EventManager.Instance.emit(EventConfig.PLAYER_GRADE_UP);
  pass(0.1);
  expect([before, allWordsOf("lblNeeds")]).toEqual([["主公16级可升级"], [""]]);
});

// ---- the pavilion --------------------------------------------------------------------------------------------------

test("the pavilion's button follows the record, and does nothing before the first", async () => {
  await open(ViewConfig.DEFENSE_PAVILION_VIEW);
  press("btnMenu");
  // The one request comes from opening the view; the press adds none while there is no record.
  expect(sent).toEqual([["defence_war_info"]]);
  // The rows follow the order of checks in `nextStep`. Back on layer 1 with at least 10 passed, a
  // sweep comes first, even with 2 choices open; with 9 passed it is a plain fight. Layer 201 is
  // held down to the last one, 200, which reads as chapter 20, wave 10. On layer 15 the open
  // choice goes before the fight.
  const cases = [
    [[1, 30, 2], "快速挑战", "第1章-第1波", true, true],
    [[1, 10, 0], "快速挑战", "第1章-第1波", true, true],
    [[1, 9, 0], "挑战", "第1章-第1波", false, true],
    [[201, 200, 0], "已通关", "第20章-第10波", false, false],
    [[15, 14, 1], "选择加成", "第2章-第5波", true, true],
  ] as const;
  for (const [[layer, passed, choices], menu, wave, isRed, canPress] of cases) {
    climb(layer, passed, choices);
    expect({
      menu: allWordsOf("lblMenu"),
      wave: allWordsOf("lblLayer"),
      isRed: isRedDot(RedDotConfig.DEFENSE_PAVILION),
      canPress: shown("btnMenu")[0].getComponent(Button)?.interactable,
    }).toEqual({ menu: [menu], wave: [wave], isRed, canPress });
  }
});

test("an addition goes into a free slot; with all open slots full the player replaces one", async () => {
  // Two additions are chosen and chapter 2 opens a third slot, so the first choice finds room.
  // After 5 has joined them all three are full, and the second choice has to replace one.
  DefenceWarPto.rpc_client_defence_war_selected_props([1, 2]);
  DefenceWarPto.rpc_client_defence_war_can_select_props([4, 5, 6]);
  await open(ViewConfig.PAVILION_ADDITION_SEL_VIEW, { curChapter: 2, leftSelctNum: 2 });
  press("offer", 1);
  // An outage brings the same ones again, and the choice stays.
  DefenceWarPto.rpc_client_defence_war_can_select_props([4, 5, 6]);
  press("btnSure");
  DefenceWarPto.rpc_client_defence_war_selected_props([1, 2, 5]);
  DefenceWarPto.rpc_client_defence_war_can_select_props([7, 8, 9]);
  press("offer", 2);
  press("btnSure");
  // Lets pending promises finish, so that the swap view can open, before `pass` moves the views'
  // time on.
  await new Promise((done) => setTimeout(done));
  pass(0.5);
  press("addition_item", 0);
  press("btnSwap");
  // An offer is named by its index from 0, a slot by its number from 1: the swap puts the third
  // offer, 9, into the first slot.
  expect(sent).toEqual([
    ["defence_war_select_prop", 1],
    ["defence_war_swap_prop", 1, 2],
  ]);
});
