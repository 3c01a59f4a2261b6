/*
 * Lays out a small popup that previews a horse's active skill: its cell and name on a painted
 * head, the description on a panel below.
 */
import { prefab } from "@/engine/layout";
import { image, richText } from "@/foundation/kit/basics";
import { popupView } from "@/foundation/kit/frames";
import { messagePanel } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { HorseCatchPreView } from "@/horses/catch/HorseCatchPreView";
import { HORSE_ART } from "@/horses/cells/HorseFigure";
import { horseCell, nameLabel } from "./cells";

/**
 * The head is given the popup's own width of 640; the description wraps at 530, inside the 572
 * wide panel.
 */
export default prefab(() =>
  popupView(
    HorseCatchPreView,
    "horse_catch_pre_view",
    "参战技能",
    { width: 640, height: 530 },
    paintedHead(
      { picture: `${HORSE_ART}/trail`, width: 640, height: 210 },
      horseCell("horseItem", { y: 128 }),
      image("sign", "wooden_sign", { y: 36, width: 260, height: 56 }, nameLabel({})),
    ),
    messagePanel(
      "panel",
      { y: -148, width: 572, height: 156 },
      richText("lblDesc", "", { size: 26, wrap: 530 }),
    ),
  ),
);
