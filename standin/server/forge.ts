/*
 * Runs a forge whose state for a player is a store of magicals by id, the ids worn, and the slots
 * still to be dealt with. Opening takes tickets, makes random magicals and fills the slots;
 * swapping exchanges a slot with what is worn; selling turns slots into money and merit. A new
 * opening is refused until the slots are empty. Worn places and slots hold only ids, so a magical
 * has to stay in the store for as long as one of them names it. The forge's level has a timer that
 * is settled when the level is sent.
 */
import { BoxItemType } from "@/forge/BoxItemType";
import type { MagicalRow } from "@/forge/MagicalPto";
import { calls, type MagicalInfo, type MboxSlotInfo } from "@/forge/protocol";
import { int64ToNumArr } from "@/foundation/text/NumberText";
import type { AdRow } from "@/startup/ads/rows";
import { clock } from "../clock";
import { countDeed } from "../deeds";
import { feature } from "../feature";
import { type Player, state } from "../Player";
import { table } from "../tables";
import { whenWatched } from "./ads";
import { gain, pay } from "./items";

const HOUR = 3600;
/**
 * An empty id means that nothing is worn. The array is copied for each kind, because swaps write
 * into the copies and a shared one would change all kinds and players together.
 */
const NONE = ["", "", "", ""];
/** The ticket for one magical, and what a magical brings when it is sold. */
const TICKET = 103000;
const MONEY = 101001;
const MERIT = 101002;

const rows = table<MagicalRow>("info_magicals");
const levels = table<{ qualityRate: [rate: number, quality: number][] }>("info_box_lv");

/** What 关羽 carries from the beginning: 双股剑, 锁子甲, 龙纹玉佩, and their qualities. */
const TREASURES: [sbTmpId: number, qua: number][] = [
  [242103, 8],
  [242202, 5],
  [242301, 4],
];
/** The other three have the first thing of each kind, all of them plain. */
const PLAIN = Object.entries(rows)
  .filter(([id, { fightType }]) => id.endsWith("01") && fightType !== 2)
  .map(([id]): [number, number] => [Number(id), 2]);

const smithy = state((player) => {
  // A player of grade 1 starts with nothing worn and no upgrade running; others get the lists
  // above already equipped.
  const isNew = player.grade === 1;
  const worn = {
    [BoxItemType.ACK]: [...NONE],
    [BoxItemType.DEF]: [...NONE],
    [BoxItemType.DEC]: [...NONE],
  } as Record<number, string[]>;
  const magicals = new Map<string, MagicalInfo>();
  for (const [sbTmpId, qua] of isNew ? [] : [...TREASURES, ...PLAIN]) {
    // The prefix m keeps these ids apart from the forged ones, which begin with f, so the two
    // cannot overwrite each other in the store.
    const magical = makeMagical(player, `m${sbTmpId}`, sbTmpId, qua);
    magicals.set(magical.sbid, magical);
    // Fight types count from 1 and the array from 0, hence the subtraction here and in the swap.
    worn[rows[sbTmpId].kind][rows[sbTmpId].fightType - 1] = magical.sbid;
  }
  return {
    magicals,
    worn,
    slots: [] as MboxSlotInfo[],
    /** Magicals forged so far. */
    count: 0,
    level: { grade: isNew ? 1 : 12, stage: 0, endTime: isNew ? 0 : clock.now() + 3 * HOUR },
  };
});

function makeMagical(player: Player, sbid: string, sbTmpId: number, qua: number): MagicalInfo {
  // The random factor lies between 8 and 12. Grade 10 with quality 5 gives a power from 400 to
  // 600; a power of 500 then means 6000 hp and a force of 5000.
  const power = Math.round(player.grade * qua * (8 + 4 * player.random()));
  const extra = JSON.stringify({ attack: power, hp: 12 * power });
  const force = int64ToNumArr(10 * power);
  return { sbid, sbTmpId, qua, grade: player.grade, force, extra, isSkills: [] };
}

/** Draws a quality with the chances of the forge's level. */
function drawQuality(player: Player, level: number) {
  // The roll is worn down by one rate after another, and the rate that takes it below zero wins.
  // With rates of 6000, 3000 and 1000, a roll of 7000 leaves 1000 after the first and falls to
  // -2000 at the second, so the second quality is drawn.
  let left = player.random() * 10_000;
  for (const [rate, quality] of levels[level].qualityRate) {
    left -= rate;
    if (left < 0) return quality;
  }
  // Reached only when the rates add up to no more than the roll.
  return 1;
}

function sendWorn(player: Player<typeof calls>) {
  const { worn } = player.get(smithy);
  const { ACK, DEF, DEC } = BoxItemType;
  player.send("rpc_client_magical_formation", worn[ACK], worn[DEF], worn[DEC]);
}

function sendLevel(player: Player<typeof calls>) {
  const { level } = player.get(smithy);
  // An upgrade is finished here, when the level is asked for or hurried, not by a timer of its
  // own. An endTime of 0 means that none is running; without the first test it would count as long
  // past, and the grade would rise with each request.
  if (level.endTime && level.endTime <= clock.now()) {
    level.grade++;
    level.endTime = 0;
  }
  player.send("rpc_client_mbox_grade", level);
}

