/*
 * Lays out the popup for the legion's daily sign-in, with the bell in its head and the rewards,
 * count and button below.
 */
import { node, prefab } from "@/engine/layout";
import { button, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { rewardStrip } from "@/foundation/kit/items";
import { stamp } from "@/foundation/kit/panels";
import { fittedPopup } from "@/foundation/kit/stages";
import { LegionSignView } from "@/legion/daily/LegionSignView";
import { campScene, halo, landmark } from "./scenes";

/**
 * The button and the stamp share the node "action", so they take one place of 232 by 84 in the
 * popup, not two.
 */
export default prefab(() =>
  fittedPopup(
    LegionSignView,
    "legion_sign_view",
    "军团签到",
    { head: campScene(280, halo(0, 120, 340), landmark("bell", 0, 24, 1.7)) },
    text("motto", "鸣钟点卯，每日可得军团贡献", { size: 26, color: onPaper.body }),
    rewardStrip("rewards", { anchorX: 0.5, width: 600, size: 116 }),
    text("lblCount", "", { color: onPaper.minor }),
    node("action", { width: 232, height: 84 }, button("btnSure", "签到"), stamp("taken")),
  ),
);
