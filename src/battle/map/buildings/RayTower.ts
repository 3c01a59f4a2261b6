import type { FightObject } from "../FightObject";
import { Defence } from "./Defence";

/** A tower whose attack is a line from its top to the target. */
export class RayTower extends Defence {
  protected override send(ray: string, target: FightObject, land: () => void) {
    this.effects?.line2TargetOnce(this, target, ray, this.muzzle, land);
  }
}
