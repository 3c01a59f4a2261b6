/** Round buttons, arrows and boxes to tick. */
import { type Picture, picture } from "../Picture";
import { bitten, colours, down, fade, type Paint, type Pen, radial, rounded } from "../pen";
import { strike } from "../thing/strike";
import type { Frames } from "./Frames";

/** A disc with its shadow, from rings that lie inside one another. */
function disc(radius: number, rings: [inset: number, fill: Paint][], sign?: (pen: Pen) => void): Picture {
  // The origin moves to the disc's centre, so a sign is written around 0,0 and needs no knowledge
  // of the radius.
  const draw = (pen: Pen) =>
    pen.group({ x: radius, y: radius }, () => {
      // The shadow lies 4 lower than the disc and so leaves the box; the bleed of 5 at the foot
      // makes room for it.
      pen.circle(0, 4, radius, "#000000", { opacity: 0.36 });
      pen.circle(0, 0, radius, colours.line);
      // Painted in the order given, each over the last, so the insets have to grow: a smaller one
      // later would hide the rings before it.
      for (const [inset, fill] of rings) pen.circle(0, 0, radius - inset, fill);
      sign?.(pen);
    });
  return picture(2 * radius, 2 * radius, draw, { bleed: [0, 0, 0, 5] });
}

const bronze = down(colours.gold2, colours.bronze5, "#6B4220");

/**
 * The sign of `direction` flips each x: 1 gives a tip at 8 that points right, -1 a tip at -8 that
 * points left.
 */
const step = (direction: 1 | -1) =>
  disc(
    33,
    [
      [3, bronze],
      [7.5, down(colours.ink5, "#152830")],
    ],
    (pen) =>
      pen.line(`M${-5 * direction},-12 L${8 * direction},0 L${-5 * direction},12`, {
        stroke: "#FFE7A6",
        width: 7,
      }),
  );

/**
 * Unlike `large`, this one does not move the origin: its signs are written in the box of 34 with
 * the middle at 17,17. A path for one does not fit the other.
 */
const small = (sign: string) =>
  picture(34, 34, (pen) => {
    pen.circle(17, 17, 17, colours.line);
    pen.circle(17, 17, 14.5, down("#FFEDB6", "#E3A94A", "#B06F25"));
    pen.line(sign, { stroke: "#4A2407", width: 4.5 });
  });

/**
 * A disc of 58 across, with its shadow; the sign is centred on 0,0.
 */
const large = (sign: string) =>
  disc(29, [[3, down("#FFEDB6", "#E3A94A", "#B06F25")]], (pen) =>
    pen.line(sign, { stroke: "#4A2407", width: 7 }),
  );

/**
 * `tick` is drawn in the same box of 36, so that it can be laid straight over this one.
 */
function tickBox(pen: Pen): void {
  pen.path(rounded(0, 0, 36, 36, 8), colours.line);
  pen.path(rounded(2.5, 2.5, 31, 31, 6), down("#D9C59A", "#F4E8CB"));
}

export const controls: Frames = {
  close: disc(
    32,
    [
      [3, down("#FFEDB6", "#D79A45", "#8A571E")],
      [8, down(colours.cinnabar3, "#A92A1C", "#7C1A12")],
    ],
    (pen) => pen.line("M-9,-9 L9,9 M9,-9 L-9,9", { stroke: "#FFF1D2", width: 6 }),
  ),
  rules: disc(
    30,
    [
      [2.5, down(colours.gold2, colours.bronze5, "#6B4220")],
      [7, down(colours.ink5, "#152830")],
    ],
    (pen) => pen.text("?", 0, -1, { size: 34, weight: 900, fill: "#FFE7A6", align: "center" }),
  ),
  next: step(1),
  previous: step(-1),
  menu_disc: disc(40, [
    [2.5, bronze],
    [7.5, colours.line],
    [9, radial(0.5, 0.25, 0.85, "#4E7A83", "#21404A", "#13262D")],
  ]),
  plus: small("M10,17 H24 M17,10 V24"),
  minus: small("M10,17 H24"),
  plus_large: large("M-12,0 H12 M0,-12 V12"),
  minus_large: large("M-12,0 H12"),
  back: picture(92, 88, (pen) => {
    pen.path(bitten(0, 0, 92, 88), colours.line);
    pen.path(bitten(2.5, 2.5, 87, 83, 11), down(colours.ink5, "#152830"));
    // A hairline 6 inside the edge, with a smaller bite than the two faces below it so that the
    // corners follow one another.
    pen.line(bitten(6, 6, 80, 76, 9), { stroke: fade(colours.gold4, 0.5), width: 1.8 });
    strike(pen, "back", 44, 44, 46);
  }),
  tick_box: picture(36, 36, tickBox),
  tick: picture(36, 36, (pen) => pen.line("M9,18 L16,26 L29,9", { stroke: "#2E7D3A", width: 6 })),
  slider_knob: disc(22, [
    [2.5, down("#FFEDB6", "#E3A94A", "#8A571E")],
    [8, colours.line],
    [9.5, down(colours.jade3, colours.jade5, colours.jade7)],
  ]),
};
