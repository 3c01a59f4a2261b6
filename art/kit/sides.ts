/** Signs of the four classes of fighters and of the four camps. */
import { type Picture, picture } from "../Picture";
import { colours, down, type Pen, radial } from "../pen";
import type { Glyph } from "../thing/glyphs";
import { stencil, strike } from "../thing/strike";
import type { Frames } from "./Frames";

/** Shield, blade, bow, fan; then what is no general: troops and buildings. */
const classes: [glyph: Glyph, light: string, dark: string][] = [
  ["round-shield", "#7FB4E6", "#2B5A94"],
  ["broadsword", "#F08A6A", "#9C2A1C"],
  ["pocket-bow", "#8FD08A", "#2C6B3C"],
  ["handheld-fan", "#C9A4F2", "#5B3898"],
  ["spears", "#E9C37A", "#8A5A28"],
  ["watchtower", "#A9BFBD", "#3E5C64"],
];

/** 魏, 蜀, 吴 and the lords without a kingdom. */
const camps: [name: string, light: string, dark: string][] = [
  ["魏", "#5B86B8", "#182B49"],
  ["蜀", "#5FA06A", "#163A26"],
  ["吴", "#D4593F", "#551410"],
  ["群", "#9A78B8", "#33214C"],
];

/**
 * Dark line, gold rim and coloured field, each 2.5 further in. The sign is painted last, over the
 * field, and has to place itself around 20, 20.
 */
function disc(light: string, dark: string, sign: (pen: Pen) => void): Picture {
  return picture(40, 40, (pen) => {
    pen.circle(20, 20, 20, colours.line);
    pen.circle(20, 20, 17.5, down(colours.gold2, colours.bronze5));
    pen.circle(20, 20, 15, down(light, dark));
    sign(pen);
  });
}

/**
 * Filled by the two loops below when the module loads.
 */
export const sides: Frames = {};
// The number in a name is the place in the list plus 1: "round-shield" gives class_1 and
// "watchtower" class_6. Inserting or reordering entries therefore changes which sign a name shows.
classes.forEach(([glyph, light, dark], index) => {
  const sign = (pen: Pen) => strike(pen, glyph, 20, 20, 25, "white", { outline: 1.6 });
  sides[`class_${index + 1}`] = disc(light, dark, sign);
  // The glyph alone, without a disc, in a larger box of its own.
  sides[`class_white_${index + 1}`] = picture(48, 48, (pen) => stencil(pen, glyph, 24, 24, 44));
});
// Numbered in the same way, camp_1 to camp_4, with three pictures for each camp in the same pair
// of colours.
camps.forEach(([name, light, dark], index) => {
  const sign = (pen: Pen) =>
    pen.text(name, 20, 19.5, { size: 21, serif: true, fill: "#FFF3D2", align: "center", outline: 3 });
  sides[`camp_${index + 1}`] = disc(light, dark, sign);
  sides[`camp_ground_${index + 1}`] = picture(160, 200, (pen) => {
    pen.rectangle(0, 0, 160, 200, down(dark, light, dark));
    // A warm light over the stripes of colour, strongest a little above the middle and fading
    // outwards to nothing.
    pen.rectangle(0, 0, 160, 200, radial(0.5, 0.45, 0.6, ["#FFE6B8", 0, 0.45], ["#FFE6B8", 1, 0]));
  });
  sides[`camp_drop_${index + 1}`] = picture(28, 28, (pen) => {
    pen.path("M14,2 L25,14 L14,26 L3,14Z", down(colours.gold2, colours.bronze5), { width: 2.5 });
    // The coloured diamond is 13 wide inside the gold one of 22, which leaves a broad gold rim.
    pen.path("M14,7 L20.5,14 L14,21 L7.5,14Z", down(light, dark));
  });
});
