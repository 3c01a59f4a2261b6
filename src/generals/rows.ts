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
}

/** Row of `info_general_res`: a general's pictures. */
export interface GeneralResRow {
  head: string;
  /** The whole figure. */
  card: string;
  /** Skeleton of the figure; not every general has one. */
  anima?: string;
}

/** Row of `info_general_star`: fragments to the next star by quality; none at the highest. */
export interface GeneralStarRow {
  upStarCost_4?: number;
  upStarCost_5?: number;
  upStarCost_8?: number;
}
