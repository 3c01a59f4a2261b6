import type { GeneralRecord } from "@/generals/protocol";

/** 关羽, as the stand-in's veterans have him. */
export const guanYu: GeneralRecord = {
  gid: "g202012",
  gTmpId: 202012,
  name: "",
  grade: 100,
  star: 18,
  headSkinId: 0,
  force: [0, 102_816],
};
