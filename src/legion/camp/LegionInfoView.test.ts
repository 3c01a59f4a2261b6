/*
 * Checks by arithmetic on the real prefab and the configured length limit that the longest notice
 * allowed fits the page without scrolling.
 */
import { expect, test } from "vitest";
import { Label } from "@/engine/components/Label";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { open, openEmptyScene } from "@/foundation/view/testing";
import { hearRequests } from "@/startup/rpc/testing";
import layout from "../../../assets/res/prefab/legion/legion_info_view.prefab";
import { legionMisc } from "../rows";

test("a notice of the greatest length lies in sight", async () => {
  await openEmptyScene({ "prefab/legion/legion_info_view": layout });
  hearRequests();
  const view = await open(ViewConfig.LEGION_INFO);
  const { size, wrap } = view.seek("lblNotice")!.getComponent(Label)!;
  // Its heading counts as three signs.
  const lines = Math.ceil((3 + legionMisc().maxIntroLen) / Math.floor(wrap / size));
  // A sign is taken to be as wide as the font size. With wrap 500 and size 24 a line holds 20
  // signs, so a limit of 100 gives ceil(103 / 20) = 6 lines.
  expect(lines * Label.lineHeight(size)).toBeLessThanOrEqual(view.seek("notice")!.height);
});
