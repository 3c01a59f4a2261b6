/*
 * Draws talents by chance, lets them lie in waiting until they are swapped into a slot or sold for
 * pages, and reckons what the worn ones add. All of it rests on one state: worn holds at most one
 * talent of each kind, waiting holds the last draw, and progress shapes the next one through its
 * grade and score. A paid draw needs an empty waiting list, so the player has to swap or sell
 * everything first. Talents go to the client as whole records before other messages name them by
 * tid.
 */
import { oddsAt, weightsOf } from "@/forge/talent/odds";
import { calls, type TalentDrawInfo, type TalentInfo, type TalentSettingInfo } from "@/forge/talent/protocol";
import type { TalentMiscRow, TalentOddsRow, TalentRow } from "@/forge/talent/rows";
import { int64ToNumArr } from "@/foundation/text/NumberText";
import { gainBy } from "../../attributes";
import { anyOf, takeAny } from "../../chance";
import { countDeed } from "../../deeds";
import { feature, resultOf } from "../../feature";
import { FIGHT_TYPES } from "../../force";
import { type Player, state } from "../../Player";
import { table } from "../../tables";
import { gain, pay, startWith } from "../home/items";
import { isVeteran } from "../home/player";
import { allows, qualityBy } from "./draws";

/** A sold talent brings pages for the research of tactics; a drawn one so much experience. */
const PAGES = 103006;
const EXP = 10;

const misc = table<TalentMiscRow>("info_talent_misc")[1];
const rows = table<TalentRow>("info_talent_infomation");
/**
 * Integer keys come in ascending order. VETERAN is matched to this list by index, and wornBy
 * answers in the same order, so it decides which slot is which.
 */
const kinds = Object.keys(rows).map(Number);
const attributes = Object.keys(table("info_talent_props"));
const layers = table<{ costExp?: number }>("info_talent_upgrade");

/** The qualities of a veteran's talents, slot by slot; the last slot is still empty. */
const VETERAN = [5, 7, 5, 8, 7, 7, 4, 6, 5, 5, 3];

/** A place of the last draw, and the talent that lies there. */
interface Waiting {
  /**
   * Counts from 1. It stays with the place, as openId does, even when a swap puts another talent
   * into loose.
   */
  index: number;
  openId: string;
  loose: TalentInfo;
  isSwapped: boolean;
}

const stars = state((player) => {
  const isOld = isVeteran(player);
  const progress = isOld ? { grade: 22, exp: 412, score: 790 } : { grade: 1, exp: 0, score: 0 };
  const gifts = isOld
    ? VETERAN.map((qua, i) => makeTalent(player, `t${kinds[i]}`, kinds[i], qua, progress.grade))
    : [];
  return {
    progress,
    /** Kind of talent → the one in its slot. */
    worn: new Map(gifts.map((talent) => [talent.tfTmpId, talent])),
    waiting: [] as Waiting[],
    /** Talents drawn so far. */
    count: 0,
    setting: { qua: 2, amount: 2, extra: "" } as TalentSettingInfo,
  };
});

startWith((player) =>
  isVeteran(player)
    ? { [misc.actTalentCost]: 286, [misc.upScoreCost.itemId]: 60 }
    : { [misc.actTalentCost]: 10 },
);

/** A talent of about the layer's level, with as many attributes as that level opens. */
function makeTalent(player: Player, tid: string, tfTmpId: number, qua: number, layer: number): TalentInfo {
  // Layer 22 gives levels 20 to 23. Layer 1 would reach down to -1, so the floor of 1 is needed
  // there.
  const lv = Math.max(1, layer + 1 - Math.floor(4 * player.random()));
  // A copy, so that taking from it cannot shrink the list shared by all talents; within one talent
  // no attribute comes twice.
  const left = [...attributes];
  // Each threshold reached opens one attribute. Quality 5 with a roll of 0.5 gives 10 * 30 = 300.
  const props = Object.values(misc.propSlotOpen)
    .filter((from) => lv >= from)
    .map(() => ({
      id: takeAny(player, left),
      args: [10 * Math.round(qua * (4 + 4 * player.random()))],
    }));
  return { tid, tfTmpId, qua, lv, props };
}

