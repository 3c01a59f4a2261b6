/*
 * Fills the shared comparison of a worn and a loose piece with the cells and attribute lines of
 * weapons.
 */
import { prefab } from "@/engine/layout";
import { boxItem } from "@/forge/cells/layouts";
import { BoxMaVsView } from "@/forge/drum/BoxMaVsView";
import { CELL_AT, comparison, WORDS_X } from "./comparison";
import { twoLines } from "./lines";

/**
 * The side number ends the names: 0 for the worn piece, 1 for the loose one.
 */
const facts = (cell: string, side: number) => [
  boxItem(cell, CELL_AT),
  twoLines(`attList${side}`, { x: WORDS_X, y: -36 }),
  twoLines(`upList${side}`, { x: WORDS_X, y: -88 }),
];

export default prefab(() =>
  comparison(BoxMaVsView, "box_ma_vs_view", {
    scene: "anvil",
    // A function, because `comparison` calls it twice, for the cell in the box and for the list's
    // card.
    large: () => boxItem("boxItemBig"),
    worn: facts("selfBoxItem", 0),
    loose: facts("boxItem", 1),
    noun: "神兵",
  }),
);
