/*
 * Builds the popup that sells the legion's gift. Under a scene with a stall it stacks the rewards,
 * the rule for buying, a bar of activity and the purchase itself, in the order of the children.
 */
import { node, prefab } from "@/engine/layout";
import { text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { costButton } from "@/foundation/kit/controls";
import { rewardStrip } from "@/foundation/kit/items";
import { stamp } from "@/foundation/kit/panels";
import { fittedPopup } from "@/foundation/kit/stages";
import { LegionGiftView } from "@/legion/daily/LegionGiftView";
import { labelledBar } from "./pieces";
import { campScene, halo, landmark } from "./scenes";

/**
 * The button and the sold-out stamp share one node of fixed size, so the popup keeps its height
 * whichever of them is shown. They overlap if both are active.
 */
export default prefab(() =>
  fittedPopup(
    LegionGiftView,
    "legion_gift_view",
    "军团礼包",
    { head: campScene(270, halo(0, 120, 360), landmark("stall", 0, 20, 1.35)) },
    rewardStrip("rewards", { anchorX: 0.5, width: 600, size: 116, gap: 16 }),
    text("lblRule", "", { color: onPaper.body, fit: 620 }),
    labelledBar("barActive", "lblActive", { width: 480 }),
    node(
      "action",
      { width: 340, height: 84 },
      costButton("btnBuy", "购买", { red: "buyRed" }),
      stamp("soldOut", "sold_out"),
    ),
  ),
);
