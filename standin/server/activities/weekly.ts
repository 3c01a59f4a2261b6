import { ACT_Id } from "@/activities/ACT_Id";
import { calls as forgeCalls } from "@/activities/millionForge/protocol";
import type { calls as listCalls } from "@/activities/protocol";
import { calls } from "@/activities/weekly/protocol";
import type { ExchangeRow, RankRewardRow, WeeklyGiftRow, WeeklyMiscRow } from "@/activities/weekly/rows";
import { weeklyActs } from "@/activities/weekly/weeklyActs";
import { getFloorValue, rewardsToArray } from "@/foundation/text/MapTools";
import { standings } from "../../boards";
import { HOUR, isMonday } from "../../calendar";
import { clock } from "../../clock";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { type Rewards, together } from "../../rewards";
import { table } from "../../tables";
import { gain, pay, startWith } from "../home/items";
import { postRewards } from "../home/mail";
import { restartMissions } from "../home/missions";
import { isVeteran } from "../home/player";
import { ProductKind } from "../shop/ProductKind";
import { Shelf } from "../shop/Shelf";
import { type ActivityName, isRunning, spanOf, timetable } from "./timetable";

// What the four weekly activities share: their times, exchanges, gifts and rank rewards.

const { GUY_HUNT, TREA_HUNT, WAR_SIMULATE, MILLION_FORGE } = ACT_Id;
const ALL = [GUY_HUNT, TREA_HUNT, WAR_SIMULATE, MILLION_FORGE];
const NAMES: Record<ACT_Id, ActivityName> = { 1: "guy", 2: "treasure", 3: "war", 4: "forge" };
const DAILY = 1;

type Member = Player<typeof calls & typeof forgeCalls & typeof listCalls>;

/** What the shared part needs of an activity's game. */
interface Game {
  /** Tells the client where the player stands in it. */
  send(player: Player): void;
  restart(player: Player): void;
  /** The round, where it is not the level of the vaults. */
  round?(player: Player): number;
}

/** An activity's constants; at its end, each item that `trans` names turns into another by `ratio`. */
interface MiscRow extends WeeklyMiscRow {
  transReward: { ratio: [given: number, got: number]; trans: Record<string, number> }[];
}

const offers = table<ExchangeRow & { afford: number }>("info_weekly_act_exchange");
const shelf = new Shelf<WeeklyGiftRow>("info_weekly_act_gift", (row) => row.buyLimit);
const games = new Map<ACT_Id, Game>();
/** Offer → how often it has been taken. */
const exchanged = state(() => new Map<number, number>());
/** The activities whose rank reward has been claimed. */
const rewarded = state(() => new Set<ACT_Id>());

const miscOf = (actId: ACT_Id) =>
  actId === MILLION_FORGE
    ? table<MiscRow>("info_million_forge_misc")[1]
    : table<MiscRow>("info_weekly_act_misc")[actId];
const titleOf = (actId: ACT_Id) => table<{ desc: string }>("info_weekly_act")[actId].desc;
const offersOf = (actId: ACT_Id) =>
  Object.keys(offers)
    .map(Number)
    .filter((id) => offers[id].actId === actId);
const leftOf = (player: Player, id: number) => offers[id].afford - (player.get(exchanged).get(id) ?? 0);
const runs = (player: Player, actId: ACT_Id) => isRunning(player, NAMES[actId]);

/** Whether the activity's game has not stopped. */
export const canPlay = (player: Player, actId: ACT_Id) =>
  clock.now() < spanOf(player, NAMES[actId]).end - miscOf(actId).exStopHour * HOUR;

/** 1 once the activity's rank reward has been claimed. */
export const rankDrawed = (player: Player, actId: ACT_Id) => Number(player.get(rewarded).has(actId));

/** The highest open vault: one exchange opens the next. */
export function vaultOf(player: Player, actId: ACT_Id): number {
  const used = offersOf(actId).filter((id) => player.get(exchanged).has(id));
  return Math.min(miscOf(actId).totalRound, 1 + Math.max(0, ...used.map((id) => offers[id].roundLimit)));
}

/** Adds the game of a weekly activity. */
export function weeklyGame(actId: ACT_Id, game: Game): void {
  const { challenges, errands } = weeklyActs[actId];
  games.set(actId, game);
  timetable(NAMES[actId], {
    missions: errands ? [challenges, errands] : [challenges],
    announce(player) {
      sendList(player);
      game.send(player);
      sendOffers(player, actId);
      sendGifts(player, actId);
    },
    close(player) {
      mailLeftovers(player, actId);
      mailRankReward(player, actId);
    },
    restart(player) {
      game.restart(player);
      shelf.refill(player, (row) => row.actId === actId);
      for (const id of offersOf(actId)) player.get(exchanged).delete(id);
      player.get(rewarded).delete(actId);
    },
  });
}

function sendList(player: Member) {
  const list = ALL.map((actId) => ({
    actId,
    state: Number(runs(player, actId)),
    endTime: spanOf(player, NAMES[actId]).end,
  }));
  player.send("rpc_client_running_act_list", list);
}

