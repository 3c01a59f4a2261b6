/*
 * Lays out the page of an activity with targets to reach. The head holds a slogan, the time band
 * and a button with its own icon and caption; below come a list of threshold rows and a list of
 * gift rows, and the footer carries the tab strip. ActComplianceView is the component of the whole
 * page.
 */
import { Button } from "@/engine/components/Button";
import { node, prefab, use } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { pagePaper, pageView } from "@/foundation/kit/frames";
import { tabStrip } from "@/foundation/kit/lists";
import { giftRow, thresholdRow } from "@/foundation/kit/rows";
import { ActComGiftItem } from "@/shop/targets/ActComGiftItem";
import { ActComplianceView } from "@/shop/targets/ActComplianceView";
import { ActComTaskitem } from "@/shop/targets/ActComTaskitem";
import { PAGE_ROW, pageHead, pageList } from "../activity/offerPage";
import { slogan, timeBand } from "../activity/offerPieces";

/**
 * Both lists get the same PAGE_ROW and neither call passes a position, so a change to the row size
 * or to pageList affects the two alike.
 */
export default prefab(() =>
  pageView(
    ActComplianceView,
    "act_compliance_view",
    "达标活动",
    { footer: [tabStrip("tabs", { x: 54, width: 614, height: 88 })] },
    pagePaper(),
    pageHead(
      slogan("", "lblSlogan", 100),
      timeBand(),
      node(
        "btnTheme",
        { x: 316, y: 68, width: 96, height: 112 },
        use(Button),
        image("imgGo", "", { y: 14, width: 80, height: 80 }),
        text("lblGo", "前往", { y: -38, size: 23, bold: true, outline: 5 }),
      ),
    ),
    pageList("taskList", thresholdRow(ActComTaskitem, PAGE_ROW)),
    pageList("giftList", giftRow(ActComGiftItem, PAGE_ROW)),
  ),
);
