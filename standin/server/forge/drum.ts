/*
 * Forges magicals into numbered places, where they wait until the player wears or sells them. A
 * place pairs the slot the client is told about with the magical that really lies there, and the
 * two are changed together. Opening needs all places empty; swapping clears a place only when
 * nothing was worn before, and selling clears it for money and merit. Magicals that come as items
 * skip the places: they are compared with the worn one at once, and the weaker of the two is paid
 * for through the same function as a sale.
 */
import type { SaleBonusRow } from "@/forge/drum/rows";
import { calls, type MagicalInfo, type MboxSettingInfo, type MboxSlotInfo } from "@/forge/protocol";
import { getInt64 } from "@/foundation/text/NumberText";
import { ItemCategory } from "@/home/items/ItemCategory";
import { anyOf } from "../../chance";
import { countDeed, timesDone } from "../../deeds";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { together } from "../../rewards";
import { table } from "../../tables";
import { meetAtForge } from "../generals/generals";
import { gain, pay, startWith, whenGiven } from "../home/items";
import { isVeteran } from "../home/player";
import { allows, qualityBy } from "./draws";
import { forgeLevel, forgeLevels, forgeMisc } from "./level";
import { magicalRows, makeMagical, rivalOf, wear } from "./magicals";

/** What a magical brings when it is sold. */
const MONEY = 101001;
const MERIT = 101002;
/** How often it brings something more. */
const LUCK = 0.15;

/** With every so many magicals that are forged, a general comes to the forge. */
const GENERAL_EVERY = 200;

const bonuses = Object.values(table<SaleBonusRow>("info_box_sell_rand_reward"));

/** A place of the forge, and the magical that lies there. */
interface Waiting {
  /**
   * Names the loose magical by swapId if that is filled, otherwise by openId.
   */
  slot: MboxSlotInfo;
  loose: MagicalInfo;
}

const smithy = state(() => ({
  waiting: [] as Waiting[],
  /** Magicals made so far, and those that were forged by their quality. */
  count: 0,
  amounts: new Map<number, number>(),
  setting: { qua: 2, openAmount: 2, extra: "" } as MboxSettingInfo,
}));

startWith((player) => ({ [forgeMisc.boxItemId]: isVeteran(player) ? 540 : 0 }));

/**
 * The magicals are sent before the places, which refer to them by id alone.
 */
function sendForged(player: Player<typeof calls>) {
  const { waiting, amounts } = player.get(smithy);
  player.send(
    "rpc_client_magical_list",
    waiting.map(({ loose }) => loose),
  );
  player.send("rpc_client_mbox_info", { mis: waiting.map(({ slot }) => slot) });
  player.send(
    "rpc_client_mbox_quality_item_amount",
    Array.from(amounts, ([qua, amount]) => ({ qua, amount })),
  );
}

/** Lays so many new magicals into the forge. */
function forge(player: Player, count: number) {
  // Replaces all places at once and numbers them from 1; these numbers are what the client sends
  // back to swap or sell.
  player.get(smithy).waiting = Array.from({ length: count }, (_, i) => forgeOne(player, i + 1));
  sendForged(player);
}

function forgeOne(player: Player, index: number): Waiting {
  const own = player.get(smithy);
  // Only the rates are passed on, and qualityBy numbers them by position from 1, so the first rate
  // of a level belongs to quality 1, the second to quality 2.
  const chances = forgeLevels[player.get(forgeLevel).grade].qualityRate.map(([rate]) => rate);
  const qua = qualityBy(player, chances);
  // The counter is shared with gifts, so a first gift g1 is followed by a forged f2.
  const loose = makeMagical(player, `f${++own.count}`, Number(anyOf(player, Object.keys(magicalRows))), qua);
  // Counts forged magicals only, not gifts. The total stays when a magical is sold, and the
  // standing below adds it up by quality.
  own.amounts.set(qua, (own.amounts.get(qua) ?? 0) + 1);
  return { slot: { index, openId: loose.sbid, swapId: "" }, loose };
}

function payFor(player: Player, sold: MagicalInfo[]) {
  // Qualities 3 and 5 sold together bring 120 + 200 = 320.
  const price = sold.reduce((sum, { qua }) => sum + 40 * qua, 0);
  countDeed(player, "SellMagicalTemplate", sold.length);
  countDeed(player, "SellGoldTemplate", price, MONEY);
  gain(player, "mbox.sell", { [MONEY]: price, [MERIT]: 20 * player.grade * sold.length });
  const open = bonuses.filter(({ openLevel }) => openLevel <= player.get(forgeLevel).grade);
  // Each sold magical has its own chance of a bonus. When no bonus is open at this level the draw
  // is skipped, because picking from an empty list would give undefined and reading its reward
  // would throw.
  const lucky = open.length ? sold.filter(() => player.random() < LUCK) : [];
  if (lucky.length)
    gain(player, "mbox.sellRandReward", together(lucky.map(() => anyOf(player, open).reward)));
}

