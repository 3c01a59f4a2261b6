import type { Point } from "@/engine/geometry";
import { Node } from "@/engine/Node";
import { ease, type Tween, tween } from "@/engine/tween";
import { MapUtil } from "./MapUtil";

/** Codes of `performAction` and `hitAction` in `info_skill`. */
export enum SkillPerformAction {
  None = 0,
  ShootAction = 1,
  /** A leap on the spot; as a charge, a crouch. */
  Rise = 2,
  DrawSector = 3,
  Stomp = 4,
  RushToTarget = 6,
}

/** Hears how far a motion has come; the values are exact. */
type Progress = (progress: number) => void;

const ORIGIN = { x: 0, y: 0 };
/** Every motion of an action node ends here, so motions may overlap: the later one shows. */
const REST = { ...ORIGIN, scaleX: 1, scaleY: 1 };
const SQUASH = { scaleX: 1.12, scaleY: 0.86 };
const STRETCH = { scaleX: 0.94, scaleY: 1.1 };

/** Offsets of an action node towards a target, or away from it; upwards without one. */
function towards(node: Node, target: Point | undefined) {
  const angle = target ? MapUtil.getAngle(node, target) : 90;
  return (distance: number) => MapUtil.getForwardPos(ORIGIN, angle, distance);
}

/** The motions of fighters. They tell their callers at fixed points when a blow lands or a shot leaves. */
export class BattleAniFactor {
  /** The one service of the run. */
  static readonly ins = new BattleAniFactor();

  /** Motions last this much of their time: 0.5 at double pace. */
  actionScale = 1;

  /** A dropped general comes down from the entry position; not yet started. */
  generalBornAction(node: Node, drop: Point, entry: Point) {
    const { scale } = node;
    Object.assign(node, entry, { opacity: 0, scale: scale * 1.7 });
    return tween(node).to(this.time(0.22), { ...drop, opacity: 255, scale }, ease.quadIn);
  }

  /** A dropped soldier falls in and bounces; not yet started. */
  soldierBornAction(node: Node, drop: Point, entry: Point) {
    Object.assign(node, entry, { opacity: 0 });
    return tween(node)
      .to(this.time(0.2), { ...drop, opacity: 255 }, ease.quadIn)
      .to(this.time(0.05), SQUASH)
      .to(this.time(0.12), { scaleX: 1, scaleY: 1 }, ease.backOut);
  }

  /** A swing: 0.2 when it is wound up, 0.4 when the blow lands, 1 at the end. */
  nearAttack(node: Node, actionNode: Node, target: Node, progress: Progress) {
    const at = towards(node, target);
    this.blow(actionNode, at(-7), at(node.width * 0.28), progress);
  }

  /** A shot: 0.2 when it is drawn, 0.4 when it leaves, 1 at the end. */
  remoteAttack(node: Node, actionNode: Node, target: Node, progress: Progress) {
    const at = towards(node, target);
    this.blow(actionNode, at(-9), at(5), progress);
  }

  /** The flinch away from an attacker; not yet started. */
  onSoldierHurt(node: Node, actionNode: Node, attacker: Node) {
    return tween(actionNode)
      .to(this.time(0.06), { ...towards(node, attacker)(-7), ...SQUASH })
      .to(this.time(0.16), REST, ease.quadOut);
  }

  /** The caster gathers himself for so many seconds; 1 at the end. Stop it with `stopCharge`. */
  performSkillChargeAction(
    action: SkillPerformAction,
    actionNode: Node,
    node: Node,
    target: Node | undefined,
    seconds: number,
    progress: Progress,
  ) {
    const pose = action === SkillPerformAction.None ? REST : { ...towards(node, target)(-16), ...SQUASH };
    return tween(actionNode)
      .to(this.time(seconds), pose, ease.cubicOut)
      .call(() => progress(1))
      .start();
  }

  /** Ends a charge wherever it is. */
  stopCharge(charge: Tween<Node>) {
    charge.stop();
    Object.assign(charge.target, REST);
  }

  /** A skill's blow. With a position instead of a target's node the caster rushes there, and reports only his arrival. */
  performSkillHitAction(
    action: SkillPerformAction,
    node: Node,
    actionNode: Node,
    target: Node | Point | undefined,
    progress: Progress,
  ) {
    if (target && !(target instanceof Node)) {
      tween(node)
        .to(this.time(0.28), target, ease.quadIn)
        .call(() => progress(1))
        .start();
      return;
    }
    const at = towards(node, target);
    const motion = tween(actionNode);
    const move = (seconds: number, pose: Partial<typeof REST>, easing = ease.quadOut) =>
      motion.to(this.time(seconds), pose, easing);
    const report = (value: number) => motion.call(() => progress(value));
    if (action === SkillPerformAction.ShootAction) {
      move(0.2, { ...at(-16), ...SQUASH });
      move(0.06, { ...at(14), ...STRETCH });
      report(0.6);
    } else if (action === SkillPerformAction.DrawSector) {
      move(0.1, { ...at(-14), ...SQUASH });
      report(0.2);
      move(0.1, { ...at(32), ...STRETCH });
    } else if (action === SkillPerformAction.RushToTarget) {
      move(0.16, at(50), ease.quadIn);
      report(0.5);
    } else {
      move(0.15, { x: 0, y: action === SkillPerformAction.Stomp ? 56 : 26, scaleX: 1.12, scaleY: 1.16 });
      move(0.08, { y: 0, ...SQUASH }, ease.quadIn);
    }
    move(0.12, REST);
    report(1).start();
  }

  private blow(actionNode: Node, woundUp: Point, struck: Point, progress: Progress) {
    tween(actionNode)
      .to(this.time(0.1), { ...woundUp, scaleX: 1.05, scaleY: 0.94 }, ease.quadOut)
      .call(() => progress(0.2))
      .to(this.time(0.08), { ...struck, ...STRETCH }, ease.quadIn)
      .call(() => progress(0.4))
      .to(this.time(0.22), REST, ease.quadOut)
      .call(() => progress(1))
      .start();
  }

  private time(seconds: number) {
    return seconds * this.actionScale;
  }
}