/**
 * Level 20 and quality 5 with two attributes of 300 make 4000 + 600 = 4600. An empty slot counts
 * 0, so callers may pass undefined.
 */
const forceOf = (talent?: TalentInfo) =>
  talent ? talent.props.reduce((sum, { args }) => sum + args[0], 40 * talent.lv * talent.qua) : 0;

/**
 * Empty slots stay in the result as undefined; the formation needs their positions.
 */
const wornBy = (player: Player, fightType: number) =>
  kinds.filter((kind) => rows[kind].fightType === fightType).map((kind) => player.get(stars).worn.get(kind));

/**
 * Sets the worn talent of the same kind (fmtForce) against the one lying in the place (swapForce),
 * both as they are at the moment of the call.
 */
function recordOf(player: Player, { index, openId, loose, isSwapped }: Waiting): TalentDrawInfo {
  const fmtForce = int64ToNumArr(forceOf(player.get(stars).worn.get(loose.tfTmpId)));
  return {
    index,
    openId,
    swapId: isSwapped ? loose.tid : "",
    fmtForce,
    swapForce: int64ToNumArr(forceOf(loose)),
  };
}

function sendWaiting(player: Player<typeof calls>) {
  const { waiting } = player.get(stars);
  for (const { loose } of waiting) player.send("rpc_client_talent_add", loose);
  player.send(
    "rpc_client_talent_draw_info",
    waiting.map((one) => recordOf(player, one)),
  );
}

function sendWorn(player: Player<typeof calls>, fightTypes: number[]) {
  const tidsOf = (fightType: number) => wornBy(player, fightType).map((talent) => talent?.tid ?? "");
  player.send(
    "rpc_client_talent_formation",
    fightTypes.map((fightType) => ({ fightType, tids: tidsOf(fightType) })),
  );
  for (const fightType of fightTypes) {
    // Sums by attribute over all slots: 300 and 200 of the same id are sent as 500.
    const totals: Record<string, number> = {};
    for (const { id, args } of wornBy(player, fightType).flatMap((talent) => talent?.props ?? []))
      totals[id] = (totals[id] ?? 0) + args[0];
    player.send("rpc_client_talent_prop", fightType, JSON.stringify(totals));
  }
}

/** Lays so many new talents into the sphere. */
function draw(player: Player<typeof calls>, count: number) {
  const own = player.get(stars);
  // Replaces whatever was waiting. The talents are made one after another, and each may lift the
  // grade for those after it, which is why progress is sent only at the end.
  own.waiting = Array.from({ length: count }, (_, i) => drawOne(player, i + 1));
  sendWaiting(player);
  player.send("rpc_client_talent_info", own.progress);
}

function drawOne(player: Player, index: number): Waiting {
  const own = player.get(stars);
  const { progress } = own;
  const qua = qualityBy(player, weightsOf(oddsAt(progress.score, table<TalentOddsRow>)));
  // Made at the grade from before this draw's experience. The count only grows, so no two drawn
  // talents share a tid, and the "d" keeps them apart from a veteran's "t" ones.
  const loose = makeTalent(player, `d${++own.count}`, anyOf(player, kinds), qua, progress.grade);
  const { costExp } = layers[progress.grade];
  // A layer without costExp is the last and gathers no more. Where costExp is 420, an exp of 412
  // becomes 422, which lifts the grade and leaves 2.
  if (costExp) progress.exp += EXP;
  if (costExp && progress.exp >= costExp)
    Object.assign(progress, { grade: progress.grade + 1, exp: progress.exp - costExp });
  return { index, openId: loose.tid, loose, isSwapped: false };
}

