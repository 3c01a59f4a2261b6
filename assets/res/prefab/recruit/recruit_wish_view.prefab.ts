/*
 * Builds the wish list popup for RecruitWishView: the chosen generals above, those to choose from
 * below, and a hint with a rules button on top. Both lists are filled from the same cell, bound to
 * RecruitWishItem.
 */
import { Button } from "@/engine/components/Button";
import { node, prefab, use } from "@/engine/layout";
import { image, rulesButton, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { popupView, WHOLE } from "@/foundation/kit/frames";
import { badge, section } from "@/foundation/kit/panels";
import { GENERAL_CELL, generalCellParts, generalList } from "@/generals/cells/cards";
import { GENERAL_ART } from "@/generals/cells/GeneralCard";
import { RecruitWishItem } from "@/generals/recruit/RecruitWishItem";
import { RecruitWishView } from "@/generals/recruit/RecruitWishView";

/**
 * Holds the three looks of a cell at once: an empty place with a plus, the general's details, and
 * a veil with a tick. None is inactive in the layout, so which of them shows has to be settled per
 * cell.
 */
const cell = () =>
  node(
    "recruit_wish_item",
    GENERAL_CELL,
    use(RecruitWishItem),
    node(
      "nodeEmpty",
      { y: 16 },
      image("back", `${GENERAL_ART}/card_back`, { scale: 0.9, opacity: 70 }),
      image("add", "plus", { y: -124 }),
    ),
    node("nodeInfo", {}, ...generalCellParts(), badge("notOwned", "未拥有", { x: -74, y: -26, kind: "ink" })),
    node(
      "tick",
      { y: 16 },
      image("veil", "veil", { width: 130, height: 190, opacity: 90 }),
      image("box", "tick_box", { x: 42, y: 72, scale: 1.4 }, image("mark", "tick")),
    ),
  );

/**
 * The lists are cut to fit the 1200 of the popup: the upper spans 434 to 170, the heading stands
 * at 146, and the lower spans 117 to -573, which leaves 27 to the edge at -600.
 */
export default prefab(() => {
  const made = popupView(
    RecruitWishView,
    "recruit_wish_view",
    "心愿单",
    { height: 1200 },
    text("lblHint", "选满4名武将，点将时更易获得", {
      x: -310,
      y: 466,
      anchorX: 0,
      size: 26,
      color: onPaper.body,
    }),
    rulesButton({ x: 286, y: 466, width: 48, height: 48 }),
    generalList("wishList", { y: 302, height: 264 }, cell),
    section("heading", "可选武将", { y: 146 }),
    generalList("list", { y: -228, height: 690 }, cell),
  );
  // Puts a screen-sized veil button before the popup's own children. The copy leaves the spec from
  // popupView unchanged, and the first position keeps the veil behind the content.
  return { ...made, children: [node("btnBg", WHOLE, use(Button, { isVeil: true })), ...made.children] };
});
