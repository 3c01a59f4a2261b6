import type { Node } from "@/engine/Node";
import { getStarColor } from "@/foundation/text/QualityArt";

const TO_A_TIER = 5;

/** Shows a general's stars on the node's five pictures: five stars make a tier, and each tier has its own colour. */
export function showStars(row: Node, star: number): void {
  const tier = Math.max(1, Math.ceil(star / TO_A_TIER));
  const lit = star - TO_A_TIER * (tier - 1);
  for (const [i, place] of row.children.entries()) {
    const colour = getStarColor(i < lit ? tier : tier - 1);
    place.active = colour !== "";
    if (colour) place.tint = Number.parseInt(colour.slice(1), 16);
  }
}
