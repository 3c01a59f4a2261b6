/*
 * Builds the month card popup: a tall head, a band with the prize, a card of privilege lines
 * stacked by a Column, and a buy button at the foot.
 */
import { Column } from "@/engine/components/Column";
import { node, prefab, use } from "@/engine/layout";
import { button, image, richText } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { card, stamp } from "@/foundation/kit/panels";
import { cellRack } from "@/foundation/kit/rows";
import { MonthCardView } from "@/shop/cards/MonthCardView";
import { offerPopup, ROW, slogan } from "./offerPieces";

const privilege = prefab(() =>
  node(
    "privilege",
    { width: ROW - 60, height: 46 },
    richText("words", "", { x: -200, anchorX: 0, align: "left", size: 30, color: onPaper.body }),
  ),
);

/**
 * Nothing is placed by edges here, so the y values must be kept apart by hand: the band ends at
 * -98, the card runs from -104 to -404, and btnBuy and imgGot share -470.
 */
export default prefab(() =>
  offerPopup(
    MonthCardView,
    "month_card_view",
    "月卡",
    { height: 1150, headHeight: 434, head: [slogan("", "lblDays", 150)] },
    image(
      "hoard",
      "",
      { y: -32, width: ROW, height: 132 },
      richText("prize", "", { x: 90, size: 46, bold: true, color: onPaper.title }),
    ),
    card(
      "benefits",
      { y: -254, width: ROW, height: 300 },
      cellRack("desc", { cell: privilege }, use(Column)),
    ),
    button("btnBuy", "", { y: -470, width: 340, label: "lblBuy", red: "red" }),
    stamp("imgGot", "taken", { y: -470 }),
  ),
);
