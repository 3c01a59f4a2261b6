import { FrontSkill } from "./FrontSkill";

/** 刚烈无匹: a fan of flames towards the target. */
export class jn202003 extends FrontSkill {}
