import type { Point } from "@/engine/geometry";
import type { Node } from "@/engine/Node";
import type { BattleType } from "../BattleType";
import type { HurtRecord } from "./commands";
import type { FightSide } from "./GameObjConst";

/** What a fight has for its fighters `F`. The defence editor shows the same pieces without one. */
export interface Fight<F> {
  readonly battleType: BattleType;
  readonly effects: FightEffects<F>;
  /** The numbers over the fighters, once their layer stands. */
  readonly numbers: FightNumbers | undefined;
  readonly areas: {
    /** A side's generals in a circle. */
    getGeneralsInCircle(centre: Point, radius: number, side: FightSide): F[];
  };
  /** The fighter with this id. */
  getObjByFid(fid: number): F | undefined;
}

/** The effects that fighters call for, each by its name. */
export interface FightEffects<F> {
  /** Plays one once on a node of a fighter. */
  objOnceEffect(fighter: F, name: string, parent: Node, offset?: Point, angle?: number): void;
  /** Plays one once on the map. */
  playSceneOnceEffect(fighter: F, name: string, at: Point, scale?: number): void;
  /** Lets one run on a node of a fighter until it is removed or the fighter dies. */
  onObjAddLoopEff(fighter: F, name: string, suffix: string, parent: Node): void;
  onObjRemoveLoopEff(fid: number, name: string, suffix: string): void;
  /** Shoots at where a fighter stands now. */
  onObjShoot2Target(
    caster: F,
    target: F,
    name: string,
    animated: boolean,
    offset?: Point,
    speed?: number,
    landing?: () => void,
  ): void;
  /** Shoots at a point of the map. */
  onObjShoot2Pos(
    caster: F,
    aim: Point,
    name: string,
    animated: boolean,
    offset?: Point,
    speed?: number,
    landing?: () => void,
  ): void;
  /** Draws a line from one fighter to another, once. */
  line2TargetOnce(caster: F, target: F, name: string, offset: Point, finish?: () => void): void;
  /** A fighter has died: what lasts on him, from him or towards him ends. */
  onObjDie(fid: number): void;
}

/** The numbers that rise over the fighters. Those over plain soldiers are small. */
export interface FightNumbers {
  showHurt(hurt: HurtRecord, position: Point, small: boolean): void;
  showHealing(value: number, position: Point, small: boolean): void;
}
