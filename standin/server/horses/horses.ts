/*
 * Handles what players do with the horses they own, and adds a ridden horse's force and attributes
 * to its general. The stable holds the shared state: `horses` by `hid`, and `formation`, a list of
 * `hid`s in which fight type 1 is the first entry. Requests are checked in full before anything
 * changes, then the state is altered and the client told. Horses that leave, by release or by
 * fusion, go through `giveUp`, which ends their patrol and reckons the feed to be paid back.
 */
import { getFloorValue } from "@/foundation/text/MapTools";
import { calls } from "@/horses/protocol";
import type { Gain } from "../../attributes";
import { countDeed } from "../../deeds";
import { feature, resultOf } from "../../feature";
import { gain, pay } from "../home/items";
import { foal, forceOfHorse, fuse, gradeOf, type Horse, kinds, misc, recordOf, refundOf } from "./breed";
import { callHome, sendPatrol } from "./patrol";
import { kindOfItem, type Rider, sendCounts, sendHistory, sendHorses, stable } from "./stable";

const sendList = (player: Rider) =>
  player.send("rpc_client_horse_list", [...player.get(stable).horses.values()].map(recordOf));

/** The horse that the general of this fight type rides. */
function riddenBy(player: Rider, fightType: number): Horse | undefined {
  // A slot whose entry names no horse of the player yields undefined, which `force` and
  // `attributes` turn into no bonus.
  const { horses, formation } = player.get(stable);
  return horses.get(formation[fightType - 1]);
}

/** The player's horse of this hid, if nobody rides it. */
function spare(player: Rider, hid: string): Horse | undefined {
  const { horses, formation } = player.get(stable);
  // Callers can't tell a ridden horse from an unknown one, and refuse both alike.
  return formation.includes(hid) ? undefined : horses.get(hid);
}

/** Takes horses away, also from their patrol, and answers the feed for them. */
function giveUp(player: Rider, gone: Horse[]) {
  for (const horse of gone) {
    // Must come before the refund is handed out and the patrol is sent: the patrol keeps its own
    // reference to the horse, which would go on holding a place and earning after the horse had
    // left the stable.
    callHome(player, horse);
    player.get(stable).horses.delete(horse.hid);
  }
  player.send(
    "rpc_client_horse_delete",
    gone.map(({ hid }) => hid),
  );
  sendPatrol(player);
  // The feed is only reckoned here. The caller pays it with `gain`, after its own answer has been
  // sent.
  return { [misc.breakItemId]: gone.reduce((sum, horse) => sum + refundOf(horse), 0) };
}

/** Puts a horse into a slot; one from another slot changes places. No kind is ridden twice. */
function mount(player: Rider, fightType: number, hid: string): boolean {
  const { horses, formation } = player.get(stable);
  const horse = horses.get(hid);
  const before = formation[fightType - 1];
  // An undefined `before` means a slot outside the formation. Mounting a horse where it already is
  // counts as a refusal.
  if (!horse || before === undefined || before === hid) return false;
  // With `h1` and `h2` in the first two slots, putting `h2` into slot 1 yields `h2`, `h1`: the
  // horse that is replaced moves to where the other came from.
  const next = formation.map((one, i) => (i === fightType - 1 ? hid : one === hid ? before : one));
  // Checked on the new formation, so a horse may take the place of another of its own kind.
  if (next.some((one) => one !== hid && horses.get(one)?.tmpId === horse.tmpId)) return false;
  player.get(stable).formation = next;
  player.send("rpc_client_horse_formation", next);
  countDeed(player, "HorseApplyTemplate");
  return true;
}

