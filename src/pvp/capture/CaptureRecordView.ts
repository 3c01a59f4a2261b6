/*
 * Shows siege reports in the two-tab dialog. Opening it requests them, PvpPto stores the answer
 * and emits an event, and showRows then refills the list through rowsOf and fill.
 */
import type { Node } from "@/engine/Node";
import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { hear } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { UserCmdPto } from "@/startup/login/UserCmdPto";
import { TwoTabsView } from "../TwoTabsView";
import { CaptureRecordItem } from "./CaptureRecordItem";
import { PvpPto } from "./PvpPto";
import type { PvpReport } from "./protocol";

/** The sieges that the player made, and under the second tab those against the player. */
export class CaptureRecordView extends TwoTabsView<PvpReport> {
  /**
   * The order is fixed: the tab's index is also the report type, 0 for own sieges and 1 for
   * defences.
   */
  protected readonly tabs = [{ picture: "txt_fuben_txt06" }, { picture: "txt_fuben_txt07" }];

  override onEnable() {
    hear(this, this.showRows, EventConfig.PVP_UPDATE_REPORT);
  }

  override initView(entry?: ViewInfo) {
    // Asked before super.initView, which chooses the first tab: rows not yet marked as awaited
    // would show there as an empty list.
    this.askForRows(() => PvpPto.rpc_server_pvp_report_info());
    super.initView(entry);
  }

  protected rowsOf(tab: number) {
    // Newest first; toSorted makes a copy, so the list held by PvpPto keeps its order.
    const reports = PvpPto.getRecordList(tab).toSorted((a, b) => b.createTime - a.createTime);
    return knownBy(reports, "repId");
  }

  protected override onSeen(tab: number) {
    // Tells the server only while the flag is set. The flag is not cleared here; PvpPto sets it
    // when the common tip changes.
    if (tab === 1 && PvpPto.logRedFlag)
      UserCmdPto.rpc_server_common_tips_click(CommonTipsConfig.PVP_DEF_REPORT);
  }

  protected fill(node: Node, record: PvpReport, tab: number) {
    node.getComponent(CaptureRecordItem)?.updateData(record, tab);
  }
}
