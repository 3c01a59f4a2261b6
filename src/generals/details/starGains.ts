import { getNumberSimplify } from "@/foundation/text/NumberText";
import { GeneralTables } from "../GeneralTables";
import type { GeneralRecord } from "../protocol";
import { skillLevel, skillsOf } from "../skills";
import { skillRowOf } from "./SkillItem";

/** Something that a new star has raised. */
export interface StarGain {
  name: string;
  before: string;
  after: string;
}

/** What has grown from one record of a general to the next: its force, and the skills that rose or were unlocked. */
export function starGains(before: GeneralRecord, after: GeneralRecord): StarGain[] {
  const row = GeneralTables.getGenTable(after.gTmpId);
  const force = ({ force }: GeneralRecord) => (force.length ? getNumberSimplify(force) : "");
  const skills = (row ? skillsOf(row) : []).map(({ skillId, skillType }) => {
    const [old, now] = [before, after].map(({ star }) =>
      skillLevel(skillType, GeneralTables.getGeneralStarTable(star)),
    );
    return {
      name: skillRowOf(skillId, skillType)?.name ?? "",
      before: old ? `Lv.${old}` : "未解锁",
      after: now ? `Lv.${now}` : "未解锁",
    };
  });
  return [{ name: "武将战力", before: force(before), after: force(after) }, ...skills].filter(
    (gain) => gain.before !== gain.after,
  );
}
