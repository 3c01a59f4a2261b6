/*
 * Tells the queue of three features at once and follows their announcements through a press, a
 * fight and the return from it. What is on the screen is sampled after each step and compared as
 * one sequence, together with the guides that were started.
 */
import { expect, test, vi } from "vitest";
import { Label } from "@/engine/components/Label";
import { engine } from "@/engine/Engine";
import { prefab } from "@/engine/layout";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { ShowQueue } from "@/foundation/unlock/ShowQueue";
import { openEmptyScene, pass, press } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { announcement } from "./announcement";

const { FUNC_OPEN_TIPS } = ViewConfig;

test("features that open together are announced in turn, also after a fight, and the guide of each is asked for", async () => {
  await openEmptyScene({ [FUNC_OPEN_TIPS.path]: prefab(() => announcement("tips")) });
  const views = ViewManager.Instance;
  const home = vi.spyOn(views, "checkViewIsTop").mockReturnValue(false);
  const isInBattle = vi.spyOn(FeatureLinks, "isInBattle").mockReturnValue(false);
  const guides: number[] = [];
  FeatureLinks.startGuide = (guide) => guides.push(guide);
  const seen: (string | undefined)[] = [];
  const look = async () => {
    // Time moves in three steps of 0.3 seconds, 0.9 in all, with a real timer between them for
    // work that waits on promises or timers.
    for (let i = 0; i < 3; i++) {
      pass(0.3);
      // Layouts come between the steps.
      await new Promise((done) => setTimeout(done));
    }
    const isOpen = views.isOpen(FUNC_OPEN_TIPS);
    seen.push(isOpen ? engine.scene.seek("lblDesc")?.getComponent(Label)?.text.slice(0, 2) : undefined);
  };
  for (const id of ["QXZB", "HORSE", "BW"]) ShowQueue.tell(FUNC_OPEN_TIPS, id);
  await look();
  press("btnNext");
  await look();
  // The fight takes the second announcement away before it was read, so its text is expected
  // twice, with undefined between.
  isInBattle.mockReturnValue(true);
  views.enterBattle();
  await look();
  isInBattle.mockReturnValue(false);
  // From here the home view counts as on top just while no announcement is open.
  home.mockImplementation(() => !views.isOpen(FUNC_OPEN_TIPS));
  for (let i = 0; i < 2; i++) {
    await look();
    press("btnNext");
  }
  await look();
  expect(seen).toEqual(["群雄", "坐骑", undefined, "坐骑", "宝物", undefined]);
  // Three announcements are read but two guides start, since a row without a guide starts none.
  expect(guides).toEqual([19, 23]);
});
