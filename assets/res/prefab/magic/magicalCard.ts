/*
 * Lays out the card that shows one magical, with its item box at the left and its words and
 * numbers beside it. Settings beyond `width` go to the outer node only.
 */
import { type NodeSettings, node, use } from "@/engine/layout";
import { boxItem } from "@/forge/cells/layouts";
import { MagicalCard } from "@/forge/magicals/MagicalCard";
import { text } from "@/foundation/kit/basics";
import { messagePanel } from "@/foundation/kit/panels";
import { forceLine, twoLines } from "../box/lines";

/**
 * Shared left edge of the name and both lists. A name fitted to 230 ends at 72, clear of the force
 * line at 88.
 */
const WORDS_X = -158;

/** A magical with all its facts, 200 high: bind it as `MagicalCard`. */
export const magicalCard = (name: string, { width = 670, ...place }: NodeSettings = {}) =>
  node(
    name,
    { width, height: 200, ...place },
    use(MagicalCard),
    messagePanel("ground", { width, height: 200 }),
    boxItem("boxItem", { x: -242 }),
    text("itemName", "", { x: WORDS_X, y: 56, anchorX: 0, size: 34, serif: true, fit: 230 }),
    node(
      "facts",
      {},
      forceLine("warNum", { x: 88, y: 56 }),
      twoLines("attList", { x: WORDS_X, y: -2 }),
      twoLines("upList", { x: WORDS_X, y: -54 }),
    ),
  );
