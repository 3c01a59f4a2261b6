/** What a cell of the forge holds: a general, or one of the three kinds of magicals. */
export enum BoxItemType {
  GEN = 0,
  /** A weapon. */
  ACK = 1,
  /** Armour. */
  DEF = 2,
  /** A rune. */
  DEC = 3,
  /** A seal. */
  PRINT = 4,
  /** A horse. */
  MOUNT = 5,
}

/** Weapon, armour and rune, in the order in which they are worn. */
export const MAGICAL_KINDS = [BoxItemType.ACK, BoxItemType.DEF, BoxItemType.DEC];
