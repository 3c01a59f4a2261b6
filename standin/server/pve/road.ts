/*
 * Leads a player along the chapter stages and pays the idle income that they bring. The `road`
 * state holds the last cleared stage, the tries at the next one, the rewards taken and the start
 * of the idle time. A won fight passes through `finishStage`, which moves that state on before the
 * client hears of it, and the stage reached then sets the rate of the idle income. Quick income
 * uses the same rate, but leaves the gathered idle time alone.
 */
import { BattleType } from "@/battle/BattleType";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { IDLE_AD_ID, idleSeconds, quickPrice } from "@/pve/road/idleIncome";
import { calls } from "@/pve/road/protocol";
import type { ChapterRow, RoadRow, StageRow } from "@/pve/road/rows";
import { Rank_Type } from "@/pvp/Rank_Type";
import { robotArmy } from "../../battle/armies";
import { isFighting, startFight } from "../../battle/startFight";
import { rankBy } from "../../boards";
import { HOUR } from "../../calendar";
import { clock } from "../../clock";
import { behind, countDeed } from "../../deeds";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { type Rewards, together } from "../../rewards";
import { table } from "../../tables";
import { gain, pay } from "../home/items";
import { whenWatched } from "../startup/ads";

type Traveller = Player<typeof calls>;

const stages = table<StageRow>("info_pve_pass");
const chapters = table<ChapterRow>("info_pve_chapter");
const misc = table<RoadRow>("info_pve_misc")[1];

const road = state((player) => {
  // An existing player's progress is taken from the main missions behind him, so the road agrees
  // with them from the start.
  const cleared = behind(player, "PvePassTemplate");
  const earned = Object.keys(stages)
    .map(Number)
    .filter((id) => id <= cleared && stages[id].extraReward);
  // An `onHookTs` of 0 means that no idle income runs yet, which holds until the first stage is
  // cleared.
  return {
    cleared,
    /** The best stars of the stage ahead; nothing before its first fight. */
    tried: undefined as number | undefined,
    /** The last reward still waits. */
    taken: earned.slice(0, -1),
    /** The last chapter whose story has been told. */
    told: stages[cleared]?.cid ?? 1,
    onHookTs: cleared ? clock.now() - 4 * HOUR : 0,
    quickHookTime: 0,
  };
});

/** Three stars take half as much force again as the guard has; a player on the main line has that. */
const guardLevel = (stage: number) => Math.round(stage ** 0.76);

/**
 * Held at the last stage, so that a player who has cleared them all still finds a row for his
 * income and chapter.
 */
const nextStage = (player: Player) => Math.min(player.get(road).cleared + 1, misc.max_lv);

function sendRoad(player: Traveller) {
  const { cleared, tried, taken, told, onHookTs } = player.get(road);
  // Stage and stars belong together. With stage 12 cleared and 13 untried, the client gets 12 with
  // its passing stars; after a failed try with one star it gets 13 and 1.
  player.send("rpc_client_pve_info", {
    curId: tried === undefined ? cleared : cleared + 1,
    curStar: tried ?? stages[cleared]?.pass_star ?? 0,
    takenLevelExtra: taken,
    isHook: Number(onHookTs > 0),
    trigger: Number(stages[nextStage(player)].cid > told),
  });
}

/** What so many seconds bring: the stage pays by the minute, the chapter by the hour. */
function incomeFor(player: Player, seconds: number): Rewards {
  const stage = stages[nextStage(player)];
  // Only full periods pay: 5400 seconds give 90 payments by the minute and one by the hour, while
  // 59 seconds give none.
  const each = (rewards: Rewards, period: number) =>
    seconds < period
      ? []
      : Object.entries(rewards).map(([id, amount]) => ({ [id]: amount * Math.floor(seconds / period) }));
  return together([...each(stage.hook_rewards, 60), ...each(chapters[stage.cid].extra_rewards_show, HOUR)]);
}

function idleRecord(player: Player) {
  const { onHookTs, quickHookTime } = player.get(road);
  // `idleSeconds` needs the times before the rewards can be known, so the record begins with an
  // empty list and gets the real one below.
  const record = { onHookTs, quickHookTime, maxHookTime: misc.init_hook_time, rewards: [] };
  const gathered = incomeFor(player, idleSeconds(record, clock.now()));
  return { gathered, record: { ...record, rewards: rewardsToArray(gathered) } };
}

function sendIncome(player: Traveller) {
  player.send("rpc_client_pve_hook_info", idleRecord(player).record);
}

/**
 * Shared by the watched advertisement and the paid request. Whoever calls it has already settled
 * the price and the daily count.
 */
