/*
 * Keeps each player's soldier kinds: which are unlocked, how far they are trained and which one
 * marches. A kind goes from locked to ready through the player's feats, is unlocked on request,
 * and then gains levels from training items. Those levels feed the army, the player's force and
 * attributes, and the level rewards. After a change the client gets the kind's record again, and
 * `tellReady` keeps its tip about unlockable kinds in step.
 */
import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import type { Rewards } from "@/foundation/text/MapTools";
import { getFloorValue } from "@/foundation/text/MapTools";
import { ArchiveStatus, archiveStatus, UnlockState } from "@/military/MilitaryConst";
import { calls, type SoldierRecord } from "@/military/protocol";
import type { SoldierRow } from "@/military/rows";
import { muster } from "../../battle/armies";
import { countDeed } from "../../deeds";
import { feature } from "../../feature";
import { type Player, state } from "../../Player";
import { table } from "../../tables";
import { setTip } from "../home/commonTips";
import { gain, pay, startWith } from "../home/items";
import { isNewcomer, isVeteran } from "../home/player";
import { featsOf } from "./feats";

const kinds = table<SoldierRow>("info_character");
const trainingItems = table<{ exp: number }>("info_soldier_item_exp");
const levelRewards = table<{ reward: Record<string, Rewards> }>("info_soldier_level_reward");

/**
 * Only kinds marked `show` are listed and announced; the requests below look a kind up by its
 * number and do not consult this list.
 */
const SIDS = Object.keys(kinds)
  .map(Number)
  .filter((sid) => kinds[sid].show);

/** Who marches with a player who has selected no kind. */
const MILITIA = 101;

/** Force that each level of an unlocked kind adds to each place of the team. */
const FORCE_PER_LEVEL = 40;

/**
 * `exp` is what is left over within the current level, not a lifetime total, and `levelReward`
 * holds the levels whose rewards were taken.
 */
interface Training {
  grade: number;
  exp: number;
  levelReward: number[];
}

/**
 * A function rather than a constant, because claiming a reward pushes into `levelReward`; a shared
 * object would mix up kinds and players.
 */
const untrained = (): Training => ({ grade: 1, exp: 0, levelReward: [] });

const barracks = state((player) => ({
  /** The unlocked kinds. */
  trained: new Map<number, Training>(
    isVeteran(player) ? [[101, { grade: 35, exp: 12, levelReward: [10, 20] }]] : [],
  ),
  selected: isVeteran(player) ? 101 : 0,
  /** The kinds that the client knows to be ready for unlocking. */
  toldReady: "",
}));

/**
 * Being trained wins over the conditions, so an unlocked kind never falls back to ready. One met
 * condition is enough. A kind without conditions, or an unknown number, stays locked, as does one
 * whose feat is absent, since comparing with undefined is false.
 */
function stateOf(player: Player, sid: number): UnlockState {
  if (player.get(barracks).trained.has(sid)) return UnlockState.Unlocked;
  const feats = featsOf(player);
  const conditions = Object.entries(kinds[sid]?.unlockCond ?? {});
  const isMet = conditions.some(([key, need]) => feats[key] >= Number(need));
  return isMet ? UnlockState.Ready : UnlockState.Locked;
}

/**
 * At grade 35 this is 300 + 1,575 = 1,875 times the quality, and the attack below is 24 + 175 =
 * 199 times the quality.
 */
const hpOf = (sid: number, grade: number) => (300 + 45 * grade) * kinds[sid].quality;
const attackOf = (sid: number, grade: number) => (24 + 5 * grade) * kinds[sid].quality;

/**
 * A kind that is not unlocked is shown with the figures of level 1, without being entered among
 * the trained ones.
 */
function recordOf(player: Player, sid: number): SoldierRecord {
  const own = player.get(barracks).trained.get(sid) ?? untrained();
  return {
    sid,
    unlockState: stateOf(player, sid),
    ...own,
    hp: hpOf(sid, own.grade),
    attack: attackOf(sid, own.grade),
  };
}

function sendList(player: Player<typeof calls>) {
  const soldiers = SIDS.map((sid) => recordOf(player, sid));
  player.send("rpc_client_soldier_list", { soldiers, selectSoldier: player.get(barracks).selected });
}

/** Level and experience after so many training items. */
function afterTraining(sid: number, { grade, exp }: Training, itemId: number, count: number) {
  // Works on a copy, so the preview can call it without changing the player. A missing `maxLv`
  // means the kind cannot rise above level 1.
  const { needExp, maxLv = 1 } = kinds[sid];
  const next = { grade, exp: exp + count * (trainingItems[itemId]?.exp ?? 0) };
  // Evaluated anew at each use because the need depends on the level just reached. Where the table
  // gives none, the need is infinite and the climb stops.
  const need = () => getFloorValue(next.grade, needExp) ?? Number.POSITIVE_INFINITY;
  while (next.grade < maxLv && next.exp >= need()) {
    // Pay for the level before raising it, or the price of the next one would be taken. If levels
    // 1 and 2 need 100 and 150, 260 experience leads to level 3 with 10 left.
    next.exp -= need();
    next.grade++;
  }
  return next;
}

