import type { SkillRow } from "@/foundation/service/rows";

/** Level → the numbers of a skill's description at that level. */
export type SkillArgs = Record<string, number[]>;

/** Row of `info_generals`. */
export interface GeneralRow {
  name: string;
  quality: number;
  /** 1 魏, 2 蜀, 3 吴, 4 群. */
  home: number;
  /** One of `GeneralFightType`. */
  fightType: number;
  /** Item id of the fragments that raise its stars. */
  fragment: number;
  /** 1 for those that can be collected: roster and atlas list them. */
  isAtlas?: number;
  /** Key of `info_skill`. */
  skill: string;
  skillArgs: SkillArgs;
  /** Keys of `info_buff_desc`: what the first stars unlock. */
  buff1?: string;
  buff2?: string;
  buff3?: string;
  buffArgs1?: SkillArgs;
  buffArgs2?: SkillArgs;
  buffArgs3?: SkillArgs;
}

/** Row of `info_general_res`: a general's pictures. */
export interface GeneralResRow {
  head: string;
  /** The whole figure. */
  card: string;
  /** Skeleton of the figure; not every general has one. */
  anima?: string;
}

/** Row of `info_general_misc`. */
export interface GeneralMiscRow {
  maxStar: number;
  /** The fragment that stands in for any general's. */
  superFragmentId: number;
  /** Qualities that may be raised with it. */
  fragmentConvert: number[];
  /** Fragments that a general is worth. */
  fragmentNum: number;
}

/** Row of `info_general_star`. */
export interface GeneralStarRow {
  /** Fragments to the next star by quality; none at the highest. */
  upStarCost_4?: number;
  upStarCost_5?: number;
  upStarCost_8?: number;
  skillLevel: number;
  /** 0 while the buff is locked. */
  buffLevel1: number;
  buffLevel2: number;
  buffLevel3: number;
}

/** Row of `info_skill` or `info_buff_desc`. */
export interface SkillIconRow extends SkillRow {
  icon?: string;
}

/** Row of `info_att_buff`: an attribute of a general. */
export interface AttributeRow {
  name: string;
  desc: string;
  color: string;
  /** Its name in a record of attributes. */
  serverName: string;
  /** 1 base, 2 combat, 3 resistance, 4 special. */
  type: number;
}

/** Row of `info_general_head`: a frame for a general's head. */
export interface HeadFrameRow {
  /** Whose it is; everybody's when absent. */
  fightType?: number;
  desc: string;
  icon: string;
  /** How it is earned, in words. */
  gain_src: string;
  unlock?: { star: number };
}

/** Row of `info_general_team_buff`: what so many generals of one camp bring the team. */
export interface TeamBuffRow {
  homeCond: number;
  homeCondNum: number;
  /** Key of `info_buff_desc` → the numbers of its description. */
  buff: Record<string, number[]>;
}

/** Generals of one camp from which its bonus holds. */
export const CAMP_BONUS_FROM = 3;
