/*
 * Builds the window that closes an attack, with the banner above the verdict and the score below.
 * A verdict wider than 640 wraps, and further lines come nearer to the score at -124.
 */
import { prefab } from "@/engine/layout";
import { text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { windowView } from "@/foundation/kit/windows";
import { LegionBrawlResultView } from "@/legion/brawl/attack/LegionBrawlResultView";
import { banner } from "../legion/pieces";

export default prefab(() =>
  windowView(
    LegionBrawlResultView,
    "legion_brawl_result_view",
    { height: 460, crest: "win", title: "进攻结束" },
    banner("imgBanner", 130, { y: 80 }),
    text("lblVerdict", "", { y: -40, size: 24, wrap: 640 }),
    text("lblScore", "", { y: -124, size: 32, bold: true, color: onInk.gain }),
  ),
);