/** Tells of kinds that have become ready for unlocking, and when none is ready any more. */
function tellReady(player: Player<typeof calls>) {
  const own = player.get(barracks);
  const ready = SIDS.filter((sid) => stateOf(player, sid) === UnlockState.Ready);
  // The joined list stands for what the client was last told, so calls from `settle` stay silent
  // until the set of ready kinds changes.
  if (ready.join() === own.toldReady) return;
  own.toldReady = ready.join();
  setTip(player, CommonTipsConfig.SOLDIER_UNLOCK, ready.length);
  for (const sid of ready) player.send("rpc_client_soldier_single", recordOf(player, sid));
}

/**
 * Empty while nothing is unlocked; the standing below therefore puts a 0 before the spread, as
 * `Math.max` of nothing is negative infinity.
 */
const gradesOf = (player: Player) => Array.from(player.get(barracks).trained.values(), ({ grade }) => grade);

muster.soldiers = (player) => {
  const { trained, selected } = player.get(barracks);
  // With no kind selected the lookup finds nothing, so the militia marches at grade 1 even if the
  // same kind has been trained.
  return [{ sid: selected || MILITIA, cnt: 10, grade: trained.get(selected)?.grade ?? 1 }];
};

// The tallies for the training that the guide shows.
startWith((player): Rewards => (isNewcomer(player) ? { 103004: 10 } : {}));

feature(calls, {
  login(player) {
    sendList(player);
    tellReady(player);
  },
  settle: tellReady,

  // Levels are summed over all unlocked kinds, not just the selected one: grades 35 and 2 give 37
  // × 40 = 1,480.
  force: (player) => gradesOf(player).reduce((sum, grade) => sum + FORCE_PER_LEVEL * grade, 0),
  // Several kinds may yield the same attribute; the pairs are passed on as they are, not added up
  // here.
  attributes: (player) =>
    [...player.get(barracks).trained].flatMap(([sid, { grade }]) =>
      Object.entries(getFloorValue(grade, kinds[sid].buff) ?? {}),
    ),

  deeds: ["SoldierSelectTemplate"],
  standing: { SoldierLvTemplate: (player) => Math.max(0, ...gradesOf(player)) },

  answers: {
    rpc_server_soldier_list: sendList,

    rpc_server_soldier_item_unlock_data(player) {
      const progress = Object.entries(featsOf(player)).map(([key, value]) => ({ key, value }));
      player.send("rpc_client_soldier_item_unlock_data", progress);
    },

    rpc_server_soldier_item_unlock(player, sid) {
      const isReady = stateOf(player, sid) === UnlockState.Ready;
      if (isReady) {
        // From here on `stateOf` reports the kind as unlocked, so `tellReady` already leaves it
        // out.
        player.get(barracks).trained.set(sid, untrained());
        // The client works out its dot with each record, so the tip goes first.
        tellReady(player);
        player.send("rpc_client_soldier_single", recordOf(player, sid));
      }
      player.send("rpc_client_soldier_item_unlock", sid, Number(isReady));
    },

    rpc_server_soldier_upgrade_preview(player, sid, itemId, count) {
      const own = player.get(barracks).trained.get(sid);
      if (!own) return;
      const { grade } = afterTraining(sid, own, itemId, count);
      player.send("rpc_client_soldier_upgrade_preview", {
        oldLevel: own.grade,
        newLevel: grade,
        oldAttack: attackOf(sid, own.grade),
        newAttack: attackOf(sid, grade),
        oldHp: hpOf(sid, own.grade),
        newHp: hpOf(sid, grade),
      });
    },

    rpc_server_soldier_upgrade(player, sid, itemId, count) {
      const own = player.get(barracks).trained.get(sid);
      // Everything is checked before `pay`, so no items are taken for a locked or fully trained
      // kind, an item that teaches nothing, or a count of zero or less.
      const canLearn = own && own.grade < (kinds[sid].maxLv ?? 1) && trainingItems[itemId] && count > 0;
      const isTrained = canLearn && pay(player, { [itemId]: count });
      if (isTrained) {
        // Overwrites only grade and experience in the stored object, so the list of rewards taken
        // survives.
        Object.assign(own, afterTraining(sid, own, itemId, count));
        player.send("rpc_client_soldier_single", recordOf(player, sid));
      }
      player.send("rpc_client_soldier_upgrade", sid, isTrained ? 1 : 0);
    },

    rpc_server_soldier_select(player, sid) {
      const own = player.get(barracks);
      // Choosing the kind already selected answers 0 and does not count as a deed again.
      const isNew = own.trained.has(sid) && own.selected !== sid;
      if (isNew) {
        own.selected = sid;
        countDeed(player, "SoldierSelectTemplate");
      }
      player.send("rpc_client_soldier_select", sid, Number(isNew));
    },

    rpc_server_soldier_level_reward_do(player, sid, level) {
      const own = player.get(barracks).trained.get(sid);
      const reward = levelRewards[sid]?.reward[level];
      const isDue =
        own && reward && archiveStatus(level, own.grade, own.levelReward) === ArchiveStatus.UnLock;
      if (isDue) {
        // Noting the level is what lets `archiveStatus` tell on the next claim that this reward
        // was taken; the record sent below carries it too.
        own.levelReward.push(level);
        gain(player, "soldier.levelReward", reward);
        player.send("rpc_client_soldier_single", recordOf(player, sid));
      }
      player.send("rpc_client_soldier_level_reward_do", sid, level, isDue ? 1 : 0);
    },
  },
});
