/*
 * Lays out the popup that announces a new chapter: the citadel and the chapter's name in the head,
 * then the story, the hourly tax and the button to set out. The parts of the body give no y, which
 * leaves their placing to fittedPopup.
 */
import { prefab } from "@/engine/layout";
import { button, image, text, title } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { itemRack } from "@/foundation/kit/items";
import { section } from "@/foundation/kit/panels";
import { fittedPopup } from "@/foundation/kit/stages";
import { ChapterTipView } from "@/pve/road/ChapterTipView";
import { landHead, road } from "./pieces";

/**
 * The title is a child of the band and moves with it.
 */
export default prefab(() =>
  fittedPopup(
    ChapterTipView,
    "chapter_tip_view",
    "新的征程",
    {
      head: landHead(
        440,
        image("citadel", road("img_pve_scenery_101"), { x: 70, y: 130, anchorY: 0, scale: 1.3 }),
        image(
          "band",
          "tip_band",
          { y: 50, width: 678, height: 76 },
          title("lblChapter", "", { size: 46, fit: 600 }),
        ),
      ),
    },
    text("lblStory", "", { size: 30, serif: true, color: onPaper.title, wrap: 600 }),
    section("head", "每小时赋税", { width: 620 }),
    itemRack("income", { size: 104 }),
    button("btnGo", "出征", { width: 300 }),
  ),
);
