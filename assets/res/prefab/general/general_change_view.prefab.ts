/*
 * Builds the dialog for choosing which general joins the team, with a list of cells, a notice for
 * an empty list, and a button to confirm.
 */
import { node, prefab, use } from "@/engine/layout";
import { button, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { emptyState } from "@/foundation/kit/panels";
import { headedPopup } from "@/foundation/kit/stages";
import { chosenGround, GENERAL_CELL, generalCellParts, generalList } from "@/generals/cells/cards";
import { GeneralChangeItem } from "@/generals/team/GeneralChangeItem";
import { GeneralChangeView } from "@/generals/team/GeneralChangeView";

/**
 * The chosen ground comes first so that it lies behind the card's parts.
 */
const cell = () =>
  node("general_change_item", GENERAL_CELL, use(GeneralChangeItem), chosenGround(), ...generalCellParts());

/**
 * The hint and the button share the place at y -330 and overlap if both are shown.
 */
export default prefab(() =>
  headedPopup(
    GeneralChangeView,
    "general_change_view",
    "武将切换",
    { height: 820, head: { picture: "res/ui/head/realm", height: 200 } },
    generalList("list", { y: 16, height: 530, wells: "paper" }, cell),
    emptyState("nodeEmpty", "暂无可切换的武将，去点将台招募吧"),
    text("lblHint", "请选择要上阵的武将", { y: -330, size: 24, color: onPaper.minor }),
    button("btnSure", "上阵", { y: -330, height: 76, width: 260 }),
  ),
);
