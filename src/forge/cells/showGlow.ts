import type { Node } from "@/engine/Node";
import { GeneralQuality } from "@/foundation/config/ToolConst";
import { EffectManager, EffectType } from "@/foundation/picture/EffectManager";

/** Lets a cell of a rare quality glow, with the effect of this name and the quality's number, and no other. */
export function showGlow(holder: Node, effect: string, quality: number): void {
  for (const old of [...holder.children]) old.destroy();
  if (quality >= GeneralQuality.ORANGE)
    EffectManager.Instance.showEft(effect + quality, 0, null, EffectType.ACTION, holder);
}
