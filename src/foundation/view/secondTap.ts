import { InputBlocker } from "@/engine/components/InputBlocker";
import { engine } from "@/engine/Engine";
import { Node } from "@/engine/Node";
import { SHIELD } from "./slide";

/** Units around a finger, and seconds, within which another tap is the second half of a double tap. */
const DOUBLE_TAP = { size: 120, seconds: 0.25 };

/**
 * For a view that comes or goes at once, right after a tap: a second tap there was meant for what the player saw
 * before, and reaches nothing below `layer`.
 */
export function catchSecondTap(layer: Node) {
  const { point, age = 0 } = engine.touches.lastTap ?? {};
  if (!point || age >= DOUBLE_TAP.seconds) return;
  const shield = layer.addChild(new Node(SHIELD));
  shield.resize(DOUBLE_TAP.size, DOUBLE_TAP.size);
  shield.position = layer.toLocal(point);
  shield.addComponent(InputBlocker).scheduleOnce(() => shield.destroy(), DOUBLE_TAP.seconds - age);
}
