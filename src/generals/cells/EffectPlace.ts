import { Component } from "@/engine/Component";
import type { EffectBase } from "@/foundation/picture/EffectBase";
import { playEffect } from "@/foundation/view/habits";

/** A place where one endless effect plays at a time. */
export class EffectPlace extends Component {
  private effect: EffectBase | undefined;

  /** Plays this effect in place of the one before; without a name none. */
  show(name: string | false | undefined) {
    if (name && name === this.effect?.name) return;
    this.effect?.destroy();
    this.effect = name ? playEffect(name, this.node, 0) : undefined;
  }
}
