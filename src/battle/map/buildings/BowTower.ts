import { Defence } from "./Defence";

/** The archers' tower, which shoots from its window. */
export class BowTower extends Defence {
  protected override muzzle = { x: 0, y: 16 };
}
