import { FrontSkill } from "./FrontSkill";

/** 疾驰飞箭: one curtain of arrows towards the target. */
export class jn203003 extends FrontSkill {}
