import { ViewConfig } from "@/foundation/config/ViewConfig";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { openView, showTips } from "@/foundation/view/habits";
import { MineCategory, MineType, REVENGE_DONE } from "@/pve/mine/MineConst";
import type { MineLogEntry, MinePoint } from "@/pve/mine/protocol";
import type { PointRow } from "@/pve/mine/rows";
import { MineLogbookPto } from "../MineLogbookPto";
import { MinePto } from "../MinePto";

/** A point and where it lies: what the dialog of a point is opened with. */
export interface PointSpot {
  type: MineType;
  category: MineCategory;
  /** The area's id, and the point's place in it. */
  ownId: string;
  idx: number;
  info: MinePoint;
}

/** Why the player may not send miners to a point; empty when nothing is against it. */
export function whyClosed({ type, category, ownId, idx, info }: PointSpot, revenge?: MineLogEntry): string {
  if (info.isEnd) return "资源点已完成采集";
  if (type === MineType.OWN) return "";
  if (category === MineCategory.EXCLUSIVE) return "专属矿不能抢夺";
  if (MinePto.isRobbedByOther(info)) return "资源点已被抢夺，无法继续抢夺";
  const isNearby = MineLogbookPto.getMatchInfo()?.infos.some(({ oneId }) => oneId === revenge?.oneId);
  if (revenge?.canAnti === REVENGE_DONE && !isNearby) return "已完成复仇，请返回您的矿区";
  const groups = MinePto.getMineInfo()?.disInfos ?? [];
  return groups.some((group) => group.oneId === ownId && group.idx !== idx)
    ? "同个矿区同时仅能对一个资源点发起抢夺"
    : "";
}

/** Opens the dialog of a point, or says why not. */
export function openPoint(spot: PointSpot, revenge?: MineLogEntry): void {
  const refusal = whyClosed(spot, revenge);
  if (refusal) showTips(refusal);
  else openView(ViewConfig.MINE_COLLECT, spot);
}

/** What a point brings. */
export const rewardOf = (row: PointRow) => rewardsToArray(row.rewardTotal)[0];
