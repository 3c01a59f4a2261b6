/*
 * Serves the matched fights: tickets, rivals, reports and the settings for skipping. Rank and
 * rivals live in the `ladder` state, the rest in `arena`. An accepted fight costs a ticket, and
 * its end moves the player on the ladder, writes a report and sends the new rivals. The reports
 * also decide who gets rewards by mail, so a player without any is left out at the change of day
 * or week.
 */
import { BattleType } from "@/battle/BattleType";
import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { getFloorValue } from "@/foundation/text/MapTools";
import { getInt64 } from "@/foundation/text/NumberText";
import { ItemId } from "@/home/items/ItemId";
import { Mission_Type } from "@/home/missions/MissionConst";
import { calls, type MatchReport } from "@/pvp/protocol";
import type { MatchRow } from "@/pvp/rows";
import { armyOfPerson } from "../../battle/armies";
import { isFighting, startFight } from "../../battle/startFight";
import { DAY, todayAt } from "../../calendar";
import { clock } from "../../clock";
import { countDeed } from "../../deeds";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { strangerOf } from "../../people";
import { table } from "../../tables";
import { setTip } from "../home/commonTips";
import { pay } from "../home/items";
import { sendMissions } from "../home/missions";
import { isVeteran } from "../home/player";
import { worldDay } from "../home/worldDay";
import { climbTo, drawRivals, holderOf, ladder } from "./ladder";
import { mailDayRewards, mailSeasonRewards } from "./rankRewards";

const misc = table<MatchRow>("info_match_misc")[1];

const DAILY_TICKETS = 5;
const FREE_REFRESHES = 3;
const LISTED = 50;
const ATTACK = 1;
const DEFENCE = 2;
const WON = 1;
const LOST = 2;

const arena = state((player) => {
  if (isVeteran(player)) setTip(player, CommonTipsConfig.MATCH_DEF_REPORT, 1);
  // The ladder starts with no rivals, and a fight is accepted only against a listed one, so the
  // first are drawn along with this state.
  drawRivals(player);
  return {
    day: 0,
    purse: { tili: 0, buyTili: 0, refrechCnt: 0, buyRefreshCnt: 0 },
    reports: isVeteran(player) ? pastFights() : [],
    /** The `isAct` of the season. */
    phase: 1,
    /** Types of battle → whether they are skipped. */
    skips: new Map<number, number>(),
  };
});

function pastFights(): MatchReport[] {
  // Each row holds side, result, age in seconds and change of rank, where a number below 0 is a
  // rise.
  const fights = [
    [ATTACK, WON, 1_500, -7],
    [DEFENCE, LOST, 7_300, 2],
    [ATTACK, LOST, 30_000, 0],
    [DEFENCE, WON, 95_000, 0],
    [ATTACK, WON, 180_000, -12],
  ];
  return fights.map(([side, ret, age, rankChange], i) => {
    const { uid, name, avatar } = strangerOf(30 + i);
    return { side, ret, createTime: clock.now() - age, uid, name, avatar, rankChange };
  });
}

/** Tickets and refreshes, filled up at the first look of each day. */
function purseOf(player: Player) {
  const own = player.get(arena);
  // Go through this function rather than the state: the first look of a day replaces the whole
  // purse, so one fetched earlier may be out of date.
  if (own.day !== worldDay()) {
    own.day = worldDay();
    // Tickets are filled up, not added: 2 left become 5, while 8 stay 8.
    const tili = Math.max(own.purse.tili, DAILY_TICKETS);
    own.purse = { tili, buyTili: 0, refrechCnt: FREE_REFRESHES, buyRefreshCnt: 0 };
  }
  return own.purse;
}

function sendPurse(player: Player<typeof calls>) {
  player.send("rpc_client_match_user_info", { ...purseOf(player), fightStatus: 0 });
}

function sendInfo(player: Player<typeof calls>) {
  const today = todayAt(23);
  // From 23:00 on, the end shown is that of tomorrow; at 23:30 it lies 23.5 hours ahead.
  const endTime = today > clock.now() ? today : today + DAY;
  player.send("rpc_client_match_season_info", { endTime, isAct: player.get(arena).phase });
  sendPurse(player);
}

/** Every seventh of the others is in a fight. */
const isBusy = (rank: number) => rank % 7 === 0;

function sendRivals(player: Player<typeof calls>) {
  const { rank, change, rivals } = player.get(ladder);
  const rows = rivals.map((one) => ({ ...holderOf(player, one), fightStatus: Number(isBusy(one)) }));
  // The player's own row comes last, after his rivals.
  player.send("rpc_client_match_fight_list", rank, change, [
    ...rows,
    { ...holderOf(player, rank), fightStatus: 0 },
  ]);
}

function sendSkips(player: Player<typeof calls>) {
  const switches = Array.from(player.get(arena).skips, ([battleType, value]) => ({ battleType, value }));
  player.send("rpc_client_skip_fight_info", switches);
}

