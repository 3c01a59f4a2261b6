import { RayTower } from "./RayTower";

/** The stele from whose tip the lightning leaps. */
export class ThunderTower extends RayTower {
  protected override muzzle = { x: 0, y: 58 };
}
