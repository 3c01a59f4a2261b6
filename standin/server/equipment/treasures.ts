/*
 * Keeps a player's treasures as a map from treasure id to star and answers the client's calls
 * about them. Appraisals, paid with an item or earned by watching an advertisement, bring
 * fragments; fragments are then spent to compose a treasure at star 0 or to raise it one star.
 * Both ways of spending end in the same function, which takes payment before it writes the star.
 * Force, attributes, bonds and deed standings are worked out from that map when asked for, so a
 * changed star needs no further bookkeeping here.
 */
import { calls, type TreasureInfo } from "@/equipment/treasures/protocol";
import type { AppraisalRow, SundryRow, TreasureQualityRow, TreasureRow } from "@/equipment/treasures/rows";
import { int64ToNumArr } from "@/foundation/text/NumberText";
import { CollectType } from "@/generals/bonds/CollectType";
import type { Gain } from "../../attributes";
import { anyOf, drawPrize } from "../../chance";
import { countDeed } from "../../deeds";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import type { Rewards } from "../../rewards";
import { table } from "../../tables";
import { bondMembers } from "../generals/bonds";
import { gain, pay, startWith } from "../home/items";
import { isVeteran } from "../home/player";
import { whenWatched } from "../startup/ads";
import { gainEach } from "./draws";

type Collector = Player<typeof calls>;

const rows = table<TreasureRow>("info_treasure");
const qualities = table<TreasureQualityRow>("info_treasure_qulity");
const { recruitItem, superRecruitCount } = table<SundryRow>("info_treasure_sundry")[1];
const { superRecruit, qualityWeight, amount } = table<AppraisalRow>("info_treasure_recruit")[1];
/**
 * Leaves out the qualities without an entry in superRecruit, because a certain draw picks its
 * fragment from that entry and would have no list to pick from.
 */
const certainWeights = qualityWeight.filter(([, quality]) => superRecruit[quality]);
const attributes = table<{ attrId: string }>("info_treasure_attr");
const DEEDS = ["TreasureRecruitTemplate", "TreasureRecruitTotalTemplate"];
const APPRAISAL_AD = 12;

/** Treasure and star of those that a veteran has collected. */
const COLLECTED = { 220102: 9, 220103: 50, 220104: 3, 220105: 0, 220201: 4, 220301: 2, 220302: 1, 220401: 1 };

/**
 * Object keys are strings, so the ids are turned into numbers; lookups with the numeric tid of a
 * call would otherwise find nothing in the Map.
 */
const cabinet = state((player) => ({
  stars: new Map(Object.entries(isVeteran(player) ? COLLECTED : {}).map(([id, star]) => [Number(id), star])),
  recruitCount: isVeteran(player) ? 12 : 0,
}));

const starsOf = (player: Player) => player.get(cabinet).stars;
/**
 * Star 0 already counts 60 for each point of quality, and a further star adds 15: quality 4 at
 * star 2 gives 4 * (60 + 30) = 360.
 */
const forceOf = (tid: number, star: number) => rows[tid].quality * (60 + 15 * star);

/** What a treasure adds to the generals of its fight type. Reckoned twice: here and in src/equipment/treasures/catalogue.ts. */
function gainsOf(tid: number, star: number): Gain[] {
  const { quality, specialAttr } = rows[tid];
  // Only rates whose key lies below the present star count. At star 3 the keys 0, 1 and 2 are
  // behind, and a key of 3 is not yet.
  const behind = Object.entries(qualities[quality].spAttrUpRate).filter(([from]) => Number(from) < star);
  // The rates are percentages added to 100, not multiplied with one another: rates of 10 and 20
  // make 130, which turns a base of 50 into 65.
  const growth = behind.reduce((sum, [, rate]) => sum + rate, 100);
  return Object.entries(specialAttr).map(([key, base]) => [attributes[key].attrId, (base * growth) / 100]);
}

const infoOf = (tid: number, star: number): TreasureInfo => ({
  tid,
  star,
  grade: 0,
  force: int64ToNumArr(forceOf(tid, star)),
});

/** Takes the fragments and gives the star; answers the result code. */
function reach(player: Collector, tid: number, star: number, cost: number | undefined) {
  // The undefined cost is tested first, because an unknown tid has no row to read fragmentId from.
  // It also stands for a treasure that may not be composed or raised, so those cases end in code 2
  // with nothing paid.
  if (cost === undefined || !pay(player, { [rows[tid].fragmentId]: cost })) return 2;
  starsOf(player).set(tid, star);
  player.send("rpc_client_treasure_info", infoOf(tid, star));
  return 1;
}

/**
 * An unknown tid gives undefined instead of throwing, and the callers carry that on with ?. until
 * it becomes a refusal.
 */
const qualityOf = (tid: number): TreasureQualityRow | undefined => qualities[rows[tid]?.quality];

function sendCount(player: Collector) {
  player.send("rpc_client_treasure_recruit_info", { recruitCount: player.get(cabinet).recruitCount });
}

function sendAll(player: Collector) {
  player.send(
    "rpc_client_treasure_all_info",
    Array.from(starsOf(player), ([tid, star]) => infoOf(tid, star)),
  );
}

