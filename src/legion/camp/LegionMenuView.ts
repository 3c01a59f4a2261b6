/*
 * Builds the three tabs of a member's menu and hands them to the shared legion frame, which does
 * the switching. The boss's tab depends on LegionBossPto.isOpen at two moments: when it is chosen,
 * and when the day changes while it is on show.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { hear, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import type { MenuTapData, TabChoice } from "@/foundation/widget/tabs/MenuTapData";
import { LegionBossPto } from "../boss/LegionBossPto";
import { BOSS_TAB, LegionView } from "./LegionView";

/**
 * Shared by the first two tabs, which differ only in type, caption, view and red dot.
 */
const CAMP = {
  title: "text_legion_title01",
  titleAtlas: UrlConfig.LEGION_ATLAS,
  bgImage: "ui/legion/bg_legion_02",
};

/** A member's menu: the camp, the members and the boss. */
export class LegionMenuView extends BaseView {
  @BindView(LegionView) private legionView!: LegionView;

  override onEnable() {
    hear(this, this.leaveClosedBoss, EventConfig.CROSS_DAY);
  }

  override initView(entry?: ViewInfo, params: TabChoice = {}) {
    super.initView(entry, params);
    const tabs: MenuTapData[] = [
      {
        ...CAMP,
        type: 1,
        iconTitle: "军团",
        view: ViewConfig.LEGION_INFO,
        redConfig: RedDotConfig.LEGION_INFO,
      },
      { ...CAMP, type: 2, iconTitle: "列表", view: ViewConfig.LEGION_MEMBER },
      {
        type: BOSS_TAB,
        iconTitle: "挑战",
        title: "text_legion_title06",
        titleAtlas: UrlConfig.LEGION_ATLAS,
        bgImage: "ui/legion/bg_legion_01",
        view: ViewConfig.LEGION_BOSS,
        redConfig: RedDotConfig.LEGION_BOSS,
        parent: 0,
        checkFun: { callback: this.cheeckBoss, thisArg: this },
      },
    ];
    this.legionView.setCloseCallBack(this.closeView, this);
    this.legionView.initView(tabs, params);
  }

  /**
   * The tab's check: the answer says whether the tab may be entered, and a refusal also tells the
   * player when the boss is open.
   */
  private cheeckBoss() {
    if (!LegionBossPto.isOpen) showTips("军团挑战每周一到周五开启");
    return LegionBossPto.isOpen;
  }

  private leaveClosedBoss() {
    const { bgMenu } = this.legionView;
    // A new day matters only to a player who is on the boss's tab while the boss is closed, as
    // when Friday turns into Saturday.
    if (bgMenu.selectType() !== BOSS_TAB || LegionBossPto.isOpen) return;
    this.closeDependents();
    // This is a place in the list of tabs, not a type: the camp stands at index 0 but has type 1.
    bgMenu.jumpToIndex(0);
  }
}

/**
 * Adds LEGION_MENU to the types of ViewClasses by declaration merging; it has no effect at run
 * time.
 */
declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    LEGION_MENU: LegionMenuView;
  }
}
