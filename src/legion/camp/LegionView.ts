import { Button } from "@/engine/components/Button";
import { TextConfig } from "@/foundation/config/TextConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { playClick, showRules } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonMenuView } from "@/foundation/widget/tabs/CommonMenuView";
import type { MenuTapData, TabChoice } from "@/foundation/widget/tabs/MenuTapData";

/** The `type` of the boss's tab in the legion's menu. */
export const BOSS_TAB = 3;

/** The frame of the legion's two menus: their tabs, and the button that explains the boss. */
export class LegionView extends BaseComponent {
  @BindView(CommonMenuView) bgMenu!: CommonMenuView;
  @BindView(Button) private btnTips!: Button;

  /** Shows these tabs, beginning with the one that the arguments name. */
  initView(tabs: MenuTapData[], params: TabChoice) {
    this.bgMenu.initView(tabs, params);
  }

  /** What the way back does. */
  setCloseCallBack(handler: () => void, target: object) {
    this.bgMenu.setCloseCallBack(handler, target);
  }

  /** Lets a tab's red dot show another path. */
  updateRedKey(tabIndex: number, path: string) {
    this.bgMenu.updateRedKey(tabIndex, path);
  }

  /** The button has nothing to say on the other tabs. */
  override update() {
    this.btnTips.node.active = this.bgMenu.selectType() === BOSS_TAB;
  }

  override onClickHandler() {
    playClick();
    showRules(TextConfig.LEGION_BOSS);
  }
}
