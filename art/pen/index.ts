/**
 * The drawing kit: everything in `art/` is drawn with a `Pen` on a 2D canvas, y down, in design units.
 *
 *     import { picture } from "../Picture";
 *     import { bitten, colours, down, glow, materials } from "../pen";
 *
 *     export const lantern = picture(100, 120, (pen) => {
 *       pen.path(bitten(10, 10, 80, 90, 12), down("#F08063", "#A92A1C"), { width: 4 });      // fill and brush line
 *       pen.circle(50, 55, 30, glow(["#FFE6B8", 0, 0.8], ["#FFE6B8", 1, 0]));                // colour, place, opacity
 *       pen.line("M20,100 H80", { stroke: colours.gold4, width: 3 });
 *       pen.mirrored(50, () => pen.ellipse(20, 40, 6, 9, down(...materials.gold), { width: 2 }));
 *       pen.group({ x: 50, y: 60, rotate: -8, scale: 0.8, clip: bitten(-40, -40, 80, 80) }, () => {
 *         pen.text("漢", 0, 0, { size: 34, serif: true, fill: "#FFE9B0", align: "center" }); // y is the middle of the line
 *       });
 *     });
 *
 * Short forms for the commonest strokes: `ink` (fill and brush line), `wash` (no line, partly clear), `stroke`, `cord`
 * (a coloured line inside a brush line), `put` (move, scale, mirror, turn) and `within` (clip).
 *
 * Path texts are those of SVG. Gradients span the bounds of the shape that they fill; only `between` has
 * coordinates of its own. A stroke without colour is the dark brush line; joins and ends are round.
 */
export { colours, fade, type Material, materials, type Quality, qualities } from "./colours";
export { type Drawing, Pen, type Place, type Stroke, type TextStyle } from "./Pen";
export { across, between, diagonal, down, glow, type Paint, radial, type Stop } from "./paint";
export { pick, random, seedOf } from "./random";
export { type Box, bitten, bounds, box, disc, rounded, star, times } from "./shapes";
