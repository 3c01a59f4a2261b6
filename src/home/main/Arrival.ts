import type { Node } from "@/engine/Node";
import { ease, type Tween, tween } from "@/engine/tween";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ViewManager } from "@/foundation/view/ViewManager";
import { List } from "@/foundation/widget/list/List";

/** Seconds for which a player sees his home before anybody speaks to him or shows him the way. */
export const LIT = 1;
/** Seconds until the first general and the drum come, and from one general to the next. */
const GENERALS = 0.15;
const DRUM = 0.45;
const STEP = 0.06;
/** More seconds than lie between a notice that closes and the next one. */
const GAP = 0.05;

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

  /** How the parts come, as long as they have still to. */
  private entrances: Tween<Node>[] = [];

  override onLoad() {
    Arrival.isAwaited = true;
  }

  /**
   * Lets everything come that stands on the screen now, as soon as no notice greets the player any more. Nothing of it
   * keeps a finger waiting.
   */
  play() {
    const rows = [this.generalList.content, this.nameList, this.horseNode];
    this.entrances = [
      rise(this.gatehouse, 0, 90),
      ...rows.flatMap(({ children }) => children.map((node, i) => rise(node, GENERALS + STEP * i, 50))),
      rise(this.forceNode, DRUM, 50),
      swell(this.bgSpine, DRUM),
      swell(this.actSpine, DRUM),
    ];
  }

  override update() {
    if (!this.entrances.length) return;
    if (this.isSeen) this.scheduleOnce(this.begin, GAP);
    else this.unschedule(this.begin);
  }

  private get isSeen() {
    const views = ViewManager.Instance;
    return !views.isOpen(ViewConfig.NOTICE) && !views.isOpening;
  }

  /** Whoever leaves has seen enough. */
  override onDisable() {
    super.onDisable();
    if (this.entrances.length) this.begin();
    this.end();
  }

  private readonly begin = () => {
    for (const entrance of this.entrances.splice(0)) entrance.start();
    this.scheduleOnce(this.end, LIT);
  };

  private readonly end = () => {
    Arrival.isAwaited = false;
  };
}

/** Takes a node away, to rise by so many units to where it stands, out of the air. */
function rise(node: Node, delay: number, way: number) {
  const { y } = node;
  Object.assign(node, { y: y - way, opacity: 0 });
  return tween(node).delay(delay).to(0.3, { y, opacity: 255 }, ease.cubicOut);
}

/** Takes a node away, to swell to its size, and a little beyond. */
function swell(node: Node, delay: number) {
  const { scale } = node;
  Object.assign(node, { scale: 0, opacity: 0 });
  return tween(node).delay(delay).to(0.35, { scale, opacity: 255 }, ease.backOut);
}
