/*
 * Drives a tabbed window whose page layouts arrive only when a test says so. The mocked
 * `ResLoader.fetch` parks each request in `coming` under its path, and `arrive` resolves it with a
 * layout that carries `Page`. Tests then compare the children of `nodeContent` with the chosen
 * tab. Both records are emptied and a new menu is built before each test.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { engine } from "@/engine/Engine";
import { build, node, type Prefab, prefab, use } from "@/engine/layout";
import { TipsManager } from "@/foundation/dialog/TipsManager";
import { menuView } from "@/foundation/kit/windows";
import { ResLoader } from "@/foundation/service/ResLoader";
import { BaseView } from "@/foundation/view/BaseView";
import { openEmptyScene } from "@/foundation/view/testing";
import { CommonMenuView } from "./CommonMenuView";
import type { MenuTapData } from "./MenuTapData";

class Owner extends BaseView {}

const shows: string[] = [];
class Page extends BaseView {
  override initView(...args: Parameters<BaseView["initView"]>) {
    super.initView(...args);
    // Logs each time a page is attached, not only its first showing.
    shows.push(this.node.name);
  }
}

/** Layouts that are asked for and have not come yet. */
const coming = new Map<string, (layout: Prefab) => void>();
const arrive = async (name: string) => {
  coming.get(name)?.(prefab(() => node(name, { width: 750, height: 1340 }, use(Page))));
  // The timeout lets the awaits in `loadPage` and `fetchPage` run to their end before the test
  // goes on.
  await new Promise((done) => setTimeout(done));
};

const tab = (type: number, name: string, more?: Partial<MenuTapData>): MenuTapData => ({
  type,
  iconTitle: name,
  view: { viewName: name, path: name, tsScript: "Page" },
  ...more,
});

let menu: CommonMenuView;
const shown = () => menu.node.find("viewNode/nodeContent")!.children.map(({ name }) => name);

beforeEach(async () => {
  await openEmptyScene();
  vi.spyOn(ResLoader, "fetch").mockImplementation(
    (_, path) => new Promise((done) => coming.set(path, done as (layout: Prefab) => void)),
  );
  shows.length = 0;
  coming.clear();
  menu = engine.scene.addChild(build(menuView(Owner, "menu"))).getComponent(CommonMenuView)!;
});

test("however the player changes tabs while pages are on their way, only the chosen page shows", async () => {
  menu.initView([tab(1, "a"), tab(2, "b")], {});
  await arrive("a");
  expect(shown()).toEqual(["a"]);
  // The first jump requests "b", the second puts the kept "a" back, and the third finds "b" still
  // loading and requests nothing.
  for (const index of [1, 0, 1]) menu.jumpToIndex(index);
  await arrive("b");
  expect(shown()).toEqual(["b"]);
  menu.jumpToIndex(0);
  expect({ shown: shown(), shows }).toEqual({ shown: ["a"], shows: ["a", "a", "b", "a"] });
});

test("a page that comes when another tab is chosen waits for its own", async () => {
  menu.initView([tab(1, "a"), tab(2, "b")], { selectType: 2 });
  expect(menu.selectType()).toBe(2);
  menu.jumpToIndex(0);
  await arrive("b");
  // "b" is kept but not attached, since tab 1 is chosen and its own page is still on its way.
  expect(shown()).toEqual([]);
  menu.jumpToIndex(1);
  expect(shown()).toEqual(["b"]);
});

test("a tab that refuses leaves the one before with its page", async () => {
  const refuses = { callback: () => false, thisArg: menu };
  // No tab has type 7, so `findIndex` gives -1 and the first tab is chosen.
  menu.initView([tab(1, "a"), tab(2, "b", { checkFun: refuses })], { selectType: 7 });
  await arrive("a");
  menu.jumpToIndex(1);
  expect({ selected: menu.selectType(), shown: shown(), isComing: coming.has("b") }).toEqual({
    selected: 1,
    shown: ["a"],
    isComing: false,
  });
});

test("a page that fails to come says so, and is fetched again when its tab is chosen again", async () => {
  const showTips = vi.spyOn(TipsManager.Instance, "showTips");
  vi.spyOn(console, "error").mockReturnValue();
  // This rejects the first request, for "c", before it gets into `coming`, so the first `arrive`
  // merely waits.
  vi.mocked(ResLoader.fetch).mockRejectedValueOnce(new Error("offline"));
  menu.initView([tab(1, "c"), tab(2, "b")], {});
  await arrive("c");
  expect(showTips).toHaveBeenCalledOnce();
  // The failed load left neither a page nor a loading mark, so returning to tab 0 requests "c"
  // anew.
  for (const index of [1, 0]) menu.jumpToIndex(index);
  await arrive("c");
  expect(shown()).toEqual(["c"]);
});

test("a page that has just come keeps no tab from being pressed", async () => {
  menu.initView([tab(1, "a"), tab(2, "b")], {});
  await arrive("a");
  engine.touches.ground.settle();
  menu.jumpToIndex(1);
  // `attach` renews the touch ground for the arriving page alone, so the tab has to stay firm.
  await arrive("b");
  const tabs = menu.node.seek("tab")!;
  expect(engine.touches.ground.isFirmAt(tabs.toWorld())).toBe(true);
});
