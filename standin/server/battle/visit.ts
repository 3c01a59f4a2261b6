/*
 * Starts fights on request that pass no plunder and no end handler: against the player with the
 * given uid, or against the player's own army.
 */
import { BattleType } from "@/battle/BattleType";
import { calls } from "@/battle/protocol";
import { armyOf } from "../../battle/armies";
import { startFight } from "../../battle/startFight";
import { feature } from "../../feature";
import { playerWith } from "../../players";
import { armyOfSomeone } from "../legion/roster";

feature(calls, {
  answers: {
    rpc_server_visit_fight(player, uid) {
      // The uid goes along with the player found for it, and `armyOfSomeone` makes the opponent
      // from both.
      const opponent = armyOfSomeone({ uid, player: playerWith(uid) });
      startFight(player, { type: BattleType.Friend, opponent });
    },
    rpc_server_visit_fight_self(player) {
      startFight(player, { type: BattleType.FightSelf, opponent: armyOf(player) });
    },
  },
});
