import { marginsOn } from "@/foundation/view/margins";
import { MAP_SIZE } from "../map/MapConst";

/** Height of the deploy bar. */
export const DEPLOY_BAR = 180;
/** Units that the base needs above the map's last row: for roofs, life and numbers, clear of the panels in the corners. */
const SKY = 230;
/** Units from the middle of a general down to the edge of his name. */
const NAME = 80;

/** Height of the deploy bar's upper edge, on which the map rests, on a screen of this height. */
export const barEdge = (screen: number) => DEPLOY_BAR + marginsOn(screen).bottom;

/**
 * How far the map should have sunk behind the deploy bar, on a screen of this height. A low one needs that once the fight
 * has begun, so that the base comes out from under the panels. For whoever stands in its first rows the map is lifted
 * instead, at the cost of the hall's roof where there is no room above. `hindmost` is the height of the last attacker on
 * the map, `below` what shows of the ground under it.
 */
export function mapDepth(screen: number, hindmost: number, hasBegun: boolean, below = 0): number {
  const lacking = SKY - (screen - barEdge(screen) - MAP_SIZE.height);
  const deepest = hasBegun ? Math.max(0, lacking) : 0;
  return Math.min(deepest, hindmost - NAME + below);
}
