/** What the collection atlas collects. */
export enum AtlasType {
  GENERAL = 1,
  TREASURE = 2,
  SEAL = 3,
  HORSE = 4,
}
