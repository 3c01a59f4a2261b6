/*
 * Shows one command per list row and hands it to CmdUtil on a click; updateData has to fill the
 * row first, because the click sends the command stored last.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { type Cmd, CmdUtil } from "./CmdUtil";

/** A command in the console, with a button that runs it. */
export class CmdItem extends ListItem {
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblCmd!: Label;
  @BindView(Button) private btnRun!: Button;

  /**
   * Blank until updateData runs; CmdUtil rejects an empty command, so an early click does nothing.
   */
  private command: Cmd = { name: "", cmd: "" };

  updateData(command: Cmd) {
    this.command = command;
    this.lblName.text = command.name;
    this.lblCmd.text = command.cmd;
  }

  override onClickHandler(button: Button) {
    if (button === this.btnRun) CmdUtil.sendCmd(this.command.name, this.command.cmd);
  }
}
