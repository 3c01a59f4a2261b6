/*
 * Lays out the top bar, with head, level, name, force and two counters, and the line of running
 * notices. Both are held to the upper edge on their own; the notice line starts at 108, inside the
 * bar's 150, and is hidden at first. The notch picture begins at the bar's upper edge (120 - 45 =
 * 75, half of 150) and fills the 90 units above it. The head is laid out at 116 and scaled to 88,
 * so its red dot stands beside it in the bar and keeps its full size.
 */
import { Button } from "@/engine/components/Button";
import { Edges } from "@/engine/components/Edges";
import { RichText } from "@/engine/components/RichText";
import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { DESIGN_WIDTH } from "@/engine/Screen";
import { image, redDot, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { counter } from "@/foundation/kit/items";
import { MainTopView } from "@/home/main/MainTopView";
import { NewLevel } from "@/home/main/NewLevel";
import { NoticeLine } from "@/home/main/NoticeLine";
import { tablePicture } from "./tablePicture";

/** Who plays, how strong, how rich. */
export const topBar = (): NodeSpec =>
  node(
    "topBar",
    { width: DESIGN_WIDTH, height: 150 },
    use(MainTopView),
    use(NewLevel),
    use(Edges, { top: 0 }),
    image("notch", "white", { width: DESIGN_WIDTH, height: 90, y: 120, tint: 0x0c1418, opacity: 230 }),
    image("shade", "top_shade", { width: DESIGN_WIDTH, height: 150 }),
    node(
      "btnHead",
      { x: -317, y: 21, width: 116, height: 116, scale: 88 / 116 },
      use(Button),
      image("frame", "cell_5", { width: 116, height: 116 }),
      tablePicture("img", "", { width: 80, height: 80 }),
    ),
    redDot("headRed", { x: -278, y: 59 }),
    node(
      "genLvNode",
      { x: -279, y: -14 },
      text("lblGrade", "", { anchorX: 1, size: 22, bold: true, outline: 5 }),
    ),
    text("playerName", "", {
      x: -138,
      y: 41,
      width: 246,
      height: 40,
      align: "left",
      size: 28,
      bold: true,
      fit: 246,
    }),
    image("iconForce", "common/atlas/item/icon_force", { x: -249, y: 1, width: 26, height: 26 }),
    text("attack", "", { x: -229, y: 1, anchorX: 0, size: 26, bold: true, color: onInk.title, fit: 210 }),
    node(
      "resIcon",
      {},
      counter("yuanbao", { x: 88, y: 35, width: 178 }),
      counter("jinBi", { x: 276, y: 35, width: 174 }),
    ),
  );

/** The running notices, right below the top bar; hidden while there are none. */
export const noticeLine = (): NodeSpec =>
  node(
    "noticeNode",
    { width: DESIGN_WIDTH, height: 36, active: false },
    use(NoticeLine, { noticeLabel }),
    use(Edges, { top: 108 }),
    image("band", "notice_band", { width: DESIGN_WIDTH, height: 36 }),
  );

/**
 * Goes to NoticeLine as a prefab and is not placed in the tree here. The anchor at the left makes
 * x = 0 the start of the text, so the icon, from -33 to -7, hangs before it and does not depend on
 * how long the notice is.
 */
const noticeLabel = prefab(() =>
  node(
    "noticeLabel",
    { anchorX: 0 },
    use(RichText, { size: 23 }),
    image("icon", "common/atlas/item/icon_notice", { x: -20, width: 26, height: 26 }),
  ),
);
