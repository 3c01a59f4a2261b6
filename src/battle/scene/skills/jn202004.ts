import { FrontSkill } from "./FrontSkill";

/** 剑舞金蛇: after a second's charge, a golden blade winds towards the target. */
export class jn202004 extends FrontSkill {}
