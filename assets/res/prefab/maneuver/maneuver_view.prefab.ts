/*
 * Lays out the main popup of this mode: a rank board that fills the space between header and foot,
 * and three buttons below it.
 */
import { prefab } from "@/engine/layout";
import { button } from "@/foundation/kit/basics";
import { POPUP_HEADER, popupView, withEdges } from "@/foundation/kit/frames";
import { popupRules } from "@/pve/common/layouts";
import { ManeuverView } from "@/pve/maneuver/ManeuverView";
import { rankBoard } from "@/pvp/cells/layouts";

const HEIGHT = 1290;
/**
 * Used twice, for the board's height and for its edges, so the two agree. The board ends at -645 +
 * 120 = -525, above the small buttons' top at -542.
 */
const AROUND = { top: POPUP_HEADER + 1, bottom: 120 };
const FOOT = -580;
const SMALL = { y: FOOT, width: 160, height: 76, kind: "jade" } as const;

export default prefab(() =>
  popupView(
    ManeuverView,
    "maneuver_view",
    "演 武",
    { height: HEIGHT },
    withEdges(rankBoard("board", { height: HEIGHT - AROUND.top - AROUND.bottom }), AROUND),
    button("btnReward", "奖励", { x: -234, ...SMALL }),
    button("btnChallenge", "挑战", { y: FOOT, width: 260, red: "fightRed" }),
    button("btnReport", "战报", { x: 234, ...SMALL, red: "logRed" }),
    popupRules(),
  ),
);
