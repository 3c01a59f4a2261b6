/*
 * Fills a row of tabs and a list of worlds from the choice that the view is opened with. Selecting
 * a tab sets the length of the list, and the rows and clicks then look their world up by index in
 * the same tab. A click ends in one of two ways, by handleSelect: during the login the id goes out
 * as an event, while a game that is already open stores it and restarts.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { EventManager } from "@/foundation/service/EventManager";
import { BaseView } from "@/foundation/view/BaseView";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { List } from "@/foundation/widget/list/List";
import { CommonGameTap } from "@/foundation/widget/tabs/CommonGameTap";
import { host } from "@/startup/hosts/current";
import { HANDLE_SELECT_HOST_KEY } from "@/startup/login/chooseWorld";
import { WorldItem } from "./WorldItem";
import { firstTab, WORLD_TABS, type WorldChoice, worldsOf } from "./worldTabs";

/** Lets the player choose the game world to play in, at the login or later from the profile. */
export class LoginSelectView extends BaseView {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView(List) private itemTap!: List;
  @BindView(List) private listHosts!: List;

  private choice!: WorldChoice;

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
    this.itemTap.setRenderHandler(this, (row, index) => {
      // The tabs share the width evenly: with three of them, a bar 600 wide gives 200 to each. The
      // flag beside it is false for the last tab alone.
      const width = this.itemTap.node.width / WORLD_TABS.length;
      row
        .getComponent(CommonGameTap)
        ?.updateData(WORLD_TABS[index].caption, index < WORLD_TABS.length - 1, width);
    });
    this.itemTap.setSelectHandler(this, () => this.showWorlds());
    this.listHosts.repeatEventSingle = true;
    this.listHosts.setRenderHandler(this, (row, index) => {
      row.getComponent(WorldItem)?.updateData(this.worlds[index], this.choice);
    });
    this.listHosts.setSelectHandler(this, (_, index) => this.choose(this.worlds[index].hostId));
  }

  override initView(entry: ViewInfo, choice: WorldChoice) {
    super.initView(entry, choice);
    // Kept before the lists get their counts and selection, because their handlers read it.
    this.choice = choice;
    this.itemTap.numItems = WORLD_TABS.length;
    this.itemTap.selectedId = firstTab(choice);
  }

  /**
   * Worked out anew at each access from the selected tab, so count, rows and clicks agree as long
   * as that tab stays.
   */
  private get worlds() {
    return worldsOf(this.choice, this.itemTap.selectedId);
  }

  private showWorlds() {
    this.listHosts.numItems = this.worlds.length;
  }

  private choose(hostId: number) {
    playClick();
    const { handleSelect, curHostId } = this.choice;
    // The false says that the player chose himself; LoginView then closes this view and passes the
    // id on.
    if (!handleSelect) EventManager.Instance.emit(EventConfig.LOGIN_HOST_SELECTED, false, hostId);
    else if (hostId === curHostId) this.closeView();
    else {
      // Has to be stored before the restart, which would otherwise lose the choice.
      DeviceStore.set(HANDLE_SELECT_HOST_KEY, String(hostId));
      host.restart();
    }
  }
}

/**
 * Merges the class into the typed list of views; it exists for the type checker and does nothing
 * at run time.
 */
declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    LOGIN_SELECT: LoginSelectView;
  }
}
