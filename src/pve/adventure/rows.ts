/** Row 1 of `info_adventure_misc`. */
export interface AdventureRow {
  /** Stamina comes back up to this, a point every `recoverIntvl` seconds. */
  maxEnergy: number;
  recoverIntvl: number;
  /** Lord rank from which the player may travel ten times at once. */
  tenLevel: number;
  /** The item that stands for stamina. */
  energyItemId: number;
  /** The pill that restores stamina, and by how much. */
  recvEnergyItemId: number;
  recvNum: number;
}

/** Row of `info_adventure_place`. */
export interface PlaceRow {
  /** Its name. */
  desc: string;
  /** Who is met there, and the top prize that he gives. */
  generalId: number;
  jackpotItemId: number;
  /** What is said at an ordinary find, and at the top prize. */
  normalDesc: string;
  specialDesc: string;
  /** What may be found, one item a map. */
  showRewardList: Record<string, number>[];
}
