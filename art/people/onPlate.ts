import { type Picture, picture } from "../Picture";
import type { Pen } from "../pen";

/** The picture in an item cell is 80 wide, its plate 94: a head fills the plate, and what it wears rises over it. */
const plate = "M-60,-60 H140 V48 H87 V79 A8,8 0 0 1 79,87 H1 A8,8 0 0 1 -7,79 V48 H-60Z";

/** A head as an item cell shows it; the drawing is cut off at the plate's sides and foot only. */
export const onPlate = (draw: (pen: Pen) => void): Picture =>
  picture(80, 80, (pen) => pen.group({ clip: plate }, () => draw(pen)), { bleed: [26, 26, 26, 7] });
