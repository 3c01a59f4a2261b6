import { CheckinPto } from "@/home/checkin/CheckinPto";
import { LordPto } from "@/home/lord/LordPto";
import { lordRow } from "@/home/lord/lordRank";
import { MineLogbookPto } from "@/pve/mine/MineLogbookPto";
import { MinePto } from "@/pve/mine/MinePto";
import { MissionPto } from "../../missions/MissionPto";

/** Part of a path, or a child's number from 1. */
type Found = [kind: "node", name: string] | [kind: "listIndex", place: string | number];

const WEEK = 7;

/** Finds nodes of which only the game's state knows the place. */
export class GuideDynamicNodeUtil {
  /** The first place of the mine where there is something to gain and nobody works. */
  static checkCanCollect(): Found {
    const points = MinePto.getMineInfo()?.publicMines ?? [];
    const free = points.findIndex(({ isEnd, dispatchNum }) => !isEnd && !dispatchNum);
    return ["node", free < 0 ? "" : `mine_${free + 1}`];
  }

  /** The lightest cart of the first area on the rob list; the area itself is told only after its screen has opened. */
  static checkCanRob(): Found {
    const points = MineLogbookPto.getMatchInfo()?.infos[0]?.mineTmp ?? [];
    const loads = points.map(
      ({ isEnd, mineTmp }) => (!isEnd && MinePto.getPointTable(mineTmp)?.total) || Infinity,
    );
    return ["node", `mine_${loads.indexOf(Math.min(...loads)) + 1}`];
  }

  /** The first trial of the promotion whose reward waits. */
  static checkCanClaimTrial(): Found {
    const trials = lordRow(LordPto.info.lv)?.missions ?? [];
    const due = trials.findIndex((id) => MissionPto.getMissionObj(id)?.canGet());
    return ["listIndex", Math.max(0, due) + 1];
  }

  /** The day of the check-in that is offered now; the week's cells lie last day first. */
  static checkCanSign(): Found {
    return ["listIndex", WEEK - (CheckinPto.total % WEEK)];
  }
}

/** The finders that the tables may name. */
export const nodeFinders = new Map([
  ["checkCanCollect", GuideDynamicNodeUtil.checkCanCollect],
  ["checkCanRob", GuideDynamicNodeUtil.checkCanRob],
  ["checkCanClaimTrial", GuideDynamicNodeUtil.checkCanClaimTrial],
  ["checkCanSign", GuideDynamicNodeUtil.checkCanSign],
]);
