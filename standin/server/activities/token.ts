/*
 * Runs a reward track with a free and a paid side, along with a daily reward, a gift shelf and
 * jackpots for the number of gifts bought. The score is simply the amount of one item the player
 * holds, and trackOf derives each step's state from it, the claims and the pass. Claims by request
 * go through attempt, which checks the time and sends the fresh state; after the end, settle mails
 * what is still due instead. takeDue and takeJackpot mark as they collect, so both ways can share
 * them without paying twice.
 */
import { calls } from "@/activities/token/protocol";
import {
  type JackpotRow,
  type TokenGiftRow,
  type TokenMiscRow,
  type TokenStepRow,
  TrackState,
} from "@/activities/token/rows";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import type { LockRow } from "@/foundation/service/rows";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { Mission_Type } from "@/home/missions/MissionConst";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { together } from "../../rewards";
import { table } from "../../tables";
import { gain, pay, startWith } from "../home/items";
import { postRewards } from "../home/mail";
import { isVeteran } from "../home/player";
import { ProductKind } from "../shop/ProductKind";
import { Shelf } from "../shop/Shelf";
import { sellWhile, whenBought } from "../startup/pay";
import { isRunning, spanOf, timetable } from "./timetable";

const { AHEAD, DUE, CLAIMED } = TrackState;

const steps = table<TokenStepRow>("info_act_tkt");
const tiers = Object.values(table<JackpotRow>("info_act_tkt_jackpot"));
const { scoreItemId, freeDailyReward } = table<TokenMiscRow>("info_act_tkt_misc")[1];
const { unlockCondition = 0 } = table<LockRow>("info_lock_lv")[UnLockConfig.SGL];
const shelf = new Shelf<TokenGiftRow>("info_act_tkt_gift", (row) => row.buyLimit);

/**
 * Makes new Sets on each call, so that a restart leaves no old claims behind and players share
 * none.
 */
const fresh = () => ({
  hasPass: false,
  tookDaily: false,
  /** The steps whose free and whose paid reward has been claimed. */
  free: new Set<number>(),
  paid: new Set<number>(),
  giftsBought: 0,
  jackpotsTaken: 0,
  /** The score that the client knows. */
  told: 0,
});
const token = state((player) => ({ ...fresh(), giftsBought: isVeteran(player) ? 2 : 0 }));

const scoreOf = (player: Player) => player.items.get(scoreItemId) ?? 0;

function trackOf(player: Player) {
  const { free, paid, hasPass } = player.get(token);
  return Object.entries(steps).map(([key, { cost }]) => {
    const rewardId = Number(key);
    // A claim outranks the rest. With a score of 65, an unclaimed step that costs 50 is DUE on the
    // free side, but stays AHEAD on the paid side until the pass is bought; then it becomes DUE
    // without further score.
    const stateOf = (claimed: Set<number>, isOpen: boolean) =>
      claimed.has(rewardId) ? CLAIMED : isOpen && scoreOf(player) >= cost ? DUE : AHEAD;
    return { rewardId, freeDrawed: stateOf(free, true), payDrawed: stateOf(paid, hasPass) };
  });
}

function send(player: Player<typeof calls>) {
  const own = player.get(token);
  const { start, end } = spanOf(player, "token");
  // Capped at the last tier. With 5 tiers and 2 taken, the client is told tier 3, not taken; with
  // all 5 taken it is told tier 5, and the flag below turns to 1.
  const tier = Math.min(tiers.length, own.jackpotsTaken + 1);
  // Every full send notes the score, which keeps settle from sending it again until it changes.
  own.told = scoreOf(player);
  player.send("rpc_client_activity_tkt_info", start, end, Number(own.hasPass), Number(own.tookDaily));
  player.send("rpc_client_activity_tkt_point", own.told);
  player.send("rpc_client_activity_tkt_reward_info", trackOf(player));
  player.send("rpc_client_activity_tkt_gift_info", shelf.entries(player));
  player.send(
    "rpc_client_activity_tkt_jackpot_info",
    own.giftsBought,
    tier,
    Number(own.jackpotsTaken >= tier),
  );
}

/** Does it while the activity runs, and tells what has changed; answers the result code. */
function attempt(player: Player, deed: (player: Player) => boolean) {
  // The deed does not run once the activity has ended. As this function is called while the answer
  // is being put together, the fresh state reaches the client before the result code.
  const isDone = isRunning(player, "token") && deed(player);
  if (isDone) send(player);
  return resultOf(isDone);
}

