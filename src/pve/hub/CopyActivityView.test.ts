/*
 * Checks what the hub does when the banner of matched fights is chosen while the season is
 * unknown, closed or running. The spy on showView records which view would open.
 */
import { expect, test, vi } from "vitest";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { open } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { List } from "@/foundation/widget/list/List";
import { openCampaign } from "@/pve/common/testing";
import { MatchPto } from "@/pvp/match/MatchPto";

test("the ladder of matched fights opens only during a season, and the hub makes way", async () => {
  const tips = await openCampaign();
  const hub = await open(ViewConfig.COPY);
  const list = hub.getComponentInChildren(List)!;
  const show = vi.spyOn(ViewManager.Instance, "showView").mockResolvedValue(hub);
  for (const isAct of [undefined, 0, 1]) {
    vi.spyOn(MatchPto, "seasonInfo", "get").mockReturnValue(
      isAct === undefined ? undefined : { endTime: 0, isAct },
    );
    // Index 4 is the match entry in copyEntries. Choosing it again must count as a new choice each
    // time.
    list.selectedId = 4;
  }
  // An unknown season does nothing at all, 0 gives the tip, and 1 opens the ladder.
  expect({ tips, opened: show.mock.calls }).toEqual({
    tips: ["赛季未开启"],
    opened: [[ViewConfig.PVP_MATCH, { fromCopy: true }]],
  });
  expect(ViewManager.Instance.isOpen(ViewConfig.COPY)).toBe(false);
});
