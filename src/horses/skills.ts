import { onInk } from "@/foundation/kit/colors";
import { StringUtils } from "@/foundation/text/StringUtils";
import type { HorsePassiveSkill, HorseRecord } from "./protocol";
import { buffRow, horseRow, misc, skillRow } from "./tables";

/** Colours of a skill's words and of the values among them. */
export interface Inks {
  words: string;
  values: string;
}

export const ON_PAPER: Inks = { words: "#685646", values: "#19980B" };
export const ON_INK: Inks = { words: "#ffffff", values: onInk.gain };

/** A record's values have two decimals more than the table's. */
const RECORD_SCALE = 100;

const paint = (text: string | number, color?: string) =>
  color ? `<color=${color}>${text}</color>` : `${text}`;

function describe(tmpId: number, valuesOf: (id: string) => number[] | undefined, scale: number, inks?: Inks) {
  const { skillList = [], skillDesc = "" } = horseRow(tmpId) ?? {};
  const values = skillList.flatMap((id) =>
    (valuesOf(id) ?? []).map((value, k) => value / (skillRow(id)?.convert[k] === 1 ? scale : 100 * scale)),
  );
  return StringUtils.format(skillDesc, ...values.map((value) => paint(value, inks?.values)));
}

/** The level of a horse's battle skill. */
export const skillLevel = ({ activeSkills }: HorseRecord) => activeSkills[0]?.lv ?? 0;

/** What a horse's battle skill does, behind a heading if one is given; without inks as plain text. */
export function skillText({ tmpId, activeSkills }: HorseRecord, inks?: Inks, heading = ""): string {
  const argsOf = (id: string) => activeSkills.find((skill) => skill.id === id)?.args;
  return paint(heading + describe(tmpId, argsOf, RECORD_SCALE, inks), inks?.words);
}

/** What a horse's battle skill does, behind the skill's level. */
export const titledSkillText = (horse: HorseRecord, inks: Inks) =>
  skillText(horse, inks, `参战技能(Lv.${skillLevel(horse)})：`);

/** What the battle skill of a kind of horse does at this level of the skill. */
export function skillTextAt(tmpId: number, lv: number, inks?: Inks): string {
  return paint(
    describe(tmpId, (id) => skillRow(id)?.lvPropMapArr[lv], 1, inks),
    inks?.words,
  );
}

/** All places for passive skills: these skills in the table's order, then the empty places. */
export function skillPlaces(skills: HorsePassiveSkill[]): (HorsePassiveSkill | undefined)[] {
  const sortOf = ({ id }: HorsePassiveSkill) => buffRow(id)?.sort ?? 0;
  const sorted = [...skills].sort((a, b) => sortOf(a) - sortOf(b));
  return Array.from({ length: Math.max(sorted.length, misc().maxHorseSkills) }, (_, i) => sorted[i]);
}

/** Whether the two horses have more kinds of passive skills than places, so that a fusion may cost the main one some. */
export function mayOverwrite(main: HorseRecord, sub: HorseRecord): boolean {
  const limit = misc().maxHorseSkills;
  const ids = [...main.passiveSkills, ...sub.passiveSkills].map(({ id }) => id);
  return main.lockSkills.length < limit && new Set([...main.lockSkills, ...ids]).size > limit;
}

/** A horse's attack or life bonus in words: +1.5%. */
export const bonusText = (hundredths: number) => `+${hundredths / 100}%`;
