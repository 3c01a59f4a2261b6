import { beforeEach, expect, test, vi } from "vitest";
import { Label } from "@/engine/components/Label";
import { engine } from "@/engine/Engine";
import { prefab } from "@/engine/layout";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { HomeQueue } from "@/foundation/unlock/HomeQueue";
import { openEmptyScene, pass, press } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { announcement } from "./announcement";

const views = ViewManager.Instance;
const { FUNC_OPEN_TIPS } = ViewConfig;
const words = () => engine.scene.seek("lblDesc")!.getComponent(Label)!.text.slice(0, 2);

let guides: number[];

beforeEach(async () => {
  await openEmptyScene({ [FUNC_OPEN_TIPS.path]: prefab(() => announcement("tips")) });
  guides = [];
  FeatureLinks.startGuide = (guide) => guides.push(guide);
  vi.spyOn(console, "warn").mockReturnValue();
  await Promise.all([views.showView(FUNC_OPEN_TIPS, "QXZB"), views.showView(FUNC_OPEN_TIPS, "HORSE")]);
  await views.showView(FUNC_OPEN_TIPS, "BW");
  pass(0.3);
});

test("features that open together are announced in turn, and their guides follow", () => {
  const seen = [words()];
  for (let i = 0; i < 2; i++) {
    press("btnNext");
    seen.push(words());
  }
  expect([seen, guides]).toEqual([["群雄", "坐骑", "宝物"], []]);
  press("btnNext");
  pass(0.5);
  expect([views.isOpen(FUNC_OPEN_TIPS), guides]).toEqual([false, [19, 23]]);
});

test("what a fight has broken off is announced when the player is home again", () => {
  views.enterBattle();
  pass(0.5);
  expect([HomeQueue.funcOpenTipslist.splice(0), guides]).toEqual([["QXZB", "HORSE", "BW"], []]);
});
