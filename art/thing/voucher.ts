/*
 * Paints a blue ticket, then a gold coin with a square hole, then a pale stroke on either side.
 */
import { bitten, box, disc, down, materials, type Pen } from "../pen";

/** A voucher around 0, 0, 88 wide. */
export function drawVoucher(pen: Pen): void {
  pen.ink(bitten(-44, -28, 88, 56, 9), down("#9AD0FF", "#2F68B8"), 5);
  pen.ink(disc(0, 0, 16), down(...materials.gold), 3);
  pen.path(box(-5, -5, 10, 10), "#1C3765");
  pen.stroke("M-30,-10V10M30,-10V10", "#E8F6FF", 4);
}
