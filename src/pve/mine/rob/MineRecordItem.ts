/*
 * Renders one log entry as a list row: `logLine` settles whose mine it is, which head to show and
 * how the event reads, and the row copies these into its widgets.
 */
import { Label } from "@/engine/components/Label";
import { ServerTime } from "@/foundation/service/ServerTime";
import { TimeUtils } from "@/foundation/text/TimeUtils";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { PlayerHead } from "@/foundation/widget/PlayerHead";
import type { MineLogEntry } from "@/pve/mine/protocol";
import { logLine } from "./logLine";

/** A line of the mine's log. */
export class MineRecordItem extends ListItem {
  @BindView(PlayerHead) private head!: PlayerHead;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblTime!: Label;
  @BindView(Label) private lblDesc!: Label;

  /** Shows an entry. */
  updateData(entry: MineLogEntry) {
    const { owner, head, words } = logLine(entry);
    this.head.updateData(head);
    this.lblName.text = `${owner}的矿场`;
    // The label shows the entry's age, not its date: an entry of 940 is 60 old at a server time of
    // 1000.
    this.lblTime.text = TimeUtils.CD2StrNoSec(ServerTime.now() - entry.time);
    this.lblDesc.text = words;
  }
}