/** A magical that comes as an item is worn if it is the stronger one; the weaker one is sold. */
function present(player: Player<typeof calls>, itemId: number) {
  const own = player.get(smithy);
  const { sbTmpId, qua } = table<{ extraData: MagicalInfo }>("info_items")[itemId].extraData;
  const gift = makeMagical(player, `g${++own.count}`, sbTmpId, qua);
  const rival = rivalOf(player, gift);
  // At equal force the worn one stays. The gift is then paid for without having been announced to
  // the client.
  if (rival && getInt64(rival.force) >= getInt64(gift.force)) {
    payFor(player, [gift]);
    return;
  }
  // The client must know the gift before the formation can name it, so the list goes out ahead of
  // wear.
  player.send("rpc_client_magical_list", [gift]);
  wear(player, gift);
  if (!rival) return;
  // Suppose a place has openId f3 and swapId m1, with f3 worn. Once a gift drives f3 out, the
  // place has to become openId m1 with an empty swapId, or it would go on naming a magical that is
  // sold.
  payFor(player, [rival]);
  // A place of the forge may still name the rival, which was swapped in from there.
  for (const { slot, loose } of own.waiting.filter(({ slot }) => slot.openId === rival.sbid))
    Object.assign(slot, { openId: loose.sbid, swapId: "" });
  // The corrected places are sent before the rival's deletion, so at that moment no place names it
  // any longer.
  sendForged(player);
  player.send("rpc_client_magical_delete", [rival.sbid]);
}

whenGiven(ItemCategory.shenbing, (player, itemId, amount) => {
  // Gifts are handled one at a time, because each has to be measured against whatever the one
  // before it left worn.
  for (let i = 0; i < amount; i++) present(player, itemId);
});

feature(calls, {
  deeds: [
    "OpenBoxTemplate",
    "MagicalAddTemplate",
    "SellGoldTemplate",
    "SellMagicalTemplate",
    "BoxSettingTemplate",
  ],
  standing: {
    // Without a quality in the deed's data the bound is 0 and all forged magicals count.
    GetMagicalOrGeneralTemplate: (player, { extraData: { quality = 0 } }) =>
      [...player.get(smithy).amounts].reduce((sum, [qua, amount]) => sum + (qua >= quality ? amount : 0), 0),
  },
  login(player) {
    sendForged(player);
    player.send("rpc_client_mbox_setting_open", 1);
    player.send("rpc_client_mbox_setting", player.get(smithy).setting);
  },

  answers: {
    rpc_server_mbox_setting(player, setting) {
      player.get(smithy).setting = setting;
      countDeed(player, "BoxSettingTemplate");
      player.send("rpc_client_mbox_setting", setting);
    },

    rpc_server_mbox_open(player, count) {
      const own = player.get(smithy);
      // Payment comes last, so occupied places or a count the level does not allow cost nothing. A
      // count without an entry in selectOpenCnt, 0 for instance, compares with undefined and is
      // refused.
      const isPaid =
        !own.waiting.length &&
        allows(forgeMisc.selectOpenCnt, player.get(forgeLevel).grade, count) &&
        pay(player, { [forgeMisc.boxItemId]: count });
      // Read before the deeds are counted, since the test for the general needs the total as it
      // was before this opening.
      const before = timesDone(player, "OpenBoxTemplate");
      if (isPaid) {
        forge(player, count);
        for (const deed of ["OpenBoxTemplate", "MagicalAddTemplate"]) countDeed(player, deed, count);
      }
      player.send("rpc_client_mbox_open", count, resultOf(isPaid));
      // The general comes when this opening reaches or passes a multiple of 200. From 198, opening
      // 3 gives 201 and brings one; from 200, opening 1 gives only 1.
      if (isPaid && (before % GENERAL_EVERY) + count >= GENERAL_EVERY) meetAtForge(player);
    },

    /** Equips what lies in the place; what it replaces lies there from now on. */
    rpc_server_mbox_swap(player, index) {
      const own = player.get(smithy);
      const place = own.waiting.find(({ slot }) => slot.index === index);
      const replaced = place && wear(player, place.loose);
      // openId keeps naming the piece first forged here, while swapId follows what lies here now.
      // With m1 worn and f3 forged, the first swap gives f3 and m1, the second f3 and f3.
      const slot = { index, openId: place?.slot.openId ?? "", swapId: replaced?.sbid ?? "" };
      // The place stays only if something was taken off. For an unknown index nothing is worn or
      // removed, and the answer carries empty ids.
      if (replaced) Object.assign(place, { slot, loose: replaced });
      else own.waiting = own.waiting.filter((one) => one !== place);
      player.send("rpc_client_mbox_swap", slot);
    },

    rpc_server_mbox_sell(player, indexes) {
      const own = player.get(smithy);
      // Only waiting places are searched, and what is paid for is their loose magical, so a worn
      // one is not sold by this call.
      const sold = own.waiting.filter(({ slot }) => indexes.includes(slot.index));
      own.waiting = own.waiting.filter((one) => !sold.includes(one));
      const magicals = sold.map(({ loose }) => loose);
      // Indexes that match no place bring no payment and count no deeds; the answers still go out,
      // with empty lists.
      if (sold.length) payFor(player, magicals);
      player.send(
        "rpc_client_mbox_sell",
        sold.map(({ slot }) => slot.index),
        resultOf(sold.length),
      );
      player.send(
        "rpc_client_magical_delete",
        magicals.map(({ sbid }) => sbid),
      );
    },
  },

  commands: {
    "forge lay": (player, count = "1") => forge(player, Number(count)),
    "forge general": (player) => meetAtForge(player),
  },
});
