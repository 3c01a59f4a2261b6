/** Row 1 of `info_talent_misc`. */
export interface TalentMiscRow {
  /** The item that each draw costs. */
  actTalentCost: number;
  /** The highest layer, and the highest potential. */
  maxLv: number;
  maxScore: number;
  /** Place of an attribute, from 1 → the level of a talent that opens it. */
  propSlotOpen: Record<string, number>;
  /** Talents in one draw → the layer that allows so many. */
  selectOpenCnt: Record<string, number>;
  /** `amount` of this item raise the potential by `score`. */
  upScoreCost: { itemId: number; amount: number; score: number };
}

/** Row of `info_talent_infomation`. */
export interface TalentRow {
  name: string;
  /** Frame of the talents' atlas. */
  icon: string;
  fightType: number;
  /** Its slot among the three of the fight type, from 1. */
  index: number;
}

/** Row of `info_talent_props`. */
export interface TalentPropRow {
  sort: number;
  useFightType: number[];
}

/** Row of `info_talent_suit_skill`: one level of the skill that three talents give together. */
export interface SuitSkillRow {
  name: string;
  /** The lowest quality among the three. */
  activeQuality: number;
  /** Fight type → key of `info_buff_desc` → its values; the last is in hundredths for each level of the talents. */
  buffArgs: Record<string, Record<string, { args: number[] }>>;
}

/** Row of `info_talent_quality_1` to `_4`: the chance of each quality in ten-thousandths. */
export type TalentOddsRow = Partial<Record<`weight${number}`, number>>;
