import { RayTower } from "./RayTower";

/** The bowl of fire, whose flame licks at its target. */
export class FireTower extends RayTower {
  protected override muzzle = { x: 0, y: 28 };
}
