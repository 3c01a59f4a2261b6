/*
 * Lays out a popup that lists bonuses by level, below a painted head. The size is shared by row,
 * card and list width, so they change together.
 */
import { node, prefab, use } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { badge, card } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { MilitaryAdditionItem } from "@/military/detail/MilitaryAdditionItem";
import { MilitaryAdditionList } from "@/military/detail/MilitaryAdditionList";

const size = { width: 580, height: 96 };

/**
 * The badge and the padlock overlap at the right end, and neither is hidden here.
 */
const row = prefab(() =>
  node(
    "addition_item",
    size,
    use(MilitaryAdditionItem),
    card("card", size),
    text("lblLv", "", { x: -260, anchorX: 0, size: 28, bold: true, color: onPaper.title }),
    text("lblProp", "", { x: -100, anchorX: 0, size: 28, bold: true }),
    badge("imgNow", "当前", { x: 196, kind: "jade" }),
    image("imgLock", "cell_lock_paper", { x: 228, scale: 0.5 }),
  ),
);

/**
 * The list shows six rows and part of a seventh: 8 + 6 * 96 + 6 * 6 = 620 of its 676, which leaves
 * 56 for the next one. It ends at -128 - 338 = -466, 24 above the popup's lower edge.
 */
export default prefab(() =>
  popupView(
    MilitaryAdditionList,
    "military_addition_list_view",
    "属性加成",
    { width: 640, height: 980 },
    paintedHead({ picture: "res/ui/military/drill_ground", foot: 560, width: 640, height: 170 }),
    scrollList("list", { y: -128, width: size.width, height: 676, lineGap: 6, topGap: 8, tmpPrefab: row }),
  ),
);
