/*
 * Fills the shared comparison layout with talents, the worn one against the loose one.
 */
import { prefab } from "@/engine/layout";
import { TalentVsView } from "@/forge/talent/TalentVsView";
import { CELL_AT, comparison, WORDS_X } from "../box/comparison";
import { talentItem, talentProps } from "./talentParts";

/**
 * The side ends up in the name, `attList0` for the worn talent and `attList1` for the loose one.
 */
const facts = (cell: string, side: number) => [
  talentItem(cell, { ...CELL_AT, scale: 1.3 }),
  talentProps(`attList${side}`, { x: WORDS_X, y: -36 }),
];

export default prefab(() =>
  comparison(TalentVsView, "talent_vs_view", {
    scene: "vigil",
    // Passed as a function, so each call makes a new star, while the facts below are built once,
    // here.
    large: () => talentItem("drawItem", { scale: 1.9 }),
    worn: facts("selfItem", 0),
    loose: facts("otherItem", 1),
    noun: "天赋",
  }),
);