feature(calls, {
  order: 55,
  login(player) {
    const { extSize, formation } = player.get(stable);
    sendList(player);
    sendHistory(player);
    sendCounts(player);
    player.send("rpc_client_horse_pack_size", extSize);
    player.send("rpc_client_horse_formation", formation);
  },
  force(player, fightType) {
    const horse = riddenBy(player, fightType);
    return horse ? forceOfHorse(horse) : 0;
  },
  attributes(player, fightType) {
    const horse = riddenBy(player, fightType);
    if (!horse) return [];
    // Taken from the same record that the client gets, so that both sides reckon with equal
    // values. A passive skill of quality 3 and level 1 has 2500 * 2 * 2 = 10000 there, which
    // becomes 100 here.
    const { atk, hp, passiveSkills } = recordOf(horse);
    // A skill's value has two decimals more.
    const skills = passiveSkills.map(({ id, args }): Gain => [id, args[0] / 100]);
    return [["attack%", atk], ["hp%", hp], ...skills];
  },
  deeds: ["HorseApplyTemplate", "HorseFusionTemplate"],
  standing: {
    // The 0 is the answer for an empty stable, where `Math.max` alone would give minus infinity.
    HorseUpgradeTemplate: (player) =>
      Math.max(0, ...Array.from(player.get(stable).horses.values(), ({ lv }) => lv)),
    HorseFusionTotalTemplate: (player) => player.get(stable).counts.fusions,
  },

  answers: {
    rpc_server_horse_list: sendList,

    rpc_server_horse_apply(player, fightType, hid) {
      player.send("rpc_client_horse_apply", resultOf(mount(player, fightType, hid)), fightType, hid);
    },

    rpc_server_horse_upgrade(player, hid) {
      const horse = player.get(stable).horses.get(hid);
      // `pay` stands last, so a horse at its highest level costs nothing. The price follows from
      // the level before the rise: level 5 with a growth of 10 costs 50.
      const rises =
        horse !== undefined &&
        horse.lv < misc.maxLv &&
        // Reckoned twice: here and in src/horses/HorsePto.ts.
        pay(player, { [misc.upGradeCostItemId]: horse.lv * gradeOf(horse).costGrowth });
      if (rises) {
        horse.lv++;
        sendHorses(player, [horse], "horse.upgrade");
      }
      player.send("rpc_client_horse_upgrade", resultOf(rises), hid);
    },

    rpc_server_horse_pack_size_upgrade(player) {
      const own = player.get(stable);
      // The price is that of the next extension, hence `extSize + 1`; the size itself grows only
      // after the purchase has been answered.
      const isBought =
        misc.initSlotCnt + own.extSize < misc.maxSlotCnt &&
        // Reckoned twice: here and in src/horses/stable/bagRules.ts.
        pay(player, getFloorValue(own.extSize + 1, misc.extraSlotCost) ?? {});
      player.send("rpc_client_horse_pack_size_upgrade", resultOf(isBought));
      if (isBought) player.send("rpc_client_horse_pack_size", ++own.extSize);
    },

    rpc_server_horse_break(player, hids) {
      // Repeated, ridden and unknown horses drop out here, and the shorter list then refuses the
      // whole request. Asking for `h6` twice leaves one horse for two names and releases none.
      const gone = [...new Set(hids)].flatMap((hid) => spare(player, hid) ?? []);
      if (!gone.length || gone.length < hids.length) return player.send("rpc_client_horse_break", 0);
      const refund = giveUp(player, gone);
      player.send("rpc_client_horse_break", 1);
      gain(player, "horse.break", refund);
    },

    rpc_server_horse_fusion(player, mainHid, subHid) {
      const { horses, counts } = player.get(stable);
      // The main horse may be ridden, but the one that is used up may not.
      const [main, sub] = [horses.get(mainHid), spare(player, subHid)];
      // Without the second test a horse that nobody rides could be fused with itself and then
      // deleted. The last one also covers a missing `sub`.
      if (!main || main === sub || main.tmpId !== sub?.tmpId)
        return player.send(
          "rpc_client_horse_fusion",
          0,
          recordOf(main ?? foal(Number(Object.keys(kinds)[0]))),
        );
      fuse(main, sub);
      // First, while the client still knows the horse as it was.
      player.send("rpc_client_horse_fusion", 1, recordOf(main));
      // The main horse keeps its level, so the feed that the other one's levels took comes back as
      // in a release.
      const refund = giveUp(player, [sub]);
      sendHorses(player, [main], "horse.fusion");
      gain(player, "horse.fusion", refund);
      counts.fusions++;
      countDeed(player, "HorseFusionTemplate");
      sendCounts(player);
    },

    rpc_server_horse_lock_skill(player, hid, lockSkills) {
      const horse = player.get(stable).horses.get(hid);
      // Locks must name passive skills that the horse has. An empty list passes and removes all
      // locks.
      const isGood =
        horse !== undefined && lockSkills.every((id) => horse.passives.some((one) => one.id === id));
      if (isGood) horse.lockSkills = [...new Set(lockSkills)];
      player.send("rpc_client_horse_lock_skill", resultOf(isGood));
    },

    rpc_server_horse_preview(player, hid, itemId, star, lv) {
      const tmpId = kindOfItem(itemId);
      // A horse of the player goes before the item; for an item a horse without passive skills is
      // made up, which enters no stable. If neither is found, no answer is sent.
      const horse = player.get(stable).horses.get(hid) ?? (tmpId ? foal(tmpId, lv, star) : undefined);
      if (horse) player.send("rpc_client_horse_preview", recordOf(horse));
    },
  },

  commands: {
    /** All horses rise by so many levels. */
    "raise horses"(player, levels = "1") {
      const horses = [...player.get(stable).horses.values()];
      // These levels cost no feed, but the highest level still holds.
      for (const horse of horses) horse.lv = Math.min(misc.maxLv, horse.lv + Number(levels));
      sendHorses(player, horses, "wizard");
    },
  },
});
