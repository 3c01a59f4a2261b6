/*
 * Answers the equipment requests with little more than fixed data: no tactics, one unlocked seal
 * and a recruit count of 0. Only the appraisal changes anything, trading stones for fragments.
 */
import { calls } from "@/equipment/protocol";
import { feature } from "../feature";
import { gain, pay } from "./items";

/** The stone that an appraisal costs, and what it brings here: fragments of 青铜盾牌. */
const STONE = 105007;
const FRAGMENT = 105101;

feature(calls, {
  login(player) {
    player.send("rpc_client_zhanfa_list", []);
    player.send("rpc_client_jiangyin_total_info", {
      jiangYinList: [{ idx: 1, isUnlock: 1 }],
      devInfo: { step: 1, level: 1, exp: 0 },
      useJiangyin: 1,
    });
  },
  answers: {
    rpc_server_treasure_recruit_info(player) {
      player.send("rpc_client_treasure_recruit_info", { recruitCount: 0 });
    },
    // Nothing is gained unless the count is above 0 and the stones are paid; 3 stones bring 3
    // fragments.
    rpc_server_treasure_recruit(player, count) {
      if (count > 0 && pay(player, { [STONE]: count }))
        gain(player, "treasure.recruit", { [FRAGMENT]: count });
    },
  },
});
