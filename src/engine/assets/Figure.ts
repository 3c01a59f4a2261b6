import type { Container } from "pixi.js";
import type { Armature } from "pixi-dragonbones-runtime";

/** One skeleton on the screen, which moves as it is told to. */
export class Figure {
  /** @internal */
  readonly skin: Container;

  constructor(
    private armature: Armature,
    private release: () => void,
  ) {
    this.skin = armature.display;
  }

  /** Begins an animation; a name that the skeleton does not know plays its first one. */
  play(name: string, loop: boolean) {
    const { animation, armatureData } = this.armature;
    const known = animation.hasAnimation(name) ? name : armatureData.defaultAnimation?.name;
    if (!known) return;
    animation.play(known, loop ? 0 : 1);
    this.advance(0);
  }

  /** Lets this many seconds pass. */
  advance(dt: number) {
    this.armature.advanceTime(dt);
  }

  /** Whether the last animation has been played to its end; a looped one never is. */
  get completed() {
    return this.armature.animation.lastAnimationState?.isCompleted ?? true;
  }

  destroy() {
    this.skin.removeFromParent();
    this.armature.dispose();
    this.release();
  }
}
