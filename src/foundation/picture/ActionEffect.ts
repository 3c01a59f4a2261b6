import { ClipAnimation } from "@/engine/components/ClipAnimation";
import type { Node } from "@/engine/Node";
import { EffectBase, type Motion } from "./EffectBase";

/** An effect whose nodes move along the keys of a clip. */
export class ActionEffect extends EffectBase {
  protected begin(node: Node, rounds: number, onEnd: () => void): Motion | undefined {
    const clip = node.getComponentInChildren(ClipAnimation);
    if (!clip) return undefined;
    clip.rounds = rounds;
    clip.play(onEnd);
    return clip;
  }
}
