/** Row of `info_treasure`. */
export interface TreasureRow {
  /** The fight type whose generals it strengthens. */
  type: number;
  quality: number;
  fragmentId: number;
  name: string;
  icon: string;
  /** Key of `info_treasure_attr` → value without stars. */
  specialAttr: Record<string, number>;
}

/** Row of `info_treasure_qulity`. */
export interface TreasureQualityRow {
  composeCost: number;
  maxStar: number;
  /** Star → fragments that lead to the next one. */
  upStarCost: Record<string, number>;
  /** Star → percent points that leaving it adds. */
  spAttrUpRate: Record<string, number>;
  /** The item that turns into any fragment of this quality; red ones have none. */
  convertItem?: number;
}

/** Row 1 of `info_treasure_sundry`. */
export interface SundryRow {
  /** The appraisal stone. */
  recruitItem: number;
  /** Within so many appraisals a good fragment is certain. */
  superRecruitCount: number;
  attrSort: string[];
}

/** Row 1 of `info_treasure_recruit`. */
export interface AppraisalRow {
  /** Quality → the fragments of the certain appraisal. */
  superRecruit: Record<string, number[]>;
  qualityWeight: [weight: number, quality: number][];
  /** Fragments that one appraisal brings. */
  amount: number;
}
