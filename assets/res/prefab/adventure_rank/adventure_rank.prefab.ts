/*
 * Builds the ranking popup with two pages in the same place, the board of players and the list of
 * rewards by bracket. Tabs and a countdown stand below them. The sizes hang together: HEIGHT and
 * AROUND give PAGE, so a change to the popup's height reaches both pages.
 */
import { node, prefab, use } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { POPUP_HEADER, popupView, withEdges } from "@/foundation/kit/frames";
import { countdown, playerHead } from "@/foundation/kit/items";
import { tabStrip } from "@/foundation/kit/lists";
import { rankBadge } from "@/foundation/kit/marks";
import { card } from "@/foundation/kit/panels";
import { TimeType } from "@/foundation/text/DurationText";
import { popupRules } from "@/pve/common/layouts";
import { AdventureRankItem } from "@/pve/road/AdventureRankItem";
import { AdventureRankView } from "@/pve/road/AdventureRankView";
import { bracketList } from "@/pvp/cells/bracketLayouts";
import { rankBoard } from "@/pvp/cells/layouts";

const HEIGHT = 1290;
/**
 * The 108 at the bottom keeps the pages off the tabs and the countdown, whose middles are 645 -
 * 584 = 61 above the lower edge.
 */
const AROUND = { top: POPUP_HEADER + 1, bottom: 108 };
const PAGE = { width: 678, height: HEIGHT - AROUND.top - AROUND.bottom };
/**
 * Leaves 16 on either side of a page 678 wide.
 */
const ROW = { width: 646, height: 96 };

const row = prefab(() =>
  node(
    "adventure_rank_item",
    ROW,
    use(AdventureRankItem),
    card("imgBg", ROW),
    rankBadge("place", { x: -259 }),
    playerHead("imgAvatar", { x: -157, size: 78 }),
    text("lblName", "", { x: -105, y: 17, anchorX: 0, size: 28, bold: true, color: onPaper.title, fit: 230 }),
    text("lblTitle", "", { x: -105, y: -17, anchorX: 0, size: 23, color: onPaper.minor }),
    text("lblProgress", "", { x: 223, size: 28, bold: true, color: onPaper.title }),
  ),
);

/**
 * rewardPage starts inactive because it covers the board. Its list is 32 shorter than the page. In
 * the foot the tabs end at -33 and the countdown's ground begins at -18.
 */
export default prefab(() =>
  popupView(
    AdventureRankView,
    "adventure_rank",
    "冒险冲榜",
    { height: HEIGHT },
    withEdges(rankBoard("board", { ...PAGE, row }), AROUND),
    withEdges(
      node("rewardPage", { ...PAGE, active: false }, bracketList("rewardList", { height: PAGE.height - 32 })),
      AROUND,
    ),
    tabStrip("tabs", { x: -178, y: -584, width: 290 }),
    image(
      "timeGround",
      "counter",
      { x: 152, y: -584, width: 340, height: 52 },
      countdown("lblTime", { x: -118, style: TimeType.TIME_5, after: "后结束" }),
    ),
    popupRules(),
  ),
);
