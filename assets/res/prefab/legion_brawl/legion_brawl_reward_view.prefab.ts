/*
 * Builds the personal reward popup, where a list of rank brackets runs above a plate with the
 * player's own rank, score and claim button. `bracketRow` is the template for the list, and the
 * tabs shared with the ranking popup stand at the foot.
 */
import { Grid } from "@/engine/components/Grid";
import { node, prefab, use } from "@/engine/layout";
import { button, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { popupView, withEdges } from "@/foundation/kit/frames";
import { itemCells } from "@/foundation/kit/items";
import { ownPlate } from "@/foundation/kit/marks";
import { card, stamp } from "@/foundation/kit/panels";
import { ItemRack } from "@/foundation/widget/items/ItemRack";
import { LegionBrawlRewardItem } from "@/legion/brawl/hall/LegionBrawlRewardItem";
import { LegionBrawlRewardView } from "@/legion/brawl/hall/LegionBrawlRewardView";
import { ROW, rows, words } from "../legion/pieces";
import { headOf } from "../legion/scenes";
import { footTabs, gateScene } from "./brawlPieces";

const SIZE = { width: ROW, height: 160 };

/**
 * The edges add up to the row's height: 56 + 88 + 16 = 160. Five cells take 5 * 88 + 4 * 14 = 496
 * of the 600. A sixth starts a second line, which needs 98 more.
 */
const bracketRow = prefab(() =>
  node(
    "legion_brawl_reward_item",
    SIZE,
    use(LegionBrawlRewardItem),
    withEdges(card("card", SIZE), { top: 0, bottom: 0 }),
    withEdges(
      text("lblBracket", "", { width: 400, height: 40, size: 28, bold: true, color: onPaper.title }),
      { top: 10 },
    ),
    withEdges(
      node(
        "cells",
        { width: 600, height: 88 },
        use(ItemRack, { cell: itemCells(88) }),
        use(Grid, { columns: 5, gapX: 14, gapY: 10 }),
      ),
      {
        top: 56,
        bottom: 16,
      },
    ),
  ),
);

/**
 * The list ends 226 above the popup's foot, at -635 + 226 = -409, just clear of the plate's top at
 * -411. The claim button and the stamp share x 230, so they stand for alternate states.
 */
export default prefab(() =>
  popupView(
    LegionBrawlRewardView,
    "legion_brawl_reward_view",
    "个人奖励",
    { height: 1270 },
    headOf(gateScene(310)),
    rows(bracketRow, "", { top: 420, bottom: 226 }),
    ownPlate(
      "ownLine",
      { y: -467, height: 112 },
      words("lblRank", "", -310, 20, { size: 26, bold: true, color: onInk.title }),
      words("lblScore", "", -310, -20, { size: 26 }),
      button("btnGet", "领 取", { x: 230, width: 160, height: 72, red: "getRed" }),
      stamp("taken", "taken", { x: 230 }),
    ),
    footTabs(),
  ),
);
