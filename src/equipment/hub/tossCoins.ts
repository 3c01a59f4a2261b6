import type { Point } from "@/engine/geometry";
import type { Node } from "@/engine/Node";
import { ease, stopTweens, tween } from "@/engine/tween";

/** Lets the children of a node jump out of its middle, bounce once, and fly to the target with their trails. */
export function tossCoins(holder: Node, target: Point): void {
  for (const [k, coin] of holder.children.entries()) {
    const trail = coin.find("tuowei")!;
    const aside = Math.floor((Math.random() * 50 - 25) * (k + 1));
    const rise = Math.floor(200 * Math.random() + 100);
    stopTweens(coin);
    coin.position = { x: 0, y: 0 };
    coin.active = true;
    trail.active = false;
    tween(coin)
      .along(0.2, { x: aside, y: rise }, { x: aside + (aside > 0 ? 50 : -50), y: -50 }, ease.backIn)
      .by(0.05, { y: 20 })
      .by(0.05, { y: -20 })
      .call(() => {
        trail.active = true;
      })
      .delay(0.1)
      .to(0.4, { x: target.x, y: target.y })
      .call(() => {
        coin.active = false;
      })
      .start();
  }
}
