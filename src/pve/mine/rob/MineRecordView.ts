/*
 * Pops up the mine's log and redraws it while it is open. Opening clears the red flag, hands
 * `keepFresh` the request for page 0 and draws whatever log is already held. MINE_LOG_UPDATE draws
 * it again from `MineLogbookPto`, as the view keeps no entries of its own.
 */
import type { Node } from "@/engine/Node";
import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, hear } from "@/foundation/view/habits";
import { known } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { UserCmdPto } from "@/startup/login/UserCmdPto";
import { MineLogbookPto } from "../MineLogbookPto";
import { MineRecordItem } from "./MineRecordItem";

/** The mine's log, the latest first; opening it marks it as read. */
export class MineRecordView extends Popup {
  @BindView(List) private list!: List;
  @BindView() private empty!: Node;

  override onEnable() {
    hear(this, this.refresh, EventConfig.MINE_LOG_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    UserCmdPto.setCommonTips(CommonTipsConfig.MINE_LOG);
    MineLogbookPto.logRedFlag = false;
    this.keepFresh(() => MineLogbookPto.rpc_server_mine_log(0));
    this.refresh();
  }

  private refresh() {
    // `toSorted` copies, so the shared log keeps its order. Without a log `entries` stays
    // undefined.
    const entries = MineLogbookPto.getLogList()?.infos.toSorted((a, b) => b.time - a.time);
    // One area can occur in several entries, so the time is part of the id.
    fillList(
      this.list,
      MineRecordItem,
      entries && known(entries, ({ time, oneId }) => `${oneId} ${time}`),
      (row, entry) => row.updateData(entry),
      this.empty,
    );
  }
}
