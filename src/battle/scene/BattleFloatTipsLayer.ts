import { Component } from "@/engine/Component";
import { NumberLabel } from "@/engine/components/NumberLabel";
import type { Point } from "@/engine/geometry";
import { NodePool } from "@/engine/NodePool";
import { tween } from "@/engine/tween";
import { FloatType } from "../BattleConst";
import type { BattleType } from "../BattleType";
import { battleMisc } from "../map/rows";
import { FLOAT_LOOKS } from "./floats";

const MOST_IDLE = 10;
const BOB = 20;
/** Over a soldier, and over everybody else: how high a label begins, and its first and last size. */
const SMALL = { above: 60, first: 0.6, last: 0.3 };
const LARGE = { above: 90, first: 1, last: 0.8 };

/** The numbers that pop up over the fighters, bob, rise and fade. */
export class BattleFloatTipsLayer extends Component {
  /** The layer of the fight that is shown. */
  static ins: BattleFloatTipsLayer | undefined;

  /** Smaller hurts and healings are not shown; before `init`, none is. */
  minFloatValue = Number.MAX_VALUE;

  private readonly pools = new Map<FloatType, NodePool>();

  override onLoad() {
    BattleFloatTipsLayer.ins = this;
  }

  override onDestroy() {
    for (const pool of this.pools.values()) pool.clear();
    if (BattleFloatTipsLayer.ins === this) BattleFloatTipsLayer.ins = undefined;
  }

  /** A fight begins. */
  init(_battleType?: BattleType) {
    this.minFloatValue = battleMisc().min_float;
  }

  /** One label over the fighter at this position; `small` for a plain soldier. */
  hurtFloat(type: FloatType, text: string, position: Point, small: boolean) {
    const { label, rise } = FLOAT_LOOKS[type] ?? FLOAT_LOOKS[FloatType.Normal];
    const { above, first, last } = small ? SMALL : LARGE;
    const pool = this.poolOf(type);
    const node = pool.take(label);
    const y = position.y + above;
    node.position = { x: position.x + (type === FloatType.Mech ? 0 : Math.random() * 10 - 5), y };
    node.scale = first;
    node.opacity = 0;
    node.getComponent(NumberLabel)!.text = type === FloatType.Recover ? `+${text}` : text;
    this.node.addChild(node);
    tween(node)
      .to(0.1, { y: y - BOB, opacity: 85 })
      .to(0.1, { y: y + BOB, opacity: 170 })
      .to(0.1, { y, opacity: 255 })
      .delay(0.3)
      .to(0.6, { y: y + rise, opacity: 0, scale: last })
      .call(() => pool.give(node))
      .start();
  }

  /** A word alone, by its letter of `MechFontKeys`. */
  mechFloat(text: string, position: Point, small: boolean) {
    this.hurtFloat(FloatType.Mech, text, position, small);
  }

  private poolOf(type: FloatType) {
    const pool = this.pools.get(type) ?? new NodePool(MOST_IDLE);
    this.pools.set(type, pool);
    return pool;
  }
}
