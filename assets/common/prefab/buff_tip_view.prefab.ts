/*
 * Builds a small tip around one rich text, which wraps at 420 although the tip itself starts only
 * 300 wide.
 */
import { RichText } from "@/engine/components/RichText";
import { node, prefab, use } from "@/engine/layout";
import { BuffTipView } from "@/foundation/dialog/BuffTipView";
import { tipView } from "@/foundation/kit/frames";

export default prefab(() =>
  tipView(
    BuffTipView,
    "buff_tip_view",
    { width: 300, height: 100 },
    node("desc", {}, use(RichText, { size: 24, wrap: 420, align: "left" })),
  ),
);
