/*
 * Frames two pages, the treasures and their appraisal, as tabs of one window. The tab work is left
 * to the CommonMenuView on the same node, which gets the tab table, the title and the way to
 * close.
 */
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { playClick } from "@/foundation/view/habits";
import { CommonMenuView } from "@/foundation/widget/tabs/CommonMenuView";
import type { MenuTapData, TabChoice } from "@/foundation/widget/tabs/MenuTapData";

/**
 * The first red path is the root of the treasures' own dots, whose paths add the fight type and
 * the id to it.
 */
const TABS: MenuTapData[] = [
  {
    type: 1,
    iconTitle: "宝 物",
    view: ViewConfig.TREASURE,
    redConfig: RedDotConfig.TREASURE_MAIN,
    atlas: UrlConfig.COMMON_ATLAS,
  },
  {
    type: 2,
    iconTitle: "鉴 宝",
    view: ViewConfig.TREASURE_RECRUIT,
    redConfig: RedDotConfig.TREASURE_RECRUIT,
    atlas: UrlConfig.COMMON_ATLAS,
  },
];

/** The treasures' own window: what the player owns, and the appraisal of new ones. */
export class TreasureMenuView extends BaseView {
  private get menu() {
    // The component must sit on this very node; the assertion hides its absence from the type
    // checker.
    return this.getComponent(CommonMenuView)!;
  }

  override initView(entry?: ViewInfo, params: TabChoice = {}) {
    super.initView(entry, params);
    this.menu.setCloseCallBack(this.closeView, this);
    this.menu.initView(TABS, params);
    this.menu.setTitle("宝 物");
  }

  /**
   * Only plays the sound; no tab is changed here.
   */
  override onClickHandler() {
    playClick();
  }

  /** Binds the red dot of a tab to another path. */
  updateRedKey(index: number, path: string) {
    this.menu.updateRedKey(index, path);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    TREASURE_MENU: TreasureMenuView;
  }
}
