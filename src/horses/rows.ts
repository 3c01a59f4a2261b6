/** Item id → amount; a price of the horses has one entry. */
export type Cost = Record<string, number>;

/** Row of `info_horse`. */
export interface HorseRow {
  name: string;
  quality: number;
  /** Picture of the horse. */
  icon: string;
  /** The item that stands for it. */
  itemId: number;
  /** Keys of `info_horse_skill`. */
  skillList: string[];
  /** What they do, with a "%s" for each of their values. */
  skillDesc: string;
}

/** Row of `info_horse_quality`. */
export interface HorseQualityRow {
  /** Feed for the next level, for each level that the horse has. */
  costGrowth: number;
  /** Feed for a release, besides what its levels give back. */
  breakAmount: number;
  /** Feed for one period on patrol. */
  hookIncome: number;
  /** Price of taming. */
  pickCost: Cost;
  /** Chances on the catch ground, in hundredths of a percent. */
  normalPickWeight: number;
  premiumPickWeight: number;
  /** Frames of a passive skill and of a horse on offer. */
  skillQuaBg: string;
  catchQuaBg: string;
}

/** Row 1 of `info_horse_misc`. */
export interface HorseMiscRow {
  /** Slots of the bag at first and at most, and the price of the n-th bought one. */
  initSlotCnt: number;
  maxSlotCnt: number;
  extraSlotCost: Record<string, Cost>;
  maxLv: number;
  /** The feed that a horse's next level costs. */
  upGradeCostItemId: number;
  /** Passive skills that a horse can have. */
  maxHorseSkills: number;
  /** The horse's level → that of its battle skill. */
  lvSkillLvMap: Record<string, number>;
  /** Seconds of one period on patrol, and the item that it earns. */
  hookIncomeRate: number;
  hookRewardItemId: number;
  /** Places on patrol for everybody, and with the month card. */
  initOnHookSlot: number;
  yuekaOnHookSlot: number;
  /** What comes on top whenever so much feed has been collected. */
  hookIncomeExtra: [feed: number, reward: Cost];
  maxFreeRefresh: number;
  refreshCost: Cost;
  /** Paid refreshes after which the holder of the lifetime card is sure of an orange horse. */
  safeTriggerTimes: number;
}

/** Row of `info_horse_skill`: a battle skill. */
export interface HorseSkillRow {
  /** For each value: 1 when it is shown as it is, else it counts hundredths. */
  convert: number[];
  /** Level → the values. */
  lvPropMapArr: Record<string, number[]>;
}

/** Row of `info_horse_buff`: a passive skill. */
export interface HorseBuffRow {
  name: string;
  icon: string;
  sort: number;
}
