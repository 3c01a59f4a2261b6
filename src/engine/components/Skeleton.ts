import type { Figure } from "../assets/Figure";
import { isNameless } from "../assets/isNameless";
import { freeSkeleton, type Skeleton as Source, useSkeleton } from "../assets/skeletons";
import { Component } from "../Component";
import { shown } from "../shown";

/** Shows a figure that moves by its joints; the node's position is the figure's origin. */
export class Skeleton extends Component {
  /** Path of the skeleton with its bundle; empty shows nothing. */
  @shown accessor skeleton = "";
  /** Clothing, for skeletons that have several. */
  @shown accessor skin = "";
  /** The animation that plays now, or will as soon as the skeleton is there. */
  animation = "stand";
  /** Whether that animation goes on until another one begins. */
  loop = true;
  /** 2 plays twice as fast. */
  speed = 1;

  private source: Source | undefined;
  private figure: Figure | undefined;
  /** Whether the skeleton asked for last is there or has failed. */
  private arrived = false;
  private waiting: (() => void)[] = [];
  private onEnd: (() => void) | undefined;

  /**
   * Plays an animation from its start; one that the skeleton does not have plays its first one. `onEnd` is called once
   * when this play has come to its end, never when another one took its place.
   */
  play(animation: string, loop = false, onEnd?: () => void) {
    this.animation = animation;
    this.loop = loop;
    this.onEnd = onEnd;
    this.figure?.play(animation, loop);
  }

  /** Calls the function as soon as the skeleton that was asked for last shows; never if another replaces it before. */
  whenShown(action: () => void) {
    if (!this.arrived) this.waiting.push(action);
    else if (this.figure) action();
  }

  changed() {
    this.arrived = false;
    this.waiting = [];
    if (this.stage.loaded) this.fetch();
  }

  override onLoad() {
    this.fetch();
  }

  override onEnable() {
    if (this.figure) this.figure.skin.visible = true;
  }

  override onDisable() {
    if (this.figure) this.figure.skin.visible = false;
  }

  override onDestroy() {
    this.clear();
    if (this.source) freeSkeleton(this.source);
    this.source = undefined;
  }

  override update(dt: number) {
    this.figure?.advance(dt * this.speed);
    if (!this.onEnd) return;
    // What waits for the end of a missing skeleton must not wait forever.
    const ended = this.figure ? !this.loop && this.figure.completed : !this.source || this.arrived;
    if (!ended) return;
    const { onEnd } = this;
    this.onEnd = undefined;
    onEnd();
  }

  private fetch() {
    const old = this.source;
    const source = isNameless(this.skeleton) ? undefined : useSkeleton(this.skeleton);
    this.source = source;
    if (old) freeSkeleton(old);
    if (!source) this.clear();
    // The figure before stays until the new one is there; one that was overtaken by a third never shows.
    source?.whenSettled(() => {
      if (this.source === source) this.show(source);
    });
  }

  private show(source: Source) {
    this.clear();
    this.figure = source.create(this.skin);
    this.arrived = true;
    if (!this.figure) return;
    this.figure.skin.visible = this.stage.running;
    this.node.addSkin(this.figure.skin);
    this.figure.play(this.animation, this.loop);
    for (const action of this.waiting.splice(0)) action();
  }

  private clear() {
    if (!this.figure) return;
    this.node.removeSkin(this.figure.skin);
    this.figure.destroy();
    this.figure = undefined;
  }
}
