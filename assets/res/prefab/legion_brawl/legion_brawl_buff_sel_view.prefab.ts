/*
 * Builds the page on which one boost is chosen for an attack. The stage is scenery, the desk holds
 * the rule, and the paper holds a rack of `boost` cards. `LegionBrawlBuffItem` is bound to the
 * card and `LegionBrawlBuffSelView` to the page.
 */
import { Column } from "@/engine/components/Column";
import { prefab, use } from "@/engine/layout";
import { button, image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { price } from "@/foundation/kit/controls";
import { pageView } from "@/foundation/kit/frames";
import { cellRack } from "@/foundation/kit/rows";
import { stagedPage } from "@/foundation/kit/stages";
import { LegionBrawlBuffItem } from "@/legion/brawl/attack/LegionBrawlBuffItem";
import { LegionBrawlBuffSelView } from "@/legion/brawl/attack/LegionBrawlBuffSelView";
import { cardRow, PAGE_ROW, words } from "../legion/pieces";
import { halo, landmark, sparks } from "../legion/scenes";
import { FORTRESS } from "./brawlPieces";

const SIZE = { width: PAGE_ROW, height: 176 };

/**
 * The price and the word for free share one spot above the button, so only one of them should be
 * visible at a time.
 */
const boost = cardRow(
  LegionBrawlBuffItem,
  "boost",
  SIZE,
  image("imgBoost", "", { x: -262 }),
  words("lblEffect", "", -170, 0, { size: 28, bold: true, color: onPaper.title, align: "left" }),
  price("cost", { x: 246, y: 44 }),
  text("free", "免费", { x: 246, y: 44, size: 26, bold: true, color: onPaper.gain }),
  button("btnChoose", "选择", { x: 246, y: -26, width: 160, height: 72 }),
);

/**
 * The rack's 552 is three cards of 176 and two gaps of 12. The paper's 590 leaves 38 around it, so
 * a fourth card would need both numbers raised by 188.
 */
export default prefab(() =>
  pageView(
    LegionBrawlBuffSelView,
    "legion_brawl_buff_sel_view",
    "选择增益",
    { background: FORTRESS },
    stagedPage({
      stage: {
        picture: FORTRESS,
        foot: 820,
        children: [halo(0, 170, 480), landmark("war_drum", 0, 30, 1.5), sparks(0, 40, 750, 14)],
      },
      desk: { height: 72, children: [text("rule", "每次进攻可选择一项增益，进攻结束后失效", { size: 26 })] },
      paper: {
        height: 590,
        children: [
          cellRack("boosts", { width: PAGE_ROW, height: 552, cell: boost }, use(Column, { gap: 12 })),
        ],
      },
    }),
  ),
);
