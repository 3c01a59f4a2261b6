import type { Node } from "@/engine/Node";
import { ease, stopTweens, tween } from "@/engine/tween";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { BASECAMP_ID } from "@/military/MilitaryConst";
import { MAP_SIZE } from "../map/MapConst";
import type { BattleField } from "./BattleField";
import type { BattleObjectLayer } from "./BattleObjectLayer";
import { barEdge, mapDepth, mapScale } from "./mapDepth";

/** The share of its way that the map goes in a second: down with the army, and up to somebody who stands behind the bar. */
const PACE = { down: 1.5, up: 3 };
/** How near the picture draws to the fallen hall, and in how many seconds. */
const CLOSE = { scale: 1.16, seconds: 0.6 };

/** The ground of a fight, with all that stands on it. It rests on the deploy bar, and sinks behind it where that helps. */
export class BattleGround extends BaseComponent {
  @BindView() private collapse!: Node;

  /** Units by which it has sunk. */
  private depth = 0;
  private isOver = false;

  override onEnable() {
    this.place();
  }

  override onParentResize() {
    this.place();
  }

  /** A new fight. */
  reset() {
    stopTweens(this.node);
    this.isOver = this.collapse.active = false;
    this.node.x = this.depth = 0;
    this.place();
  }

  /** Every engine frame: the hindmost of the attackers stays in sight, and all of the camp until the fight has begun. */
  follow(dt: number, { attackers, field, battleStart }: BattleObjectLayer) {
    if (this.isOver || !attackers.length) return;
    const hindmost = Math.min(...attackers.map(({ node }) => node.y));
    const { height } = this.node.parent!;
    const below = field.isDefenceWar ? barEdge(height) : 0;
    const wanted = mapDepth(height, hindmost, battleStart, below);
    this.depth += (wanted - this.depth) * (wanted > this.depth ? PACE.down : PACE.up) * dt;
    this.place();
  }

  /** The fight is over. Where the hall has fallen, the picture draws near to it and holds until the result comes. */
  rest({ defBuildings }: BattleField) {
    if (this.isOver) return;
    this.isOver = true;
    const hall = [...defBuildings.values()].find(({ tid, isDie }) => tid === BASECAMP_ID && isDie);
    if (!hall) return;
    const { node, collapse } = this;
    const { scale, seconds } = CLOSE;
    const growth = scale - node.scale;
    collapse.position = { x: hall.node.x - MAP_SIZE.width / 2, y: hall.node.y };
    collapse.active = true;
    tween(node)
      .to(seconds, { scale, x: -growth * collapse.x, y: node.y - growth * collapse.y }, ease.cubicOut)
      .start();
  }

  private place() {
    const { node } = this;
    const { height } = node.parent!;
    // In whole units, so that the names come to rest and are drawn as large as they are seen.
    const depth = Math.round(this.depth);
    node.scale = mapScale(height, depth);
    node.y = barEdge(height) - height / 2 - node.scale * depth;
  }
}
