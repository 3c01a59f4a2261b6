import { getFloorValue } from "@/foundation/text/MapTools";
import { int64ToNumArr } from "@/foundation/text/NumberText";
import type { HorsePassiveSkill, HorseRecord } from "@/horses/protocol";
import type { HorseMiscRow, HorseQualityRow, HorseRow, HorseSkillRow } from "@/horses/rows";
import { anyOf } from "../../chance";
import type { Player } from "../../Player";
import { table } from "../../tables";

// What horses are made of.

/** The columns that only a server reads. */
interface ServerMisc {
  breakItemId: number;
  /** Share of a horse's feed that comes back, in hundredths of a percent. */
  retrieveRate: number;
  maxHorseStars: number;
  wishTriggerTimes: number;
}

export const kinds = table<HorseRow>("info_horse");
export const qualities = table<HorseQualityRow>("info_horse_quality");
export const misc = table<HorseMiscRow & ServerMisc>("info_horse_misc")[1];
const skills = table<HorseSkillRow>("info_horse_skill");
const PASSIVES = Object.keys(table("info_horse_buff"));

/** What a horse is; the rest of its record follows from it. */
export interface Horse extends Pick<HorseRecord, "hid" | "tmpId" | "lv" | "stars" | "hookTs" | "lockSkills"> {
  passives: Omit<HorsePassiveSkill, "args">[];
}

/** What horses of this one's quality cost and bring. */
export const gradeOf = ({ tmpId }: Horse) => qualities[kinds[tmpId].quality];

/** A horse that belongs to nobody and has no passive skills. */
export function foal(tmpId: number, lv = 1, stars = 0): Horse {
  return { hid: "", tmpId, lv, stars, hookTs: 0, lockSkills: [], passives: [] };
}

/** A horse from the wild: purple and orange ones have two passive skills, the others one. */
export function wildHorse(player: Player, tmpId: number): Horse {
  const { quality } = kinds[tmpId];
  const horse = foal(tmpId);
  while (horse.passives.length < Math.floor(quality / 2)) {
    const others = PASSIVES.filter((id) => horse.passives.every((one) => one.id !== id));
    horse.passives.push({
      id: anyOf(player, others),
      qua: anyOf(player, [Math.max(2, quality - 1), quality]),
      lv: 1,
    });
  }
  return horse;
}

const bonusOf = ({ tmpId, lv, stars }: Horse) => (kinds[tmpId].quality - 1) * (lv + 9) * (10 + stars);

/** What the horse adds to its rider's force. */
export const forceOfHorse = (horse: Horse) =>
  horse.passives.reduce((sum, { qua, lv }) => sum + 20 * qua * lv, 2 * bonusOf(horse));

/** The horse as the client is told. */
export function recordOf(horse: Horse): HorseRecord {
  const { passives, ...own } = horse;
  const lv = getFloorValue(horse.lv, misc.lvSkillLvMap) ?? 1;
  const argsOf = (id: string) => skills[id].lvPropMapArr[lv].map((value) => 100 * value);
  return {
    ...own,
    atk: bonusOf(horse),
    hp: Math.round(1.5 * bonusOf(horse)),
    force: int64ToNumArr(forceOfHorse(horse)),
    activeSkills: kinds[horse.tmpId].skillList.map((id) => ({ id, lv, args: argsOf(id) })),
    passiveSkills: passives.map((skill) => ({ ...skill, args: [2500 * (skill.qua - 1) * (skill.lv + 1)] })),
  };
}

/** The feed for giving a horse up, as the client promises it: that of its quality, and most of what its levels took. */
export function refundOf(horse: Horse): number {
  const { breakAmount, costGrowth } = gradeOf(horse);
  const eaten = ((horse.lv + 1) * horse.lv * costGrowth) / 2;
  // Reckoned twice: here and in src/horses/stable/bagRules.ts.
  return breakAmount + Math.floor((eaten * misc.retrieveRate) / 10_000);
}

/** Gives the main horse the other one's stars and skills; of too many skills the locked, then the best ones stay. */
export function fuse(main: Horse, sub: Horse): void {
  main.stars = Math.min(misc.maxHorseStars, main.stars + sub.stars + 1);
  for (const skill of sub.passives) {
    const own = main.passives.find(({ id }) => id === skill.id);
    if (own) Object.assign(own, { lv: own.lv + skill.lv, qua: Math.max(own.qua, skill.qua) });
    else main.passives.push({ ...skill });
  }
  const locked = (id: string) => Number(main.lockSkills.includes(id));
  main.passives.sort((a, b) => locked(b.id) - locked(a.id) || b.qua - a.qua).splice(misc.maxHorseSkills);
}
