/*
 * Lays out the popup for choosing an opponent: a painted head with the player's force and tickets,
 * a scrolling list of opponents, and a refresh button with its price. The rows are made from the
 * opponent prefab, and the pieces shared with the battle reports come from pieces.ts.
 */
import { node, prefab, use } from "@/engine/layout";
import { button, image, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { paperPrice } from "@/foundation/kit/controls";
import { popupView } from "@/foundation/kit/frames";
import { itemRack } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { card } from "@/foundation/kit/panels";
import { ManeuverChallengeItem } from "@/pve/maneuver/ManeuverChallengeItem";
import { ManeuverChallengeView } from "@/pve/maneuver/ManeuverChallengeView";
import { duelHead, ROW_WIDTH, rival } from "./pieces";

const ROW = { width: ROW_WIDTH, height: 184 };

/**
 * rival(-300) starts its texts at -300 + 110 = -190, which is why lblScore stands there too. At
 * the right the rewards end at 42 - 38 = 4, and the button below begins at -42 + 36 = -6.
 */
const opponent = prefab(() =>
  node(
    "maneuver_challenge_item",
    ROW,
    use(ManeuverChallengeItem),
    card("card", ROW),
    ...rival(-300),
    text("lblScore", "", { x: -190, y: -38, anchorX: 0, color: onPaper.body }),
    itemRack("rewards", { x: 216, y: 42, size: 76 }),
    button("btnChallenge", "挑战", { x: 216, y: -42, width: 164, height: 72 }),
  ),
);

/**
 * The force counter reaches from -321 and the tickets to 321, flush with the rows of 642. The list
 * ends at -84 - 290 = -374, clear of the refresh button, whose top is at -402.
 */
export default prefab(() =>
  popupView(
    ManeuverChallengeView,
    "maneuver_challenge_view",
    "选择对手",
    { height: 1040 },
    duelHead(
      image(
        "own",
        "counter",
        { x: -186, y: 36, width: 270, height: 44 },
        text("word", "我的战力", { x: -118, anchorX: 0, color: onInk.minor }),
        text("lblOwnForce", "", { x: -12, anchorX: 0, bold: true, color: onInk.title, fit: 136 }),
      ),
    ),
    scrollList("list", { y: -84, width: ROW_WIDTH, height: 580, lineGap: 10, tmpPrefab: opponent }),
    button("btnRefresh", "刷新", { y: -440, height: 76, kind: "jade" }),
    paperPrice("cost", { x: 222, y: -440, width: 200, showHeld: true }),
  ),
);
