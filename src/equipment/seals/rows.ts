/** One attribute: its key in `info_buff_desc` → its value. */
export type Bonus = Record<string, number>;

/** Row of `info_print`: a seal. */
export interface PrintRow {
  name: string;
  icon: string;
  /** Nothing for the seal that everybody begins with. */
  unlockCost?: Record<string, number>;
  /** Step → what this seal alone gives. */
  specialAttr?: Record<string, Bonus[]>;
}

/** Row of `info_print_qulity`: a step. */
export interface StepRow {
  maxLevel: number;
  /** What leads to the next step; nothing at the last one. */
  upstepCost?: number;
}

/** Row of `info_print_prop`: what a step gives, whichever seal is in use. */
export interface StepPropRow {
  /** Gain of each base attribute for one level. */
  baseAttr: number[];
  specialAttr: Bonus[];
}

/** Row 1 of `info_print_misc`. */
export interface PrintMiscRow {
  initJiangyin: number;
  maxStep: number;
  /** The items that pay for levels and for steps. */
  upgradeItem: number;
  upstepItem: number;
  baseAttrName: string[];
  baseAttrVal: number[];
}
