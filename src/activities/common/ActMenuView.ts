import { Button } from "@/engine/components/Button";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { closeViews } from "@/foundation/unlock/closeViews";
import { BaseView } from "@/foundation/view/BaseView";
import { hear, playClick, showRules } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ResItem } from "@/foundation/widget/items/ResItem";
import { CommonMenuView } from "@/foundation/widget/tabs/CommonMenuView";
import type { MenuTapData, TabChoice } from "@/foundation/widget/tabs/MenuTapData";
import type { Act } from "./acts";

/** What tells the menu of one activity from the others. */
export interface ActMenu<Params extends object = object> {
  act: Act;
  tabs: MenuTapData<Params>[];
  /** The item that pays for the game; its plus leads to the gifts. */
  ticket: number;
  /** The item that the exchange takes. */
  currency?: number;
  /** Whether its game has stopped, where that comes before the activity's end. */
  isStopped?(): boolean;
  /** Its rules, a key of `TextConfig`. */
  rules: number;
  /** What every page is handed besides the menu's arguments. */
  params: Params;
}

/** The gifts' tab has this type in every menu. */
const GIFTS = 3;

/** A tab of an activity's menu. */
export function tabOf<Params = object>(
  type: number,
  caption: string,
  view: ViewInfo<[params: Params]>,
  redConfig: string,
): MenuTapData<Params> {
  return { type, iconTitle: caption, heading: caption, view, redConfig };
}

/** The full screen of an activity: counters, rules and tabs. It closes when the activity ends. */
export abstract class ActMenuView<Params extends object = object> extends BaseView {
  @BindView(ResItem) private res1!: ResItem;
  @BindView(ResItem) private res2!: ResItem;
  @BindView(Button) protected btnTips!: Button;

  protected abstract readonly menu: ActMenu<Params>;

  private get bgMenu() {
    return this.getComponent(CommonMenuView)!;
  }

  override onEnable() {
    hear(this, this.stopPurchases, EventConfig.ACT_EXSTOP_TIME, EventConfig.ACT_INFO_UPDATE);
  }

  override initView(entry?: ViewInfo, params: TabChoice = {}) {
    super.initView(entry, params);
    const { menu, bgMenu, res1, res2 } = this;
    this.lastsWhile(menu.act.isOpen, ...menu.act.news);
    res1.setResType(menu.ticket);
    res1.bindCallBack(this.jumpGift, this);
    res2.node.active = menu.currency !== undefined;
    if (menu.currency) {
      res2.setResType(menu.currency);
      res2.hidePlusBtn();
    }
    bgMenu.setCloseCallBack(this.closeView, this);
    bgMenu.initView(menu.tabs, { ...params, ...menu.params });
  }

  /** Nobody pays for a game that has stopped. */
  private stopPurchases() {
    if (this.menu.isStopped?.()) closeViews(ViewConfig.ITEM_FAST_BUY, ViewConfig.SURE_TIP);
  }

  /** Turns to the gifts. */
  jumpGift() {
    this.bgMenu.jumpToIndex(this.menu.tabs.findIndex(({ type }) => type === GIFTS));
  }

  /** Lets a tab's red dot show another path. */
  updateRedKey(tabIndex: number, path: string) {
    this.bgMenu.updateRedKey(tabIndex, path);
  }

  override onClickHandler() {
    playClick();
    showRules(this.menu.rules);
  }
}
