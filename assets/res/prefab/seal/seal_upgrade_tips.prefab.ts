/*
 * Builds the popup of SealUpgradeTips that previews a seal's next stage. The head shows the seal
 * with its name and step, and below it come two titled groups of growth lines, one for the seal's
 * own attributes and one for the common bonuses.
 */
import { Column } from "@/engine/components/Column";
import { prefab, use } from "@/engine/layout";
import { SealUpgradeTips } from "@/equipment/seals/SealUpgradeTips";
import { image, text, title } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { growth } from "@/foundation/kit/marks";
import { section } from "@/foundation/kit/panels";
import { cellRack } from "@/foundation/kit/rows";
import { fittedPopup } from "@/foundation/kit/stages";

/**
 * Template of a single line, shared by both groups; its width repeats the 560 of the rack that
 * holds it.
 */
const line = prefab(() => growth("line", "", { width: 560 }));
const lines = (name: string) =>
  cellRack(name, { width: 560, cell: line }, use(Column, { gap: 4, hug: true }));

/**
 * In the head the picture ends at -200 + 88 = -112, and both texts start at -70, anchored left, so
 * longer names grow away from it.
 */
export default prefab(() =>
  fittedPopup(
    SealUpgradeTips,
    "seal_upgrade_tips",
    "下一阶",
    {
      width: 640,
      gap: 12,
      head: {
        picture: "res/ui/head/shrine",
        height: 200,
        children: [
          image("imgSeal", "", { x: -200, y: 102, width: 176, height: 176 }),
          title("lblName", "", { x: -70, y: 132, anchorX: 0 }),
          text("lblStep", "", { x: -70, y: 70, anchorX: 0, size: 30, bold: true, color: onInk.gain }),
        ],
      },
    },
    section("ownTitle", "特殊属性", { width: 580 }),
    lines("own"),
    section("commonTitle", "统帅加成", { width: 580 }),
    lines("common"),
  ),
);
