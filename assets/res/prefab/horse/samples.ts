import type { HorseRecord } from "@/horses/protocol";

/** 赤兔 with three passive skills. */
export const chitu: HorseRecord = {
  hid: "sample",
  tmpId: 250501,
  lv: 59,
  stars: 7,
  atk: 4624,
  hp: 6936,
  force: [0, 9800],
  hookTs: 0,
  activeSkills: [{ id: "JN1025", lv: 3, args: [96_800, 1000] }],
  passiveSkills: [
    { id: "ZQBD1007", qua: 5, lv: 3, args: [40_000] },
    { id: "ZQBD1001", qua: 4, lv: 1, args: [15_000] },
    { id: "ZQBD1009", qua: 3, lv: 2, args: [15_000] },
  ],
  lockSkills: ["ZQBD1007"],
};
