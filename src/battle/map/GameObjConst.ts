/** Kinds of fighters, by the battle server's codes. */
export enum FightType {
  General = 1,
  Solder = 2,
  Building = 3,
}

/** The two sides, by the battle server's codes. */
export enum FightSide {
  SideAttack = 1,
  SideDefence = 2,
}

/** Values of `buildingType` in `info_building`. */
export enum BuildingType {
  BaseCamp = 0,
  Tower = 1,
  Wall = 2,
  OuterGate = 3,
  OuterMiddleWall = 4,
  OuterBoundaryWall = 5,
}

/** Shapes of a piece of wall: where it lies in its run. */
export enum WallType {
  Single = 1,
  LeftEnd,
  RightEnd,
  LeftTopEnd,
  RightTopEnd,
  BottomEnd,
  LeftBottomEnd,
  RightBottomEnd,
}

/** What an object is in the defence editor. */
export enum EditorObjectType {
  Building = 1,
  General = 2,
}

/** A general in tiles. */
export const GENERAL_SIZE = { width: 4, height: 4 } as const;

/** A soldier in tiles. */
export const SOLDIER_SIZE = { width: 2, height: 2 } as const;

/** Templates above this stand outside the camp: the outer gate and its walls. */
export const OuterBuildingMinTid = 9000;

/** Building ids from this on stand outside the camp. */
export const OuterBuildingMinBid = 100000;
