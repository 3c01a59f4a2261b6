/*
 * Lays out a closed red packet with its sender's head and name, a seal to tap and a close button.
 * LegionRedPacketOpenView sits on the root beside an InputBlocker.
 */
import { Button } from "@/engine/components/Button";
import { InputBlocker } from "@/engine/components/InputBlocker";
import { node, prefab, use } from "@/engine/layout";
import { image, pictureButton, redDot, text, title } from "@/foundation/kit/basics";
import { playerHead } from "@/foundation/kit/items";
import { moving, swaying, turning } from "@/foundation/kit/motion";
import { LegionRedPacketOpenView } from "@/legion/daily/LegionRedPacketOpenView";
import { ART } from "./pieces";

/**
 * Shared by the root and the envelope picture, so both keep the same bounds.
 */
const PACKET = { width: 476, height: 644 };

/**
 * The turning rays come first so that they lie behind the envelope. btnClose at -390 stands below
 * the envelope, whose lower edge is at -322.
 */
export default prefab(() =>
  node(
    "legion_redpacket_open_view",
    PACKET,
    use(LegionRedPacketOpenView),
    use(InputBlocker),
    moving(image("rays", "rays", { width: 960, height: 960 }), turning(48)),
    image("envelope", `${ART}/packet`, PACKET),
    playerHead("head", { y: 226, size: 116 }),
    text("lblName", "", { y: 136, size: 30, bold: true, color: "#FFE9B0", fit: 380 }),
    node(
      "btnOpen",
      { y: -18, width: 168, height: 168 },
      use(Button),
      moving(image("seal", `${ART}/packet_seal`), swaying(6, 1.6)),
      // Nobody holds a packet that he may not open.
      redDot("red", { x: 62, y: 58, active: true }),
    ),
    title("wish", "恭喜发财 大吉大利", { y: -190, size: 40 }),
    pictureButton("btnClose", "close", { y: -390 }),
  ),
);
