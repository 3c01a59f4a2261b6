/*
 * Turns a magical into label lines that a card can show, one function for its values and one for
 * its skills. Both return two lines whatever the data holds, filling gaps with 0 or a placeholder.
 */
import { attrName, attrValueText } from "@/foundation/text/attrText";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import type { LabelLine } from "../cells/BoxLabelItem";
import { parseNumbers } from "../draws/parseRecord";
import type { MagicalInfo } from "../protocol";

const VALUES = { attack: "攻击", hp: "血量" };
const SKILL_PLACES = [0, 1];
const NO_SKILL: LabelLine = { name: "无", num: "———", color: "#797769", isUnLine: true };

/** Attack and life of a magical; with a rival, how they differ from that one's. */
export function valueLines(magical: MagicalInfo, rival?: MagicalInfo): LabelLine[] {
  const [own, others] = [parseNumbers(magical.extra), rival && parseNumbers(rival.extra)];
  // A missing value counts as 0. Attack 500 against a rival's 420 gives a difference of 80;
  // without a rival the difference stays undefined.
  return Object.entries(VALUES).map(([key, name]) => ({
    name,
    num: getNumberSimplify(own[key] ?? 0),
    arrawNum: others && (own[key] ?? 0) - (others[key] ?? 0),
    isMa: true,
  }));
}

/** Its two places for skills. */
export function skillLines({ isSkills }: MagicalInfo): LabelLine[] {
  return SKILL_PLACES.map((place) => {
    const skill = isSkills[place];
    // Empty places share this one object, so callers must not alter it.
    if (!skill) return NO_SKILL;
    return {
      name: attrName(skill.id),
      num: attrValueText(skill.id, skill.args[0], ""),
      color: "#00ff00",
      isMa: true,
    };
  });
}
