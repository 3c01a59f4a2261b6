/** Template of the wall pieces. */
export const WALL_ID = 1000;
/** Template of the base camp. */
export const BASECAMP_ID = 1001;

/** What a military screen or row shows. */
export enum MilitaryShowType {
  Building,
  Soldier,
}

/** Where the reward of a level stands. */
export enum ArchiveStatus {
  Lock,
  /** Reached and not claimed. */
  UnLock,
  Got,
}

/** Where a kind of soldiers stands. */
export enum UnlockState {
  Locked,
  /** The condition is met, and the player may unlock it. */
  Ready,
  Unlocked,
}

/** What a kind of soldiers waits for. */
export enum SoldierUnlockCond {
  minerNum = "minerNum",
  pvpWinCount = "pvpWinCount",
  defenceWar = "defenceWar",
  itemUse = "itemUse",
  trialMingjiang = "trialMingjiang",
  pve = "pve",
  lordLv = "lordLv",
}

/** Where the reward of `level` stands for something of this grade. */
export function archiveStatus(level: number, grade: number, claimed: readonly number[]): ArchiveStatus {
  if (claimed.includes(level)) return ArchiveStatus.Got;
  return grade >= level ? ArchiveStatus.UnLock : ArchiveStatus.Lock;
}

/** Whether one of these rewards by level is reached and not claimed. */
export function hasRewardWaiting(
  rewards: object | undefined,
  grade: number,
  claimed: readonly number[],
): boolean {
  return Object.keys(rewards ?? {}).some(
    (level) => archiveStatus(Number(level), grade, claimed) === ArchiveStatus.UnLock,
  );
}

/** What a building says while the base camp is below its `openCond`. */
export const buildingLockText = (openCond: number) => `中军大营${openCond}级解锁`;
