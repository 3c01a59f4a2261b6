import { prefab } from "@/engine/layout";
import { button, richText } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { card, stamp } from "@/foundation/kit/panels";
import { MonthCardView } from "@/shop/cards/MonthCardView";
import { offerPopup, ROW, slogan } from "./offerPieces";

export default prefab(() =>
  offerPopup(
    MonthCardView,
    "month_card_view",
    "月卡",
    { height: 1080, headHeight: 434, head: [slogan("", "lblDays", 150)] },
    card(
      "benefits",
      { y: -186, width: ROW, height: 352 },
      richText("desc", "", { size: 28, color: onPaper.body, wrap: 590 }),
    ),
    button("btnBuy", "", { y: -440, width: 340, label: "lblBuy", red: "red" }),
    stamp("imgGot", "taken", { y: -440 }),
  ),
);
