/*
 * Runs duels against people of this world for points, with tickets as the price of a fight. The
 * state holds the points, three offered rivals and the reports of past duels, newest first. A
 * fight is begun either against an offered rival or as revenge for a lost report; finishDuel then
 * moves the points, offers new rivals and writes a report. Daily and weekly mails pay by the place
 * on the board, and neither resets the points.
 */
import { BattleType } from "@/battle/BattleType";
import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { getFloorValue, rewardsToArray } from "@/foundation/text/MapTools";
import { getInt64, int64ToNumArr } from "@/foundation/text/NumberText";
import { calls, DuelEnd, type ManeuverOpponent, type ManeuverReport } from "@/pve/maneuver/protocol";
import type { ManeuverRewardRow, ManeuverRow } from "@/pve/maneuver/rows";
import { Rank_Type } from "@/pvp/Rank_Type";
import { CardType } from "@/shop/cards/CardType";
import { armyOfPerson } from "../../battle/armies";
import { isFighting, startFight } from "../../battle/startFight";
import { rankBy, standings } from "../../boards";
import { HOUR } from "../../calendar";
import { takeAny } from "../../chance";
import { clock } from "../../clock";
import { feature, resultOf } from "../../feature";
import { forceOf } from "../../force";
import { type Player, state } from "../../Player";
import { strangerOf } from "../../people";
import { table } from "../../tables";
import { setTip } from "../home/commonTips";
import { gain, pay } from "../home/items";
import { postPlaceRewards } from "../home/mail";
import { career, isVeteran } from "../home/player";
import { holdsCard } from "../shop/cards";

type Duellist = Player<typeof calls>;

const misc = table<ManeuverRow>("info_maneuver_misc")[1];
const TICKET = { [misc.itemId]: 1 };
/** Points that the winner gains. */
const WIN = 20;
/** What the loser's points change by. */
const LOSS = -10;

/** Three people by chance among the twelve whose force is nearest to a little less than the player's. */
function rivalsOf(player: Player): ManeuverOpponent[] {
  // With a force of 10,000 the match is 7,000. The three rivals then show at most 7,000, 7,700 and
  // 8,400, or their true force where that is less.
  const match = 0.7 * forceOf(player);
  const distance = (force: number[]) => Math.abs(getInt64(force) - match);
  const near = Array.from({ length: 200 }, (_, i) => strangerOf(i))
    .sort((a, b) => distance(a.force) - distance(b.force))
    .slice(0, 12);
  return Array.from({ length: 3 }, (_, i) => {
    const { uid, name, avatar, force, grade } = takeAny(player, near);
    // Nobody in this world is as weak as a beginner: they hold back.
    const shown = int64ToNumArr(Math.min(getInt64(force), Math.round(match * (1 + i / 10))));
    return { uid, name, avatar, force: shown, score: 1000 + 10 * grade };
  });
}

const duels = state((player) => {
  // A report has no score of its own, so it is dropped. The three lie 0.2, 3 and 27 hours back
  // with repId 3, 2 and 1: the first is lost and open to revenge, the second won, the third lost
  // and already avenged.
  const reports = rivalsOf(player).map(({ score: _, ...rival }, i): ManeuverReport => {
    const isWon = i === 1;
    return {
      ...rival,
      repId: 3 - i,
      winFlag: isWon ? DuelEnd.WON : DuelEnd.LOST,
      createTs: clock.now() - [0.2, 3, 27][i] * HOUR,
      scoreDelta: isWon ? WIN : LOSS,
      isRevenge: Number(i === 2),
    };
  });
  return {
    score: isVeteran(player) ? 2_200 : 0,
    /** None until the first look: a beginner has grown severalfold by then. */
    rivals: [] as ManeuverOpponent[],
    reports: isVeteran(player) ? reports : [],
    isNew: true,
  };
});

/** Duels that the player has won. */
export const maneuverWinsOf = (player: Player) =>
  player.get(duels).reports.filter(({ winFlag }) => winFlag === DuelEnd.WON).length;

/** The most tickets that a day fills up to; each card raises it. */
function ticketLimit(player: Player) {
  const byMonth = holdsCard(player, CardType.MONTH) ? misc.yuekaAddItemLimit : 0;
  const byLifetime = holdsCard(player, CardType.LIFETIME) ? misc.zhongshenAddItemLimit : 0;
  return misc.itemLimit + byMonth + byLifetime;
}

/** Each day fills the tickets up. */
function giveTickets(player: Player) {
  // Fills up and never takes away: with a limit of 10, 4 tickets become 10, while 12 stay 12.
  const missing = ticketLimit(player) - (player.items.get(misc.itemId) ?? 0);
  if (missing > 0) gain(player, "firstLogin", { [misc.itemId]: missing });
}

