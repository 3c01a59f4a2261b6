/*
 * Builds the popup that shows one enemy of the crusade: its portrait and force on the camp head,
 * and below them its generals side by side. The popup hands the rack a prefab for the generals,
 * not finished nodes, so their number is left open.
 */
import { Row } from "@/engine/components/Row";
import { node, prefab, use } from "@/engine/layout";
import { image, levelLabel, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { progressBar } from "@/foundation/kit/controls";
import { cellRack } from "@/foundation/kit/rows";
import { fittedPopup } from "@/foundation/kit/stages";
import { generalCard } from "@/generals/cells/cards";
import { YizhuInfoView } from "@/pve/crusade/YizhuInfoView";
import { YzGeneralItem } from "@/pve/crusade/YzGeneralItem";
import { campHead } from "./pieces";

/**
 * Everything stacks inside the cell's 300: the card on top, then the life bar at -76, the name at
 * -106 and the level at -136, close to the lower edge at -150. A taller piece needs a taller cell,
 * and the rack's height of 300 must follow.
 */
const general = prefab(() =>
  node(
    "general",
    { width: 150, height: 300 },
    use(YzGeneralItem),
    generalCard("card", { y: 44, scale: 0.92 }),
    progressBar("barLife", { y: -76, width: 144, height: 18, kind: "red" }),
    text("lblName", "", { y: -106, size: 26, bold: true, color: onPaper.title, fit: 146 }),
    levelLabel("lblLevel", { y: -136, size: 22, color: onPaper.minor }),
  ),
);

export default prefab(() =>
  fittedPopup(
    YizhuInfoView,
    "yizhu_info_view",
    "",
    {
      head: campHead(
        280,
        image("imgHead", "", { y: 168, width: 150, height: 150, scale: 1.3 }),
        image(
          "plate",
          "counter",
          { y: 42, width: 260, height: 44 },
          text("lblForce", "", { size: 26, bold: true, color: onInk.title }),
        ),
      ),
    },
    cellRack("generals", { height: 300, cell: general }, use(Row, { gap: 10, hug: true })),
  ),
);
