import { missionRow } from "./missionRow";

/** Words about missions. */
export class MissionUtils {
  /** What the mission asks for; empty for one that does not exist. */
  static getMissionDesc(missionId: string): string {
    return missionRow(missionId)?.description ?? "";
  }
}
