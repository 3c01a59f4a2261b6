import { MAP_SIZE } from "../map/MapConst";

/** Height of the deploy bar, on whose upper edge the map rests. */
export const DEPLOY_BAR = 180;
/** Units that the base needs above the map's last row: for roofs, life and numbers, clear of the panels in the corners. */
const SKY = 230;
/** Units from the middle of a general down to the edge of his name. */
const NAME = 80;

/**
 * How far the map should have sunk behind the deploy bar, on a screen of this height. A low one needs that once the fight
 * has begun, so that the base comes out from under the panels; a tall one has room to lift the map for whoever stands in
 * its first rows. `hindmost` is the height of the last attacker on the map, `below` what shows of the ground under it.
 */
export function mapDepth(screen: number, hindmost: number, hasBegun: boolean, below = 0): number {
  const lacking = SKY - (screen - DEPLOY_BAR - MAP_SIZE.height);
  const deepest = hasBegun ? Math.max(0, lacking) : 0;
  return Math.max(Math.min(0, lacking), Math.min(deepest, hindmost - NAME + below));
}
