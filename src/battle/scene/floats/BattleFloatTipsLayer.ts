import { FloatType } from "@/battle/BattleConst";
import type { BattleType } from "@/battle/BattleType";
import type { HurtRecord } from "@/battle/map/commands";
import { battleMisc } from "@/battle/map/rows";
import { Component } from "@/engine/Component";
import { NumberLabel } from "@/engine/components/NumberLabel";
import type { Point } from "@/engine/geometry";
import { NodePool } from "@/engine/NodePool";
import { tween } from "@/engine/tween";
import { FLOAT_LOOKS, floatsOfHurt, sumOf } from "./floats";

const MOST_IDLE = 10;
const BOB = 20;
/** Over a soldier, and over everybody else: how high a label begins, and its first and last size. */
const SMALL = { above: 60, first: 0.6, last: 0.3 };
const LARGE = { above: 90, first: 1, last: 0.8 };
/** Hurts nearer than this are one fighter's, who may have moved on. */
const NEAR = 24;
/** The room that a label takes at full size, and the most lines that pile up. */
const ROOM = { width: 96, height: 32 };
const LINES = 3;
/** With so many labels on the map, no more come over soldiers, and no more plain hurts over anybody. */
const CROWD = { small: 4, plain: 7 };

/** A label that has not begun to rise. */
interface Standing {
  type: FloatType;
  text: string;
  label: NumberLabel;
  /** Where its fighter stood. */
  position: Point;
  /** How high it stands, and its size. */
  y: number;
  scale: number;
}

/**
 * The numbers that pop up over the fighters, bob, rise and fade. Under a crowd's blows they would bury one another: what
 * comes while one of its kind still stands over a fighter is added to that, and a label whose place is taken goes to the
 * line above. Where there is no room, the lesser ones are left out: the soldiers' first, then the plain hurts
 * but for the heaviest.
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

  /** What a hurt shows over the fighter at this position. */
  showHurt(hurt: HurtRecord, position: Point, small: boolean) {
    for (const [type, text] of floatsOfHurt(hurt, this.minFloatValue))
      this.hurtFloat(type, text, position, small);
  }

  /** The number of a healing. */
  showHealing(value: number, position: Point, small: boolean) {
    if (value >= this.minFloatValue) this.hurtFloat(FloatType.Recover, String(value), position, small);
  }

  /** One label over the fighter at this position; `small` for a plain soldier. */
  hurtFloat(type: FloatType, text: string, position: Point, small: boolean) {
    const standing = [...this.standing];
    const isNear = ({ x, y }: Point) => Math.abs(x - position.x) < NEAR && Math.abs(y - position.y) < NEAR;
    const same = standing.find((one) => one.type === type && isNear(one.position) && sumOf(one.text, text));
    if (same) {
      write(same, sumOf(same.text, text) ?? text);
      return;
    }
    const { above, first } = small ? SMALL : LARGE;
    const heights = Array.from(
      { length: LINES },
      (_, line) => position.y + above + line * ROOM.height * first,
    );
    const free = heights.find((y) => !standing.some((one) => covers(one, position.x, y, first)));
    const isOutdone = standing.some((one) => Number(one.text) >= Number(text));
    const isLesser = small || (type === FloatType.Normal && isOutdone);
    const isCrowded = free === undefined || this.node.children.length >= (small ? CROWD.small : CROWD.plain);
    if (!isLesser || !isCrowded) this.launch(type, text, position, small, free ?? heights[0]);
  }

  /** A word alone, by its letter of `MechFontKeys`. */
  mechFloat(text: string, position: Point, small: boolean) {
    this.hurtFloat(FloatType.Mech, text, position, small);
  }

  private launch(type: FloatType, text: string, position: Point, small: boolean, y: number) {
    const { label, rise } = FLOAT_LOOKS[type] ?? FLOAT_LOOKS[FloatType.Normal];
    const { first, last } = small ? SMALL : LARGE;
    const pool = this.poolOf(type);
    const node = pool.take(label);
    node.position = { x: position.x + (type === FloatType.Mech ? 0 : Math.random() * 10 - 5), y };
    node.scale = first;
    node.opacity = 0;
    const float = { type, text, label: node.getComponent(NumberLabel)!, position, y, scale: first };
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

/** Whether a label would be in the way of one of this size at this place. */
function covers(float: Standing, x: number, y: number, scale: number) {
  const both = (float.scale + scale) / 2;
  // Lines that only touch are free, however their heights are rounded.
  return Math.abs(float.position.x - x) < ROOM.width * both && Math.abs(float.y - y) < ROOM.height * both - 1;
}

function write(float: Standing, text: string) {
  float.text = text;
  float.label.text = float.type === FloatType.Recover ? `+${text}` : text;
}
