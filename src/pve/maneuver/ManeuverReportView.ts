/*
 * Lists the player's duel reports and a notice when there are none. Opening requests the reports,
 * marks them as seen and draws those that ManeuverPto already holds. The answer replaces them
 * there, and its event draws the list again.
 */
import type { Node } from "@/engine/Node";
import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, hear } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { UserCmdPto } from "@/startup/login/UserCmdPto";
import { ManeuverPto } from "./ManeuverPto";
import { ManeuverReportItem } from "./ManeuverReportItem";
import { TicketPopup } from "./TicketPopup";

/** The duels that have been fought; opening it marks them as seen. */
export class ManeuverReportView extends TicketPopup {
  @BindView(List) private list!: List;
  @BindView() private empty!: Node;

  override onEnable() {
    super.onEnable();
    hear(this, this.refresh, EventConfig.MANEUVER_REPORT_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.keepFresh(() => ManeuverPto.rpc_server_maneuver_report_info());
    UserCmdPto.setCommonTips(CommonTipsConfig.MANEUVER_REPORT);
    this.refresh();
  }

  private refresh() {
    const { reportList } = ManeuverPto;
    // Reports that have not come yet count as an empty list here.
    fillList(this.list, ManeuverReportItem, knownBy(reportList ?? [], "repId"), (row, report) =>
      row.updateData(report),
    );
    // Undefined is not 0, so the notice stays hidden until the server has really answered with no
    // reports.
    this.empty.active = reportList?.length === 0;
  }
}
