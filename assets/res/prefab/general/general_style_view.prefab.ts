/*
 * Builds the dialog for choosing a head frame, a list of cards that each show a frame, its gain
 * and its state.
 */
import { prefab } from "@/engine/layout";
import { button, driven, image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { badge, card } from "@/foundation/kit/panels";
import { GeneralStyleItem } from "@/generals/details/GeneralStyleItem";
import { GeneralStyleView } from "@/generals/details/GeneralStyleView";

/**
 * The head lies over the frame on the same centre and is 20 smaller, so 10 of the frame shows on
 * each side. `btnUse`, `worn` and `locked` share the right end and none starts hidden here, so
 * their visibility has to be set for each row.
 */
const frame = prefab(() =>
  driven(
    card(
      "general_style_item",
      { width: 642, height: 150 },
      image("imgFrame", "", { x: -244, width: 116, height: 116 }),
      image("imgHead", "", { x: -244, width: 96, height: 96 }),
      text("lblName", "", { x: -166, y: 22, anchorX: 0, size: 28, bold: true, color: onPaper.title }),
      text("lblGain", "", { x: -166, y: -20, anchorX: 0, size: 24 }),
      button("btnUse", "使用", { x: 223, width: 144, height: 72 }),
      badge("worn", "使用中", { x: 178 }),
      image("locked", "cell_lock_paper", { x: 223, scale: 0.8 }),
    ),
    GeneralStyleItem,
  ),
);

export default prefab(() =>
  popupView(
    GeneralStyleView,
    "general_style_view",
    "头像框",
    { height: 790 },
    scrollList("list", { y: -42, width: 642, height: 636, lineGap: 10, tmpPrefab: frame }),
  ),
);
