/*
 * Checks every prefab below `assets` against what relies on it: the view registry, the pictures
 * that can be drawn and the nodes that components bind. One setup loads all layouts and the
 * tables, and the tests share that list, each calling `create()` for itself. Faults are gathered
 * in an array and compared with an empty one, so that a failing run names all of them at once.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { Sprite } from "@/engine/components/Sprite";
import { Prefab } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import { measureWithoutBrowser } from "@/engine/testing";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { TableManager } from "@/foundation/service/TableManager";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { activityRows } from "@/home/main/menu/activityRows";
import "@/features";
import { drawPicture, fetchArt } from "../art/index";

let layouts: [path: string, layout: Prefab][];

beforeAll(async () => {
  measureWithoutBrowser();
  const files = import.meta.glob<Prefab>("../assets/**/*.prefab.ts", { import: "default" });
  // The glob gives functions that import a file when they are called; `import: "default"` lets
  // them answer with the prefab itself and not its module.
  const load = async (path: string): Promise<[string, Prefab]> => [path, await files[path]()];
  layouts = await Promise.all(Object.keys(files).map(load));
  await TableManager.Instance.init();
}, 120_000);

test("the root of every view is called like its file and has the class that the view registry names", () => {
  const faults = Object.entries(ViewConfig).flatMap(([key, { path, tsScript }]) => {
    const root = layouts.find(([file]) => file.endsWith(`/${path}.prefab.ts`))?.[1].create();
    // A registered view without a layout file is passed over here, not reported.
    if (!root) return [];
    const isNamed = path.endsWith(`/${root.name}`);
    return [
      ...(isNamed ? [] : [`${key}: ${path} has the root ${root.name}`]),
      ...(root.getComponentByName(tsScript) ? [] : [`${key}: ${path} has no ${tsScript}`]),
    ];
  });
  expect(faults).toEqual([]);
});

/** Lets all components bind their pieces, also in the rows and figures that they make from layouts of their own. */
function bindAll(node: Node) {
  for (const component of node.components) {
    // This comes before the loop, so that a prefab which `preload` puts into a field is found too.
    // A prefab that holds itself would make the recursion endless.
    if (component instanceof BaseComponent) component.preload();
    for (const value of Object.values(component)) if (value instanceof Prefab) bindAll(value.create());
  }
  for (const child of node.children) bindAll(child);
}

/** The pictures that a layout names, also in the rows and figures that its components make. */
function picturesIn(node: Node): string[] {
  // Only fields that are prefabs themselves are followed; one inside a list or an object is not
  // found.
  const own = node.components.flatMap((component) => [
    ...(component instanceof Sprite && component.picture ? [component.picture] : []),
    ...Object.values(component).flatMap((value) =>
      value instanceof Prefab ? picturesIn(value.create()) : [],
    ),
  ]);
  return [...own, ...node.children.flatMap(picturesIn)];
}

test("every picture that a layout or the home's activity menu names is drawn", async () => {
  await fetchArt();
  const faults: string[] = [];
  vi.spyOn(console, "error").mockImplementation((fault) => faults.push(fault));
  const doors = activityRows.map(({ btnImg }) => `${UrlConfig.ARRAY_ATLAS}/${btnImg}`);
  const named = new Set([...doors, ...layouts.flatMap(([, layout]) => picturesIn(layout.create()))]);
  // Without this, a walk that finds hardly any names would pass the check below.
  expect(named.size).toBeGreaterThan(300);
  for (const path of named) drawPicture(path);
  expect(faults).toEqual([]);
});

test("every layout has the nodes that its components bind", () => {
  const faults: string[] = [];
  for (const [path, layout] of layouts) {
    // Set anew for each layout, so that a message bears the path of the one being bound.
    vi.spyOn(console, "error").mockImplementation((fault) => faults.push(`${path}: ${fault}`));
    bindAll(layout.create());
  }
  expect(faults).toEqual([]);
});
