/*
 * Lays out the popup of legion missions: a camp scene with the gift button, a panel for the
 * activity score, and the list of missions. LegionMissionView holds the popup,
 * LegionMissionRewardBox goes into the boxes on the score track, and LegionMissionItem into the
 * list's rows.
 */
import { prefab } from "@/engine/layout";
import { text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { menuButton } from "@/foundation/kit/controls";
import { popupView } from "@/foundation/kit/frames";
import { inkPanel } from "@/foundation/kit/panels";
import { scoreTrack } from "@/foundation/kit/rows";
import { missionItem, scoreBoxItem } from "@/home/missions/cells/layouts";
import { LegionMissionItem } from "@/legion/daily/LegionMissionItem";
import { LegionMissionRewardBox } from "@/legion/daily/LegionMissionRewardBox";
import { LegionMissionView } from "@/legion/daily/LegionMissionView";
import { ICONS, ROW, rows } from "./pieces";
import { campScene, headOf, landmark } from "./scenes";

/**
 * The activity panel's lower edge is at 218 - 62 = 156, which is 444 below the popup's top at 600.
 * The list begins at 452, so 8 stay free; a taller panel needs a larger top.
 */
export default prefab(() =>
  popupView(
    LegionMissionView,
    "legion_mission_view",
    "军团任务",
    { height: 1200 },
    headOf(
      campScene(
        210,
        landmark("notice_board", 0, 16, 1.1),
        menuButton("btnGift", `${ICONS}/icon_gift`, "军团礼包", { x: 268, y: 84, red: "giftRed" }),
      ),
    ),
    inkPanel(
      "activity",
      { y: 218, width: ROW, height: 124 },
      text("lblActive", "0", { x: -256, y: 16, size: 36, bold: true, color: onInk.title }),
      text("caption", "活跃度", { x: -256, y: -24, size: 22, color: onInk.minor }),
      scoreTrack("track", { x: 36, y: 10, width: 450, box: scoreBoxItem("ink", LegionMissionRewardBox) }),
    ),
    rows(missionItem(LegionMissionItem), "暂无军团任务", { top: 452 }),
  ),
);
