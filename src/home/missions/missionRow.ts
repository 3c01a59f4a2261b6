import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import type { Mission_Type } from "./MissionConst";

/** What has to be done: how often or how much, and of what. */
export interface MissionGoal {
  amount: number;
  /** A kind of fight or a building, for templates that tell them apart. */
  type?: number | string;
  /** The item to gather. */
  itemId?: number;
  /** The level that each of the things counted must have. */
  level?: number;
  /** The quality that each of the things counted must have. */
  quality?: number;
}

/** Row of `info_mission`. */
export interface MissionRow {
  name: string;
  /** What the player is to do. */
  description: string;
  icon: string;
  type: Mission_Type;
  /** Place among the missions of its kind. */
  sort: number;
  /** How progress is counted, a key of `templates`; without one the server alone counts. */
  template?: string;
  extraData: MissionGoal;
  /** Item id → amount. */
  reward: Record<string, number>;
  /** Jump to where it is done. */
  jumpId?: number;
  /** Steps of the guide that leads there. */
  guideIds?: number[];
  /** 1 when the home screen starts that guide by itself. */
  autoGuide?: number;
  /** Activity points that it brings. */
  power?: number;
}

/** A mission in the design table, or nothing. */
export function missionRow(missionId: string): MissionRow | undefined {
  return tableRow(TableConfig.INFO_MISSION, missionId);
}
