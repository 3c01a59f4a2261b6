/*
 * Frames the three pages of the token with a title, a head and tabs, and ties the dialog's life to
 * the activity's window. The pages themselves are opened by the CommonMenuView on the same node,
 * which gets the tab list and the caller's choice of tab.
 */
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { CommonMenuView } from "@/foundation/widget/tabs/CommonMenuView";
import type { MenuTapData, TabChoice } from "@/foundation/widget/tabs/MenuTapData";
import { ActHead } from "../common/ActHead";
import { TOKEN } from "../common/acts";

const TABS: MenuTapData[] = [
  { type: 1, iconTitle: "奖励", view: ViewConfig.ACT_TKT, redConfig: RedDotConfig.ACT_TKT_REWARD },
  { type: 2, iconTitle: "任务", view: ViewConfig.ACT_TKT_MISSION, redConfig: RedDotConfig.ACT_TKT_MISSION },
  { type: 3, iconTitle: "礼包", view: ViewConfig.ACT_TKT_GIFT, redConfig: RedDotConfig.ACT_TKT_GIFT },
];

/** The token's dialog: track, missions and gifts. It closes when the activity ends. */
export class ActTktMenuView extends BaseView {
  @BindView(CommonPopupBg1) private bgCommon!: CommonPopupBg1;
  @BindView(ActHead) private head!: ActHead;

  override initView(entry?: ViewInfo, params: TabChoice = {}) {
    super.initView(entry, params);
    // The condition is handed over together with the news upon which it may change.
    this.lastsWhile(TOKEN.isOpen, ...TOKEN.news);
    this.bgCommon.setTitle("三国令");
    this.bgCommon.setCloseCallBack(this.closeView, this);
    this.head.show(TOKEN);
    this.getComponent(CommonMenuView)!.initView(TABS, params);
  }
}

/**
 * This merges the view's class into the shared interface by its key; it adds types only and no
 * code at run time.
 */
declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    ACT_TKT_MENU: ActTktMenuView;
  }
}
