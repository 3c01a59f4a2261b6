import type { ACT_Id } from "@/activities/ACT_Id";
import type { GiftEntry, calls as listCalls } from "@/activities/protocol";
import { calls, type ExchangeEntry } from "@/activities/weekly/protocol";
import type { ExchangeRow, RankRewardRow, WeeklyGiftRow, WeeklyMiscRow } from "@/activities/weekly/rows";
import { missionsOf, weeklyActs } from "@/activities/weekly/weeklyActs";
import { getFloorValue, rewardsToArray } from "@/foundation/text/MapTools";
import { standings } from "../../boards";
import { HOUR } from "../../calendar";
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

// What the weekly activities share: their times, exchanges, gifts and rank rewards.

const DAILY = 1;

type Member = Player<typeof calls & typeof listCalls>;

/** What the shared part needs of an activity's game. */
interface Game {
  /** Its name on the timetable. */
  name: ActivityName;
  /** Tells the client where the player stands in it. */
  send(player: Player): void;
  restart(player: Player): void;
  /** The round, where it is not the level of the vaults. */
  round?(player: Player): number;
  /** Its constants, where they lie in a table of its own. */
  misc?: MiscRow;
  /** Its own pushes, where the shared ones do not serve it; then it also answers its exchange and rank reward itself. */
  own?: {
    sendOffers(player: Player, offers: ExchangeEntry[]): void;
    sendGifts(player: Player, gifts: GiftEntry[]): void;
  };
}

/** An activity's constants; at its end, each item that `trans` names turns into another by `ratio`. */
export interface MiscRow extends WeeklyMiscRow {
  transReward: { ratio: [given: number, got: number]; trans: Record<string, number> }[];
}

const offers = table<ExchangeRow & { afford: number }>("info_weekly_act_exchange");
const shelf = new Shelf<WeeklyGiftRow>("info_weekly_act_gift", (row) => row.buyLimit);
const games = new Map<ACT_Id, Game>();
/** Offer → how often it has been taken. */
const exchanged = state(() => new Map<number, number>());
/** The activities whose rank reward has been claimed. */
const rewarded = state(() => new Set<ACT_Id>());

const gameOf = (actId: ACT_Id) => games.get(actId)!;
const miscOf = (actId: ACT_Id) => gameOf(actId).misc ?? table<MiscRow>("info_weekly_act_misc")[actId];
const titleOf = (actId: ACT_Id) => table<{ desc: string }>("info_weekly_act")[actId].desc;
const offersOf = (actId: ACT_Id) =>
  Object.keys(offers)
    .map(Number)
    .filter((id) => offers[id].actId === actId);
const leftOf = (player: Player, id: number) => offers[id].afford - (player.get(exchanged).get(id) ?? 0);
const runs = (player: Player, actId: ACT_Id) => isRunning(player, gameOf(actId).name);

/** Whether the activity's game has not stopped. */
export const canPlay = (player: Player, actId: ACT_Id) =>
  clock.now() < spanOf(player, gameOf(actId).name).end - miscOf(actId).exStopHour * HOUR;

/** 1 once the activity's rank reward has been claimed. */
export const rankDrawed = (player: Player, actId: ACT_Id) => Number(player.get(rewarded).has(actId));

/** The highest open vault: one exchange opens the next. */
export function vaultOf(player: Player, actId: ACT_Id): number {
  const used = offersOf(actId).filter((id) => player.get(exchanged).has(id));
  return Math.min(miscOf(actId).totalRound, 1 + Math.max(0, ...used.map((id) => offers[id].roundLimit)));
}

/** Adds the game of a weekly activity. */
export function weeklyGame(actId: ACT_Id, game: Game): void {
  games.set(actId, game);
  timetable(game.name, {
    missions: missionsOf(weeklyActs[actId]).map(({ kind }) => kind),
    announce(player) {
      sendList(player);
      game.send(player);
      tellOffers(player, actId);
      tellGifts(player, actId);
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
  const list = [...games].map(([actId, { name }]) => ({
    actId,
    state: Number(isRunning(player, name)),
    endTime: spanOf(player, name).end,
  }));
  player.send("rpc_client_running_act_list", list);
}

/** Pushes what the activity's currency buys. */
export function tellOffers(player: Member, actId: ACT_Id) {
  const entries = offersOf(actId).map((exchangeId) => ({ exchangeId, leftCnt: leftOf(player, exchangeId) }));
  const { own } = gameOf(actId);
  if (own) own.sendOffers(player, entries);
  else player.send("rpc_client_weekly_act_exchange_list", entries, actId);
}

function tellGifts(player: Member, actId: ACT_Id) {
  const entries = shelf.entries(player, (row) => row.actId === actId);
  const { own } = gameOf(actId);
  if (own) own.sendGifts(player, entries);
  else player.send("rpc_client_weekly_act_gift_list", entries, actId);
}

/** Takes an offer once, if the player can have it and `isAsked` for its activity. */
export function exchange(player: Player, id: number, isAsked: (actId: ACT_Id) => boolean): boolean {
  const offer = offers[id];
  if (!offer || !isAsked(offer.actId) || !runs(player, offer.actId)) return false;
  const game = gameOf(offer.actId);
  const round = game.round?.(player) ?? vaultOf(player, offer.actId);
  if (offer.roundLimit > round || !leftOf(player, id) || !pay(player, offer.cost)) return false;
  player.get(exchanged).set(id, (player.get(exchanged).get(id) ?? 0) + 1);
  gain(player, "weekly_act.exchange", offer.good);
  game.send(player);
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

/** Hands over what the player's place has brought, once, after the game has stopped. */
export function claimRank(player: Player, actId: ACT_Id | undefined): boolean {
  const reward = actId && runs(player, actId) && !canPlay(player, actId) && rankRewardOf(player, actId);
  if (!reward) return false;
  player.get(rewarded).add(actId);
  gain(player, "weekly_act.rank", reward);
  gameOf(actId).send(player);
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
  (player, giftId) => tellGifts(player, shelf.rows[giftId].actId),
);

const isShared = (actId: ACT_Id) => !gameOf(actId).own;

feature(calls, {
  nextWeek: (player) => shelf.refill(player),
  nextDay(player) {
    shelf.refill(player, (row) => row.resetType === DAILY);
    for (const actId of games.keys()) {
      const { errands } = weeklyActs[actId];
      tellGifts(player, actId);
      if (errands) restartMissions(player, errands.kind);
    }
  },

  answers: {
    // The client takes one off its list by itself.
    rpc_server_weekly_act_exchange(player, id) {
      const isDone = exchange(player, id, isShared);
      player.send("rpc_client_weekly_act_exchange", resultOf(isDone), id);
    },

    rpc_server_activity_gift_buy_free(player, giftId) {
      const actId = shelf.rows[giftId]?.actId;
      const isDone = actId && runs(player, actId) && shelf.take(player, giftId);
      if (isDone) tellGifts(player, actId);
      player.send("rpc_client_activity_gift_buy_free", resultOf(isDone), giftId);
    },

    rpc_server_weekly_act_rank_draw(player, type) {
      const actId = [...games.keys()].find((one) => isShared(one) && weeklyActs[one].rank?.type === type);
      player.send("rpc_client_weekly_act_rank_draw", resultOf(claimRank(player, actId)), type);
    },
  },
});
