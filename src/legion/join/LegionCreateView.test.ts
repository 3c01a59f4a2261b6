/*
 * Checks that the founding page keeps its viewNode edges at zero when the screen height changes.
 */
import { expect, test } from "vitest";
import { Edges } from "@/engine/components/Edges";
import { engine } from "@/engine/Engine";
import { openEmptyScene, setHeight } from "@/foundation/view/testing";
import layout from "../../../assets/res/prefab/legion/legion_create_view.prefab";
import { LegionCreateView } from "./LegionCreateView";

test("a page of the menu leaves the edges to the menu, also when the phone becomes taller", async () => {
  await openEmptyScene();
  const page = engine.scene.addChild(layout.create());
  // The node was added straight to the scene, not opened through ViewManager, so isPage holds and
  // initView sets both edges to 0.
  page.getComponent(LegionCreateView)!.initView();
  setHeight(1500);
  const { top, bottom } = page.find("viewNode")!.getComponent(Edges)!;
  expect({ height: page.height, top, bottom }).toEqual({ height: 1500, top: 0, bottom: 0 });
});
