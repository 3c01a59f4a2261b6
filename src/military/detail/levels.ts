import type { Rewards } from "@/foundation/text/MapTools";
import { BuildingPto } from "../BuildingPto";
import { MilitaryShowType, UnlockState } from "../MilitaryConst";
import type { Bonuses, ByLevel } from "../rows";
import { SoldierPto } from "../SoldierPto";

/** What the lists of rewards and of bonuses by level are opened with. */
export interface LevelsParams {
  showType: MilitaryShowType;
  id: number;
}

/** What a building and a kind of soldiers have alike. */
export interface Levels {
  name: string;
  /** 0 while it is locked. */
  grade: number;
  bonuses: ByLevel<Bonuses>;
  /** Level → its reward. */
  rewards: Record<string, Rewards>;
  claimed: number[];
}

/** The levels of a building or of a kind of soldiers, and how far the player has come on them. */
export function levelsOf(type: MilitaryShowType, id: number): Levels {
  if (type === MilitaryShowType.Building) {
    const { name = "", cmderProps = {}, achievement = {} } = BuildingPto.getTable(id) ?? {};
    const record = BuildingPto.recordOrLocked(id);
    const grade = BuildingPto.isUnlocked(record) ? record.grade : 0;
    return { name, grade, bonuses: cmderProps, rewards: achievement, claimed: record.achRec };
  }
  const { name = "", buff = {} } = SoldierPto.getSoldierTable(id) ?? {};
  const { unlockState, grade, levelReward } = SoldierPto.recordOrLocked(id);
  return {
    name,
    grade: unlockState === UnlockState.Unlocked ? grade : 0,
    bonuses: buff,
    rewards: SoldierPto.getLevelRewards(id) ?? {},
    claimed: levelReward,
  };
}
