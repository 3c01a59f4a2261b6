/*
 * Keeps one magical in each place, a place being a fight type together with a kind, and makes new
 * ones whose strength grows with the player's grade and the quality. The map of worn magicals
 * starts from fixed gifts, empty for a newcomer, and is changed by wear; login, force, attributes
 * and standing all read it. Refinement stands apart: it is reckoned afresh from fixed steps and
 * adds attributes, but no force.
 */
import type { MagicalRow, RefineAttrRow } from "@/forge/magicals/MagicalPto";
import { calls, type MagicalInfo, type RefineInfo } from "@/forge/protocol";
import { getInt64, int64ToNumArr } from "@/foundation/text/NumberText";
import type { PlayerMagicals } from "@/home/lord/protocol";
import { type Gain, gainBy } from "../../attributes";
import { anyOf } from "../../chance";
import { feature } from "../../feature";
import { FIGHT_TYPES } from "../../force";
import { type Player, state } from "../../Player";
import { table } from "../../tables";
import { career, isNewcomer, isVeteran } from "../home/player";

/** The qualities from which a magical has a first skill, and a second. */
const SKILLS_FROM = [3, 5];

export const magicalRows = table<MagicalRow>("info_magicals");
const qualityFactors = table<{ qualityFactor: number }>("info_box_qua");
const skills = Object.entries(table<{ slotIndex: number }>("info_ma_skill"));
const refineAttrs = table<RefineAttrRow>("info_magical_xilian_prop_pool");
const refinePlaces = Object.entries(table<{ unlock: Record<string, number> }>("info_magical_xilian_slot"));

/** What 关羽 carries from the beginning: 双股剑, 锁子甲, 龙纹玉佩, and their qualities. */
const TREASURES: [sbTmpId: number, qua: number][] = [
  [242103, 8],
  [242202, 5],
  [242301, 4],
];
/** The other three have the first thing of each kind, all of them plain. */
const PLAIN = Object.entries(magicalRows)
  .filter(([id, { fightType }]) => id.endsWith("01") && fightType !== 2)
  .map(([id]): [number, number] => [Number(id), 2]);

/**
 * A string such as "2 1", because a Map compares objects by identity and would not find the place
 * again.
 */
const placeOf = ({ fightType, kind }: Pick<MagicalRow, "fightType" | "kind">) => `${fightType} ${kind}`;

/** Place → the magical that is worn there. */
const worn = state((player) => {
  player.get(career);
  const gifts = isNewcomer(player) ? [] : [...TREASURES, ...PLAIN];
  return new Map(
    gifts.map(([id, qua]) => [placeOf(magicalRows[id]), makeMagical(player, `m${id}`, id, qua)]),
  );
});

/** A magical of the player's level, a little better or worse by chance. */
export function makeMagical(player: Player, sbid: string, sbTmpId: number, qua: number): MagicalInfo {
  // At grade 10 with a quality factor of 1 this is 14 * 2 = 28. If both rolls give 0.5, attack is
  // 28 * 5 = 140 and hp 140 * 12 = 1680.
  const usual = (player.grade + 4) * (1 + player.grade / 10) * qualityFactors[qua].qualityFactor;
  const attack = Math.round(usual * (4 + 2 * player.random()));
  const hp = Math.round(attack * (10 + 4 * player.random()));
  // Quality 2 gets no skill, 3 and 4 get one, 5 and above two. SKILLS_FROM ascends, so the
  // position after filtering is still the slot.
  const isSkills = SKILLS_FROM.filter((from) => qua >= from).map((_, slot) => ({
    id: anyOf(
      player,
      skills.filter(([, { slotIndex }]) => slotIndex === slot + 1),
    )[0],
    args: [Math.round(qua * (40 + 30 * player.random()))],
  }));
  // Attack 140 and hp 1680 give 140 + 84 = 224. Both numbers also go into extra as JSON, from
  // which attributes reads them back.
  const force = int64ToNumArr(Math.round(attack + hp / 20));
  return { sbid, sbTmpId, qua, grade: player.grade, force, extra: JSON.stringify({ attack, hp }), isSkills };
}

/** What is worn in the place of this magical. */
export const rivalOf = (player: Player, { sbTmpId }: MagicalInfo) =>
  player.get(worn).get(placeOf(magicalRows[sbTmpId]));

/** Lets a general wear the magical; answers what he wore before. */
export function wear(player: Player, magical: MagicalInfo): MagicalInfo | undefined {
  // Must be read before the set below overwrites the same place; undefined if nothing was worn
  // there.
  const before = rivalOf(player, magical);
  player.get(worn).set(placeOf(magicalRows[magical.sbTmpId]), magical);
  sendWorn(player);
  return before;
}

const allWorn = (player: Player) => [...player.get(worn).values()];

const wornBy = (player: Player, fightType: number) =>
  allWorn(player).filter(({ sbTmpId }) => magicalRows[sbTmpId].fightType === fightType);

/** What the player's team carries. */
export function magicalsOfPlayer(player: Player): PlayerMagicals {
  // An empty place stays in the list as "", so that the index still tells the fight type.
  const idsOf = (kind: number) =>
    FIGHT_TYPES.map((fightType) => player.get(worn).get(placeOf({ fightType, kind }))?.sbid ?? "");
  return { mis: allWorn(player), atkSbs: idsOf(1), defSbs: idsOf(2), decSbs: idsOf(3) };
}

function sendWorn(player: Player<typeof calls>) {
  const { atkSbs, defSbs, decSbs } = magicalsOfPlayer(player);
  player.send("rpc_client_magical_formation", atkSbs, defSbs, decSbs);
}

/** Nothing refines here: a veteran has done some of it before. */
function refinesOf(player: Player): RefineInfo[] {
  const steps = isVeteran(player) ? [5, 9, 3, 7] : [0, 0, 0, 0];
  // Index i belongs to fight type i + 1. With step 9, place 3 has the value 630 - 165 = 465. A
  // closed place has an empty id, and its val, which can be negative, does not count.
  return steps.map((step, i) => ({
    step,
    attrs: refinePlaces.map(([place, { unlock }]) => ({
      id: Number(place) < step && unlock[i + 1] <= step ? place : "",
      val: 70 * step - 55 * Number(place),
    })),
    bonuses: [],
  }));
}

feature(calls, {
  order: 90,
  login(player) {
    player.send("rpc_client_magical_list", allWorn(player));
    sendWorn(player);
    player.send("rpc_client_magical_refine", refinesOf(player));
  },
  force: (player, fightType) =>
    wornBy(player, fightType).reduce((sum, { force }) => sum + getInt64(force), 0),
  attributes(player, fightType) {
    // Closed places are dropped here, since the id is the key into refineAttrs below.
    const refined = refinesOf(player)[fightType - 1].attrs.filter(({ id }) => id);
    return [
      ...wornBy(player, fightType).flatMap(({ extra, isSkills }) => [
        ...Object.entries<number>(JSON.parse(extra)),
        ...isSkills.map(gainBy),
      ]),
      ...refined.map(({ id, val }): Gain => [refineAttrs[id].buffId, val]),
    ];
  },
  standing: {
    MagicalInBattleTemplate: (player) => allWorn(player).length,
    MagicalOrGeneralTemplate: (player, { extraData: { quality = 0 } }) =>
      allWorn(player).filter(({ qua }) => qua >= quality).length,
  },
});
