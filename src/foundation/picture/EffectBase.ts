import { isNameless } from "@/engine/assets/isNameless";
import { Component } from "@/engine/Component";
import type { Prefab } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { latest } from "@/foundation/service/latest";
import { MissingAsset, ResLoader } from "@/foundation/service/ResLoader";
import { buildLayout } from "@/foundation/view/viewLayout";
import { ANY_EFFECT, standInEffect } from "./standInEffect";

type Done = (() => void) | null | undefined;

/** What moves in an effect: its clip, its figure. */
export interface Motion {
  /** 2 plays twice as fast. */
  speed: number;
}

/** A short animation under a node, from the layout `effect/<name>`. The kinds differ in what moves there. */
export abstract class EffectBase {
  /** Speed of all effects that follow it, times their own. */
  static globalSpeed = 1;

  name = "";
  /** Path of its layout. */
  path = "";
  /** How many times it plays; 0 until it is destroyed. */
  playCounts = 0;
  /** Called after the last play, whatever went wrong before. */
  gOnComplete: Done;
  /** What `gOnComplete` is called on. */
  gThisObj: unknown;
  /** Whether it goes away after its last play. */
  gIsDestroy = true;
  /** Whether it follows the speed of all effects. */
  gfollowSpeed = true;
  /** The node that it plays under. */
  gParent: Node | undefined;
  /** Its own node, once the layout has come. */
  gNode: Node | undefined;
  /** Its own speed, without that of all effects. */
  originSpeed = 1;

  private motion: Motion | undefined;
  private request = latest();

  /** Plays the effect of this name under a node; the members tell what the other arguments mean. */
  play(
    name: string,
    playCounts: number,
    onComplete: Done,
    thisObj: unknown,
    followSpeed: boolean,
    destroyAtEnd: boolean,
    parent: Node,
  ) {
    this.name = name;
    this.path = `effect/${name}`;
    this.playCounts = playCounts;
    this.gOnComplete = onComplete;
    this.gThisObj = thisObj;
    this.gfollowSpeed = followSpeed;
    this.gIsDestroy = destroyAtEnd;
    this.gParent = parent;
    this.originSpeed = 1;
    this.load(parent);
  }

  /** 2 plays twice as fast; −1 while the effect is still on its way. Setting it counts then, too. */
  get speed() {
    return this.gNode ? this.originSpeed : -1;
  }
  set speed(value: number) {
    this.originSpeed = value;
    this.setMulteSpeed();
  }

  /** Whether its layout has come and has nothing that could play. */
  get isNostate() {
    return this.gNode !== undefined && !this.motion;
  }

  /** Follows a change of the speed of all effects. */
  setMulteSpeed() {
    if (this.motion) this.motion.speed = this.originSpeed * (this.gfollowSpeed ? EffectBase.globalSpeed : 1);
  }

  /** Takes the effect away, also one that is still on its way; nobody is told. */
  destroy() {
    this.request();
    this.gNode?.destroy();
    EventManager.Instance.emit(EventConfig.REMOVE_GLOBAL_SPEED, this);
  }

  /** Takes the effect away and lets go of all that it knew, so that the object can play another one. */
  reset() {
    this.destroy();
    this.name = this.path = "";
    this.playCounts = 0;
    this.gOnComplete = this.gThisObj = this.gParent = this.gNode = this.motion = undefined;
  }

  /** Plays what moves below the node so many times and answers it; nothing when nothing there can play. */
  protected abstract begin(node: Node, rounds: number, onEnd: () => void): Motion | undefined;

  private async load(parent: Node) {
    const wanted = this.request();
    const { name, path, playCounts } = this;
    const standIn = () => standInEffect(parent, playCounts === 0);
    const layout = await this.fetchLayout(standIn);
    if (!wanted() || !parent.isValid) return;
    if (!layout) {
      if (playCounts > 0) this.complete();
      return;
    }
    this.gNode = parent.addChild(buildLayout(path, layout, standIn));
    this.motion = this.begin(this.gNode, playCounts || Component.FOREVER, () => this.complete());
    this.setMulteSpeed();
    if (this.gfollowSpeed) EventManager.Instance.emit(EventConfig.ADD_GLOBAL_SPEED, this, this);
    if (this.motion) return;
    console.log(`${name}:have no Animathion component`);
    // Whoever waits for the end must not wait forever.
    if (playCounts > 0) this.complete();
  }

  private async fetchLayout(standIn: () => Prefab): Promise<Prefab | undefined> {
    const { name, path } = this;
    if (isNameless(path)) return undefined;
    const layout = await ResLoader.fetch(null, path, "prefab").catch((error) => {
      if (!(error instanceof MissingAsset)) console.error(`the effect ${name} cannot be loaded:`, error);
      return ANY_EFFECT;
    });
    return layout === ANY_EFFECT ? standIn() : layout;
  }

  private complete() {
    this.gOnComplete?.call(this.gThisObj);
    if (this.gIsDestroy) this.destroy();
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.ADD_GLOBAL_SPEED]: [key: unknown, effect: EffectBase];
    [EventConfig.REMOVE_GLOBAL_SPEED]: [key: unknown];
  }
}
