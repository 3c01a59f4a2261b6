/** What a battle is fought on and for: maps, buildings and life bars. */
import { type Picture, picture } from "../Picture";
import type { PictureRule } from "../PictureRule";
import { colours, down, type Pen, rounded } from "../pen";
import { height, width } from "../scene/land";
import { drawBuilding, drawHall, drawRuin, drawWall } from "./buildings";
import { drawField } from "./field";

/** Buildings are drawn this much larger than they stand on the map, for the pages that show one alone. */
const larger = 1.75;

/** A part of a building's drawing: left, top, right and lower edge. */
const cut = (
  [left, top, right, bottom]: [number, number, number, number],
  draw: (pen: Pen) => void,
): Picture =>
  picture((right - left) * larger, (bottom - top) * larger, (pen) =>
    pen.group({ x: -left * larger, y: -top * larger, scale: larger }, () => draw(pen)),
  );

/** The pagoda floats 35 above its base: both boxes are cut so that their middles lie that far apart. */
const towerBox = (name: string): [number, number, number, number] => {
  if (/turret4_base/.test(name)) return [-6, -26, 66, 68];
  if (/turret4_up/.test(name)) return [-6, -36, 66, 38];
  if (/turret3_up/.test(name)) return [-6, -32, 66, 40];
  if (/turret3_base/.test(name)) return [-6, -26, 66, 68];
  return [-8, -44, 68, 68];
};

/** Own side green, enemy red; the game numbers them the other way round for generals and for soldiers. */
const lifeBars: Record<string, [width: number, height: number, ...tones: [string, string]]> = {
  bar_blood_hero01: [80, 8, "#FFA68C", "#C93A28"],
  bar_blood_hero02: [80, 8, "#8FE0C8", "#2E8F7C"],
  bar_blood_grunt01: [34, 5, "#8FE0C8", "#2E8F7C"],
  bar_blood_grunt02: [34, 5, "#FFA68C", "#C93A28"],
};

/** An arrow that flies to the right; its tip is the right edge. */
const arrow = picture(96, 18, (pen) => {
  pen.path("M0,7 L52,6 V12 L0,11Z", "#FFF6D8", { opacity: 0.45 });
  pen.line("M52,9 H86", { width: 6.5 });
  pen.line("M52,9 H86", { stroke: "#E7C78A", width: 3 });
  pen.path("M80,2 L95,9 L80,16Z", "#F4FAFA", { width: 2.6 });
  pen.path("M48,3 L58,9 L48,15 H56 L64,9 L56,3Z", "#E2553B", { width: 2.2 });
});

export const pictures: PictureRule[] = [
  {
    match: /(?:^|\/)battle\/map\/bg_combat_scene(\d+)$/,
    draw: (_, [, map]) => picture(width, height, (pen) => drawField(pen, Number(map))),
  },
  {
    match: /(?:^|\/)battle\/common\/(bar_blood_\w+)$/,
    paths: Object.keys(lifeBars).map((name) => `battle/common/${name}`),
    draw: (_, [, name]) => {
      const [wide, high, light, dark] = lifeBars[name!] ?? [84, 12, colours.ink8, colours.ink9];
      return picture(wide, high, (pen) => pen.path(rounded(0, 0, wide, high, high / 2), down(light, dark)), {
        insets: [high / 2, 0, high / 2, 0],
      });
    },
  },
  { match: /(?:^|\/)battle\/common\/arrow$/, draw: () => arrow },
  {
    match: /(?:^|\/)building\/destroy\/img_hulk_(\d+)$/,
    draw: (_, [, ruin]) => {
      // 1 is a piece of wall, 5 the lord's hall.
      const scale = { 1: 0.5, 5: 2 }[ruin!] ?? 1;
      return picture(76 * scale, 112 * scale, (pen) =>
        pen.group({ x: 8 * scale, y: 46 * scale, scale }, () => drawRuin(pen)),
      );
    },
  },
  {
    match: /(?:^|\/)building\/wall\/img_wall(\d+)_\d+$/,
    draw: (_, [, tier]) => cut([-3, -18, 33, 48], (pen) => drawWall(pen, Number(tier))),
  },
  {
    match: /(?:^|\/)building\/img_city_(\d+)$/,
    draw: (_, [, tier]) => cut([-76, -156, 76, 14], (pen) => drawHall(pen, Number(tier))),
  },
  {
    match: /(?:^|\/)building\/(img_turret\w+)$/,
    draw: (_, [, name]) => cut(towerBox(name!), (pen) => drawBuilding(pen, name!)),
  },
];
