/** Whose general a view shows. */
export enum GeneralInfoType {
  /** One of the player's team. */
  ZR = 1,
  /** One that stands alone: a preview, or another player's. */
  WJ = 2,
}
