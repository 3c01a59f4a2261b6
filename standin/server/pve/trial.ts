/*
 * Lets players climb the trial levels one after another, with a limited number of tries that
 * return with time. Only the level and the moment `fullAt` are stored; `infoOf` works out the
 * tries from them whenever they are needed, so no timer has to run. A fight's end changes one of
 * the two and sends the result.
 */
import { BattleType } from "@/battle/BattleType";
import { calls } from "@/pve/trial/protocol";
import { Rank_Type } from "@/pvp/Rank_Type";
import { startFight } from "../../battle/startFight";
import { rankBy } from "../../boards";
import { clock } from "../../clock";
import { countDeed } from "../../deeds";
import { feature } from "../../feature";
import { forceOf } from "../../force";
import { type Player, state } from "../../Player";
import { teamOf } from "../../people";
import type { Rewards } from "../../rewards";
import { table } from "../../tables";

const levels = table<{ grade: number; force: number; reward: Rewards }>("info_pve_trial_level");
const misc = table<{ maxTryTimes: number; tryRecoverTime: number }>("info_pve_trial_misc")[1];

/** What a fight counts for. */
const DEEDS = ["TrialChallengeTemplate", "TrialFightNumTemplate"];

/** A player has passed the levels that are far below his force. Tries come back one by one until `fullAt`. */
const trial = state((player) => {
  const easy = forceOf(player) / 2;
  // The count is used as a level number, which needs levels numbered from 1 with rising force.
  return { curLevel: Object.values(levels).filter(({ force }) => force < easy).length, fullAt: 0 };
});

function infoOf(player: Player) {
  const { curLevel, fullAt } = player.get(trial);
  // A try that is partly recovered still counts as missing. If `fullAt` lies 2.5 recovery times
  // ahead, three are missing and the next returns in half a recovery time; with none missing,
  // `recoverTime` is 0.
  const missing = Math.max(0, Math.ceil((fullAt - clock.now()) / misc.tryRecoverTime));
  return {
    curLevel,
    nextLevel: levels[curLevel + 1] ? curLevel + 1 : curLevel,
    tryTimes: misc.maxTryTimes - missing,
    recoverTime: missing && fullAt - (missing - 1) * misc.tryRecoverTime,
  };
}

const sendInfo = (player: Player<typeof calls>) => player.send("rpc_client_trial_info", infoOf(player));

rankBy(Rank_Type.TRIAL, { best: 78, score: (player) => player.get(trial).curLevel });

feature(calls, {
  deeds: DEEDS,
  standing: { TrialRewardTemplate: (player) => player.get(trial).curLevel },
  answers: {
    rpc_server_trial_info: sendInfo,

    // Only a defeat costs a try.
    rpc_server_trial_challenge(player, skip) {
      const { curLevel, nextLevel, tryTimes } = infoOf(player);
      // Both numbers are equal only when there is no higher level left.
      if (curLevel === nextLevel || tryTimes <= 0) return sendInfo(player);
      const own = player.get(trial);
      const { grade, force, reward } = levels[nextLevel];
      startFight(player, {
        type: BattleType.Trial,
        opponent: { name: `试炼第${nextLevel}关`, grade, force, generals: teamOf(7919 * nextLevel, grade) },
        skip: skip === 1,
        onEnd({ star }) {
          // Recovery queues up behind earlier defeats. If `fullAt` is long past, it counts from
          // now, or the lost try would be back at once.
          if (star) own.curLevel = nextLevel;
          else own.fullAt = Math.max(own.fullAt, clock.now()) + misc.tryRecoverTime;
          for (const deed of DEEDS) countDeed(player, deed);
          sendInfo(player);
          return { rewards: star ? reward : {} };
        },
      });
    },
  },
});
