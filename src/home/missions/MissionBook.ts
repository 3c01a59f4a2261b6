import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { Mission_Type } from "./MissionConst";
import type { MissionObj } from "./MissionObj";
import { missionRow } from "./missionRow";
import type { MissionCount, MissionScore } from "./protocol";
import { BoxState, scoreBoxes } from "./scoreBoxes";

/** The missions that the player has, and the scores that they have brought; reached as `MissionPto`. */
export class MissionBook {
  protected static readonly _missionDic = new Map<Mission_Type, Map<string, MissionObj>>();
  protected static _infoList: MissionScore[] = [];
  protected static _countList: MissionCount[] = [];
  protected static _mainId = 0;

  static {
    PlayerProgress.mainMission = () => MissionBook._mainId;
  }

  /** The player's place on the main line, from 1; 0 before the server has told. */
  static get mainId(): number {
    return MissionBook._mainId;
  }
  static set mainId(value: number) {
    MissionBook._mainId = value;
  }

  /** Whether the mission is done; one that the server has not told of is not. */
  static isDone(missionId: string): boolean {
    return MissionBook.getMissionObj(missionId)?.isCompleted ?? false;
  }

  /** The missions of this kind, in the server's order. */
  static getMissionList(kind: Mission_Type): MissionObj[] {
    return [...(MissionBook._missionDic.get(kind)?.values() ?? [])];
  }

  /** The mission, or nothing while the player does not have it. */
  static getMissionObj(missionId: string): MissionObj | undefined {
    const row = MissionBook.rowOf(missionId);
    return row && MissionBook._missionDic.get(row.type)?.get(missionId);
  }

  /** The step of the main line at this place. */
  static getMainTaskTabel(index: number): { mid: string } | undefined {
    return tableRow(TableConfig.INFO_MAIN_MISSION_CONFIG, index);
  }

  /** The mission that the main line has reached, or nothing once it is claimed. */
  static getMainTask(): MissionObj | undefined {
    const { mid = "" } = MissionBook.getMainTaskTabel(MissionBook._mainId) ?? {};
    return MissionBook._missionDic.get(Mission_Type.MAIN_TASK)?.get(mid);
  }

  /** What the home screen proposes: the main mission, else an open one of the day, else of the week. */
  static getMainPanelTask(): MissionObj | undefined {
    const { DAILY_TASK, WEEK_TASK } = Mission_Type;
    const others = [DAILY_TASK, WEEK_TASK].flatMap((kind) =>
      MissionBook.getMissionList(kind).sort(MissionBook.doSort),
    );
    return [MissionBook.getMainTask(), ...others].find((mission) => mission && !mission.isCompleted);
  }

  /** The order of mission lists: what can be claimed, then what is to be done, then what is completed. */
  static doSort(a: MissionObj, b: MissionObj): number {
    return (
      Number(a.isCompleted) - Number(b.isCompleted) ||
      Number(b.isCanReceive) - Number(a.isCanReceive) ||
      a.getConfig().sort - b.getConfig().sort
    );
  }

  /** Whether a mission of this kind can be claimed. */
  static hasClaimable(kind: Mission_Type): boolean {
    return MissionBook.getMissionList(kind).some((mission) => mission.canGet());
  }

  /** Whether the activity score of a kind has a reward that the player can take. */
  static hasReadyBox(kind: Mission_Type): boolean {
    const score = MissionBook.getInfos(kind);
    return score !== undefined && scoreBoxes(score).some(({ state }) => state === BoxState.READY);
  }

  /** The activity score of a kind, or nothing. */
  static getInfos(kind: Mission_Type): MissionScore | undefined {
    return MissionBook._infoList.find(({ type }) => type === kind);
  }

  /** How many missions of a kind the player has completed, or nothing. */
  static getCountList(kind: Mission_Type): MissionCount | undefined {
    return MissionBook._countList.find(({ type }) => type === kind);
  }

  protected static rowOf(missionId: string) {
    const row = missionRow(missionId);
    if (!row) console.log(`任务配置表没有配 id：${missionId}`);
    return row;
  }
}
