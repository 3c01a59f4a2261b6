import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow, wholeTable } from "@/foundation/service/tables";
import type { GeneralRecord } from "./protocol";
import type {
  AttributeRow,
  GeneralMiscRow,
  GeneralResRow,
  GeneralRow,
  GeneralStarRow,
  HeadFrameRow,
  SkillArgs,
  SkillIconRow,
  TeamBuffRow,
} from "./rows";
import { SkillType } from "./SkillType";
import { skillLevel, skillsOf } from "./skills";
import { starCost } from "./starCost";

/** The numbers of a general's skill, and the star that unlocks it: −1 for one that is never locked. */
export interface SkillInfo {
  buffArgs: SkillArgs;
  lockNum: number;
}

/** What the design tables say of generals. */
export class GeneralTables {
  private static skills: Map<string, SkillInfo> | undefined;

  /** A general's row. */
  static getGenTable(gTmpId: number): GeneralRow | undefined {
    return tableRow(TableConfig.INFO_GENERALS, gTmpId);
  }

  /** A general's pictures. */
  static getGenResTable(gTmpId: number): GeneralResRow | undefined {
    return tableRow(TableConfig.INFO_GENERALS_RES, gTmpId);
  }

  /** The templates of all generals that can be collected, ascending. */
  static get atlasGenerals(): number[] {
    const rows = Object.entries(wholeTable<GeneralRow>(TableConfig.INFO_GENERALS));
    return rows.flatMap(([id, { isAtlas }]) => (isAtlas ? [Number(id)] : []));
  }

  /** The constants of all generals. */
  static get genMiscTable(): GeneralMiscRow {
    return tableRow<GeneralMiscRow>(TableConfig.INFO_GENERAL_MISC, 1)!;
  }

  /** Name and description of a skill. */
  static getSkillTable(skillId: string): SkillIconRow | undefined {
    return tableRow(TableConfig.INFO_SKILL, skillId);
  }

  /** Name and description of a buff or an attribute. */
  static getBuffDescTabel(buffId: string): SkillIconRow | undefined {
    return tableRow(TableConfig.INFO_BUFF_DESC, buffId);
  }

  /** An attribute by its number. */
  static getBuffAttTabel(id: number | string): AttributeRow | undefined {
    return tableRow(TableConfig.INFO_BUFF_ATT, id);
  }

  /** An attribute by its name in the server's records. */
  static getBuffAttByName(name: string): AttributeRow | null {
    const rows = Object.values(wholeTable<AttributeRow>(TableConfig.INFO_BUFF_ATT));
    return rows.find(({ serverName }) => serverName === name) ?? null;
  }

  /** The attributes of one group. */
  static getBuffAttInfos(type: number): AttributeRow[] {
    return Object.values(wholeTable<AttributeRow>(TableConfig.INFO_BUFF_ATT)).filter(
      (row) => row.type === type,
    );
  }

  /** A frame for a general's head. */
  static getGeneralHeadTabel(id: number): HeadFrameRow | undefined {
    return tableRow(TableConfig.INFO_GENERAL_HEAD, id);
  }

  /** Skill levels at a star, and the cost of the next one. */
  static getGeneralStarTable(star: number): GeneralStarRow | undefined {
    return tableRow(TableConfig.INFO_GENERAL_STAR, star);
  }

  /** A camp's bonus. */
  static getTeamBuffTable(id: number): TeamBuffRow | undefined {
    return tableRow(TableConfig.INFO_GENERAL_TEAM_BUFF, id);
  }

  /** Fragments that the general's next star costs; infinite at the highest. */
  static getStarCost({ gTmpId, star }: Pick<GeneralRecord, "gTmpId" | "star">): number {
    return starCost(GeneralTables.getGenTable(gTmpId)?.quality ?? 0, GeneralTables.getGeneralStarTable(star));
  }

  /** A skill by the general's template id with the skill's id right behind it. */
  static getSkillInfo(key: string): SkillInfo | undefined {
    GeneralTables.skills ??= collectSkills();
    return GeneralTables.skills.get(key);
  }
}

function collectSkills() {
  const stars = Object.values(wholeTable<GeneralStarRow>(TableConfig.INFO_GENERAL_STAR));
  const skills = new Map<string, SkillInfo>();
  for (const [id, row] of Object.entries(wholeTable<GeneralRow>(TableConfig.INFO_GENERALS))) {
    for (const { skillId, skillType, buffArgs } of skillsOf(row)) {
      const lockNum =
        skillType === SkillType.SKILL_0 ? -1 : stars.findIndex((star) => skillLevel(skillType, star) > 0);
      skills.set(id + skillId, { buffArgs, lockNum });
    }
  }
  return skills;
}
