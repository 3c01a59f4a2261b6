/*
 * Lists the reports held in MatchPto under two tabs, split by which side the player fought on.
 * TwoTabsView supplies the tabs and the rows' display; this class tells it which rows belong to a
 * tab, how one is filled, and what follows once a tab is seen.
 */
import type { Node } from "@/engine/Node";
import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { hear } from "@/foundation/view/habits";
import { known } from "@/foundation/view/things";
import { UserCmdPto } from "@/startup/login/UserCmdPto";
import type { MatchReport } from "../protocol";
import { TwoTabsView } from "../TwoTabsView";
import { MatchPto } from "./MatchPto";
import { PvpMatchReportItem } from "./PvpMatchReportItem";

/** The player's matched fights: attacks under the first tab, defences under the second. */
export class PvpMatchReportView extends TwoTabsView<MatchReport> {
  protected readonly tabs = [
    { picture: "txt_fuben_txt06" },
    { picture: "txt_fuben_txt07", red: RedDotConfig.MATCH_LOG },
  ];

  override onEnable() {
    hear(this, this.showRows, EventConfig.UPATE_MATCH_REPORT);
  }

  override initView(entry?: ViewInfo) {
    // Registered before the base class sets up the view, so the request is already known to it by
    // then.
    this.askForRows(() => MatchPto.rpc_server_match_reprot());
    super.initView(entry);
  }

  protected rowsOf(tab: number) {
    // Tabs count from 0 and sides from 1: tab 0 takes side 1, the attacks, and tab 1 takes side 2,
    // the defences.
    const reports = MatchPto.reportList.filter(({ side }) => side === tab + 1);
    // The uid alone would not do as a key, since the same opponent can appear in several reports;
    // the time tells those apart.
    return known(reports, ({ uid, createTime }) => `${uid} ${createTime}`);
  }

  protected override onSeen(tab: number) {
    // Only the defence tab reports back, and only while the flag is up, so looking at the attacks
    // leaves the flag alone.
    if (tab === 1 && MatchPto.logRedFlag)
      UserCmdPto.rpc_server_common_tips_click(CommonTipsConfig.MATCH_DEF_REPORT);
  }

  protected fill(node: Node, report: MatchReport) {
    node.getComponent(PvpMatchReportItem)?.updateData(report);
  }
}
