import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { WindowCommonBg } from "@/foundation/widget/frames/WindowCommonBg";
import { LordPto } from "./LordPto";
import { RankPanel } from "./RankPanel";

/** Congratulates the player on a new rank as a lord. */
export class UpResultView extends BaseView {
  @BindView(WindowCommonBg) private bg!: WindowCommonBg;
  @BindView(RankPanel) private ranks!: RankPanel;

  override onLoad() {
    super.onLoad();
    this.bg.setTitleImg("晋升成功");
    this.bg.setCloseCallBack(this.closeView, this);
  }

  override initView(entry: ViewInfo) {
    super.initView(entry);
    this.ranks.show(LordPto.info.lv - 1);
  }
}
