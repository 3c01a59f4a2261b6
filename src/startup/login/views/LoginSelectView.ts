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
import { HANDLE_SELECT_HOST_KEY } from "@/startup/login/chooseHost";
import { HostItem } from "./HostItem";
import { firstTab, HOST_TABS, type HostChoice, hostsOf } from "./hostTabs";

/** Lets the player choose the host to play on, at the login or later from the profile. */
export class LoginSelectView extends BaseView {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView(List) private itemTap!: List;
  @BindView(List) private listHosts!: List;

  private choice!: HostChoice;

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
    this.itemTap.setRenderHandler(this, (row, index) => {
      const width = this.itemTap.node.width / HOST_TABS.length;
      row
        .getComponent(CommonGameTap)
        ?.updateData(HOST_TABS[index].caption, index < HOST_TABS.length - 1, width);
    });
    this.itemTap.setSelectHandler(this, () => this.showHosts());
    this.listHosts.repeatEventSingle = true;
    this.listHosts.setRenderHandler(this, (row, index) => {
      row.getComponent(HostItem)?.updateData(this.hosts[index], this.choice);
    });
    this.listHosts.setSelectHandler(this, (_, index) => this.choose(this.hosts[index].hostId));
  }

  override initView(entry: ViewInfo, choice: HostChoice) {
    super.initView(entry, choice);
    this.choice = choice;
    this.itemTap.numItems = HOST_TABS.length;
    this.itemTap.selectedId = firstTab(choice);
  }

  private get hosts() {
    return hostsOf(this.choice, this.itemTap.selectedId);
  }

  private showHosts() {
    this.listHosts.numItems = this.hosts.length;
  }

  private choose(hostId: number) {
    playClick();
    const { handleSelect, curHostId } = this.choice;
    if (!handleSelect) EventManager.Instance.emit(EventConfig.LOGIN_HOST_SELECTED, false, hostId);
    else if (hostId === curHostId) this.closeView();
    else {
      DeviceStore.set(HANDLE_SELECT_HOST_KEY, String(hostId));
      host.restart();
    }
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    LOGIN_SELECT: LoginSelectView;
  }
}
