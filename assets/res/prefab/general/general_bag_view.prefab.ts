/*
 * Builds the dialog with the roster of generals: a strip of tabs over a list of general cells.
 */
import { node, prefab, use } from "@/engine/layout";
import { redDot, text } from "@/foundation/kit/basics";
import { popupView } from "@/foundation/kit/frames";
import { tab, tabStrip } from "@/foundation/kit/lists";
import { badge } from "@/foundation/kit/panels";
import { GENERAL_CELL, generalCellParts, generalList } from "@/generals/cells/cards";
import { GeneralBagItem } from "@/generals/roster/GeneralBagItem";
import { GeneralBagTap } from "@/generals/roster/GeneralBagTap";
import { GeneralBagView } from "@/generals/roster/GeneralBagView";

/**
 * The badge and the red dot come after the shared parts, so they lie over the card.
 */
const cell = () =>
  node(
    "general_bag_item",
    GENERAL_CELL,
    use(GeneralBagItem),
    ...generalCellParts(),
    badge("inTeam", "上阵", { x: -74, y: 96, kind: "jade" }),
    redDot("red", { x: 64, y: 110 }),
  );

/**
 * Five tabs of 127.6 fill 638 of the strip's 646; another tab needs a new divisor.
 */
export default prefab(() =>
  popupView(
    GeneralBagView,
    "general_bag_view",
    "武 将",
    { height: 1160 },
    tabStrip("tapList", {
      y: 430,
      width: 646,
      tabWidth: 638 / 5,
      ground: "paper",
      // The strip passes in the size, so `tabWidth` is the one place to change a tab's width.
      tab: (size) =>
        tab(
          "general_bag_tap",
          GeneralBagTap,
          size,
          text("caption", "", { size: 32, serif: true, color: "#70594d" }),
        ),
    }),
    generalList("list", { y: -84, height: 936 }, cell),
  ),
);
