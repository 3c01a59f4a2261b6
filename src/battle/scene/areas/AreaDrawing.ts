import { MapUtil } from "@/battle/map/MapUtil";
import { Graphics } from "@/engine/components/Graphics";
import type { Point } from "@/engine/geometry";

/** Draws the areas of skills in red over the map, for developers; nothing is ever wiped. */
export class AreaDrawing extends Graphics {
  /** The outline through these corners. */
  drawRect(a: Point, b: Point, c: Point, d: Point) {
    this.drawLine(a, b, c, d, a);
  }

  /** A circle. */
  drawCircle({ x, y }: Point, radius: number) {
    this.circle(x, y, radius).red();
  }

  /** A line from point to point. */
  drawLine(first: Point, ...others: Point[]) {
    this.moveTo(first.x, first.y);
    for (const { x, y } of others) this.lineTo(x, y);
    this.red();
  }

  /** A small ring around a point. */
  drawDot(point: Point) {
    this.drawCircle(point, 5);
  }

  /** The sector that runs clockwise from one angle to another, in degrees. */
  drawSector(centre: Point, radius: number, start: number, end: number) {
    this.arc(centre.x, centre.y, radius, end, start).red();
    this.drawLine(
      MapUtil.getForwardPos(centre, start, radius),
      centre,
      MapUtil.getForwardPos(centre, end, radius),
    );
  }

  private red() {
    this.stroke(5, "#FF0000");
  }
}
