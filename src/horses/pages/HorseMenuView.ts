import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { HorseMenuType, ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { openView } from "@/foundation/view/habits";
import { CommonMenuView } from "@/foundation/widget/tabs/CommonMenuView";
import type { MenuTapData, TabChoice } from "@/foundation/widget/tabs/MenuTapData";

/** The general's kind whose horse is strengthened. */
interface HorseMenuParams extends TabChoice {
  fightType?: number;
}

/** The horse menu: the strengthen page, and tabs that open catch ground and patrol over it. */
export class HorseMenuView extends BaseView {
  private get menu() {
    return this.getComponent(CommonMenuView)!;
  }

  override initView(entry: ViewInfo, params: HorseMenuParams = {}) {
    super.initView(entry, params);
    const { menu } = this;
    menu.setTitle("坐骑");
    menu.setCloseCallBack(this.closeView, this);
    menu.initView(
      [
        { type: HorseMenuType.Strength, iconTitle: "强化", view: ViewConfig.HORSE_STRENGTH },
        this.door(HorseMenuType.Catch, "捕捉", ViewConfig.HORSE_CATCH, RedDotConfig.HORSE_CATCH),
        this.door(HorseMenuType.Onhook, "巡视", ViewConfig.HORSE_ONHOOK, RedDotConfig.HORSE_ONHOOK),
      ],
      params,
    );
  }

  /** Lets a tab's red mark show this path. */
  updateRedKey(tabIndex: number, path: string) {
    this.menu.updateRedKey(tabIndex, path);
  }

  /** A tab that opens a dialog, and so is never the chosen one. */
  private door(
    type: HorseMenuType,
    iconTitle: string,
    view: ViewInfo<[]>,
    redConfig: string,
  ): MenuTapData<HorseMenuParams> {
    const callback = () => void openView(view);
    return { type, iconTitle, view, redConfig, checkFun: { callback, thisArg: this } };
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    HORSE_MENU: HorseMenuView;
  }
}
