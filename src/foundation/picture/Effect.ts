import { Component } from "@/engine/Component";
import { ClipAnimation } from "@/engine/components/ClipAnimation";
import type { Node } from "@/engine/Node";
import { latest } from "@/foundation/service/latest";
import { MissingAsset, ResLoader } from "@/foundation/service/ResLoader";
import { buildLayout } from "@/foundation/view/viewLayout";
import { standInEffect } from "./standInEffect";

/** What is to be played, and where. */
export interface EffectOrder {
  /** Its layout is `effect/<name>`, with a `ClipAnimation` that tells how long it lasts. */
  name: string;
  parent: Node;
  /** 0 plays until it is destroyed. */
  playCounts: number;
  /** Called after the last play, whatever went wrong before. */
  onComplete?: (() => void) | null;
  /** Whether it goes away after its last play. */
  destroyAtEnd: boolean;
}

/** A short animation under a node. */
export class Effect {
  /** Speed of all effects, times their own. */
  static globalSpeed = 1;

  private node: Node | undefined;
  private clip: ClipAnimation | undefined;
  private ownSpeed = 1;
  private request = latest();

  constructor(private order: EffectOrder) {
    this.load(this.request());
  }

  /** 2 plays twice as fast; −1 while the effect is still on its way. Setting it counts then, too. */
  get speed() {
    return this.clip ? this.ownSpeed : -1;
  }
  set speed(value: number) {
    this.ownSpeed = value;
    this.setMulteSpeed();
  }

  /** Whether it is, or will be, on the screen. */
  get isAlive() {
    return this.node?.isValid ?? this.order.parent.isValid;
  }

  /** Follows a change of the speed of all effects. */
  setMulteSpeed() {
    if (this.clip) this.clip.speed = this.ownSpeed * Effect.globalSpeed;
  }

  /** Takes the effect away, also one that is still on its way; nobody is told. */
  destroy() {
    this.request();
    this.node?.destroy();
  }

  private async load(wanted: () => boolean) {
    const { name, parent, playCounts } = this.order;
    const path = `effect/${name}`;
    const standIn = () => standInEffect(parent, playCounts === 0);
    const layout = await ResLoader.fetch(null, path, "prefab").catch((error) => {
      if (!(error instanceof MissingAsset)) console.error(`the effect ${name} cannot be loaded:`, error);
      return standIn();
    });
    if (!wanted() || !parent.isValid) return;
    this.node = parent.addChild(buildLayout(path, layout, standIn));
    this.clip = this.node.getComponentInChildren(ClipAnimation);
    if (!this.clip) {
      console.log(`${name}:have no Animathion component`);
      if (playCounts > 0) this.complete();
      return;
    }
    this.clip.rounds = playCounts || Component.FOREVER;
    this.setMulteSpeed();
    this.clip.play(() => this.complete());
  }

  private complete() {
    this.order.onComplete?.();
    if (this.order.destroyAtEnd) this.destroy();
  }
}
