/*
 * Strokes one circle of radius 46 three times, from wide and faint to narrow and opaque, so the
 * brightest line lies on top.
 */
import { Graphics } from "@/engine/components/Graphics";

/** A thin ring of golden light. */
export class GoldRing extends Graphics {
  override onLoad() {
    super.onLoad();
    const lines: [width: number, color: string, opacity: number][] = [
      [14, "#FFC45A", 60],
      [7, "#FFD98A", 130],
      [2.5, "#FFF6D2", 255],
    ];
    for (const [width, color, opacity] of lines) this.circle(0, 0, 46).stroke(width, color, opacity);
  }
}
