/** A level of a tactic. */
export interface TacticLevelRow {
  /** Fragments that lead to the next level. */
  cost: number;
  /** 0 while the tactic is not active. */
  skillGrade: number;
  /** Attribute → what reaching this level adds. */
  props: Record<string, number[]>;
}

/** Row of `info_zhanfa_zhanfa`. */
export interface ZhanfaRow {
  fightType: number;
  name: string;
  icon: string;
  quality: number;
  fragItemId: number;
  maxGrade: number;
  upGradeInfo: Record<string, TacticLevelRow>;
  /** Skill grade → key of `info_buff_desc` → the numbers of its text. */
  skillArgs: Record<string, Record<string, number[]>>;
}

/** Row of `info_zhanfa_suit`; each column goes by fight type. */
export interface SuitRow {
  condition: Record<string, number>;
  desc: Record<string, string>;
}

/** Row 1 of `info_zhanfa_misc`. */
export interface ZhanfaMiscRow {
  /** Item → amount for one research. */
  drawCost: Record<string, number>;
  /** Its first key: within so many researches a red tactic is certain. */
  guaranteeRule: Record<string, [weight: number, quality: number][]>;
  qualityWeight: [weight: number, quality: number][];
}
