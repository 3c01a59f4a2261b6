/*
 * Lets the player strike one boss a day a limited number of times, for boxes after each fight and
 * a mail for the day's place. The state holds the boss, the fights used, the closing time and the
 * damage added up, by which the board ranks. The day's change has to mail the place before it
 * clears the damage and moves on to the next boss.
 */
import { BattleType } from "@/battle/BattleType";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { int64ToNumArr } from "@/foundation/text/NumberText";
import { stepAt, targetsOf } from "@/pve/invasion/damageSteps";
import { calls } from "@/pve/invasion/protocol";
import type { BossRow, BoxRow, HurtRow, InvasionRewardRow, InvasionRow } from "@/pve/invasion/rows";
import { Rank_Type } from "@/pvp/Rank_Type";
import { robotArmy } from "../../battle/armies";
import { isFighting, startFight } from "../../battle/startFight";
import { rankBy, rewardAt, standings } from "../../boards";
import { todayAt } from "../../calendar";
import { draw } from "../../chance";
import { clock } from "../../clock";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { together } from "../../rewards";
import { table } from "../../tables";
import { postPlaceRewards } from "../home/mail";

const misc = table<InvasionRow>("info_alien_invade_misc")[1];
const bosses = table<BossRow & { robotId: number }>("info_alien_invade_boss");
const boxes = Object.values(table<BoxRow & { weight: number }>("info_alien_invade_reward_list"));
const placeRewards = table<InvasionRewardRow>("info_alien_invade_reward");
const targets = targetsOf(table<HurtRow>("info_alien_invade_hurt_reward"));

/** Meng Huo, the one barbarian among the generals, takes the field for every chief. */
const BARBARIAN = { gTmpId: 203012 };

const newDay = (bossIdx: number) => ({ bossIdx, fightTimes: 0, endTime: todayAt(24), damage: 0 });
/**
 * The first day has the last boss, so its number has to be the count of rows: the table must be
 * numbered from 1 without a gap.
 */
const invasion = state(() => newDay(Object.keys(bosses).length));

function sendInvasion(player: Player<typeof calls>) {
  const { bossIdx, fightTimes, endTime } = player.get(invasion);
  player.send("rpc_client_alien_invade_info", { bossIdx, fightTimes, endTime });
}

/** Mails what the player's place has brought in the day that is over. */
function mailRewards(player: Player) {
  // The place comes from the damage still in the state, so this has to run before newDay is
  // written over it.
  const place = standings(player, Rank_Type.ALIEN_INVADE).mine.rankOrder;
  const reward = rewardAt(place, placeRewards, ({ scope }) => scope);
  postPlaceRewards(player, "蛮族入侵", place, rewardsToArray(reward));
}

rankBy(Rank_Type.ALIEN_INVADE, { best: 90_000_000, score: (player) => player.get(invasion).damage });

feature(calls, {
  login: sendInvasion,
  nextDay(player) {
    mailRewards(player);
    const own = player.get(invasion);
    // Goes round the bosses: with five of them, 2 is followed by 3 and 5 by 1. The object is
    // changed in place, so a fight still running over the change of day adds its damage to the new
    // day.
    Object.assign(own, newDay((own.bossIdx % Object.keys(bosses).length) + 1));
  },

  answers: {
    rpc_server_alien_invade_info: sendInvasion,

    rpc_server_alien_invade_fight(player) {
      const own = player.get(invasion);
      const mayFight = own.fightTimes < misc.fightTimes && clock.now() < own.endTime && !isFighting(player);
      player.send("rpc_client_alien_invade_fight", resultOf(mayFight));
      if (!mayFight) return;
      // The attempt is used up when the fight starts, whatever comes of it, and the client sees
      // the new count before the battle.
      own.fightTimes++;
      sendInvasion(player);
      const { robotId, name } = bosses[own.bossIdx];
      startFight(player, {
        type: BattleType.AlienInvade,
        opponent: { ...robotArmy(robotId, name, player.grade), generals: [BARBARIAN] },
        onEnd({ damage }) {
          own.damage += damage;
          // The boxes depend on the damage of this fight alone; the day's sum counts only for the
          // board.
          const { boxes: length } = stepAt(damage, targets, misc);
          // One weighted draw for each box, from the full list each time, so the same reward can
          // come more than once.
          const won = Array.from({ length }, () => draw(player, boxes, ({ weight }) => weight).reward);
          const ext = { totalDamage: int64ToNumArr(damage) };
          return { rewards: together(won), reason: "alienInvade.fightResult", ext };
        },
      });
    },
  },

  commands: {
    /** Stops the day's challenges in so many seconds. */
    "end invasion"(player, seconds = "0") {
      // Fights check this time, so they are refused from then on; the next newDay sets it back to
      // the end of the day.
      player.get(invasion).endTime = clock.now() + Number(seconds);
      sendInvasion(player);
    },
  },
});
