/*
 * Lays out the popup for speeding up by advertisement: the gained time above two buttons, one that
 * skips the advertisement at a cost and one that watches it.
 */
import { Row } from "@/engine/components/Row";
import { node, prefab, use } from "@/engine/layout";
import { BoxAdTimeView } from "@/forge/drum/BoxAdTimeView";
import { button, image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { costButton } from "@/foundation/kit/controls";
import { fittedPopup } from "@/foundation/kit/stages";

/**
 * The buttons and their gap take 316 + 24 + 270 = 610 of the row's 620, so neither can grow by
 * more than 10.
 */
export default prefab(() =>
  fittedPopup(
    BoxAdTimeView,
    "box_ad_time_view",
    "加速",
    { head: { picture: "res/ui/forge/smithy", height: 220 } },
    text("lblGain", "", { height: 64, size: 32, bold: true, color: onPaper.title }),
    node(
      "buttons",
      { width: 620, height: 84 },
      use(Row, { gap: 24 }),
      costButton("btnSkip", "跳过广告", { width: 316 }),
      button(
        "btnWatch",
        "观看广告",
        { width: 270, kind: "jade", inset: 44 },
        image("video", "video", { x: -95 }),
      ),
    ),
  ),
);
