/** Tabs of the generals' screen. */
export enum GeneralTap {
  Team = 0,
  /** The horses. */
  Bag = 1,
}
