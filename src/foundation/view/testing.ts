import { vi } from "vitest";
import { engine } from "@/engine/Engine";
import type { Point } from "@/engine/geometry";
import type { Prefab } from "@/engine/layout";
import { Node } from "@/engine/Node";
import { measureWithoutBrowser } from "@/engine/testing";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { MissingAsset, ResLoader } from "@/foundation/service/ResLoader";
import { TableManager } from "@/foundation/service/TableManager";
import { Stage } from "@/foundation/unlock/Stage";
import { ViewManager } from "./ViewManager";

/**
 * An empty scene with the view manager, the tables and words that can be measured. Of all layouts only the given ones
 * are there, by their paths. Answers the tips that are shown.
 */
export async function openEmptyScene(layouts: Record<string, Prefab> = {}): Promise<string[]> {
  vi.restoreAllMocks();
  vi.spyOn(console, "log").mockReturnValue();
  measureWithoutBrowser();
  await TableManager.Instance.init();
  vi.spyOn(ResLoader, "fetch").mockImplementation(async (_, path) => {
    if (!layouts[path]) throw new MissingAsset(path);
    return layouts[path] as never;
  });
  engine.touches.ground.settle();
  engine.run(new Node("scene"));
  ViewManager.Instance.init();
  const tips: string[] = [];
  Stage.tips = { showTips: (text) => tips.push(text) };
  return tips;
}

/** Lets this many seconds pass, step by step. */
export function pass(seconds: number) {
  for (let i = 0; i < Math.round(seconds * 60); i++) {
    GlobalSchedule.Instance.update(1 / 60);
    engine.step(1 / 60);
  }
}

/** Puts a finger down, of a player who has seen what stands there. */
export function touchDown(point: Point) {
  engine.touches.ground.settle();
  engine.touches.begin(1, point);
}

/** Presses a node, or the first of this name anywhere in the scene, as a finger would. */
export function press(target: string | Node) {
  const point = (typeof target === "string" ? engine.scene.seek(target)! : target).toWorld();
  touchDown(point);
  engine.touches.end(1, point);
}
