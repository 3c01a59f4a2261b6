import { DESIGN_HEIGHT } from "@/engine/Screen";

/** Most that the content moves away from the screen's upper and lower edge, clear of notch and home strip. */
const MOST_TOP = 80;
const MOST_BOTTOM = 34;

/** Units that the content of a view leaves free above and below it, on a screen of this height. */
export function marginsOn(height: number) {
  const spare = (height - DESIGN_HEIGHT) / 2;
  return { top: Math.min(MOST_TOP, spare), bottom: Math.min(MOST_BOTTOM, spare) };
}
