import type { Node } from "@/engine/Node";
import { ease, tween } from "@/engine/tween";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";

/** Seconds for which a player sees his home before anybody speaks to him or shows him the way. */
export const LIT = 1;
/** Seconds until the first general and the drum come, and from one general to the next. */
const GENERALS = 0.15;
const DRUM = 0.45;
const STEP = 0.06;

/** The first look at home after the login: the gate, the generals and the drum come one after another. */
export class Arrival extends BaseComponent {
  /** Whether the player has still to see it. */
  static isAwaited = false;

  @BindView() private gatehouse!: Node;
  @BindView(List) private generalList!: List;
  @BindView() private nameList!: Node;
  /** What each of the generals rides. */
  @BindView() private horseNode!: Node;
  /** The banner of a camp that has several of the generals. */
  @BindView() private forceNode!: Node;
  /** The drum and its sticks. */
  @BindView() private bgSpine!: Node;
  @BindView() private actSpine!: Node;

  override onLoad() {
    Arrival.isAwaited = true;
  }

  /** Lets everything come that stands on the screen now. Nothing of it keeps a finger waiting. */
  play() {
    rise(this.gatehouse, 0, 90);
    for (const group of [this.generalList.content, this.nameList, this.horseNode])
      for (const [i, node] of group.children.entries()) rise(node, GENERALS + STEP * i, 50);
    rise(this.forceNode, DRUM, 50);
    for (const part of [this.bgSpine, this.actSpine]) swell(part, DRUM);
    this.scheduleOnce(this.end, LIT);
  }

  /** Whoever leaves has seen enough. */
  override onDisable() {
    super.onDisable();
    this.end();
  }

  private readonly end = () => {
    Arrival.isAwaited = false;
  };
}

/** Lets a node rise by so many units to where it stands, out of the air. */
function rise(node: Node, delay: number, way: number) {
  const { y } = node;
  Object.assign(node, { y: y - way, opacity: 0 });
  tween(node).delay(delay).to(0.3, { y, opacity: 255 }, ease.cubicOut).start();
}

/** Lets a node swell to its size, and a little beyond. */
function swell(node: Node, delay: number) {
  const { scale } = node;
  Object.assign(node, { scale: 0, opacity: 0 });
  tween(node).delay(delay).to(0.35, { scale, opacity: 255 }, ease.backOut).start();
}
