import type { BaseSkill } from "./BaseSkill";
import { jn201001 } from "./jn201001";
import { jn201008 } from "./jn201008";
import { jn202003 } from "./jn202003";
import { jn202004 } from "./jn202004";
import { jn202008 } from "./jn202008";
import { jn202009 } from "./jn202009";
import { jn202012 } from "./jn202012";
import { jn203001 } from "./jn203001";
import { jn203003 } from "./jn203003";
import { jn203004 } from "./jn203004";
import { jn203007 } from "./jn203007";
import { jn203010 } from "./jn203010";
import { jn203012 } from "./jn203012";

/** The skills that need more than their row and `BaseSkill` show. */
export const SkillClassMap: Record<string, typeof BaseSkill | undefined> = {
  jn201001,
  jn201008,
  jn202003,
  jn202004,
  jn202008,
  jn202009,
  jn202012,
  jn203001,
  jn203003,
  jn203004,
  jn203007,
  jn203010,
  jn203012,
};