function grantQuickIncome(player: Player) {
  countDeed(player, "PveQuickRewardCountsTemplate");
  gain(player, "pve.quickHook", incomeFor(player, misc.quick_gain_time * HOUR));
}

/** Takes the stars of a fight at the stage ahead, and gives its rewards once it is cleared. */
function finishStage(player: Traveller, id: number, star: number): Rewards {
  const own = player.get(road);
  const isCleared = star >= stages[id].pass_star;
  // A failed try keeps the best stars so far; clearing the stage forgets them, since the next one
  // is untried.
  own.tried = isCleared ? undefined : Math.max(star, own.tried ?? 0);
  if (isCleared) {
    own.cleared = id;
    // Set at the first cleared stage only. Later ones must not restart the clock, or the time
    // gathered so far would be lost.
    own.onHookTs ||= clock.now();
  }
  sendRoad(player);
  sendIncome(player);
  // The reward is the one listed for the passing stars, even if the fight brought more.
  return isCleared ? stages[id].rewards[stages[id].pass_star] : {};
}

/** Stages that the player has passed. */
export const stagesOf = (player: Player) => player.get(road).cleared;

whenWatched(IDLE_AD_ID, grantQuickIncome);
for (const board of [Rank_Type.PVE, Rank_Type.PVE_ADVENTURE]) rankBy(board, { best: 160, score: stagesOf });

feature(calls, {
  deeds: ["PveRewardCountsTemplate", "PveQuickRewardCountsTemplate", "PveHookCntTemplate"],
  standing: { PvePassTemplate: (player) => player.get(road).cleared },
  login: sendIncome,
  nextDay(player) {
    player.get(road).quickHookTime = 0;
    sendIncome(player);
  },

  answers: {
    rpc_server_pve_info: sendRoad,
    rpc_server_pve_hook_info: sendIncome,

    rpc_server_pve_start_fight(player, id) {
      // Stages are fought strictly in order: with 12 cleared, only 13 is accepted. Other requests
      // end here without an answer.
      if (id !== player.get(road).cleared + 1 || id > misc.max_lv || isFighting(player)) return;
      const { cid, robot_id } = stages[id];
      startFight(player, {
        type: BattleType.PvEUnify,
        opponent: robotArmy(robot_id, `${chapters[cid].name}守军`, guardLevel(id)),
        onEnd: ({ star }) => ({ rewards: finishStage(player, id, star), reason: "pve.fightEnd" }),
      });
    },

    rpc_server_pve_trigger_event(player) {
      player.get(road).told = stages[nextStage(player)].cid;
      sendRoad(player);
    },

    rpc_server_pve_take_level_extra_reward(player, id) {
      const { cleared, taken } = player.get(road);
      // An unknown stage, one not yet cleared and one already taken all leave `reward` undefined,
      // which the client is told as a failure.
      const reward = id <= cleared && !taken.includes(id) ? stages[id]?.extraReward : undefined;
      if (reward) {
        // `taken` is the list in the state itself, so this alone makes a second request fail.
        taken.push(id);
        sendRoad(player);
        gain(player, "pve.levelExtra", reward);
      }
      player.send("rpc_client_pve_take_level_extra_reward", id, resultOf(reward));
    },

    rpc_server_pve_take_hook_reward(player) {
      const { gathered, record } = idleRecord(player);
      if (record.rewards.length) {
        // The idle time starts again from now, and a part of a minute is not carried over: after
        // 150 seconds two minutes are paid and 30 seconds dropped. With nothing gathered the clock
        // runs on untouched.
        player.get(road).onHookTs = clock.now();
        countDeed(player, "PveRewardCountsTemplate");
        countDeed(player, "PveHookCntTemplate");
        gain(player, "pve.hookReward", gathered);
      }
      sendIncome(player);
    },

    rpc_server_pve_quick_hook(player) {
      const own = player.get(road);
      const { id, amount } = quickPrice(misc, own.quickHookTime);
      // Paying stands last, so that nothing is charged when no idle income runs or the day's limit
      // is reached.
      if (own.onHookTs && own.quickHookTime < misc.max_buy_quick_hook && pay(player, { [id]: amount })) {
        own.quickHookTime++;
        grantQuickIncome(player);
      }
      sendIncome(player);
    },
  },

  commands: {
    /** Clears the road up to this stage. */
    "set stage"(player, id) {
      // Moves the road as a won fight does, but the returned rewards are not handed out.
      if (stages[id]) finishStage(player, Number(id), stages[id].pass_star);
    },
    /** Lets the idle income have gathered for so many hours. */
    "set idle"(player, hours) {
      // Hours may be fractions: 1.5 puts the start 5400 seconds back.
      player.get(road).onHookTs = clock.now() - Math.round(Number(hours) * HOUR);
      sendIncome(player);
    },
  },
});
