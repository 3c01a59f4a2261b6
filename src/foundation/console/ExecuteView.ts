/*
 * Fills two text fields from the command it was opened with and acts on what they hold when a
 * button is pressed. The command object itself is not changed: running and saving both pass the
 * current texts to CmdUtil.
 */
import { Button } from "@/engine/components/Button";
import { EditBox } from "@/engine/components/EditBox";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { type Cmd, CmdUtil } from "./CmdUtil";

/** The console's page for one command: written, run, and saved on the server for everybody. */
export class ExecuteView extends BaseView {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView(EditBox) private editName!: EditBox;
  @BindView(EditBox) private editCmd!: EditBox;
  @BindView(Button) private btnSave!: Button;
  @BindView(Button) private btnRun!: Button;

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
  }

  override initView(entry?: ViewInfo, command?: Cmd) {
    super.initView(entry, command);
    // The defaults cover both a missing command and one whose name or cmd is undefined.
    const { name = "", cmd = "" } = command ?? {};
    // A command without a label of its own is listed under itself.
    this.editName.text = name === cmd ? "" : name;
    this.editCmd.text = cmd;
  }

  override onClickHandler(button: Button) {
    const [name, cmd] = [this.editName.text, this.editCmd.text];
    if (button === this.btnRun) CmdUtil.sendCmd(name, cmd);
    else if (button === this.btnSave && CmdUtil.checkCmdIsValid(cmd)) {
      // An empty name is replaced by the command text, which initView turns back into an empty
      // field: "" with "abc" is sent as "abc", "abc". The list is requested after the addition, so
      // that the reply can contain it.
      CmdUtil.procedure("rpc_server_test_cmd_add")?.(name || cmd, cmd);
      CmdUtil.procedure("rpc_server_test_cmd_info")?.();
    }
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    EXCUTE: ExecuteView;
  }
}
