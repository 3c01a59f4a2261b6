/*
 * Lays out a popup whose only content is a scrolling list, with a template row that carries an
 * item, a skill text and a button. The popup is bound to WarEquipView and the row to WarEquipItem.
 * The title and skill text start empty.
 */
import { node, prefab, use } from "@/engine/layout";
import { WarEquipItem } from "@/equipment/tactics/WarEquipItem";
import { WarEquipView } from "@/equipment/tactics/WarEquipView";
import { button, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { scrollList } from "@/foundation/kit/lists";
import { card } from "@/foundation/kit/panels";
import { headedPopup } from "@/foundation/kit/stages";
import { CAMP_HEAD, warItem } from "./tacticPieces";

const ROW = { width: 642, height: 164 };

/**
 * The skill text starts at x -174 and wraps at 316, so it ends at 142, just short of the button,
 * whose left edge is 228 - 72 = 156. Widening either one closes that gap of 14.
 */
const row = prefab(() =>
  node(
    "war_equip_item",
    ROW,
    use(WarEquipItem),
    card("ground", ROW),
    warItem("warItem", { x: -246 }),
    text("lblSkill", "", { x: -174, anchorX: 0, align: "left", color: onPaper.body, wrap: 316 }),
    button("btnEquip", "上阵", { x: 228, width: 144, height: 72, label: "lblEquip" }),
  ),
);

/**
 * The list height holds five whole rows: 5 * 164 + 4 * 10 = 860 of 866.
 */
export default prefab(() =>
  headedPopup(
    WarEquipView,
    "war_equip_view",
    "",
    { height: 1020, head: CAMP_HEAD },
    scrollList("list", { y: -40, width: ROW.width, height: 866, lineGap: 10, tmpPrefab: row }),
  ),
);
