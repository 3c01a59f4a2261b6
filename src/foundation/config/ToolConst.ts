/** Arms of a general; slots and tabs count from 0, so theirs is the value less one. */
export enum GeneralFightType {
  SHIELD = 1,
  SWORD = 2,
  BOW = 3,
  FAN = 4,
}

/** All four, in the order of slots and tabs. */
export const FIGHT_TYPES: readonly number[] = [1, 2, 3, 4];

/** Quality codes as the design tables have them. */
export enum GeneralQuality {
  WHILE = 1,
  GREEN = 2,
  BLUE = 3,
  PURPLE = 4,
  ORANGE = 5,
  RED = 8,
}
