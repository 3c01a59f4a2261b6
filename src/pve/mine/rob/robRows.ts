import type { RobList, RobTarget } from "@/pve/mine/protocol";

/** How an area of the rob list stands for the player. */
export enum RobStatus {
  ROBBING = 0,
  ROBBABLE = 1,
  EMPTY = 2,
}

/** An area of the rob list. */
export interface RobArea {
  info: RobTarget;
  status: RobStatus;
}

/** A row of the rob list: a caption or an area. */
export type RobRow = { desc: string } | RobArea;

/** Whether something is left to rob there. */
export const hasLoot = ({ mineTmp }: RobTarget) => mineTmp.some(({ isEnd }) => !isEnd);

/** The areas nearby, the most promising first, then those of enemies, the latest first. */
export function robRows({ infos, antiInfos }: RobList, worksIn: (areaId: string) => boolean): RobRow[] {
  const rowOf = (info: RobTarget) => {
    const status = hasLoot(info) ? RobStatus.ROBBABLE : RobStatus.EMPTY;
    return { info, status: worksIn(info.oneId) ? RobStatus.ROBBING : status };
  };
  return [
    { desc: "附近矿区" },
    ...infos.map(rowOf).sort((a, b) => a.status - b.status),
    { desc: "仇人矿区" },
    ...antiInfos.map(rowOf).reverse(),
  ];
}
