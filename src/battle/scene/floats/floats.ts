// What rises over a fighter, and how it looks.

import { FloatType, HurtFromType, HurtType, MechanismType, MechFontKeys } from "@/battle/BattleConst";
import type { HurtRecord } from "@/battle/map/commands";
import { NumberLabel } from "@/engine/components/NumberLabel";
import { node, type Prefab, prefab, use } from "@/engine/layout";
import { onInk } from "@/foundation/kit/colors";

const { MS, ZJ, BJ, JY, FJ, SB } = MechFontKeys;

/**
 * `words` maps a key letter to the word drawn in its place, so texts can stay short codes such as
 * a letter followed by digits.
 */
const label = (name: string, size: number, color: string, words: Record<string, string> = {}) =>
  prefab(() => node(name, {}, use(NumberLabel, { size, color, words, text: "0" })));

const normal = label("label_normal_hurt", 30, "#FFFFFF");
const crit = label("label_crit_hurt", 36, "#FFC24A", { [BJ]: "暴击", [FJ]: "反击" });
const real = label("label_real_hurt", 32, "#E3B8FF", { [ZJ]: "追击" });
const shield = label("label_sheild_hurt", 26, "#9ADAF8");
const recover = label("label_recover", 28, onInk.gain);
const mech = label("label_mech", 28, "#FFE39A", { [MS]: "无敌", [JY]: "免疫", [SB]: "闪避" });

/** The label of each kind of number, and how many pixels it rises. */
export const FLOAT_LOOKS: Record<FloatType, { label: Prefab; rise: number }> = {
  [FloatType.Normal]: { label: normal, rise: 60 },
  [FloatType.Crit]: { label: crit, rise: 80 },
  [FloatType.StrikeBack]: { label: crit, rise: 80 },
  [FloatType.Real]: { label: real, rise: 80 },
  [FloatType.Addition]: { label: real, rise: 80 },
  [FloatType.Sheild]: { label: shield, rise: 50 },
  [FloatType.Recover]: { label: recover, rise: 50 },
  [FloatType.Mech]: { label: mech, rise: 50 },
};

type Float = [type: FloatType, text: string];

/** What a hurt shows; damage below `least` shows nothing. */
export function floatsOfHurt(hurt: HurtRecord, least: number): Float[] {
  // The three words come first and stand alone: such a hurt shows no number, and the limit `least`
  // does not silence them.
  if (hurt.invin) return [[FloatType.Mech, MS]];
  if (hurt.mecha & MechanismType.JY) return [[FloatType.Mech, JY]];
  if (hurt.mecha & MechanismType.MISS) return [[FloatType.Mech, SB]];
  // Zero has its own check because it would pass a `least` of 0. A hurt that is left out here
  // takes its shield number with it.
  if (hurt.val === 0 || hurt.val < least) return [];
  return hurt.shieldVal ? [damage(hurt), [FloatType.Sheild, String(hurt.shieldVal)]] : [damage(hurt)];
}

function damage({ val, mecha, dfrom, dtype }: HurtRecord): Float {
  // The first match wins, so a critical blow that strikes back looks like a critical one, and
  // `dtype` counts only when nothing above applied.
  if (mecha & MechanismType.CRIT) return [FloatType.Crit, BJ + val];
  if (dfrom === HurtFromType.STRIKE_BACK) return [FloatType.StrikeBack, FJ + val];
  if (dfrom === HurtFromType.ADDITION) return [FloatType.Addition, ZJ + val];
  return [dtype === HurtType.REAL ? FloatType.Real : FloatType.Normal, String(val)];
}

/** Two texts as one: "C40" and "C2" make "C42". Nothing when their words differ. */
export function sumOf(first: string, second: string): string | undefined {
  // Only the digits at the end are cut off: "C40" leaves "C", a plain "40" leaves an empty word,
  // and a word alone stays whole.
  const word = first.replace(/\d+$/, "");
  if (word !== second.replace(/\d+$/, "")) return undefined;
  // Two words without numbers add up to 0, which `||` turns into nothing, so the word is not
  // followed by a stray 0.
  return word + (Number(first.slice(word.length)) + Number(second.slice(word.length)) || "");
}
