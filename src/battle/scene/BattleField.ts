import { BattleType } from "../BattleType";
import type { Building } from "../map/Building";
import type { Fight } from "../map/Fight";
import type { FightObject } from "../map/FightObject";
import { FightSide } from "../map/GameObjConst";
import type { General } from "../map/General";
import { MapGrid } from "../map/MapGrid";
import type { Soldier } from "../map/Soldier";
import { AreaQueries } from "./areas/AreaQueries";
import { BattleEffectManager } from "./effects/BattleEffectManager";
import { FightTimers } from "./FightTimers";
import { BattleFloatTipsLayer } from "./floats/BattleFloatTipsLayer";

/** Who takes part in the fight, by fid, in the order in which they came. */
export class BattleField implements Fight<FightObject> {
  battleType = BattleType.PvEUnify;

  /** Everybody. */
  readonly fightObjs = new Map<number, FightObject>();
  readonly atkGenerals = new Map<number, General>();
  readonly defGenerals = new Map<number, General>();
  /** All soldiers, whatever their side. */
  readonly atkSoldiers = new Map<number, Soldier>();
  /** All buildings. */
  readonly builidings = new Map<number, Building>();
  /** The base camp and the towers. */
  readonly defBuildings = new Map<number, Building>();
  /** Walls and outer buildings. */
  readonly walls = new Map<number, Building>();

  /** Which tiles they occupy. */
  readonly grid = new MapGrid();
  /** Whom an area touches. */
  readonly areas = new AreaQueries(this);
  /** The timers of skills; they end with the fight. */
  readonly timers = new FightTimers();

  /** Whether the player defends, and only watches. */
  get isDefenceWar() {
    return this.battleType === BattleType.DefensePavilion;
  }

  /** What shows the blows. */
  get effects() {
    return BattleEffectManager.ins;
  }

  /** What shows their numbers. */
  get numbers() {
    return BattleFloatTipsLayer.ins;
  }

  /** The fighter with this id. */
  getObjByFid(fid: number) {
    return this.fightObjs.get(fid);
  }

  /** The generals of a side. */
  generalsOf(side: FightSide) {
    return side === FightSide.SideAttack ? this.atkGenerals : this.defGenerals;
  }

  /** Forgets everybody. */
  clear() {
    const units = [this.atkGenerals, this.defGenerals, this.atkSoldiers];
    const buildings = [this.builidings, this.defBuildings, this.walls];
    for (const kept of [this.fightObjs, ...units, ...buildings, this.grid, this.timers]) kept.clear();
  }
}
