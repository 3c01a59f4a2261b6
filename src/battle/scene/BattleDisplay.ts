import type { FightType } from "../map/GameObjConst";
import type { TilePos, WireTile } from "../map/MapConst";
import type { FightGeneralRecord, FightSoldierRecord } from "../protocol";

/** A unit that the deploy bar hands out, with its preset tile for a drop-all. */
export type DropItem = (FightGeneralRecord | FightSoldierRecord) & { dropPos?: WireTile };

/** What the map asks of the heads-up display, and what it tells it. */
export interface BattleDisplay {
  /** The kind of the selected slot. */
  getCurDropType(): FightType | undefined;
  /** The next unit of the selected slot; with `moveOn`, of the next slot when this one is used up. */
  getCurDropItem(moveOn: boolean): DropItem | undefined;
  /** The rest of the selected soldier slot, each with its preset tile. */
  getSoldiers(): { centerTile: TilePos; soldier: DropItem }[];
  /** One unit of the selected slot is on the map. */
  onDropItemFinish(moveOn: boolean): void;

  onGeneralHpUpdate(gid: number, hp: number, hpMax: number): void;
  onGeneralEnergyUpdate(gid: number, energy: number, energyMax: number): void;
  onGeneralPerformSkill(gid: number): void;
  onGeneralDie(gid: number): void;
  /** The estimate of the result: percent, stars, and a flag for each star. */
  onFightResultUpdate(percent: number, stars: number, flags: number[]): void;
  onBattleFullVectory(): void;
}
