/*
 * Lists all chapters with their sweep rewards, marks those already passed and scrolls to the last
 * of them; the number of passed chapters comes from the caller.
 */
import { Label } from "@/engine/components/Label";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { DefenceWarPto } from "./DefenceWarPto";
import { PavilionFastRewardItem } from "./PavilionFastRewardItem";

/** What each chapter brings in the daily sweep, once the player has passed it. */
export class PavilionFastRewardView extends Popup {
  @BindView(Label) private lblPassed!: Label;
  @BindView(List) private list!: List;

  override initView(entry: ViewInfo, { passChapter }: { passChapter: number }) {
    super.initView(entry, { passChapter });
    const { maxLayerId, chapterLayerNum } = DefenceWarPto.InfoMisc();
    this.lblPassed.text = passChapter ? `每日可快速挑战至第${passChapter}章` : "通关第1章后可每日快速挑战";
    // Rows count from 0 and chapters from 1: with passChapter 3, rows 0 to 2 show chapters 1 to 3
    // as passed.
    this.list.setRenderHandler(this, (row, index) =>
      row.getComponent(PavilionFastRewardItem)?.updateData(index + 1, index < passChapter),
    );
    // Rounds up so that an incomplete last chapter still gets a row: 45 layers at 10 each make 5.
    this.list.numItems = Math.ceil(maxLayerId / chapterLayerNum);
    // With no chapter passed the index would be −1, so it is held at 0.
    this.list.scrollTo(Math.max(0, passChapter - 1));
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    PAVILION_FAST_REWARD_VIEW: PavilionFastRewardView;
  }
}
