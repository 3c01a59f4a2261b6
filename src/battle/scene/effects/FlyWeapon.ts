import type { Point } from "@/engine/geometry";
import type { Node } from "@/engine/Node";
import { tween } from "@/engine/tween";
import { MapConst } from "../../map/MapConst";
import { MapUtil } from "../../map/MapUtil";
import { battleMisc } from "../../map/rows";
import type { Effect } from "./Effect";

/** One projectile. It flies straight to where its aim stood when it left. */
export class FlyWeapon {
  /** Flights last this much of their time: 0.5 at double pace. */
  static timeScale = 1;

  private readonly seconds: number;

  /** Speed in pixels a second; without one, that of all bullets. */
  constructor(
    private readonly effect: Effect,
    start: Point,
    private readonly end: Point,
    speed?: number,
  ) {
    const angle = MapUtil.getAngle(start, end);
    const { x, y } = MapUtil.getForwardPos(start, angle);
    effect.node.position = { x, y };
    effect.node.angle = angle;
    const pixels = speed || battleMisc().bullet_fly_speed * MapConst.GRID_HEIGHT;
    this.seconds = (MapUtil.getDist(x, y, end.x, end.y) / pixels) * FlyWeapon.timeScale;
  }

  /** Flies over the layer, with its sprites moving or not, and calls `land` at the end. */
  fly(layer: Node, animated: boolean, land: () => void) {
    this.effect.enabled = animated;
    this.effect.play(layer);
    tween(this.effect.node).to(this.seconds, this.end).call(land).start();
  }
}