feature(calls, {
  deeds: ["TalentDrawTemplate", "TalentDrawTotalTemplate"],
  standing: {
    TalentTotalGradeTemplate: (player) =>
      [...player.get(stars).worn.values()].reduce((sum, { lv }) => sum + lv, 0),
  },
  force: (player, fightType) => wornBy(player, fightType).reduce((sum, talent) => sum + forceOf(talent), 0),
  attributes: (player, fightType) =>
    wornBy(player, fightType).flatMap((talent) => talent?.props.map(gainBy) ?? []),
  login(player) {
    const { worn, progress, setting } = player.get(stars);
    player.send("rpc_client_talent_list", [...worn.values()]);
    sendWorn(player, FIGHT_TYPES);
    player.send("rpc_client_talent_info", progress);
    sendWaiting(player);
    player.send("rpc_client_talent_setting_info", setting);
  },

  answers: {
    rpc_server_talent_setting(player, setting) {
      player.get(stars).setting = setting;
      player.send("rpc_client_talent_setting", 1);
      player.send("rpc_client_talent_setting_info", setting);
    },

    rpc_server_talent_draw(player, count) {
      const own = player.get(stars);
      // Payment comes last in the chain, so a refused draw costs nothing. Each talent costs one
      // item.
      const isPaid =
        !own.waiting.length &&
        allows(misc.selectOpenCnt, own.progress.grade, count) &&
        pay(player, { [misc.actTalentCost]: count });
      if (isPaid) {
        draw(player, count);
        for (const deed of ["TalentDrawTemplate", "TalentDrawTotalTemplate"]) countDeed(player, deed, count);
      }
      player.send("rpc_client_talent_draw", count, resultOf(isPaid));
    },

    /** Puts what lies in the place into its slot; what it replaces lies there from now on. */
    rpc_server_talent_swap(player, index) {
      const own = player.get(stars);
      const place = own.waiting.find((one) => one.index === index);
      // An index that is not waiting, perhaps already sold, is still answered, with an empty
      // record.
      if (!place) {
        player.send("rpc_client_talent_swap", {
          index,
          openId: "",
          swapId: "",
          fmtForce: [0, 0],
          swapForce: [0, 0],
        });
        return;
      }
      const { tfTmpId } = place.loose;
      const replaced = own.worn.get(tfTmpId);
      own.worn.set(tfTmpId, place.loose);
      // The place keeps the replaced talent, so a second swap on the same index puts it back. If
      // the slot was empty, nothing is left to lie there and the place goes.
      if (replaced) Object.assign(place, { loose: replaced, isSwapped: true });
      else own.waiting = own.waiting.filter((one) => one !== place);
      player.send("rpc_client_talent_swap", recordOf(player, place));
      sendWorn(player, [rows[tfTmpId].fightType]);
    },

    rpc_server_talent_sell(player, indexes) {
      const own = player.get(stars);
      // Indexes that are not waiting are passed over, and the answer names only what was really
      // sold.
      const sold = own.waiting.filter(({ index }) => indexes.includes(index));
      own.waiting = own.waiting.filter((one) => !sold.includes(one));
      // Each talent brings as many pages as its quality: 5 and 3 together bring 8.
      if (sold.length)
        gain(player, "talent.sell", { [PAGES]: sold.reduce((sum, { loose }) => sum + loose.qua, 0) });
      player.send(
        "rpc_client_talent_sell",
        sold.map(({ index }) => index),
        resultOf(sold.length),
      );
      for (const { loose } of sold) player.send("rpc_client_talent_del", loose.tid);
    },

    rpc_server_talent_upscore(player, count) {
      const { progress } = player.get(stars);
      const { itemId, amount, score } = misc.upScoreCost;
      // With amount 3 and score 10, a count of 4 gives 13 points. A rise beyond maxScore is
      // refused whole, not cut down, and costs nothing.
      const raised = progress.score + Math.floor((count / amount) * score);
      const isPaid = count > 0 && raised <= misc.maxScore && pay(player, { [itemId]: count });
      player.send("rpc_client_talent_upscore", resultOf(isPaid));
      if (!isPaid) return;
      progress.score = raised;
      player.send("rpc_client_talent_info", progress);
    },
  },

  commands: { "talent lay": (player, count = "1") => draw(player, Number(count)) },
});
