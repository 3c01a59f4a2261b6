import { UrlConfig } from "@/foundation/text/UrlConfig";
import { Building } from "./Building";
import type { NearWalls } from "./MapGrid";
import { wallPicture } from "./pictures";

const ALONE: NearWalls = [0, 0, 0, 0];

/** A piece of the defender's wall, which joins its neighbours. */
export class Wall extends Building {
  private near = ALONE;

  /** Joins the walls around it. */
  nearJoin(flags: readonly number[]) {
    this.near = [...flags];
    this.setWallRes();
  }

  /** One neighbour has come (1) or gone (0): 0 above, 1 below, 2 left, 3 right. */
  nearSingleUpdate(direction: number, present: number) {
    this.nearJoin(this.near.map((flag, side) => (side === direction ? present : flag)));
  }

  /** Lifted in the editor it stands alone; put down, it joins these walls. */
  updateResWithSelect(selected: boolean, flags: readonly number[] = ALONE) {
    this.nearJoin(selected ? ALONE : flags);
  }

  protected override initBuildingRes() {
    this.setWallRes();
  }

  protected override get idLabel() {
    return `(${this._fid})`;
  }

  protected override get barHeight() {
    return this._size.height / 2 - 5;
  }

  protected override get ruin() {
    return UrlConfig.WALL_DESTROY_PATH;
  }

  private setWallRes() {
    if (!this._isDie) this.spBuilding.picture = wallPicture(this._grade, this.near);
  }
}
