/*
 * Keeps a ladder of levels, each held by a single general, that the player climbs one victory at a
 * time. The state knows the level to fight next and the day's sweeps; all levels below it count as
 * passed. A fight takes that level's row and moves the ladder on if it is won, while a sweep pays
 * to collect the reward of the last level passed without a fight.
 */
import { BattleType } from "@/battle/BattleType";
import { calls } from "@/pve/trial/protocol";
import type { MingjiangLevelRow, MingjiangRow } from "@/pve/trial/rows";
import { CardType } from "@/shop/cards/CardType";
import { robotArmy } from "../../battle/armies";
import { isFighting, startFight } from "../../battle/startFight";
import { behind } from "../../deeds";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { table } from "../../tables";
import { gain, pay } from "../home/items";
import { career } from "../home/player";
import { holdsCard } from "../shop/cards";

const levels = table<MingjiangLevelRow>("info_trial_mingjiang_level");
const misc = table<MingjiangRow>("info_trial_mingjiang_misc")[1];

/**
 * The state keeps the level to be fought, not the last one passed: at lordRank 10, 7 levels count
 * as passed and level is 8. Where behind holds, lordRank has to be at least 3, or level would
 * start below 1.
 */
const ladder = state((player) => {
  // Whoever has begun it is not far behind the own rank.
  const cleared = behind(player, "TrialMJLevelTemplate") ? player.get(career).lordRank - 3 : 0;
  return { level: cleared + 1, sweeps: 0 };
});

function sendLadder(player: Player<typeof calls>) {
  const { level, sweeps } = player.get(ladder);
  player.send("rpc_client_trial_mingjiang_info", level, sweeps);
}

function guardOf({ general_id, lordLv }: MingjiangLevelRow) {
  const { name } = table<{ name: string }>("info_generals")[general_id];
  const grade = table<{ maxLv: number }>("info_zhugong_lv")[lordLv].maxLv;
  // The generals come after the spread so that they replace those of the robot army: the guard
  // stands alone.
  return { ...robotArmy(general_id, name, grade), generals: [{ gTmpId: general_id }] };
}

/** Levels that the player has passed. */
export const famousLevelsOf = (player: Player) => player.get(ladder).level - 1;

feature(calls, {
  standing: { TrialMJLevelTemplate: famousLevelsOf },
  login: sendLadder,
  nextDay(player) {
    player.get(ladder).sweeps = 0;
    sendLadder(player);
  },

  answers: {
    rpc_server_trial_mingjiang_fight(player) {
      const own = player.get(ladder);
      // Past the last level there is no row, and the fight is refused like one for which the
      // lordRank is too low.
      const row = levels[own.level];
      const mayFight = row && row.lordLv <= player.get(career).lordRank && !isFighting(player);
      player.send("rpc_client_trial_mingjiang_fight", resultOf(mayFight));
      if (!mayFight) return;
      startFight(player, {
        type: BattleType.Trial_MJ,
        opponent: guardOf(row),
        onEnd({ star }) {
          // The row was taken before the fight, so the reward below still belongs to the level
          // just won although level has moved on.
          if (star) own.level++;
          sendLadder(player);
          return { rewards: star ? row.reward : {}, reason: "trialMJ.fight" };
        },
      });
    },

    rpc_server_trial_mingjiang_mop_up(player) {
      const own = player.get(ladder);
      const row = levels[own.level - 1];
      // Reckoned twice: here and in src/pve/trial/TrialMingjiangPto.ts.
      const price = misc.mopUpCostMap[own.sweeps + 1];
      const isLeft = own.sweeps < misc.maxNormalMopCnt || holdsCard(player, CardType.MONTH);
      // Paying stands last, so nothing is taken from the player when another condition fails.
      const isSwept = row && price && isLeft && pay(player, price);
      if (isSwept) {
        own.sweeps++;
        sendLadder(player);
        gain(player, "trialMJ.mopUp", row.mopReward);
      }
      player.send("rpc_client_trial_mingjiang_mop_up", resultOf(isSwept));
    },
  },
});
