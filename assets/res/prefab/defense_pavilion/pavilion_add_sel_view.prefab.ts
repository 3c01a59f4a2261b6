/*
 * Lays out the popup in which the player chooses among offered additions: the pass as its head, a
 * row of cards, a line of text for what is left and a button to confirm.
 */
import { prefab } from "@/engine/layout";
import { button, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { paintedHead } from "@/foundation/kit/stages";
import { PavilionAddSelView } from "@/military/pavilion/PavilionAddSelView";
import { additionCard, passHead } from "./additions";

/**
 * Three cards with two gaps take 3 * 196 + 2 * 18 = 624 of the 650, and 12 + 280 = 292 of the
 * height of 304.
 */
export default prefab(() =>
  popupView(
    PavilionAddSelView,
    "pavilion_add_sel_view",
    "选择加成",
    { height: 904 },
    paintedHead({ ...passHead, height: 284 }),
    scrollList("listOffer", {
      y: -98,
      width: 650,
      height: 304,
      topGap: 12,
      columnGap: 18,
      horizontal: true,
      lackCenter: true,
      tmpPrefab: prefab(() => additionCard("offer")),
    }),
    text("lblLeft", "", { y: -282, size: 26, bold: true, color: onPaper.body }),
    button("btnSure", "确 认", { y: -368 }),
  ),
);
