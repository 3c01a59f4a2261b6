/*
 * Lets horses earn feed over time while they hold a place on patrol. A horse's `hookTs` is the
 * moment up to which its income has been reckoned, and 0 when it is not on patrol; `posts` says
 * which kind of place it holds, and both must change together, as `post` and `callHome` see to.
 * Income moves in two steps: `bank` turns whole periods into feed put aside, and the reward
 * request pays that out. Code that removes a horse from the stable has to call `callHome` first.
 */
import { getFloorValue } from "@/foundation/text/MapTools";
import { HookType } from "@/horses/HorseConst";
import { calls } from "@/horses/protocol";
import type { Cost } from "@/horses/rows";
import { CardType } from "@/shop/cards/CardType";
import { HOUR } from "../../calendar";
import { clock } from "../../clock";
import { countDeed } from "../../deeds";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { times } from "../../rewards";
import { table } from "../../tables";
import { gain, pay } from "../home/items";
import { isVeteran } from "../home/player";
import { holdsCard } from "../shop/cards";
import { gradeOf, type Horse, misc } from "./breed";
import { type Rider, sendHorses, stable } from "./stable";

const caps = table<{ maxHookIncome: number }>("info_horse_hook_max");
const slots = table<{ cost: Cost }>("info_horse_hook_slot");

/**
 * Places are keyed by the horse object itself and not by its `hid`, so lookups work only with the
 * very object that was posted.
 */
const patrol = state((player) => ({
  /** A horse on patrol → the kind of its place. */
  posts: new Map<Horse, HookType>(),
  bought: 0,
  /** Feed that was earned before the horses' `hookTs`; a beginner's first mission here need not wait for a period. */
  aside: isVeteran(player) ? 500 : 50,
  /** Feed collected towards the extra reward. */
  drawn: isVeteran(player) ? 300 : 0,
}));

function placesOf(player: Player, onHookType: HookType) {
  // `canOnHookCnt` is the number of all places of the kind, taken ones included. A kind that is
  // not listed has 0 places, so no horse fits there.
  const { posts, bought } = player.get(patrol);
  const byCard = holdsCard(player, CardType.MONTH) ? misc.yuekaOnHookSlot : 0;
  return {
    onHookType,
    canOnHookCnt:
      { [HookType.Normal]: misc.initOnHookSlot + bought, [HookType.MonthCard]: byCard }[onHookType] ?? 0,
    hids: [...posts].filter(([, type]) => type === onHookType).map(([{ hid }]) => hid),
  };
}

/** Tells the client the places, and the income that is put aside. */
export function sendPatrol(player: Rider): void {
  // Income of horses still on patrol is missing from `aside` until `bank` has run for them.
  const { aside, drawn } = player.get(patrol);
  const kinds = [HookType.Normal, HookType.MonthCard].map((type) => placesOf(player, type));
  player.send("rpc_client_horse_on_hook_info", kinds, drawn);
  player.send("rpc_client_horse_on_hook_reward", aside ? [{ id: misc.hookRewardItemId, amount: aside }] : []);
}

/** Puts aside what a horse has earned in whole periods. */
function bank(player: Player, horse: Horse) {
  const own = player.get(patrol);
  const periods = Math.floor((clock.now() - horse.hookTs) / misc.hookIncomeRate);
  const cap = getFloorValue(player.grade, caps)?.maxHookIncome ?? 0;
  // The cap, which depends on the player's grade, holds for the feed of all horses together.
  // Periods beyond it are used up without bringing more.
  own.aside = Math.min(cap, own.aside + periods * gradeOf(horse).hookIncome);
  // Moves on by whole periods only, so that a started one is not lost. With a period of 600, a
  // horse out for 1500 is paid for 2 periods, and the remaining 300 count towards the next.
  horse.hookTs += periods * misc.hookIncomeRate;
}

/** Ends a horse's patrol, if it is on one; what it has earned stays. */
export function callHome(player: Player, horse: Horse): void {
  // `delete` answers false for a horse that is not on patrol, so this can be called for any horse.
  if (!player.get(patrol).posts.delete(horse)) return;
  // Needs the old `hookTs`, so it runs before the reset. A period that is not complete is
  // forfeited here.
  bank(player, horse);
  horse.hookTs = 0;
}

/**
 * Checks nothing itself: callers make sure that the horse is idle and that a place is free.
 */
function post(player: Player, horse: Horse, type: HookType) {
  player.get(patrol).posts.set(horse, type);
  horse.hookTs = clock.now();
}

