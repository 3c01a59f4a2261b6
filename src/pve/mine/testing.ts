import { time } from "@/pve/common/testing";
import type { MineInfo, MinePoint } from "./protocol";

/** For tests: a point of the first level that nobody has touched. */
export const point = (more: Partial<MinePoint> = {}): MinePoint => ({
  mineTmp: 1001,
  isEnd: 0,
  totalProcess: 0,
  lastUpdateTime: time.now,
  totalSpeed: 0,
  endTime: 0,
  dispatchNum: 0,
  robNum: 0,
  robOneId: "",
  robName: "",
  redList: [],
  ownerPower: 0,
  robPower: 0,
  mineOwnerIcon: "",
  robberOwnerIcon: "",
  ...more,
});

/** For tests: the area of this player, whose other five points are untouched. */
export const area = (ownerId: number, first: MinePoint, more: Partial<MineInfo> = {}): MineInfo => ({
  ownerOneId: `1_${ownerId}`,
  ownerId,
  ownerName: "",
  ownerGrade: 1,
  publicMines: [first, ...Array.from({ length: 5 }, () => point())],
  proMines: [],
  disInfos: [],
  buyMinerNum: 2,
  energy: 1000,
  refreshMineTimes: 0,
  proNum: 0,
  ...more,
});
