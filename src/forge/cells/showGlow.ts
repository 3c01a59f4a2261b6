import type { Node } from "@/engine/Node";
import { GeneralQuality } from "@/foundation/config/ToolConst";
import { playEffect } from "@/foundation/view/habits";

/** Lets a cell of a rare quality glow, with the effect of this name and the quality's number, and no other. */
export function showGlow(holder: Node, effect: string, quality: number): void {
  for (const old of [...holder.children]) old.destroy();
  if (quality >= GeneralQuality.ORANGE) playEffect(effect + quality, holder, 0);
}
