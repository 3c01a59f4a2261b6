/*
 * Runs the jumps with tips, views and the return home replaced by recorders that push into one
 * list, so a test reads in order what the player would have seen. The list and the progress values
 * are reset before each test, but members assigned to FeatureLinks stay, so a test has to set the
 * links whose answers it relies on.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { Node } from "@/engine/Node";
import { TableConfig } from "@/foundation/config/TableConfig";
import { TipsManager } from "@/foundation/dialog/TipsManager";
import { TableManager } from "@/foundation/service/TableManager";
import { ViewManager } from "@/foundation/view/ViewManager";
import { FeatureLinks } from "./FeatureLinks";
import { JumpViewUtils } from "./JumpViewUtils";
import { PlayerProgress } from "./PlayerProgress";

/** What the player has seen. */
let shown: unknown[];

beforeAll(async () => {
  // The jump table has to come from init, since the load below hands over items only.
  await TableManager.Instance.init();
  const items = { 101000: { category: 1 }, 130001: { category: 13 } };
  await TableManager.Instance.load(async () => ({ info_items: items }));
});

beforeEach(() => {
  shown = [];
  // High enough to pass the locks; a test that wants a locked feature lowers a value itself.
  for (const key of ["grade", "mainMission", "worldDay"] as const) PlayerProgress[key] = () => 999;
  vi.spyOn(TipsManager.Instance, "showTips").mockImplementation((text) => void shown.push(text));
  vi.spyOn(ViewManager.Instance, "showView").mockImplementation(async ({ viewName }, ...[args]) => {
    // A view opened without parameters is recorded by its bare name, otherwise as a pair of name
    // and first parameter.
    shown.push(args === undefined ? viewName : [viewName, args]);
    return new Node();
  });
  vi.spyOn(ViewManager.Instance, "closeAllViewExceptMain").mockImplementation(() => void shown.push("home"));
});

test("every jump of the table leads somewhere", () => {
  // With the default links, paid offers, the season jump and the brawl would leave no entry, and
  // the count below would fall short.
  Object.assign(FeatureLinks, {
    canPay: () => true,
    hasIdleIncome: () => true,
    matchSeason: () => ({ isAct: 1 }),
    enterLegionBrawl: () => shown.push("brawl"),
  });
  const ids = Object.keys(TableManager.Instance.getWholeTable(TableConfig.INFO_JUMP) ?? {}).map(Number);
  for (const id of ids) JumpViewUtils.gotoView(id);
  // A refusal's tip would count as an entry too; what this catches is a jump that does nothing
  // visible.
  expect(shown).toHaveLength(ids.length);
  expect(JumpViewUtils.gotoView(99)).toBe(false);
});

test("a jump that cannot be taken says why, or keeps silent", () => {
  Object.assign(FeatureLinks, {
    canPay: () => false,
    hasIdleIncome: () => false,
    matchSeason: () => undefined,
  });
  // Jump 7 gives a tip for want of idle income; 3 is silent while the season is unknown, and 14
  // because nothing may be sold.
  expect([7, 3, 14].map(JumpViewUtils.gotoView)).toEqual([false, undefined, false]);
  FeatureLinks.matchSeason = () => ({ isAct: 0 });
  expect(JumpViewUtils.gotoView(3)).toBe(false);
  FeatureLinks.legion = () => undefined;
  expect(JumpViewUtils.gotoLegion()).toBe(false);
  // Only the grade drops. The day stays at 999, yet the tip of jump 3 still names both conditions.
  PlayerProgress.grade = () => 1;
  expect([8, 3].map(JumpViewUtils.gotoView)).toEqual([false, false]);
  expect(shown).toEqual([
    "功能未开启",
    "赛季未开启",
    "请稍候",
    "等级达到10级开启",
    "等级达到90级且开服第999/10天开启",
  ]);
});

test("an item opens the view that suits it", () => {
  // The cell's position is in its parent's space, so the parent has to convert it for the tip.
  const parent = new Node();
  parent.position = { x: 100, y: 50 };
  const cell = new Node();
  cell.position = { x: 10, y: 5 };
  cell.resize(80, 100);
  cell.scale = 0.5;
  parent.addChild(cell);
  // A count of -1 is shown as 1, and the height is 100 × 0.5 = 50. Item 7 has no row, so its click
  // adds nothing.
  JumpViewUtils.clickItemShowView(101000, -1, cell);
  JumpViewUtils.clickItemShowView(130001, 1, cell);
  JumpViewUtils.clickItemShowView(7, 1, cell);
  expect(shown).toEqual([
    ["ItemCommonTips", { id: 101000, counts: 1, pos: parent.toWorld({ x: 10, y: 5 }), itemH: 50 }],
    ["HorseDescView", { itemId: 130001, star: 0, lv: 1 }],
  ]);
});
