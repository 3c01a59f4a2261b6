import { Component } from "@/engine/Component";
import { Particles } from "@/engine/components/Particles";
import type { Node } from "@/engine/Node";
import { ActionEffect } from "./ActionEffect";
import type { Motion } from "./EffectBase";

/** An effect of flying particles. Without a clip it lasts until the last of them has gone, at their own pace. */
export class ParticleEffect extends ActionEffect {
  protected override begin(node: Node, rounds: number, onEnd: () => void): Motion | undefined {
    const clip = super.begin(node, rounds, onEnd);
    const particles = node.getComponentInChildren(Particles);
    if (clip || !particles) return clip;
    const { seconds, life } = particles;
    const flight = (seconds === Component.FOREVER ? 0 : seconds) + life[1];
    let left = rounds;
    particles.schedule(() => {
      left--;
      if (left > 0) particles.restart();
      else onEnd();
    }, flight);
    return { speed: 1 };
  }
}
