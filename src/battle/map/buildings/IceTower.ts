import { Defence } from "./Defence";

/** The ice well, which throws shards off its tallest crystal. */
export class IceTower extends Defence {
  protected override muzzle = { x: 8, y: 44 };
}