/** What an appraisal of this quality may bring: fragments of any treasure, or those that turn into all of them. */
const fragmentsOf = (quality: number) =>
  Object.values(rows)
    .flatMap((row) => (row.quality === quality ? row.fragmentId : []))
    .concat(qualities[quality].convertItem ?? []);

function appraise(player: Collector, count: number) {
  const own = player.get(cabinet);
  const fragments = Array.from({ length: count }, () => {
    // The count moves before the draw, and the draw that brings it round to 0 is the certain one.
    // If superRecruitCount were 20, a player at 12 would get it with the eighth appraisal. The
    // count carries over between calls, so five single appraisals equal one of five.
    own.recruitCount = (own.recruitCount + 1) % superRecruitCount;
    const isCertain = own.recruitCount === 0;
    // The quality is drawn by weight first and the fragment evenly within it, so a quality with
    // many treasures is no likelier than its weight says.
    const quality = drawPrize(player, isCertain ? certainWeights : qualityWeight);
    return { id: anyOf(player, isCertain ? superRecruit[quality] : fragmentsOf(quality)), amount };
  });
  for (const deed of DEEDS) countDeed(player, deed, count);
  sendCount(player);
  gainEach(player, "treasure.recruit", fragments);
  player.send("rpc_client_treasure_recruit", count, 1);
}

// Everybody's fragments of 青铜盾牌 are enough for the first treasure, which the guide composes.
startWith(() => ({ 105101: 30, [recruitItem]: 1 }));
startWith(
  (player): Rewards => (isVeteran(player) ? { [recruitItem]: 13, 105001: 45, 105002: 12, 105102: 55 } : {}),
);
// Star 0 is falsy, so a treasure that is composed but not yet raised is reported as undefined,
// just like one the player does not have.
bondMembers(CollectType.Treasure, (player, tid) => starsOf(player).get(tid) || undefined);
// Nothing is paid here, yet the appraisal moves the recruit count and the deeds like a paid one.
whenWatched(APPRAISAL_AD, (player) => appraise(player, 1));

feature(calls, {
  login: sendAll,
  deeds: DEEDS,
  standing: {
    TreasureComposeTemplate: (player) => starsOf(player).size,
    // Without a level in the deed's data the bound is 0, and all treasures count, those at star 0
    // included.
    TreasureLvCntTemplate: (player, { extraData: { level = 0 } }) =>
      [...starsOf(player).values()].filter((star) => star >= level).length,
  },
  force: (player, fightType) =>
    [...starsOf(player)].reduce(
      (sum, [tid, star]) => sum + (rows[tid].type === fightType ? forceOf(tid, star) : 0),
      0,
    ),

  attributes: (player, fightType) =>
    [...starsOf(player)].flatMap(([tid, star]) => (rows[tid].type === fightType ? gainsOf(tid, star) : [])),

  answers: {
    rpc_server_treasure_recruit_info: sendCount,

    rpc_server_treasure_recruit(player, count) {
      // The count is checked before pay, so an unsupported number costs nothing. Success is
      // answered inside appraise, after the gains; only the refusal is answered here.
      if ([1, 5].includes(count) && pay(player, { [recruitItem]: count })) appraise(player, count);
      else player.send("rpc_client_treasure_recruit", count, 0);
    },

    rpc_server_treasure_compose(player, tid) {
      // A treasure the player already has gets no cost, which makes reach refuse it; otherwise
      // composing again would set its star back to 0.
      const cost = starsOf(player).has(tid) ? undefined : qualityOf(tid)?.composeCost;
      player.send("rpc_client_treasure_compose", tid, reach(player, tid, 0, cost));
    },

    rpc_server_treasure_up_star(player, tid) {
      // For a treasure the player lacks, -1 finds no cost and the raise is refused. The same
      // happens at the highest star, where the costs have run out.
      const star = starsOf(player).get(tid) ?? -1;
      player.send(
        "rpc_client_treasure_up_star",
        tid,
        // Reckoned twice: here and in src/equipment/treasures/TreasureMainPto.ts.
        reach(player, tid, star + 1, qualityOf(tid)?.upStarCost[star]),
      );
    },

    /** Treasures have no grades to raise. */
    rpc_server_treasure_upgrade(player, tid) {
      player.send("rpc_client_treasure_upgrade", tid, 0);
    },

    rpc_server_treasure_convert(player, tid, count) {
      const universal = qualityOf(tid)?.convertItem;
      // The payment comes last, after the quality is known to have a convertible item and the
      // count is above zero. The exchange is one for one.
      const isDone = universal !== undefined && count > 0 && pay(player, { [universal]: count });
      if (isDone) gain(player, "treasure.convert", { [rows[tid].fragmentId]: count });
      player.send("rpc_client_treasure_convert", tid, resultOf(isDone));
    },
  },

  commands: {
    /** All treasures rise by so many stars. */
    "raise treasures"(player, by = "1") {
      const stars = starsOf(player);
      // Setting a key that is already in the Map adds no entry, so the loop may write while it
      // walks. The star stops at the number of star costs: with five costs, star 4 raised by 3
      // ends at 5.
      for (const [tid, star] of stars)
        stars.set(tid, Math.min(Object.keys(qualityOf(tid)?.upStarCost ?? {}).length, star + Number(by)));
      sendAll(player);
    },
  },
});
