import { ViewConfig } from "@/foundation/config/ViewConfig";
import { MissionItem } from "@/home/missions/cells/MissionItem";

/** The row of a task or a force target of the opening event. */
export class StartupMissionItem extends MissionItem {
  protected override readonly host = ViewConfig.START_UP;
}
