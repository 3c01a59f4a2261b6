/*
 * Builds the page bound to WarDrawView, joining a header counter for "res" to the content that
 * study() returns.
 */
import { prefab } from "@/engine/layout";
import { WarDrawView } from "@/equipment/tactics/WarDrawView";
import { pageView } from "@/foundation/kit/frames";
import { study } from "./researchPage";
import { pagesCounter } from "./tacticPieces";

export default prefab(() =>
  pageView(WarDrawView, "war_draw_view", "研究", { header: [pagesCounter("res")] }, study()),
);
