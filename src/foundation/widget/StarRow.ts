import { Component } from "@/engine/Component";
import { Sprite } from "@/engine/components/Sprite";
import type { Node } from "@/engine/Node";
import { tintOf } from "@/foundation/kit/colors";
import { getStarColor } from "@/foundation/text/QualityArt";

const TO_A_TIER = 5;
/** The tier whose stars have a picture of their own. */
const HIGHEST = 10;

/** Five stars make a tier: which tier so many stars are in, and how many of its five they are. */
export function starTier(stars: number): { tier: number; lit: number } {
  const tier = Math.max(1, Math.ceil(stars / TO_A_TIER));
  return { tier, lit: stars - TO_A_TIER * (tier - 1) };
}

/** Shows stars on the node's five pictures: those of the tier in its colour, the rest in that of the tier before. */
export function showStars(row: Node, stars: number, ownTierOnly = false): void {
  const { tier, lit } = starTier(stars);
  for (const [i, place] of row.children.entries()) {
    const shown = i < lit ? tier : ownTierOnly ? 0 : tier - 1;
    const colour = shown ? getStarColor(shown) : "";
    place.active = colour !== "";
    if (!colour) continue;
    place.tint = tintOf(colour);
    place.getComponent(Sprite)!.picture =
      `common/atlas/kit/${shown === HIGHEST ? "star_shining" : "star_white"}`;
  }
}

/** The stars of a general, a horse or a treasure. */
export class StarRow extends Component {
  /** Shows so many stars; with `ownTierOnly` those of the tier before stay dark. */
  show(stars: number, ownTierOnly = false) {
    showStars(this.node.find("lit")!, stars, ownTierOnly);
  }
}
