/*
 * Keeps each player's seals: which are unlocked, which one is in use, and how far their shared
 * development has come. The `altar` state holds all this, and upgrades, steps and unlocks change
 * it after payment. Development belongs to the player and not to a seal, so changing the seal
 * keeps step and level. Force and attributes are worked out from the state whenever they are asked
 * for, mostly through the level total over all steps.
 */
import { calls } from "@/equipment/seals/protocol";
import type { PrintMiscRow, PrintRow, StepPropRow, StepRow } from "@/equipment/seals/rows";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import type { LockRow } from "@/foundation/service/rows";
import type { Gain } from "../../attributes";
import { countDeed } from "../../deeds";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { table } from "../../tables";
import { pay, startWith } from "../home/items";
import { career, isVeteran } from "../home/player";

const seals = table<PrintRow>("info_print");
const steps = table<StepRow>("info_print_qulity");
/**
 * The key is step * 1000 + level, so step 2, level 18 is row 2018.
 */
const levels = table<{ exp: number }>("info_print_level");
const stepProps = table<StepPropRow>("info_print_prop");
const misc = table<PrintMiscRow>("info_print_misc")[1];
const { initJiangyin, upgradeItem, upstepItem } = misc;
const { unlockMission = 0 } = table<LockRow>("info_lock_lv")[UnLockConfig.JY];

/**
 * The seal in use must be among the unlocked ones; the answer to a use request relies on that.
 */
const altar = state((player) => ({
  unlocked: new Set(isVeteran(player) ? [initJiangyin, 2] : [initJiangyin]),
  inUse: isVeteran(player) ? 2 : initJiangyin,
  dev: isVeteran(player)
    ? { step: 2, level: 18, exp: 4 }
    : { step: 1, level: player.grade > 1 ? 2 : 1, exp: 0 },
}));

/** The levels of all steps so far. */
function totalLevel(player: Player) {
  const { step, level } = player.get(altar).dev;
  // Adds the full levels of the finished steps to the current level. If step 1 ended at level 20,
  // step 2, level 18 would make 38.
  return Object.values(steps)
    .slice(0, step - 1)
    .reduce((sum, { maxLevel }) => sum + maxLevel, level);
}

function sendSeals(player: Player<typeof calls>) {
  const { unlocked, inUse, dev } = player.get(altar);
  const jiangYinList = Object.keys(seals)
    .map(Number)
    .map((idx) => ({ idx, isUnlock: Number(unlocked.has(idx)) }));
  // The development is sent as a copy, since later upgrades change the state's object in place.
  player.send("rpc_client_jiangyin_total_info", { jiangYinList, devInfo: { ...dev }, useJiangyin: inUse });
}

/** The result code of a request; the new state goes before it. */
function conclude(player: Player<typeof calls>, isDone: boolean) {
  if (isDone) sendSeals(player);
  return resultOf(isDone);
}

startWith((player) => (isVeteran(player) ? { [upgradeItem]: 86, [upstepItem]: 24 } : { [upgradeItem]: 12 }));

feature(calls, {
  login: sendSeals,
  deeds: ["JiangyinOpenRuneTemplate"],
  standing: { JiangyinUpgradeTemplate: totalLevel },

  force(player) {
    const { inUse, dev } = player.get(altar);
    // Step 1, level 1 adds nothing for levels. A seal with special attributes adds 150 for each
    // step, so 300 at step 2.
    return 20 * (totalLevel(player) - 1) + (seals[inUse].specialAttr ? 150 * dev.step : 0);
  },
  attributes(player) {
    // The first seal gives more than a beginner's generals have: it must not help before it is there.
    if (player.get(career).mainMission < unlockMission) return [];
    // Base values grow with the level total, and their names, values and rates match by index. The
    // special ones depend on the step alone: those that the step gives with every seal, then those
    // of the seal in use.
    const { inUse, dev } = player.get(altar);
    const { baseAttr, specialAttr } = stepProps[dev.step];
    const base = misc.baseAttrVal.map((value, i): Gain => {
      // Reckoned twice: here and in src/equipment/seals/track.ts.
      return [misc.baseAttrName[i], value + baseAttr[i] * totalLevel(player)];
    });
    const special = [...specialAttr, ...(seals[inUse].specialAttr?.[dev.step] ?? [])];
    return [...base, ...special.flatMap((one) => Object.entries(one))];
  },

  answers: {
    rpc_server_jiangyin_total_info: sendSeals,

    rpc_server_jiangyin_upgrade(player, quick) {
      const { dev } = player.get(altar);
      // Read before the level limit is checked, so the last level of a step needs a row too.
      const lacking = levels[dev.step * 1000 + dev.level].exp - dev.exp;
      // Reckoned twice: here and in src/equipment/seals/track.ts.
      const amount = quick ? lacking : 1;
      const isDone = dev.level < steps[dev.step].maxLevel && pay(player, { [upgradeItem]: amount });
      // With 10 needed and 4 there, a quick upgrade pays 6 and reaches the next level, while a
      // single one pays 1 and makes it 5. At 9 a single one also completes the level, and the
      // experience returns to 0.
      if (isDone)
        Object.assign(dev, amount < lacking ? { exp: dev.exp + 1 } : { level: dev.level + 1, exp: 0 });
      player.send("rpc_client_jiangyin_upgrade", conclude(player, isDone));
    },

    rpc_server_jiangyin_upstep(player) {
      const { dev } = player.get(altar);
      const { maxLevel, upstepCost } = steps[dev.step];
      // A step without an `upstepCost` is the last one. The level falls back to 1, but the total
      // still rises by one, as the finished step now counts in full.
      const isDone = dev.level >= maxLevel && !!upstepCost && pay(player, { [upstepItem]: upstepCost });
      if (isDone) Object.assign(dev, { step: dev.step + 1, level: 1, exp: 0 });
      player.send("rpc_client_jiangyin_upstep", conclude(player, isDone));
    },

    rpc_server_jiangyin_unlock(player, idx) {
      const { unlocked } = player.get(altar);
      const cost = seals[idx]?.unlockCost;
      // An unknown seal has no cost and is refused, as is one already unlocked, before anything is
      // paid.
      const isDone = cost !== undefined && !unlocked.has(idx) && pay(player, cost);
      if (isDone) {
        unlocked.add(idx);
        countDeed(player, "JiangyinOpenRuneTemplate");
      }
      player.send("rpc_client_jiangyin_unlock", conclude(player, isDone));
    },

    rpc_server_jiangyin_use(player, idx) {
      const own = player.get(altar);
      if (own.unlocked.has(idx)) {
        own.inUse = idx;
        countDeed(player, "JiangyinOpenRuneTemplate");
      }
      // A locked seal leaves `inUse` as it was, so the comparison fails and the client hears of
      // the refusal.
      player.send("rpc_client_jiangyin_use", idx, resultOf(own.inUse === idx));
    },
  },

  commands: {
    "seal stage"(player, step, level) {
      // Only a pair with a row in the level table is taken, because upgrades read that row.
      if (!levels[Number(step) * 1000 + Number(level)]) return;
      player.get(altar).dev = { step: Number(step), level: Number(level), exp: 0 };
      player.send("rpc_client_jiangyin_upgrade", conclude(player, true));
    },
  },
});
