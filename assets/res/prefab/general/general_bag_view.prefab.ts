import { node, prefab, use } from "@/engine/layout";
import { image, redDot, text } from "@/foundation/kit/basics";
import { popupView } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { badge } from "@/foundation/kit/panels";
import { GENERAL_CELL, generalCellParts, generalList } from "@/generals/cells/cards";
import { GeneralBagItem } from "@/generals/roster/GeneralBagItem";
import { GeneralBagTap } from "@/generals/roster/GeneralBagTap";
import { GeneralBagView } from "@/generals/roster/GeneralBagView";

const TAB = { width: 128, height: 72 };

const tab = prefab(() =>
  node(
    "general_bag_tap",
    TAB,
    use(GeneralBagTap),
    image("line", "divider", { x: TAB.width / 2, width: 4, height: 36 }),
    image("plate", "card_chosen", { width: TAB.width / 0.7, height: 96, scale: 0.7, active: false }),
    text("caption", "", { size: 32, serif: true, color: "#70594d" }),
    redDot("red", { x: 50, y: 22 }),
  ),
);

const cell = () =>
  node(
    "general_bag_item",
    GENERAL_CELL,
    use(GeneralBagItem),
    ...generalCellParts(),
    badge("inTeam", "上阵", { x: -74, y: 96, kind: "jade" }),
    redDot("red", { x: 64, y: 110 }),
  );

export default prefab(() =>
  popupView(
    GeneralBagView,
    "general_bag_view",
    "武 将",
    { height: 1160 },
    scrollList("tapList", {
      y: 434,
      width: 5 * TAB.width,
      height: TAB.height,
      horizontal: true,
      fade: false,
      tmpPrefab: tab,
    }),
    image("rule", "rule", { y: 392, width: 642, height: 4 }),
    generalList("list", { y: -84, height: 936 }, cell),
  ),
);
