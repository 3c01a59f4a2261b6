import { marginsOn } from "@/foundation/view/margins";
import { MAP_SIZE } from "../map/MapConst";

/** Height of the deploy bar. */
export const DEPLOY_BAR = 180;
/** From the lower edge to the open ground between the area to deploy in and the base. */
export const OPEN_GROUND = DEPLOY_BAR + 398;
/** Units that the base needs above the map's last row: for roofs, life and numbers, clear of the panels in the corners. */
const SKY = 230;
/** Units that the hall's roof needs there while nobody strikes it. */
const ROOF = 120;
/** Units from the middle of a general down to the edge of his name, clear of the bar's rim. */
const NAME = 86;

/** Height of the deploy bar's upper edge, on which the map rests, on a screen of this height. */
export const barEdge = (screen: number) => DEPLOY_BAR + marginsOn(screen).bottom;

/** Units from there up to where the display begins, which is below a tall phone's notch. */
const room = (screen: number) => screen - barEdge(screen) - marginsOn(screen).top;

/**
 * How far the map should have sunk behind the deploy bar, on a screen of this height. A low one needs that once the fight
 * has begun, so that the base comes out from under the panels. For whoever stands in its first rows the map is lifted
 * instead. `hindmost` is the height of the last attacker on the map, `below` what shows of the ground under it.
 */
export function mapDepth(screen: number, hindmost: number, hasBegun: boolean, below = 0): number {
  const lacking = SKY - (room(screen) - MAP_SIZE.height);
  const deepest = hasBegun ? Math.max(0, lacking) : 0;
  return Math.min(deepest, hindmost - NAME + below);
}

/** The map's size when it has sunk so far: a low screen shows it from farther away until hall and army both fit. */
export const mapScale = (screen: number, depth: number) =>
  Math.min(1, room(screen) / (MAP_SIZE.height + ROOF - depth));