feature(calls, {
  deeds: ["MagicalInBattleTemplate", "OpenBoxTemplate", "SellGoldTemplate", "SellMagicalTemplate"],
  login(player) {
    const { magicals, slots } = player.get(smithy);
    // The magicals go out ahead of the formation and the slots, since those two name them by id
    // alone.
    player.send("rpc_client_magical_list", [...magicals.values()]);
    sendWorn(player);
    player.send("rpc_client_mbox_info", { mis: slots });
    player.send("rpc_client_mbox_setting_open", 1);
    player.send("rpc_client_talent_info", { grade: 3, exp: 20, score: 120 });
  },
  answers: {
    rpc_server_mbox_grade: sendLevel,

    rpc_server_mbox_open(player, count) {
      const own = player.get(smithy);
      // Payment is the last condition, so a count below 1 or a forge that still holds something is
      // refused without taking tickets.
      if (count < 1 || own.slots.length || !pay(player, { [TICKET]: count })) {
        player.send("rpc_client_mbox_open", count, 2);
        return;
      }
      const templates = Object.keys(rows);
      const forged = Array.from({ length: count }, () => {
        const sbTmpId = Number(templates[Math.floor(player.random() * templates.length)]);
        // The counter is raised before use and never set back, so forged ids run f1, f2 and onward
        // without repeating.
        return makeMagical(player, `f${++own.count}`, sbTmpId, drawQuality(player, own.level.grade));
      });
      for (const magical of forged) own.magicals.set(magical.sbid, magical);
      countDeed(player, "OpenBoxTemplate", count);
      own.slots = forged.map(({ sbid }, i) => ({ index: i + 1, openId: sbid, swapId: "" }));
      player.send("rpc_client_magical_list", forged);
      player.send("rpc_client_mbox_info", { mis: own.slots });
      player.send("rpc_client_mbox_open", count, 1);
    },

    /** Equips what lies loose in the place; what it replaces lies there from now on. */
    rpc_server_mbox_swap(player, index) {
      const own = player.get(smithy);
      const slot = own.slots.find((one) => one.index === index);
      // After a swap, swapId names what lies in the slot and openId what is worn, so swapId goes
      // first; before a swap it is empty and openId counts. An unknown index ends in an empty id,
      // finds no magical and gets no answer.
      const loose = own.magicals.get(slot?.swapId || slot?.openId || "");
      if (!loose) return;
      const { kind, fightType } = rows[loose.sbTmpId];
      const replaced = own.worn[kind][fightType - 1];
      own.worn[kind][fightType - 1] = loose.sbid;
      // The deed counts only the filling of an empty place, not the exchange of one magical for
      // another.
      if (!replaced) countDeed(player, "MagicalInBattleTemplate");
      const swapped = { index, openId: loose.sbid, swapId: replaced };
      own.slots = own.slots.flatMap((one) => {
        if (one.index !== index) return one;
        // With f3 in the slot and m1 worn, the slot becomes openId f3 and swapId m1, and a second
        // swap turns the two round. If nothing was worn, the empty array makes flatMap drop the
        // slot.
        return replaced ? swapped : [];
      });
      sendWorn(player);
      player.send("rpc_client_mbox_swap", swapped);
    },

    rpc_server_mbox_sell(player, indexes) {
      const own = player.get(smithy);
      const sold = own.slots.filter(({ index }) => indexes.includes(index));
      own.slots = own.slots.filter(({ index }) => !indexes.includes(index));
      // Takes the magical lying loose, by the same precedence as the swap. Using openId first
      // would sell the one that is now worn.
      const sbids = sold.map(({ openId, swapId }) => swapId || openId);
      // The price reads the quality from the store, so it must be reckoned before the magicals are
      // deleted. Quality 5 brings 200.
      const price = sbids.reduce((sum, sbid) => sum + 40 * (own.magicals.get(sbid)?.qua ?? 0), 0);
      for (const sbid of sbids) own.magicals.delete(sbid);
      countDeed(player, "SellMagicalTemplate", sold.length);
      countDeed(player, "SellGoldTemplate", price);
      const merit = 20 * player.grade * sold.length;
      if (price) gain(player, "mbox.sell", { [MONEY]: price, [MERIT]: merit });
      player.send("rpc_client_mbox_sell", indexes, 1);
      player.send("rpc_client_magical_delete", sbids);
    },
  },
});

/** The advertisement that brings the next level of the forge nearer, by these seconds. */
const NEARER = 1;
const { accelerate_secs: NEARER_SECONDS = 0 } = table<AdRow>("info_adv")[NEARER].extra ?? {};

whenWatched(NEARER, (player) => {
  const { level } = player.get(smithy);
  // A stopped timer must stay at 0. Taking seconds from it would leave a negative time, which
  // sendLevel would treat as a finished upgrade.
  if (level.endTime) level.endTime -= NEARER_SECONDS;
  // If the shortened time has already passed, this call raises the grade at once and sends the
  // result.
  sendLevel(player);
});
