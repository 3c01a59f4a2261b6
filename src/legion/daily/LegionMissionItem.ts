/*
 * Takes over the common mission row and only names the legion's mission view as its host.
 */
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { MissionItem } from "@/home/missions/cells/MissionItem";

/** A mission of the legion. */
export class LegionMissionItem extends MissionItem {
  protected override readonly host = ViewConfig.LEGION_MISSION;
}
