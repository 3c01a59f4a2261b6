/*
 * Sample of a point with both an owner and a robber; satisfies checks it against PointSpot.
 */
import type { PointSpot } from "@/pve/mine/area/PointSpot";

/**
 * Whole seconds, not milliseconds; endTime lies 3400 seconds after this moment.
 */
const now = Math.floor(Date.now() / 1000);

export default {
  type: 1,
  category: 1,
  ownId: "1_1",
  idx: 3,
  info: {
    mineTmp: 6005,
    isEnd: 0,
    totalProcess: 0,
    lastUpdateTime: now,
    totalSpeed: -600,
    endTime: now + 3400,
    dispatchNum: 2,
    robNum: 3,
    robOneId: "1_2",
    robName: "西凉铁骑12",
    redList: ["1_2"],
    ownerPower: 2400,
    robPower: 3000,
    mineOwnerIcon: "0",
    robberOwnerIcon: "3",
  },
} satisfies PointSpot;
