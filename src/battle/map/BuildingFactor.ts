import { BASECAMP_ID, WALL_ID } from "@/military/MilitaryConst";
import { Building } from "./Building";
import { BaseCamp } from "./buildings/BaseCamp";
import { BowTower } from "./buildings/BowTower";
import { FireTower } from "./buildings/FireTower";
import { IceTower } from "./buildings/IceTower";
import { TaoistTower } from "./buildings/TaoistTower";
import { ThunderTower } from "./buildings/ThunderTower";
import { Turret } from "./buildings/Turret";
import { Wall } from "./Wall";

const classes: Record<number, typeof Building> = {
  [WALL_ID]: Wall,
  [BASECAMP_ID]: BaseCamp,
  1002: BowTower,
  1003: Turret,
  1004: IceTower,
  1005: FireTower,
  1006: ThunderTower,
  1007: TaoistTower,
};

/** Chooses the class that shows a building. */
export class BuildingFactor {
  /** The class of a template; the outer gate and walls are plain buildings. */
  static getBuilidngClass(tmpId: number): typeof Building {
    return classes[tmpId] ?? Building;
  }
}
