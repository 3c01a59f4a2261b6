/*
 * Shows the rank the player has left beside the one just reached.
 */
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ResultWindow } from "@/foundation/widget/frames/ResultWindow";
import { LordPto } from "./LordPto";
import { RankPanel } from "./RankPanel";

/** Congratulates the player on a new rank as a lord. */
export class UpResultView extends ResultWindow {
  @BindView(RankPanel) private ranks!: RankPanel;

  override onLoad() {
    super.onLoad();
    this.bg.setTitleImg("晋升成功");
  }

  override initView(entry: ViewInfo) {
    super.initView(entry);
    // The info already holds the new rank, and RankPanel puts the next rank beside the given one:
    // at rank 4 it gets 3 and shows 3 and 4.
    this.ranks.show(LordPto.info.lv - 1);
  }
}
