import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { ActionEffect } from "./ActionEffect";
import { EffectBase } from "./EffectBase";
import { ParticleEffect } from "./ParticleEffect";
import { SpineEffect } from "./SpineEffect";

/** How an effect was made. */
export enum EffectType {
  ACTION = 0,
  SPINE = 1,
  /** Frame by frame: there are none. */
  FRAMEANI = 2,
  PARTICLE = 3,
}

const KINDS = {
  [EffectType.ACTION]: ActionEffect,
  [EffectType.SPINE]: SpineEffect,
  [EffectType.FRAMEANI]: undefined,
  [EffectType.PARTICLE]: ParticleEffect,
};

/** Plays effects by their names. */
export class EffectManager {
  /** The one manager of the run. */
  static readonly Instance = new EffectManager();

  /** Effects that follow the speed of all, by the keys under which they were announced. */
  private following = new Map<unknown, EffectBase>();

  constructor() {
    const events = EventManager.Instance;
    events.on(EventConfig.ADD_GLOBAL_SPEED, this.follow, this);
    events.on(EventConfig.REMOVE_GLOBAL_SPEED, this.unfollow, this);
  }

  /**
   * Plays an effect under a node so many times (0: until it is destroyed) and then calls `onComplete`. With `keep` the
   * last picture stays; otherwise the effect goes away by itself. One without a name shows nothing and ends at once.
   */
  showEft(
    name: string | undefined,
    playCounts: number,
    onComplete: (() => void) | null | undefined,
    type: EffectType,
    parent: Node,
    { keep = false } = {},
  ): EffectBase | undefined {
    const Kind = KINDS[type];
    if (!Kind) return undefined;
    const effect = new Kind();
    effect.play(name ?? "", playCounts, onComplete, this, true, !keep, parent);
    return effect;
  }

  /** Speed of all effects, also of those that play now. */
  setAllSpeed(speed: number) {
    EffectBase.globalSpeed = speed;
    for (const effect of this.following.values()) effect.setMulteSpeed();
  }

  private follow(key: unknown, effect: EffectBase) {
    // Those that went away with the node that they played under did not say so.
    for (const [old, { gNode }] of this.following) if (!gNode?.isValid) this.following.delete(old);
    this.following.set(key, effect);
  }

  private unfollow(key: unknown) {
    this.following.delete(key);
  }
}
