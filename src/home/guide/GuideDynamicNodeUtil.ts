import { CheckinPto } from "@/home/checkin/CheckinPto";
import { LordPto } from "@/home/lord/LordPto";
import { lordRow } from "@/home/lord/lordRank";
import { MissionPto } from "@/home/missions/MissionPto";
import { MinePto } from "@/pve/mine/MinePto";
import type { MineInfo } from "@/pve/mine/protocol";

/** Part of a path, or a child's number from 1. */
type Found = [kind: "node", name: string] | [kind: "listIndex", place: string | number];

const WEEK = 7;

function freePoint(area: MineInfo | undefined): Found {
  const free = (area?.publicMines ?? []).findIndex(({ isEnd, dispatchNum }) => !isEnd && !dispatchNum);
  return ["node", free < 0 ? "" : `mine_${free + 1}`];
}

/** Finds nodes of which only the game's state knows the place. */
export class GuideDynamicNodeUtil {
  /** The first place of the mine where there is something to gain and nobody works. */
  static checkCanCollect(): Found {
    return freePoint(MinePto.getMineInfo());
  }

  /** The same in the stranger's mine that the player visits. */
  static checkCanRob(): Found {
    return freePoint(MinePto.getOhterMineInfo());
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
