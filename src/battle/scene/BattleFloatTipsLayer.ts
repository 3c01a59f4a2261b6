import { Component } from "@/engine/Component";
import { NumberLabel } from "@/engine/components/NumberLabel";
import type { Point } from "@/engine/geometry";
import { NodePool } from "@/engine/NodePool";
import { tween } from "@/engine/tween";
import { FloatType } from "../BattleConst";
import type { BattleType } from "../BattleType";
import { battleMisc } from "../map/rows";
import { FLOAT_LOOKS, sumOf } from "./floats";

const MOST_IDLE = 10;
const BOB = 20;
/** Over a soldier, and over everybody else: how high a label begins, and its first and last size. */
const SMALL = { above: 60, first: 0.6, last: 0.3 };
const LARGE = { above: 90, first: 1, last: 0.8 };
/** Labels whose fighters stand nearer than this would cover one another, and a line of them is this high. */
const [NEAR, LINE] = [24, 32];

/** A label that has not begun to rise. */
interface Standing {
  type: FloatType;
  text: string;
  label: NumberLabel;
  /** Where its fighter stood, and the line above him that it has taken. */
  position: Point;
  line: number;
}

/**
 * The numbers that pop up over the fighters, bob, rise and fade. Under a crowd's blows they would bury one another: what
 * comes while one of its kind still stands is added to that, and another kind takes the line above.
 */
export class BattleFloatTipsLayer extends Component {
  /** The layer of the fight that is shown. */
  static ins: BattleFloatTipsLayer | undefined;

  /** Smaller hurts and healings are not shown; before `init`, none is. */
  minFloatValue = Number.MAX_VALUE;

  private readonly pools = new Map<FloatType, NodePool>();
  private readonly standing = new Set<Standing>();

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
    const near = [...this.standing].filter(
      (one) => Math.abs(one.position.x - position.x) < NEAR && Math.abs(one.position.y - position.y) < NEAR,
    );
    const same = near.find((one) => one.type === type && sumOf(one.text, text));
    if (same) {
      write(same, sumOf(same.text, text) ?? text);
      return;
    }
    let line = 0;
    while (near.some((one) => one.line === line)) line++;
    this.launch(type, text, position, small, line);
  }

  /** A word alone, by its letter of `MechFontKeys`. */
  mechFloat(text: string, position: Point, small: boolean) {
    this.hurtFloat(FloatType.Mech, text, position, small);
  }

  private launch(type: FloatType, text: string, position: Point, small: boolean, line: number) {
    const { label, rise } = FLOAT_LOOKS[type] ?? FLOAT_LOOKS[FloatType.Normal];
    const { above, first, last } = small ? SMALL : LARGE;
    const pool = this.poolOf(type);
    const node = pool.take(label);
    const y = position.y + above + line * LINE * first;
    node.position = { x: position.x + (type === FloatType.Mech ? 0 : Math.random() * 10 - 5), y };
    node.scale = first;
    node.opacity = 0;
    const float = { type, text, label: node.getComponent(NumberLabel)!, position, line };
    write(float, text);
    this.standing.add(float);
    this.node.addChild(node);
    tween(node)
      .to(0.1, { y: y - BOB, opacity: 85 })
      .to(0.1, { y: y + BOB, opacity: 170 })
      .to(0.1, { y, opacity: 255 })
      .delay(0.3)
      .call(() => this.standing.delete(float))
      .to(0.6, { y: y + rise, opacity: 0, scale: last })
      .call(() => pool.give(node))
      .start();
  }

  private poolOf(type: FloatType) {
    const pool = this.pools.get(type) ?? new NodePool(MOST_IDLE);
    this.pools.set(type, pool);
    return pool;
  }
}

function write(float: Standing, text: string) {
  float.text = text;
  float.label.text = float.type === FloatType.Recover ? `+${text}` : text;
}