function fight(player: Player<typeof calls>, rank: number, skip: boolean) {
  // Read before the fight, because a win gives this rank to the player and the report must still
  // name the beaten rival.
  const { uid, name, avatar, grade, force } = holderOf(player, rank);
  // The ticket is gone as soon as the fight starts, whatever its result.
  purseOf(player).tili--;
  sendPurse(player);
  startFight(player, {
    type: BattleType.PvPMatch,
    opponent: { ...armyOfPerson(uid), grade, force: getInt64(force) },
    skip,
    onEnd({ star }) {
      // Fewer than three stars count as a defeat here.
      const isWon = star === 3;
      if (isWon) climbTo(player, rank);
      // `climbTo` must run first, as it sets the change: from 28 to 14 gives -14. After a defeat
      // the ladder still holds the change of an earlier fight, so 0 is written instead.
      const rankChange = isWon ? player.get(ladder).change : 0;
      const ret = isWon ? WON : LOST;
      player
        .get(arena)
        .reports.push({ side: ATTACK, ret, createTime: clock.now(), uid, name, avatar, rankChange });
      countDeed(player, "PvpChallengeCntTemplate");
      // The client counts all others by itself.
      if (skip && !isWon) sendMissions(player, Mission_Type.WEEK_TASK);
      // Sent after the climb, so that the list shows the new rank and the newly drawn rivals.
      sendRivals(player);
      return { rewards: isWon ? { [ItemId.jinBi]: 2_000 } : undefined, reason: "match.fightNormalEnd" };
    },
  });
}

// Reckoned twice: here and in src/pvp/match/MatchPto.ts.
const payYuanbao = (player: Player, steps: Record<string, number>, bought: number) =>
  pay(player, { [ItemId.yuanbao]: getFloorValue(bought + 1, steps) ?? 0 });

/** Only those who have fought are on the ladder for real. */
const isRanked = (player: Player) => player.get(arena).reports.length > 0;

feature(calls, {
  login: sendSkips,
  nextDay(player) {
    // A veteran counts as ranked from the start through his past fights; a beginner needs a first
    // fight of his own.
    if (isRanked(player)) mailDayRewards(player);
    sendInfo(player);
  },
  nextWeek(player) {
    if (isRanked(player)) mailSeasonRewards(player);
  },

  deeds: ["PvpChallengeCntTemplate"],
  standing: {
    // Progress is capped at the goal, so a rank that is not good enough counts as none.
    PvpMatchTotalRankTemplate(player, { extraData }) {
      // For a goal of 50, rank 28 answers 50 and rank 60 answers 0.
      return player.get(ladder).rank <= extraData.amount ? extraData.amount : 0;
    },
  },

  answers: {
    rpc_server_match_info: sendInfo,
    rpc_server_match_fight_list: sendRivals,

    rpc_server_match_top(player) {
      player.send(
        "rpc_client_match_top",
        [1, 2, 3].map((rank) => holderOf(player, rank)),
      );
    },

    rpc_server_match_rank(player) {
      const own = player.get(ladder);
      // The player's own row shows his last real change; the others repeat a fixed pattern of five
      // by their place.
      const rows = Array.from({ length: LISTED }, (_, i) => ({
        ...holderOf(player, i + 1),
        rankOrder: i + 1,
        rankChange: i + 1 === own.rank ? own.change : [0, -3, 2, 0, 1][i % 5],
      }));
      player.send("rpc_client_match_rank", rows);
    },

    rpc_server_match_reprot(player) {
      player.send("rpc_client_match_report", player.get(arena).reports);
    },

    rpc_server_match_buy_tili(player) {
      const purse = purseOf(player);
      // The limit is checked before paying, so a player at the limit is not charged. The count of
      // tickets bought today also picks the price of the next.
      const isBought =
        purse.buyTili < misc.buyTiliCnt && payYuanbao(player, misc.tiliBuyCostYuanbao, purse.buyTili);
      if (isBought) {
        purse.buyTili++;
        purse.tili++;
        sendPurse(player);
      }
      player.send("rpc_client_match_buy_tili", resultOf(isBought));
    },

    rpc_server_match_refresh(player) {
      const purse = purseOf(player);
      // Free refreshes go first, then paid ones. If neither works, the client gets a 0 and the old
      // rivals stay.
      if (purse.refrechCnt) purse.refrechCnt--;
      else if (payYuanbao(player, misc.refreshCntBuyCostYuanbao, purse.buyRefreshCnt)) purse.buyRefreshCnt++;
      else return player.send("rpc_client_match_refresh", 0);
      drawRivals(player);
      sendPurse(player);
      sendRivals(player);
      player.send("rpc_client_match_refresh", 1);
    },

    rpc_server_match_fight(player, rank, skip) {
      const isOpen = player.get(arena).phase === 1 && purseOf(player).tili > 0 && !isFighting(player);
      // The rank comes from the client, so it must be one of the rivals drawn for this player.
      // Busy ones are listed too, but refused: rank 14 is, as a multiple of seven.
      const canFight = isOpen && player.get(ladder).rivals.includes(rank) && !isBusy(rank);
      // The answer goes out before the fight begins, and a refusal is answered as well.
      player.send("rpc_client_match_fight", resultOf(canFight));
      if (canFight) fight(player, rank, skip === 1);
    },

    rpc_server_set_skip_fight(player, battleType, value) {
      // Kept per type of battle; a later value replaces the earlier one, and the whole list goes
      // back to the client.
      player.get(arena).skips.set(battleType, value);
      sendSkips(player);
    },
  },

  commands: {
    /** 0 no season, 1 a turn runs, 2 the season is about to open. */
    "match phase"(player, phase) {
      // Any phase but 1 makes `rpc_server_match_fight` refuse, while lists and purchases go on as
      // before.
      player.get(arena).phase = Number(phase);
      sendInfo(player);
    },
  },
});
