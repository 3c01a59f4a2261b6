/*
 * Shows the commands of the chosen tab that match the search text, and opens a page to write a new
 * one or repeat an old one. A change of tab, the end of a search, a closing view and the server's
 * reply all lead to refresh. It fetches the matching commands from CmdUtil into one array, and the
 * list's rows and its select handler then read that array by index.
 */
import { Button } from "@/engine/components/Button";
import { EditBox } from "@/engine/components/EditBox";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { BaseView } from "@/foundation/view/BaseView";
import { openView } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { List } from "@/foundation/widget/list/List";
import { CommonGameTap } from "@/foundation/widget/tabs/CommonGameTap";
import { CmdItem } from "./CmdItem";
import { type Cmd, CmdUtil, TYPE_RECORD, TYPE_SERVER } from "./CmdUtil";

/**
 * The position in this array is the tab's selectedId, so the order decides both the label drawn
 * and the type that refresh asks for.
 */
const TABS = [
  { type: TYPE_RECORD, name: "历史" },
  { type: TYPE_SERVER, name: "服务器" },
];

/** The developer console: commands to run again, from this device and from the server. */
export class DebugView extends BaseView {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView(List) private itemTap!: List;
  @BindView(EditBox) private search!: EditBox;
  @BindView(List) private list!: List;
  @BindView() private nodeEmpty!: Node;
  @BindView(Button) private btnNew!: Button;

  private commands: Cmd[] = [];

  override onLoad() {
    super.onLoad();
    const { itemTap, list } = this;
    this.bg.setCloseCallBack(this.closeView, this);
    // With two tabs the flag is true for index 0 and false for index 1, and each tab gets half the
    // width of the list's node.
    itemTap.setRenderHandler(this, (row, index) =>
      row
        .getComponent(CommonGameTap)
        ?.updateData(TABS[index].name, index < TABS.length - 1, itemTap.node.width / TABS.length),
    );
    itemTap.setSelectHandler(this, this.refresh);
    // Another view may close, and the history be drawn, before this one has been filled.
    itemTap.alwaysChosen = true;
    itemTap.numItems = TABS.length;
    list.repeatEventSingle = true;
    list.setRenderHandler(this, (row, index) => row.getComponent(CmdItem)?.updateData(this.commands[index]));
    list.setSelectHandler(this, (_, index) => this.edit(this.commands[index]));
    this.search.ended.on(this.refresh, this);
  }

  override onEnable() {
    const events = EventManager.Instance;
    events.on("rpc_client_test_cmd_info", this.refresh, this);
    // What was run on the page of one command is in the history now.
    events.on(EventConfig.ON_VIEW_CLOSE, this.refresh, this);
    // Asked for after the listener is in place, so that the reply finds it. When procedure returns
    // nothing for this name, the call is skipped.
    CmdUtil.procedure("rpc_server_test_cmd_info")?.();
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.itemTap.selectedId = 0;
  }

  override onClickHandler(button: Button) {
    if (button === this.btnNew) this.edit();
    else this.refresh();
  }

  private refresh() {
    const { type } = TABS[this.itemTap.selectedId];
    const { text } = this.search;
    // The array is replaced before numItems is set, because rows look their command up in it:
    // going from 2 to 5 commands the other way round could draw rows 2 to 4 from undefined. An
    // empty search text takes the whole list of the type.
    this.commands = text ? CmdUtil.getSearchCmds(text, type) : CmdUtil.getCmdListByType(type);
    this.list.numItems = this.commands.length;
    this.nodeEmpty.active = !this.commands.length;
  }

  /**
   * Without a command the page opens with empty fields, for a new one.
   */
  private edit(command?: Cmd) {
    openView(ViewConfig.EXCUTE, command);
  }
}
