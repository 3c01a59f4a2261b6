/*
 * Builds a popup whose painted head stands above a vertical list of level rewards. The popup is
 * bound to MilitaryArchiveView, while the list takes row as its tmpPrefab and a row made from it
 * carries its own MilitaryArchiveItem.
 */
import { node, prefab, use } from "@/engine/layout";
import { button, image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { rewardStrip } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { card, stamp } from "@/foundation/kit/panels";
import { headedPopup } from "@/foundation/kit/stages";
import { militaryPicture } from "@/military/cells/layouts";
import { MilitaryArchiveItem } from "@/military/detail/MilitaryArchiveItem";
import { MilitaryArchiveView } from "@/military/detail/MilitaryArchiveView";

/**
 * Shared by the row, its card and the list's width, so a change here keeps the three in step.
 */
const size = { width: 642, height: 164 };

/**
 * btnGet, nodeLock and imgGot stand at the same x, 228, and overlap unless one is shown at a time.
 * With its width of 144 the button ends at 300, which is 21 short of the card's edge at 321.
 */
const row = prefab(() =>
  node(
    "archive_item",
    size,
    use(MilitaryArchiveItem),
    card("card", size),
    image("plate", "res/ui/military/military/bg_city_yellow", { x: -236, width: 132, height: 132 }),
    militaryPicture("picture", { x: -236, y: -4, scale: 0.62 }),
    text("lblName", "", { x: -152, y: 50, anchorX: 0, size: 28, bold: true, color: onPaper.title }),
    rewardStrip("rewards", { x: -152, y: -22, width: 290 }),
    button("btnGet", "领取", { x: 228, width: 144, height: 72, isLit: true }),
    text("nodeLock", "未达成", { x: 228, size: 26, color: onPaper.minor }),
    stamp("imgGot", "taken", { x: 228 }),
  ),
);

export default prefab(() =>
  headedPopup(
    MilitaryArchiveView,
    "military_archive_view",
    "等级奖励",
    { height: 1000, head: { picture: "res/ui/military/drill_ground", foot: 560, height: 170 } },
    scrollList("list", { y: -40, width: size.width, height: 868, lineGap: 10, topGap: 12, tmpPrefab: row }),
  ),
);
