/*
 * Builds the window that shows what a draw has won, then lays an effect node and a skip button on
 * the view itself.
 */
import { WeeklyActResultView } from "@/activities/weekly/WeeklyActResultView";
import { Button } from "@/engine/components/Button";
import { node, prefab, use } from "@/engine/layout";
import { drawResult } from "@/foundation/kit/draws";
import { withEdges } from "@/foundation/kit/frames";
import { windowView } from "@/foundation/kit/windows";

export default prefab(() => {
  // The view is kept in a variable because the last two nodes belong beside the window's own
  // content, outside the 80 and 60 of edge that frame the result.
  const view = windowView(
    WeeklyActResultView,
    "weekly_act_result_view",
    { height: 560, title: "恭喜获得" },
    withEdges(drawResult("result", { height: 400 }), { top: 80, bottom: 60 }),
  );
  // It reaches over the screen, however tall the phone is.
  view.children.push(node("nodeEft", {}), node("btnSkip", { width: 2000, height: 2800 }, use(Button)));
  return view;
});
