/*
 * Builds two prefabs for lists: a row for a reward's chance and a cell for an exchange offer. Each
 * is a node with its component attached, a card of the same size behind it, and named children
 * whose texts start empty for the component to fill. In the offer cell `btnGet` and `lblLock`
 * share the spot at y -98, so only one of them can be readable at a time.
 */
import { node, prefab, use } from "@/engine/layout";
import { button, image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { itemCell } from "@/foundation/kit/items";
import { card, stamp } from "@/foundation/kit/panels";
import { WeeklyActRewardPreviewItem } from "../common/WeeklyActRewardPreviewItem";
import { WeeklyActExchangeItem } from "../exchange/WeeklyActExchangeItem";
import { DIALOG_ROW } from "./pages";

// Rows and cells that several screens of the activities list.

const CHANCE = { width: DIALOG_ROW, height: 108 };

/** One reward of a draw with its chance. */
export const chanceRow = prefab(() =>
  node(
    "chance_item",
    CHANCE,
    use(WeeklyActRewardPreviewItem),
    card("card", CHANCE),
    itemCell("item", { x: -260, size: 84 }),
    text("lblName", "", { x: -200, anchorX: 0, size: 28, bold: true, color: onPaper.title, fit: 340 }),
    text("lblRate", "", { x: 292, anchorX: 1, size: 30, bold: true, color: onPaper.gain }),
  ),
);

/** Size of an offer's cell; three and their gaps fill a page's line. */
export const OFFER = { width: 230, height: 292 };
/**
 * Tied to the cell's width and `PAGE_ROW`: three cells of 230 and two gaps of 14 make 718, exactly
 * the row's width. Changing one of these numbers alone breaks the fit.
 */
export const OFFER_GAP = 14;

/** One offer of an exchange. */
export const offerCell = prefab(() =>
  node(
    "exchange_item",
    OFFER,
    use(WeeklyActExchangeItem),
    card("card", OFFER),
    text("itemName", "", { y: 114, size: 26, bold: true, color: onPaper.title, fit: 200 }),
    itemCell("item", { y: 34 }),
    image("imgLock", "cell_lock", { x: -52, y: 76, scale: 0.6 }),
    text("lblCount", "", { y: -44, size: 22, color: onPaper.minor }),
    button(
      "btnGet",
      "",
      { y: -98, width: 176, height: 64, kind: "jade", red: "getRed" },
      image(
        "nodeCost",
        "price_tag",
        { width: 124, height: 40 },
        image("iconRes", "", { x: -36, width: 32, height: 32 }),
        text("lblPrice", "", { x: 16, size: 26, bold: true, fit: 70 }),
      ),
    ),
    text("lblLock", "", { y: -98, bold: true, color: onPaper.short, fit: 204 }),
    stamp("imgSellout", "sold_out", { y: -20 }),
  ),
);
