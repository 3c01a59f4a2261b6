/*
 * Lays out the treasure page: a decorated stage above a desk with type tabs and a scrolling list.
 * The list is nested, since it stamps out shelves and a shelf's rack stamps out niches, with one
 * component bound at each level. Side buttons and a rules button lie on the page outside the stage
 * and desk. TreasureView is bound to the whole page.
 */
import { Button } from "@/engine/components/Button";
import { node, prefab, use } from "@/engine/layout";
import { ART, glints } from "@/equipment/draws/layouts";
import { TreasureCommonItem } from "@/equipment/treasures/TreasureCommonItem";
import { TreasureDetailsItem } from "@/equipment/treasures/TreasureDetailsItem";
import { TreasureTypeTap } from "@/equipment/treasures/TreasureTypeTap";
import { TreasureView } from "@/equipment/treasures/TreasureView";
import { image, quietDot, rulesButton, text } from "@/foundation/kit/basics";
import { progressBar, sideMenu } from "@/foundation/kit/controls";
import { withEdges } from "@/foundation/kit/frames";
import { scrollList, tabStrip, typeTab } from "@/foundation/kit/lists";
import { breathing, moving } from "@/foundation/kit/motion";
import { cellRack } from "@/foundation/kit/rows";
import { stagedPage } from "@/foundation/kit/stages";
import { menuPage } from "@/foundation/kit/windows";
import { stagePlate } from "./pieces";

/**
 * Shared by the niche, its frame and the shelf height, so they keep the same size. Three niches
 * take 3 * 228 = 684 of the 720 shelf, leaving 36 for gaps.
 */
const NICHE = { width: 228, height: 250 };

function fragments() {
  const bar = progressBar("fraNode", { y: -52, width: 160 });
  // Makes a new settings object with the label after the bar's own children, so that the text lies
  // over the bar and the children array from progressBar is not changed.
  return { ...bar, children: [...bar.children, text("lblFra", "", { size: 22, bold: true, outline: 5 })] };
}

/**
 * The whole niche is the button, so a tap need not hit the icon. The name shrinks to 190, which
 * leaves 19 on either side of the 228 width.
 */
const niche = prefab(() =>
  node(
    "item",
    NICHE,
    use(Button),
    use(TreasureCommonItem),
    image("frame", "", NICHE),
    image("icon", "", { y: 26, width: 136, height: 136 }),
    text("lblName", "", { y: -96, size: 26, serif: true, color: "#FFF3D2", fit: 190 }),
    stagePlate({ x: -62, y: 98 }),
    fragments(),
    quietDot("red", { x: 96, y: 106 }),
  ),
);

const shelf = prefab(() =>
  node(
    "shelf",
    { width: 720, height: NICHE.height },
    use(TreasureDetailsItem),
    cellRack("rack", { cell: niche }),
  ),
);

/**
 * The list spans y -426 to 330 inside a desk that reaches from -430 to 430, which keeps the strip
 * above it free for the tabs at 378.
 */
export default prefab(() =>
  menuPage(
    TreasureView,
    "treasure_view",
    stagedPage({
      stage: {
        picture: `${ART}/treasury`,
        children: [
          moving(image("light", "glow", { y: 110, width: 420, height: 260 }), breathing),
          glints(0, 70, 320),
        ],
      },
      desk: {
        height: 860,
        children: [
          tabStrip("tapList", {
            y: 378,
            width: 718,
            // The strip supplies the size and this function only adds the component. Four tabs of
            // 177.5 take 710 of the 718 width, so a fifth would not fit without a new tab width.
            tab: (size) => typeTab(size, TreasureTypeTap),
            tabWidth: 177.5,
          }),
          scrollList("list", {
            y: -48,
            width: 720,
            height: 756,
            lineGap: 12,
            topGap: 4,
            fade: "ink",
            tmpPrefab: shelf,
          }),
        ],
      },
    }),
    withEdges(rulesButton({ x: 329 }), { top: 10 }),
    sideMenu("btnAttr", "scroll", "属性", "left", 0),
    sideMenu("btnCollect", "bonds", "羁绊", "right", 0, "collectRed"),
  ),
);
