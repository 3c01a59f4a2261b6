/** Number from 1 → price. */
type Prices = Record<string, Record<string, number>>;

/** Row 1 of `info_mine_misc`. */
export interface MineRow {
  /** Miners that every player has. */
  baseMinerNum: number;
  maxEnergy: number;
  /** Energies up to which each step of efficiency holds, from the highest down. */
  energyRatio: number[];
  /** Power of one rested miner at home, and of one who robs. */
  ownerPower: number;
  normalPower: number;
  /** The least speed at which a contested point moves. */
  minEnergy: number;
  /** Hours of the day at which the public points are renewed. */
  refreshTime: number[];
  refreshMineCost: Prices;
  /** Seconds between two refreshes of the rob list, and the hour at which it is renewed by itself. */
  matchRefreshTime: number;
  robAutoRefresh: number;
  unlockMinerCost: Prices;
  /** Without it no exclusive point is for sale. */
  unlockProCost?: Prices;
}

/** Row of `info_collection`: a resource at a level. */
export interface PointRow {
  name: string;
  lv: number;
  icon: string;
  smallIcon: string;
  /** The most miners that one side may send. */
  dispatchMiner: number;
  /** The work that it takes. */
  total: number;
  rewardTotal: Record<string, number>;
}
