/** Everybody who has a face: generals, players and troopers, as heads for cells and as whole figures. */
import { type Picture, picture, standing } from "../Picture";
import type { PictureRule } from "../PictureRule";
import { colours, down, glow, qualities } from "../pen";
import { drawBust } from "./bust";
import { drawFigure } from "./figure";
import { onPlate } from "./onPlate";
import { onTablet } from "./onTablet";
import { personOf } from "./personOf";
import { drawTrooper, drawWholeTrooper } from "./troopers";

/** Feet on the lower edge, upright in the middle: so figures and their moving twins stand alike. */
const figure = (name: string): Picture =>
  standing(480, 440, (pen) => drawFigure(pen, personOf(name)), {
    bleed: [16, 24, 56, 12],
  });

/** Disc behind a fighter's head on the map: jade for common soldiers, bronze and a quality's plate for generals. */
function disc(name: string): Picture {
  // What lies over the head is the front of the rim.
  if (/top/.test(name)) {
    return picture(90, 90, (pen) => {
      pen.line("M10,67 A41,41 0 0 0 80,67", { width: 9 });
      pen.line("M10,67 A41,41 0 0 0 80,67", { stroke: colours.gold4, width: 4 });
    });
  }
  const [rim, ground] = /grunt/.test(name)
    ? [[colours.jade3, colours.jade7], qualities[1]!.plate]
    : [
        [colours.gold2, colours.bronze5, colours.bronze9],
        qualities[Math.min(10, Number(/\d+$/.exec(name)?.[0] ?? 1) + 3)]!.plate,
      ];
  return picture(90, 90, (pen) => {
    pen.ellipse(45, 82, 44, 13, "#000000", { opacity: 0.3 });
    pen.circle(45, 45, 45, colours.line);
    pen.circle(45, 45, 42.5, down(...rim));
    pen.circle(45, 45, 37, colours.line);
    pen.circle(45, 45, 35, glow(...ground));
  });
}

export const pictures: PictureRule[] = [
  {
    match: /(?:^|\/)generalHead\/(.+)$/,
    draw: (_, [, name]) =>
      onPlate((pen) => pen.group({ x: -13, y: -10, scale: 0.53 }, () => drawBust(pen, personOf(name!)))),
  },
  { match: /(?:^|\/)char\/bust\/(.+)$/, draw: (_, [, name]) => onTablet(personOf(name!)) },
  {
    match: /(?:^|\/)char\/general\/(.+)$/,
    draw: (_, [, name]) => figure(name!),
  },
  {
    match: /(?:^|\/)char\/soldier\/(.*(?:body|big).*)$/,
    draw: (_, [, name]) =>
      picture(224, 320, (pen) => pen.group({ x: 42, y: 44, scale: 1.4 }, () => drawWholeTrooper(pen, name!))),
  },
  {
    match: /(?:^|\/)char\/soldier\/(.+)$/,
    draw: (_, [, name]) =>
      onPlate((pen) => pen.group({ x: -4, y: 2, scale: 0.86 }, () => drawTrooper(pen, name!))),
  },
  { match: /(?:^|\/)char\/head_bg\/(.+)$/, draw: (_, [, name]) => disc(name!) },
];
