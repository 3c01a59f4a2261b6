import { TableConfig } from "@/foundation/config/TableConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import type { JumpRow } from "@/foundation/service/rows";
import { tableRow } from "@/foundation/service/tables";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { ViewManager } from "@/foundation/view/ViewManager";
import type { MissionObj } from "../MissionObj";

/** The jump that leads to the mission window itself. */
const TO_MISSIONS = 13;

/** Leads to where a mission is done, and closes the window that has listed it unless the jump lets it stay. */
export function goToMission(mission: MissionObj, host?: ViewInfo): void {
  const { jumpId = 0 } = mission.getConfig();
  if (!JumpViewUtils.gotoView(jumpId) || !host) return;
  const jump = tableRow<JumpRow>(TableConfig.INFO_JUMP, jumpId);
  const stays = jump?.isStayView || (jumpId === TO_MISSIONS && host === ViewConfig.MISSION_VIEW);
  if (!stays && ViewManager.Instance.isOpen(host)) ViewManager.Instance.closeView(host);
}
