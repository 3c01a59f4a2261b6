/*
 * Shows the outcome of a brawl fight, with a leave button over it. The button reaches 1000 to
 * either side of its centre and 1400 up and down, far beyond its small label.
 */
import { brawlResult } from "@/battle/cells/brawlResult";
import { Button } from "@/engine/components/Button";
import { node, prefab, use } from "@/engine/layout";
import { text } from "@/foundation/kit/basics";
import { WHOLE } from "@/foundation/kit/frames";
import { LegionBrawlFightResultView } from "@/legion/brawl/attack/LegionBrawlFightResultView";

export default prefab(() =>
  node(
    "legion_brawl_fight_result_view",
    WHOLE,
    use(LegionBrawlFightResultView),
    brawlResult("overView"),
    node(
      "btnLeave",
      { width: 2000, height: 2800 },
      use(Button, { isVeil: true }),
      text("label", "点击空白区域退出", { y: -370, size: 26, color: "#E9E2CC", outline: 5 }),
    ),
  ),
);
