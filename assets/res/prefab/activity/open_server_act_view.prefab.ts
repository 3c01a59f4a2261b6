/*
 * Builds an offer popup with a score panel, tabs and two lists, one of missions and one of gifts.
 * SCORE pushes everything under the panel down by the same amount, so the shared helpers can still
 * be used with their usual distances.
 */
import { prefab } from "@/engine/layout";
import { text, title } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { withEdges } from "@/foundation/kit/frames";
import { messagePanel } from "@/foundation/kit/panels";
import { giftRow, scoreTrack } from "@/foundation/kit/rows";
import { missionItem, scoreBoxItem } from "@/home/missions/cells/layouts";
import { ActivityGiftItem } from "@/shop/targets/ActivityGiftItem";
import { OpenServerActView } from "@/shop/targets/OpenServerActView";
import { StartupMissionItem } from "@/shop/targets/StartupMissionItem";
import {
  BELOW_HEAD,
  BELOW_TABS,
  offerList,
  offerPopup,
  offerTabs,
  ROW,
  slogan,
  timeBand,
} from "./offerPieces";

/** Room for the score above the tabs. */
const SCORE = 130;

/**
 * The panel fills 400 to 520, the tabs start at 530 and both lists at 484 + 130 = 614. taskList
 * and giftList lie on the same spot, so OpenServerActView has to keep one of them hidden.
 */
export default prefab(() =>
  offerPopup(
    OpenServerActView,
    "open_server_act_view",
    "诸侯之始",
    { height: 1240, painting: "img_startup", head: [slogan("完成任务，积分开宝箱"), timeBand()] },
    withEdges(
      messagePanel(
        "score",
        { width: ROW, height: SCORE - 10 },
        title("lblScore", "0", { x: -254, y: 16, size: 38, fit: 100 }),
        text("lblUnit", "诸侯积分", { x: -254, y: -26, size: 22, color: onInk.minor }),
        scoreTrack("track", { x: 40, y: 10, width: 456, box: scoreBoxItem("ink") }),
      ),
      { top: BELOW_HEAD + 12 },
    ),
    offerTabs({}, BELOW_HEAD + 12 + SCORE),
    offerList(missionItem(StartupMissionItem), BELOW_TABS + SCORE, "taskList"),
    offerList(giftRow(ActivityGiftItem), BELOW_TABS + SCORE, "giftList"),
  ),
);
