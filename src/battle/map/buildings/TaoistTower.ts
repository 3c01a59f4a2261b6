import { Defence } from "./Defence";

/** The Taoist's pagoda, which sends charms from its upper floor. */
export class TaoistTower extends Defence {
  protected override muzzle = { x: 0, y: 40 };
}
