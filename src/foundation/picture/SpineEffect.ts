import { Component } from "@/engine/Component";
import { Skeleton } from "@/engine/components/Skeleton";
import type { Node } from "@/engine/Node";
import { ActionEffect } from "./ActionEffect";
import type { Motion } from "./EffectBase";

/** An effect with a figure that moves by its joints. Without a clip it lasts as long as the figure's animation. */
export class SpineEffect extends ActionEffect {
  protected override begin(node: Node, rounds: number, onEnd: () => void): Motion | undefined {
    return (
      super.begin(node, rounds, onEnd) ?? playFigure(node.getComponentInChildren(Skeleton), rounds, onEnd)
    );
  }
}

function playFigure(figure: Skeleton | undefined, rounds: number, onEnd: () => void) {
  const next = () => playFigure(figure, rounds - 1, onEnd);
  if (rounds > 0) figure?.play(figure.animation, rounds === Component.FOREVER, next);
  else onEnd();
  return figure;
}
