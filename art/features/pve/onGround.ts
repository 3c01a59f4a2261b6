import { standing } from "../../Picture";
import type { Drawing } from "../../pen";

/** What stands on the middle of the lower edge; its shadow may reach `below` it. */
export const onGround = (width: number, height: number, draw: Drawing, below = 12) =>
  standing(width, height, draw, { bleed: [0, 0, 0, below] });
