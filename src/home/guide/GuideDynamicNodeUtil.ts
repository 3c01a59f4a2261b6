import { CheckinPto } from "@/home/checkin/CheckinPto";
import { MinePto } from "@/pve/mine/MinePto";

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

  /** The day of the check-in that is offered now; the week's cells lie last day first. */
  static checkCanSign(): Found {
    return ["listIndex", WEEK - (CheckinPto.total % WEEK)];
  }
}

/** The finders that the tables may name. */
export const nodeFinders = new Map([
  ["checkCanCollect", GuideDynamicNodeUtil.checkCanCollect],
  ["checkCanSign", GuideDynamicNodeUtil.checkCanSign],
]);
