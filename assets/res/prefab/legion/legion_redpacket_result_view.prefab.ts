/*
 * Lays out an opened red packet with a title, its rewards or a text in their place, and a button
 * to confirm. LegionRedPacketResultView sits on the root beside an InputBlocker.
 */
import { InputBlocker } from "@/engine/components/InputBlocker";
import { node, prefab, use } from "@/engine/layout";
import { button, image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { rewardStrip } from "@/foundation/kit/items";
import { moving, turning } from "@/foundation/kit/motion";
import { LegionRedPacketResultView } from "@/legion/daily/LegionRedPacketResultView";
import { ART } from "./pieces";

const PACKET = { width: 476, height: 760 };

/**
 * rewards at y 60 and lblEmpty at y 70 overlap, and the layout hides neither, so showing both
 * would mix them.
 */
export default prefab(() =>
  node(
    "legion_redpacket_result_view",
    PACKET,
    use(LegionRedPacketResultView),
    use(InputBlocker),
    moving(image("rays", "rays", { y: 100, width: 960, height: 960 }), turning(48)),
    image("envelope", `${ART}/packet_open`, PACKET),
    text("lblTitle", "", { y: 200, size: 44, serif: true, color: "#AD3825" }),
    rewardStrip("rewards", { anchorX: 0.5, y: 60, width: 380, size: 116 }),
    text("lblEmpty", "", { y: 70, size: 28, color: onPaper.body, wrap: 360 }),
    button("btnSure", "确定", { y: -270 }),
  ),
);