function idle(player: Player, hid: string) {
  const horse = player.get(stable).horses.get(hid);
  // Unknown horses and those on patrol both yield undefined. Being ridden is no hindrance.
  return horse?.hookTs ? undefined : horse;
}

/** The month card's place goes with the card. */
function closeCardPlace(player: Rider) {
  if (holdsCard(player, CardType.MONTH)) return;
  // Gathered first, because the horses are needed for the message after `callHome` has taken them
  // out of `posts`.
  const horses = [...player.get(patrol).posts]
    .filter(([, type]) => type === HookType.MonthCard)
    .map(([horse]) => horse);
  if (!horses.length) return;
  for (const horse of horses) callHome(player, horse);
  sendHorses(player, horses, "horse.onHook");
  sendPatrol(player);
}

feature(calls, {
  nextDay: closeCardPlace,
  deeds: ["HorseHookRewardTemplate"],
  standing: { HorseOnhookTemplate: (player) => player.get(patrol).posts.size },

  answers: {
    rpc_server_horse_hook_info: sendPatrol,

    rpc_server_horse_on_hook(player, type, hids) {
      const horses = [...new Set(hids)].flatMap((hid) => idle(player, hid) ?? []);
      const places = placesOf(player, type);
      // All horses go or none. A repeated, busy or unknown one makes the first comparison fail;
      // with one place that is taken, 1 + 1 exceeds 1 and the second fails.
      const fits = horses.length === hids.length && places.hids.length + hids.length <= places.canOnHookCnt;
      if (fits) {
        for (const horse of horses) post(player, horse, type);
        sendHorses(player, horses, "horse.onHook");
      }
      player.send("rpc_client_horse_on_hook", resultOf(fits), type, hids);
    },

    rpc_server_horse_hook_switch(player, type, oldHid, newHid) {
      const [old, fresh] = [player.get(stable).horses.get(oldHid), idle(player, newHid)];
      // The old horse must hold a place of just this kind. As it leaves when the new one comes,
      // free places need not be counted.
      if (!old || !fresh || player.get(patrol).posts.get(old) !== type)
        return player.send("rpc_client_horse_hook_switch", 0, type, oldHid, newHid);
      callHome(player, old);
      post(player, fresh, type);
      sendHorses(player, [old, fresh], "horse.onHook");
      player.send("rpc_client_horse_hook_switch", 1, type, oldHid, newHid);
      sendPatrol(player);
    },

    rpc_server_horse_get_hook_reward(player) {
      const own = player.get(patrol);
      // The horses stay on patrol; only their finished periods are collected.
      for (const horse of own.posts.keys()) bank(player, horse);
      const feed = own.aside;
      if (!feed) return player.send("rpc_client_horse_get_hook_reward", 0);
      const [step, extra] = misc.hookIncomeExtra;
      // With a step of 1000, 300 drawn before and 700 now bring one extra reward and leave 0; 900
      // in all would bring none and be kept for next time.
      const extras = Math.floor((own.drawn + feed) / step);
      // Emptying `aside` is what makes a second request at once come back with 0.
      Object.assign(own, { aside: 0, drawn: (own.drawn + feed) % step });
      sendHorses(player, [...own.posts.keys()], "horse.getHookReward");
      player.send("rpc_client_horse_get_hook_reward", 1);
      sendPatrol(player);
      countDeed(player, "HorseHookRewardTemplate");
      gain(player, "horse.getHookReward", {
        [misc.hookRewardItemId]: feed,
        ...(extras ? times(extra, extras) : {}),
      });
    },

    rpc_server_horse_extend_hook_slot(player) {
      const own = player.get(patrol);
      // The price list is read at the number of the place to be bought. When there is no further
      // entry, nothing is paid and the request is refused.
      const next = slots[own.bought + 1];
      const isBought = next !== undefined && pay(player, next.cost);
      if (isBought) own.bought++;
      player.send("rpc_client_horse_extend_hook_slot", resultOf(isBought));
      sendPatrol(player);
    },
  },

  commands: {
    /** The horses on patrol have been there for so many hours more. */
    "horse patrol"(player, hours = "1") {
      const horses = [...player.get(patrol).posts.keys()];
      // An earlier `hookTs` makes the next `bank` count more periods. Input that is not a number,
      // or is negative, becomes 0 hours.
      for (const horse of horses) horse.hookTs -= Math.round(HOUR * Math.max(0, Number(hours) || 0));
      sendHorses(player, horses, "wizard");
      sendPatrol(player);
    },
  },
});
