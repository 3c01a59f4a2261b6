/** Pages of the bag. */
export enum BagPage {
  /** What the player holds. */
  HELD = 1,
  /** What can be composed. */
  COMPOSE = 2,
}

/** A tab of the bag. */
export interface BagTap {
  type: BagPage;
  name: string;
}
