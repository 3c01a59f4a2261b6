/*
 * Builds the popup that previews an activity's rewards with their chances: a painted head with a
 * title picture, a line of description and a list of chance rows.
 */
import { WeeklyActRewardPreviewView } from "@/activities/common/WeeklyActRewardPreviewView";
import { DIALOG_ROW } from "@/activities/layouts/pages";
import { chanceRow } from "@/activities/layouts/rows";
import { prefab } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { paintedHead } from "@/foundation/kit/stages";

/**
 * With positions counted from the centre, the list spans 160 down to -468 (-154 plus and minus
 * 314). That leaves 32 above the popup's lower edge at -500, and the description at 190 just
 * clears the list's top.
 */
export default prefab(() =>
  popupView(
    WeeklyActRewardPreviewView,
    "weekly_act_reward_preview_view",
    "奖励预览",
    { height: 1000 },
    paintedHead(
      { picture: "res/ui/head/feast", height: 170 },
      image("imgTitle", "", { y: 92, width: 460, height: 150, scale: 0.86 }),
    ),
    text("lblDesc", "", { y: 190, size: 26, bold: true, color: onPaper.body, fit: DIALOG_ROW }),
    scrollList("list", { width: DIALOG_ROW, height: 628, y: -154, lineGap: 8, tmpPrefab: chanceRow }),
  ),
);
