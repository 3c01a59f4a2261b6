import type { SkillRow } from "@/foundation/service/rows";
import { StringUtils } from "./StringUtils";

// What skills and buffs say of themselves. Numbers with a set flag are in hundredths of a percent.

/** The description of a skill or buff with the numbers of one level. */
export function skillText({ desc, descTag = [] }: SkillRow, values: readonly number[]) {
  const shown = values.slice(0, descTag.length).map((value, place) => (descTag[place] ? value / 100 : value));
  return StringUtils.format(desc, ...shown);
}
