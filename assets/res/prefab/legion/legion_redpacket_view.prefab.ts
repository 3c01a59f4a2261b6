/*
 * Lays out the popup of a legion's red packets: an activity bar, a list of packets and a strip of
 * prizes. LegionRedPacketView holds the popup and each packet cell carries a LegionRedPacketItem.
 */
import { Button } from "@/engine/components/Button";
import { node, prefab, use } from "@/engine/layout";
import { image, redDot, rulesButton, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { prizeStrip } from "@/foundation/kit/draws";
import { popupView } from "@/foundation/kit/frames";
import { playerHead } from "@/foundation/kit/items";
import { LegionRedPacketItem } from "@/legion/daily/LegionRedPacketItem";
import { LegionRedPacketView } from "@/legion/daily/LegionRedPacketView";
import { ART, labelledBar, ROW, rows } from "./pieces";
import { campScene, halo, headOf, landmark } from "./scenes";

const PACKET = { width: 204, height: 276 };

/**
 * btnPacket comes last and has the packet's full size, so a tap anywhere on the cell reaches it.
 * Three cells fit a row: 3 * 204 + 2 * 12 = 636 of 642.
 */
const packetCell = prefab(() =>
  node(
    "legion_redpacket_item",
    PACKET,
    use(LegionRedPacketItem),
    image("envelope", `${ART}/packet`, PACKET),
    playerHead("head", { y: 84, size: 72 }),
    image("seal", `${ART}/packet_seal`, { y: -8, width: 72, height: 72 }),
    redDot("red", { x: 28, y: 20 }),
    text("lblName", "", { y: -82, size: 22, bold: true, color: "#FFE9B0", fit: 176 }),
    node("btnPacket", PACKET, use(Button)),
  ),
);

/**
 * labelledBar renames the bar's inner label to lblActive. The list gets 1000 - 430 - 206 = 364 in
 * height, enough for one full line of packets and part of the next.
 */
export default prefab(() =>
  popupView(
    LegionRedPacketView,
    "legion_redpacket_view",
    "军团红包",
    { height: 1000 },
    headOf(
      campScene(270, halo(0, 150, 380), landmark("packet_tree", 0, 18, 1.3), rulesButton({ x: 292, y: 224 })),
    ),
    labelledBar("barActive", "lblActive", { x: -150, y: 96, width: 340 }),
    text("lblLeft", "", { x: 320, y: 96, anchorX: 1, color: onPaper.body }),
    rows(packetCell, "活跃度每满一条，军团可得一个红包", { top: 430, bottom: 206 }),
    prizeStrip("mayHold", { y: -400, width: ROW }),
  ),
);
