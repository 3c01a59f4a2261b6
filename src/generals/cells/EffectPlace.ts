import { Component } from "@/engine/Component";
import type { EffectBase } from "@/foundation/picture/EffectBase";
import { EffectManager, EffectType } from "@/foundation/picture/EffectManager";

/** A place where one endless effect plays at a time. */
export class EffectPlace extends Component {
  private effect: EffectBase | undefined;

  /** Plays this effect in place of the one before; without a name none. */
  show(name: string | false | undefined) {
    if (name && name === this.effect?.name) return;
    this.effect?.destroy();
    this.effect = name
      ? EffectManager.Instance.showEft(name, 0, null, EffectType.ACTION, this.node)
      : undefined;
  }
}