function sendOffers(player: Member, actId: ACT_Id) {
  const entries = offersOf(actId).map((exchangeId) => ({ exchangeId, leftCnt: leftOf(player, exchangeId) }));
  if (actId === MILLION_FORGE) player.send("rpc_client_million_forge_exchange_list", entries);
  else player.send("rpc_client_weekly_act_exchange_list", entries, actId);
}

function sendGifts(player: Member, actId: ACT_Id) {
  const entries = shelf.entries(player, (row) => row.actId === actId);
  if (actId === MILLION_FORGE) player.send("rpc_client_million_forge_gift_list", entries);
  else player.send("rpc_client_weekly_act_gift_list", entries, actId);
}

function exchange(player: Player, id: number, among: ACT_Id[]): boolean {
  const offer = offers[id];
  if (!offer || !among.includes(offer.actId) || !runs(player, offer.actId)) return false;
  const game = games.get(offer.actId);
  const round = game?.round?.(player) ?? vaultOf(player, offer.actId);
  if (offer.roundLimit > round || !leftOf(player, id) || !pay(player, offer.cost)) return false;
  player.get(exchanged).set(id, (player.get(exchanged).get(id) ?? 0) + 1);
  gain(player, "weekly_act.exchange", offer.good);
  game?.send(player);
  return true;
}

/** What the player's place brings, unless it has been claimed. */
function rankRewardOf(player: Player, actId: ACT_Id): Rewards | undefined {
  const { rank } = weeklyActs[actId];
  if (!rank || rankDrawed(player, actId)) return undefined;
  const tier = getFloorValue(
    standings(player, rank.type).mine.rankOrder,
    table<RankRewardRow>("info_weekly_act_rank_reward"),
  );
  const rewards = tier?.[`actRankRwrd_${actId}`];
  return rewards && together(rewards);
}

function claimRank(player: Player, actId: ACT_Id | undefined): boolean {
  const reward = actId && runs(player, actId) && !canPlay(player, actId) && rankRewardOf(player, actId);
  if (!reward) return false;
  player.get(rewarded).add(actId);
  gain(player, "weekly_act.rank", reward);
  games.get(actId)?.send(player);
  return true;
}

function mailRankReward(player: Player, actId: ACT_Id) {
  const reward = rankRewardOf(player, actId);
  if (!reward) return;
  player.get(rewarded).add(actId);
  postRewards(
    player,
    `${titleOf(actId)}排名奖励`,
    "活动已结束，这是主公尚未领取的排名奖励。",
    rewardsToArray(reward),
  );
}

function mailLeftovers(player: Player, actId: ACT_Id) {
  const returns = miscOf(actId).transReward.flatMap(({ ratio: [given, got], trans }) =>
    Object.entries(trans).flatMap(([from, to]) => {
      const lots = Math.floor((player.items.get(Number(from)) ?? 0) / given);
      return lots && pay(player, { [from]: lots * given }) ? [{ [to]: lots * got }] : [];
    }),
  );
  if (returns.length)
    postRewards(
      player,
      `${titleOf(actId)}道具回收`,
      "活动已结束，剩余的活动道具已按比例转换。",
      rewardsToArray(together(returns)),
    );
}

startWith(
  (player): Rewards =>
    isVeteran(player)
      ? { 112002: 36, 112003: 6, 112004: 24, 112005: 12, 112006: 24, 112007: 8, 112008: 3, 112009: 10 }
      : {},
);

shelf.sell(
  ProductKind.WEEKLY_GIFT,
  (player, giftId) => runs(player, shelf.rows[giftId].actId),
  (player, giftId) => sendGifts(player, shelf.rows[giftId].actId),
);

feature(calls, {
  nextDay(player) {
    shelf.refill(player, (row) => isMonday() || row.resetType === DAILY);
    for (const actId of ALL) {
      const { errands } = weeklyActs[actId];
      sendGifts(player, actId);
      if (errands) restartMissions(player, errands);
    }
  },

  answers: {
    // The client takes one off its list by itself.
    rpc_server_weekly_act_exchange(player, id) {
      const isDone = exchange(player, id, [GUY_HUNT, TREA_HUNT, WAR_SIMULATE]);
      player.send("rpc_client_weekly_act_exchange", resultOf(isDone), id);
    },

    rpc_server_activity_gift_buy_free(player, giftId) {
      const actId = shelf.rows[giftId]?.actId;
      const isDone = actId && runs(player, actId) && shelf.take(player, giftId);
      if (isDone) sendGifts(player, actId);
      player.send("rpc_client_activity_gift_buy_free", resultOf(isDone), giftId);
    },

    rpc_server_weekly_act_rank_draw(player, type) {
      const actId = [TREA_HUNT, WAR_SIMULATE].find((one) => weeklyActs[one].rank?.type === type);
      player.send("rpc_client_weekly_act_rank_draw", resultOf(claimRank(player, actId)), type);
    },
  },
});

feature(forgeCalls, {
  answers: {
    rpc_server_million_forge_exchange(player, id) {
      const isDone = exchange(player, id, [MILLION_FORGE]);
      if (isDone) sendOffers(player, MILLION_FORGE);
      player.send("rpc_client_million_forge_exchange", resultOf(isDone));
    },

    rpc_server_million_forge_rank_draw(player) {
      player.send("rpc_client_million_forge_rank_draw", resultOf(claimRank(player, MILLION_FORGE)));
    },
  },
});
