/*
 * Sample choice with nine worlds and accounts on two of them.
 */
import type { WorldChoice } from "@/startup/login/views/worldTabs";

/**
 * Ids follow this order from 1, and the sample refers to 1, 3 and 9.
 */
const NAMES = ["桃园结义", "虎牢关", "官渡之战", "赤壁东风", "五丈原", "长坂坡", "定军山", "街亭", "夷陵"];

export default {
  all: NAMES.map((hostName, i) => ({ hostId: i + 1, masterHostId: i + 1, hostName, ts: 0, state: 1 })),
  userAc: [3, 1].map((hostId) => ({ hostId, uid: hostId, name: "常山赵子龙", lv: 98, ts: 0 })),
  recomment: [1, 9],
  handleSelect: true,
  curHostId: 3,
} satisfies WorldChoice;
