import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { ACT_Id } from "../ACT_Id";
import { ActPage } from "../common/ActPage";
import { weeklyAct } from "../common/acts";
import type { ActParams } from "./weeklyActs";

/** A dialog of a weekly activity: its painted head above a list. It closes when the activity ends. */
export abstract class WeeklyActDialog extends ActPage {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;

  protected actId = ACT_Id.TREA_HUNT;

  override initView(entry: ViewInfo, params: ActParams) {
    super.initView(entry, params);
    const act = weeklyAct(params.actId);
    this.actId = params.actId;
    this.lastsWhile(act.isOpen, ...act.news);
    this.head.show(act);
    this.bg.setCloseCallBack(this.closeView, this);
  }
}
