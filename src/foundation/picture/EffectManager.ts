import type { Node } from "@/engine/Node";
import { Effect } from "./Effect";

/** How an effect was made. All kinds are layouts here and play alike, but for frame by frame: there are none. */
export enum EffectType {
  ACTION = 0,
  SPINE = 1,
  FRAMEANI = 2,
  PARTICLE = 3,
}

/** Plays effects by their names. */
export class EffectManager {
  /** The one manager of the run. */
  static readonly Instance = new EffectManager();

  private playing: Effect[] = [];

  /**
   * Plays an effect under a node so many times (0: until it is destroyed) and then calls `onComplete`. With `keep` the
   * last picture stays; otherwise the effect goes away by itself.
   */
  showEft(
    name: string,
    playCounts: number,
    onComplete: (() => void) | null | undefined,
    type: EffectType,
    parent: Node,
    { keep = false } = {},
  ): Effect | undefined {
    if (type === EffectType.FRAMEANI) return undefined;
    const effect = new Effect({ name, playCounts, onComplete, parent, destroyAtEnd: !keep });
    this.playing = [...this.playing.filter((one) => one.isAlive), effect];
    return effect;
  }

  /** Speed of all effects, also of those that play now. */
  setAllSpeed(speed: number) {
    Effect.globalSpeed = speed;
    for (const effect of this.playing) effect.setMulteSpeed();
  }
}
