/*
 * Sample data for one skill of type `SKILL_2`, at star 0.
 */
import { SkillType } from "@/generals/SkillType";

export default { skillId: "TP1002", skillType: SkillType.SKILL_2, gen: 201001, star: 0 };
