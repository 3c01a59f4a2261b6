import { ViewConfig } from "@/foundation/config/ViewConfig";
import { MissionItem } from "@/home/missions/cells/MissionItem";

/** A mission of the token, whose jump closes the token's dialog. */
export class ActTktMissionItem extends MissionItem {
  protected override readonly host = ViewConfig.ACT_TKT_MENU;
}
