import { BattleType } from "@/battle/BattleType";
import { calls } from "@/battle/protocol";
import { armyOf, armyOfPerson } from "../../battle/armies";
import { startFight } from "../../battle/startFight";
import { feature } from "../../feature";

feature(calls, {
  answers: {
    rpc_server_visit_fight(player, uid) {
      startFight(player, { type: BattleType.Friend, opponent: armyOfPerson(uid) });
    },
    rpc_server_visit_fight_self(player) {
      startFight(player, { type: BattleType.FightSelf, opponent: armyOf(player) });
    },
  },
});
