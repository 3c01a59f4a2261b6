/*
 * Tells the story of the chapter to which the player's current stage belongs. `initView` goes from
 * `nowPassId` to the stage and on to its chapter, then fills picture, title, story and income. The
 * button merely closes the dialog; the report to the server sits in `onDisable`, so that closing
 * by other means counts too.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { Sprite } from "@/engine/components/Sprite";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { ItemRack } from "@/foundation/widget/items/ItemRack";
import { chapterTitle } from "./chapterTitle";
import { landPicture } from "./houseSlots";
import { incomeOf } from "./idleIncome";
import { PvePto } from "./PvePto";
import type { PveInfo } from "./protocol";

/** Tells the story of a new chapter, once: the server hears of it when the dialog is gone. */
export class ChapterTipView extends Popup {
  @BindView(Sprite) private imgScene!: Sprite;
  @BindView(Label) private lblChapter!: Label;
  @BindView(Label) private lblStory!: Label;
  @BindView(ItemRack) private income!: ItemRack;
  @BindView(Button) private btnGo!: Button;

  override initView(entry?: ViewInfo, record?: PveInfo) {
    super.initView(entry, record);
    const stage = PvePto.getPassTable(PvePto.nowPassId);
    const chapter = stage && PvePto.getChapterTable(stage.cid);
    // Reached when either the stage or its chapter has no table row; nothing is filled, but the
    // button still closes.
    if (!chapter) return;
    this.imgScene.picture = landPicture(stage.cid);
    this.lblChapter.text = chapterTitle(stage.cid);
    this.lblStory.text = chapter.bg;
    this.income.showItems(incomeOf(chapter, stage, 1));
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnGo) this.closeView();
  }

  override onDisable() {
    super.onDisable();
    // Sent only while `trigger` is set, so closing without a waiting story reports nothing.
    if (PvePto.pveInfo?.trigger) PvePto.rpc_server_pve_trigger_event();
  }
}

/**
 * Declaration merging ties the key CHAPTER_TIP to this class for the type checker; it has no
 * effect at run time.
 */
declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    CHAPTER_TIP: ChapterTipView;
  }
}
