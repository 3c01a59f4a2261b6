import { engine } from "@/engine/Engine";
import { Node } from "@/engine/Node";
import { measureWithoutBrowser } from "@/engine/testing";
import { TableManager } from "@/foundation/service/TableManager";
import { Stage } from "@/foundation/unlock/Stage";
import { ViewManager } from "@/foundation/view/ViewManager";
import layout from "../../../assets/res/prefab/main/main_view.prefab";

/** The home screen in a scene of its own, for tests; it runs step by step as they want it. */
export async function createHome() {
  await TableManager.Instance.init();
  measureWithoutBrowser();
  engine.run(new Node("scene"));
  ViewManager.Instance.init();
  Stage.views = ViewManager.Instance;
  Stage.tips = { showTips: () => {} };
  return layout.create();
}

/** Lets this many seconds pass. */
export function pass(seconds: number) {
  for (let step = 0; step < Math.round(seconds * 60); step++) engine.step(1 / 60);
}

/** Ends the scene, and what it listens to. */
export function endHome() {
  engine.scene.destroy();
  engine.step(0);
}
