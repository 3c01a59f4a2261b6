/*
 * Runs sieges against other people and keeps their results. A search picks a random stranger for a
 * fee, a revenge goes back to somebody from the defence reports, and both lead to besiege, which
 * starts the fight and settles it in onEnd. The state in sieges holds the score, the wins of the
 * day and both lists of reports; the score also feeds the PvP ranking. The client is sent the new
 * figures after a fight, at login and on a new day.
 */
import { BattleType } from "@/battle/BattleType";
import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { ItemId } from "@/home/items/ItemId";
import type { PvpMiscRow } from "@/pvp/capture/PvpPto";
import { calls, type PvpReport } from "@/pvp/capture/protocol";
import { Rank_Type } from "@/pvp/Rank_Type";
import { armyOfPerson } from "../../battle/armies";
import { isFighting, startFight } from "../../battle/startFight";
import { rankBy } from "../../boards";
import { anyBelow } from "../../chance";
import { clock } from "../../clock";
import { feature } from "../../feature";
import { forceOf } from "../../force";
import { type Player, state } from "../../Player";
import { personOf, strangerOf } from "../../people";
import { type Rewards, times } from "../../rewards";
import { table } from "../../tables";
import { setTip } from "../home/commonTips";
import { pay } from "../home/items";
import { isVeteran } from "../home/player";

const { dailyWinCnt, searchCost = {} } = table<PvpMiscRow>("info_pvp_misc")[1];

const MERIT_PER_STAR = 10;
/** What a star brings besides gold: stone for buildings, and tallies to train soldiers with. */
const SUPPLIES: Rewards = { "103003": 1, "103004": 2 };

/**
 * Veterans start with a score and some reports, newcomers with nothing. The score is a figure of
 * its own and not the sum of the reports. The tip is set here so that it comes along with the
 * defence reports it points to.
 */
const sieges = state((player) => {
  const isOld = isVeteran(player);
  if (isOld) setTip(player, CommonTipsConfig.PVP_DEF_REPORT, 1);
  return {
    info: { winCnt: 0, score: isOld ? 1_860 : 0 },
    attacks: isOld ? past(40, [3, 0, 2], 1) : [],
    defences: isOld ? past(50, [2, 0, 3, 1], -1) : [],
  };
});

/** Sieges of the last days with these stars, by the player (`gain` 1) or against (−1). */
function past(firstStranger: number, stars: number[], gain: number): PvpReport[] {
  return stars.map((star, i) => {
    const { uid, name, avatar } = strangerOf(firstStranger + i);
    // A siege without stars gives a plain 0; multiplying by a gain of −1 would make it −0. Two
    // stars give 20 to an attacker and −20 to a defender, and just the negative ones can be
    // revenged.
    const score = star && gain * MERIT_PER_STAR * star;
    // The reports lie further and further back: 40 minutes, then 2 hours 40, then 10 hours 40, and
    // so on by a factor of four.
    const createTime = clock.now() - 2_400 * 4 ** i;
    return { repId: i + 1, uid, name, avatar, star, score, canRevenge: Number(score < 0), createTime };
  });
}

function sendInfo(player: Player<typeof calls>) {
  player.send("rpc_client_pvp_info", player.get(sieges).info);
}

/** Lets the player besiege somebody of about the same strength. */
function besiege(player: Player<typeof calls>, uid: number, record?: PvpReport) {
  const { info, attacks } = player.get(sieges);
  const { name, avatar } = personOf(uid);
  // Settled before the fight and used again in onEnd, so the spoils shown at the start and the
  // score at the end follow the same decision.
  const counts = info.winCnt < dailyWinCnt;
  // These are the spoils for one star. At grade 20 that is 1200 gold, so a full three stars bring
  // 3600.
  const spoils: Rewards = counts ? { [ItemId.jinBi]: 600 + 30 * player.grade, ...SUPPLIES } : {};
  // With a random value from 0 to 1, the opponent gets between 60% and 100% of the player's own
  // force, whatever the person's real strength.
  const force = Math.round(forceOf(player) * (0.6 + 0.4 * player.random()));
  startFight(player, {
    type: BattleType.PvPSiege,
    opponent: { ...armyOfPerson(uid), grade: player.grade, force },
    plunder: times(spoils, 3),
    onEnd({ star, isUnfought }) {
      // Leaving before the step below keeps the right to revenge, and no report is written.
      if (isUnfought) return undefined;
      // A fought revenge is used up even when it brings no stars.
      if (record) record.canRevenge = 0;
      const score = counts ? MERIT_PER_STAR * star : 0;
      info.score += score;
      // Adds 1 for a siege that scored and 0 otherwise, so defeats don't use up the daily limit.
      // Past the limit sieges are still reported, but with a score of 0 and no rewards.
      info.winCnt += Math.sign(score);
      attacks.push({
        repId: attacks.length + 1,
        uid,
        name,
        avatar,
        star,
        score,
        canRevenge: 0,
        createTime: clock.now(),
      });
      sendInfo(player);
      return {
        rewards: score ? { ...times(spoils, star), [ItemId.zhangong]: score } : undefined,
        reason: "pvp.fight",
      };
    },
  });
}

rankBy(Rank_Type.PVP, { best: 4_200, score: (player) => player.get(sieges).info.score });

feature(calls, {
  login: sendInfo,
  nextDay(player) {
    player.get(sieges).info.winCnt = 0;
    sendInfo(player);
  },

  answers: {
    rpc_server_pvp_info: sendInfo,

    rpc_server_pvp_report_info(player) {
      const { attacks, defences } = player.get(sieges);
      player.send("rpc_client_pvp_report_info", attacks, defences);
    },

    rpc_server_pvp_search(player) {
      // The fight is checked first, so that a player who is already fighting doesn't pay for a
      // search that can't start.
      if (isFighting(player) || !pay(player, searchCost)) return;
      besiege(player, strangerOf(anyBelow(player, 200)).uid);
    },

    rpc_server_pvp_revenge(player, uid, repId) {
      // Both the report and the person have to match. The search covers defences alone, since
      // reports of attacks can't be revenged.
      const record = player.get(sieges).defences.find((one) => one.repId === repId && one.uid === uid);
      if (record?.canRevenge && !isFighting(player)) besiege(player, uid, record);
    },
  },
});