function sendRivals(player: Duellist) {
  const own = player.get(duels);
  if (!own.rivals.length) own.rivals = rivalsOf(player);
  player.send("rpc_client_maneuver_fight_list", own.rivals);
}

/**
 * The rival comes with the score known when the duel began; it is split off because reports do not
 * store it.
 */
function finishDuel(player: Duellist, { score, ...rival }: ManeuverOpponent, isWon: boolean) {
  const own = player.get(duels);
  // The player's points cannot fall below 0: a defeat at 4 points costs 4 instead of 10. The
  // rival's change is not cut this way.
  const delta = isWon ? WIN : Math.max(LOSS, -own.score);
  const theirs = isWon ? LOSS : WIN;
  own.score += delta;
  own.rivals = rivalsOf(player);
  // A duel that the player has begun calls for no revenge.
  const winFlag = isWon ? DuelEnd.WON : DuelEnd.LOST;
  // Reports are only ever added, so the count plus one is a number not used before: after the
  // three of a veteran comes 4.
  const repId = own.reports.length + 1;
  own.reports.unshift({ ...rival, repId, winFlag, createTs: clock.now(), scoreDelta: delta, isRevenge: 1 });
  player.send(
    "rpc_client_maneuver_score_delta",
    { avatar: player.get(career).avatar, name: player.name, score: own.score, delta },
    { avatar: rival.avatar, name: rival.name, score: score + theirs, delta: theirs },
  );
}

/** Mails what the player's place has brought in the day, or the week, that is over. */
function mailRewards(player: Player, period: string, rows: Record<string, ManeuverRewardRow>) {
  const place = standings(player, Rank_Type.MANEUVER).mine.rankOrder;
  // A place for which the table has no row gives an empty list of rewards.
  const rewards = getFloorValue(place, rows)?.reward ?? [];
  postPlaceRewards(player, "演武", place, rewards.flatMap(rewardsToArray), period);
}

rankBy(Rank_Type.MANEUVER, { best: 3_000, score: (player) => player.get(duels).score });

feature(calls, {
  // The tickets have to be among the items that the login lists.
  order: 30,
  login(player) {
    const own = player.get(duels);
    // nextDay fills the tickets on later days; the flag keeps each further login from doing it
    // again.
    if (!own.isNew) return;
    own.isNew = false;
    giveTickets(player);
    setTip(player, CommonTipsConfig.MANEUVER_REPORT, own.reports.length);
  },
  nextDay(player) {
    mailRewards(player, "每日", table("info_maneuver_daily_reward"));
    giveTickets(player);
  },
  nextWeek: (player) => mailRewards(player, "每周", table("info_maneuver_weekly_reward")),

  answers: {
    rpc_server_maneuver_fight_list: sendRivals,

    rpc_server_maneuver_report_info(player) {
      player.send("rpc_client_maneuver_report_info", player.get(duels).reports);
    },

    rpc_server_maneuver_refresh_fight_list(player) {
      const isPaid = pay(player, misc.refreshCost);
      if (isPaid) player.get(duels).rivals = rivalsOf(player);
      // The list goes out even if the player could not pay; it is then the old one.
      sendRivals(player);
      player.send("rpc_client_maneuver_refresh_fight_list", resultOf(isPaid));
    },

    rpc_server_maneuver_start_fight(player, uid, isRevenge, repId) {
      const { rivals, reports, score } = player.get(duels);
      // Only a lost duel that is not yet avenged can be fought again; isRevenge in a report is 1
      // once that chance is gone.
      const report = reports.find(
        (one) => one.repId === repId && one.winFlag === DuelEnd.LOST && !one.isRevenge,
      );
      // A report knows no score, so for a revenge the player's own stands in as the rival's.
      const rival = isRevenge ? report && { ...report, score } : rivals.find((one) => one.uid === uid);
      // The uid is compared again because a report is found by repId alone. The ticket is paid
      // last, so a refused duel costs nothing.
      const mayFight = rival !== undefined && rival.uid === uid && !isFighting(player) && pay(player, TICKET);
      player.send("rpc_client_maneuver_start_fight", uid, isRevenge, repId, resultOf(mayFight));
      if (!mayFight) return;
      // Marked before the battle, so a revenge can be tried once, whether it is won or lost.
      if (isRevenge && report) report.isRevenge = 1;
      startFight(player, {
        type: BattleType.Maneuver,
        opponent: { ...armyOfPerson(rival.uid), force: getInt64(rival.force) },
        onEnd({ star }) {
          finishDuel(player, rival, star > 0);
          return { rewards: star ? misc.fightReward : {}, reason: "maneuver.fightEnd" };
        },
      });
    },
  },
});
