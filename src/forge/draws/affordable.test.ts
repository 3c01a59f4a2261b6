/*
 * Checks how many draws the held items pay for, and that the offer to buy more waits until the
 * purchase view has closed and lapses if the item has arrived by then.
 */
import { expect, test, vi } from "vitest";
import { engine } from "@/engine/Engine";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { openEmptyScene, pass } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { holdOnly } from "@/home/items/testing";
import { affordable } from "./affordable";

const STEEL = 103000;

test("draws that run out offer more once the player has bought what he is buying, if he still lacks it", async () => {
  await openEmptyScene();
  const views = ViewManager.Instance;
  const buys = vi.spyOn(views, "isOpen").mockReturnValue(true);
  const offer = vi.spyOn(views, "showView").mockResolvedValue(engine.scene);
  const offers = () => {
    pass(0.1);
    // Emptying the recorded calls lets each reading report only the views shown since the last
    // one.
    return offer.mock.calls.splice(0).map(([view]) => view);
  };
  holdOnly({ [STEEL]: 2 });
  expect([affordable(STEEL, 1), affordable(STEEL, 6)]).toEqual([1, 2]);
  holdOnly({});
  // With none held, both calls ask for the full 6 and return 0, yet a single offer is expected
  // below.
  expect([affordable(STEEL, 6), affordable(STEEL, 6)]).toEqual([0, 0]);
  const meanwhile = offers();
  buys.mockReturnValue(false);
  expect({ meanwhile, afterwards: offers() }).toEqual({
    meanwhile: [],
    afterwards: [ViewConfig.ITEM_FAST_BUY],
  });
  buys.mockReturnValue(true);
  affordable(STEEL, 6);
  // One piece now held makes `isDue` false, so the waiting offer must not open.
  holdOnly({ [STEEL]: 1 });
  buys.mockReturnValue(false);
  expect(offers()).toEqual([]);
});
