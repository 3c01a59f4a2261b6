/*
 * Each test builds its own tree, sets counts on single paths and asks what that does to the paths
 * above. Counts are absolute, so the tree passes only the difference up the line. A second sum,
 * the urgent one, takes the same route but leaves out quiet dots.
 */
import { expect, test, vi } from "vitest";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { RedDotManager } from "./RedDotManager";

test("a red leaf reddens all above it until the last one is clear", () => {
  const dots = new RedDotManager();
  const red = () => Object.values(RedDotConfig).filter((path) => dots.isRedDot(path));
  dots.setRedPointCnt(RedDotConfig.MATCH_LOG, 1);
  dots.setRedPointCnt(RedDotConfig.COPY, 1);
  // Setting the same count again is a change of 0, so one later reset to 0 is enough to clear the
  // leaf.
  dots.setRedPointCnt(RedDotConfig.MATCH_LOG, 1);
  expect(red()).toEqual(["Main", "Main|Copy", "Main|Copy|Match|Log"]);
  // This path is missing from the list above because the config doesn't name it; it was inserted
  // as a parent of the log's path.
  expect(dots.isRedDot("Main|Copy|Match")).toBe(true);
  dots.setRedPointCnt(RedDotConfig.MATCH_LOG, 0);
  expect(red()).toEqual(["Main", "Main|Copy"]);
  dots.setRedPointCnt(RedDotConfig.COPY, 0);
  expect(red()).toEqual([]);
});

test("listeners hear their own path, one for each key", () => {
  const dots = new RedDotManager();
  const heard: string[] = [];
  const view = {
    old: () => heard.push("old"),
    redraw(path: string) {
      expect(this).toBe(view);
      heard.push(path);
    },
  };
  const log = vi.spyOn(console, "error").mockReturnValue();
  const fail = () => {
    throw new Error("no such button");
  };
  dots.setCb(RedDotConfig.BAG_GIFT, "broken", fail, {});
  dots.setCb(RedDotConfig.BAG, "view", view.old, view);
  // The same key replaces the earlier function, so "old" is never heard.
  dots.setCb(RedDotConfig.BAG, "view", view.redraw, view);
  dots.setCb(RedDotConfig.BAG_GIFT, "view", view.redraw, view);
  dots.setCb(RedDotConfig.MAIL, "view", view.redraw, view);
  dots.setRedPointCnt(RedDotConfig.BAG_GIFT, 1);
  dots.deleteCb(RedDotConfig.BAG, "view");
  dots.setRedPointCnt(RedDotConfig.BAG_GIFT, 0);
  expect(heard).toEqual(["Main|Bag|Gift", "Main|Bag", "Main|Bag|Gift"]);
  // The failing listener runs at both changes, and each time the others are still called.
  expect(log).toHaveBeenCalledTimes(2);
  log.mockRestore();
});

test("features add dots of their own, once", () => {
  const dots = new RedDotManager();
  const path = `${RedDotConfig.TALENT_READ}|1001`;
  expect(dots.searchNode(path)).toBeUndefined();
  expect(dots.isRedDot(path)).toBe(false);
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  dots.setRedPointCnt(path, 1);
  expect(log).toHaveBeenCalledOnce();
  log.mockRestore();
  dots.insertNode(path);
  dots.setRedPointCnt(path, 1);
  // Inserting a known path returns the existing node, so its count of 1 survives.
  dots.insertNode(path);
  expect(dots.isRedDot(RedDotConfig.TALENT)).toBe(true);
});

test("a dot cannot wait while something below it can be claimed", () => {
  const dots = new RedDotManager();
  const { HORSE, HORSE_CATCH_0, HORSE_ONHOOK_REWARD } = RedDotConfig;
  // A quiet dot adds to the totals above it but nothing to their urgent sums.
  dots.setRedPointCnt(HORSE_CATCH_0, 1);
  expect({ isRed: dots.isRedDot(HORSE), isUrgent: dots.isUrgent(HORSE) }).toEqual({
    isRed: true,
    isUrgent: false,
  });
  dots.setRedPointCnt(HORSE_ONHOOK_REWARD, 2);
  expect(dots.isUrgent(HORSE)).toBe(true);
  dots.setRedPointCnt(HORSE_ONHOOK_REWARD, 0);
  expect({ isRed: dots.isRedDot(HORSE), isUrgent: dots.isUrgent(HORSE) }).toEqual({
    isRed: true,
    isUrgent: false,
  });
});