/** Marks all that is due as claimed, and answers it. */
function takeDue(player: Player) {
  const own = player.get(token);
  const dueOf = (track: "freeDrawed" | "payDrawed") =>
    trackOf(player)
      .filter((step) => step[track] === DUE)
      .map((step) => step.rewardId);
  // Both sides are read before either is marked. One step can be due on both, and then appears in
  // each list.
  const [free, paid] = [dueOf("freeDrawed"), dueOf("payDrawed")];
  for (const id of free) own.free.add(id);
  for (const id of paid) own.paid.add(id);
  // A step has a single free reward but a list of paid ones, hence the flattening.
  return [...free.map((id) => steps[id].freeReward), ...paid.flatMap((id) => steps[id].paiedReward)];
}

function claimTrack(player: Player) {
  const due = takeDue(player);
  if (due.length) gain(player, "activityTkt.draw", together(due));
  return due.length > 0;
}

/** The next reward for gifts bought, which counts as taken from now on; nothing while it is not due. */
function takeJackpot(player: Player) {
  const own = player.get(token);
  const tier = tiers[own.jackpotsTaken];
  // Past the last tier there is no row, and the answer is the same as for too few gifts.
  if (!tier || own.giftsBought < tier.giftBuyCnt) return undefined;
  own.jackpotsTaken++;
  return tier.reward;
}

/** Mails what was left unclaimed to whoever has reached the level of the activity. */
function mailDue(player: Player) {
  const due = takeDue(player);
  // Takes all tiers reached, in order. It ends because each call moves `jackpotsTaken` on, until a
  // tier is out of reach or the list runs out.
  for (let reward = takeJackpot(player); reward; reward = takeJackpot(player)) due.push(reward);
  if (due.length && player.grade >= unlockCondition)
    postRewards(player, "三国令奖励", "活动已结束，这是主公尚未领取的奖励。", rewardsToArray(together(due)));
}

function claimDaily(player: Player) {
  const own = player.get(token);
  if (own.tookDaily) return false;
  own.tookDaily = true;
  gain(player, "activityTkt.daily", freeDailyReward);
  return true;
}

function claimJackpot(player: Player) {
  const reward = takeJackpot(player);
  if (reward) gain(player, "activityTkt.jackpot", reward);
  return reward !== undefined;
}

startWith((player) => (isVeteran(player) ? { [scoreItemId]: 65 } : {}));

timetable("token", {
  missions: [Mission_Type.ACT_TKT_TASK],
  announce: send,
  restart(player) {
    Object.assign(player.get(token), fresh());
    // The score lives among the items and not in the state, so it has to be taken away separately.
    pay(player, { [scoreItemId]: scoreOf(player) });
    shelf.refill(player);
  },
});

// Holding a pass stops the sale, so a second one is not offered in the same run.
sellWhile(ProductKind.TOKEN_PASS, (player) => isRunning(player, "token") && !player.get(token).hasPass);
whenBought(ProductKind.TOKEN_PASS, (player) => {
  // Set without asking whether the activity still runs: after the end, the paid steps reached
  // become due this way, and the next settle mails them.
  player.get(token).hasPass = true;
  send(player);
});

shelf.sell(
  ProductKind.TOKEN_GIFT,
  (player) => isRunning(player, "token"),
  (player) => {
    // Raised before sending, so that the jackpot message already carries the new count.
    player.get(token).giftsBought++;
    send(player);
  },
);

feature(calls, {
  nextDay(player) {
    player.get(token).tookDaily = false;
    shelf.refill(player);
    send(player);
  },

  settle(player) {
    // Not once at the end: a pass may be paid late.
    if (!isRunning(player, "token")) mailDue(player);
    // Catches score that came in as items from elsewhere, such as mission rewards, which do not
    // pass through attempt.
    if (player.get(token).told !== scoreOf(player)) send(player);
  },

  answers: {
    rpc_server_activity_tkt_draw(player) {
      player.send("rpc_client_activity_tkt_draw", attempt(player, claimTrack));
    },
    rpc_server_activity_tkt_draw_daily(player) {
      player.send("rpc_client_activity_tkt_draw_daily", attempt(player, claimDaily));
    },
    rpc_server_activity_tkt_draw_jackpot(player) {
      player.send("rpc_client_activity_tkt_draw_jackpot", attempt(player, claimJackpot));
    },
    rpc_server_activity_tkt_buy_free_gift(player, giftId) {
      const result = attempt(player, () => shelf.take(player, giftId));
      player.send("rpc_client_activity_tkt_buy_free_gift", result, giftId);
    },
  },
});
