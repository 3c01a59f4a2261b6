/** The tile map of fights and of the defence editor, and the buildings as pages show them alone. */
import { type Picture, picture, type Sides } from "../../Picture";
import type { PictureRule } from "../../PictureRule";
import type { Drawing } from "../../pen";
import { height, width } from "../../scene/land";
import { drawBuilding, drawHall, drawRuin } from "./buildings";
import { drawField, SPARE } from "./field";
import { frame, generalHead, type Side, sideRing, trooper } from "./fighters";
import { pieces } from "./pieces";
import { sprite, spriteNames } from "./sprites";
import { drawOuterGate, drawRampart, drawWall, drawWallRuin } from "./walls";

/** On the map a building's box is its footprint; this far do roofs rise over it, and shadows reach beyond. */
const onTiles = (wide: number, deep: number, bleed: Sides, draw: Drawing) =>
  picture(wide, deep, draw, { bleed });

/** How far each tower rises over its footprint, by its number. */
const ROOFS: Record<string, number> = { 1: 43, 3: 0, 4: 35, 5: 31, 6: 37, 9: 37 };

const onMap: PictureRule[] = [
  {
    match: /^building\/map\/img_wall(\d+)_([01]{4})$/,
    draw: (_, [, tier, near]) =>
      onTiles(30, 30, [4, 18, 4, 11], (pen) =>
        drawWall(
          pen,
          Number(tier),
          [...near].map((flag) => flag === "1"),
        ),
      ),
  },
  {
    match: /^building\/map\/img_city_(\d+)$/,
    draw: (_, [, tier]) =>
      onTiles(120, 120, [16, 36, 16, 14], (pen) => pen.put(60, 120, 1, () => drawHall(pen, Number(tier)))),
  },
  {
    // The barrel turns around the middle of its box, and points down at rest.
    match: /^building\/map\/(img_turret3_up\d+)$/,
    draw: (_, [, name]) =>
      onTiles(60, 60, [0, 10, 0, 12], (pen) => pen.put(60, 46, 1, () => drawBuilding(pen, name), 180)),
  },
  {
    match: /^building\/map\/(img_turret(\d)\w+)$/,
    draw: (_, [, name, kind]) =>
      onTiles(60, 60, [6, ROOFS[kind] ?? 43, 6, 8], (pen) => drawBuilding(pen, name)),
  },
  {
    match: /^building\/map\/img_outer_gate$/,
    draw: () => onTiles(120, 30, [18, 54, 18, 14], drawOuterGate),
  },
  {
    match: /^building\/map\/(\w+)/,
    draw: (_, [, name]) => {
      const wide = name === "img_outer_edge" ? 60 : 90;
      return onTiles(wide, 30, [2, 17, 2, 11], (pen) => drawRampart(pen, wide));
    },
  },
  // The ruins of a piece of wall, of the lord's hall, and the two of towers.
  { match: /^building\/destroy\/img_hulk_1$/, draw: () => onTiles(30, 30, [4, 0, 4, 6], drawWallRuin) },
  {
    match: /^building\/destroy\/img_hulk_5$/,
    draw: () => onTiles(120, 120, [14, 0, 14, 8], (pen) => pen.put(0, 0, 2, drawRuin)),
  },
  {
    match: /^building\/destroy\/img_hulk_(\d+)$/,
    draw: (_, [, ruin]) =>
      onTiles(60, 60, [8, 0, 8, 4], (pen) => (ruin === "3" ? drawRuin(pen) : pen.put(60, 0, -1, drawRuin))),
  },
  {
    match: /^battle\/map\/bg_combat_scene(\d+)$/,
    draw: (_, [, map]) =>
      picture(width, height, (pen) => drawField(pen, Number(map)), { bleed: [SPARE, 0, SPARE, SPARE] }),
  },
  {
    match: new RegExp(`^battle/common/(${Object.keys(pieces).join("|")})$`),
    paths: Object.keys(pieces).map((name) => `battle/common/${name}`),
    draw: (_, [, name]) => pieces[name],
  },
  {
    match: /^battle\/effect\/(\w+)$/,
    paths: spriteNames.map((name) => `battle/effect/${name}`),
    draw: (_, [, name]) => sprite(name),
  },
  { match: /^battle\/fighter\/giant\/(.+)$/, draw: (_, [, rest]) => doubled(`battle/fighter/${rest}`) },
  { match: /^battle\/fighter\/ring_(own|foe)$/, draw: (_, [, side]) => sideRing(side as Side) },
  { match: /^battle\/fighter\/(own|foe)\/(.+)$/, draw: (_, [, side, name]) => trooper(name, side as Side) },
  { match: /^battle\/fighter\/frame\/(.+)$/, draw: (_, [, name]) => frame(name) },
  { match: /^battle\/fighter\/general\/(.+)$/, draw: (_, [, name]) => generalHead(name) },
];

/** Another picture of the map at twice its size. */
function doubled(path: string): Picture {
  const rule = onMap.find(({ match }) => match.test(path));
  const {
    width,
    height,
    bleed = [0, 0, 0, 0],
    draw,
  } = rule?.draw(path, rule.match.exec(path)!) ?? sprite(path);
  const [left, top, right, bottom] = bleed.map((side) => 2 * side);
  return picture(2 * width, 2 * height, (pen) => pen.put(0, 0, 2, () => draw(pen.context)), {
    bleed: [left, top, right, bottom],
  });
}

/** A page shows a building this much larger than it stands on the map. */
const ON_PAGE = 1.75;

/** A part of a building's drawing: left, top, right and lower edge. */
const cut = ([left, top, right, bottom]: Sides, draw: Drawing): Picture =>
  picture((right - left) * ON_PAGE, (bottom - top) * ON_PAGE, (pen) =>
    pen.put(-left * ON_PAGE, -top * ON_PAGE, ON_PAGE, draw),
  );

/** The pagoda floats 35 above its base: both boxes are cut so that their middles lie that far apart. */
function towerBox(name: string): Sides {
  if (/turret[34]_base/.test(name)) return [-6, -26, 66, 68];
  if (/turret4_up/.test(name)) return [-6, -36, 66, 38];
  return /turret3_up/.test(name) ? [-6, -32, 66, 40] : [-8, -44, 68, 68];
}

const onPages: PictureRule[] = [
  {
    match: /^building\/wall\/img_wall(\d+)_\d+$/,
    draw: (_, [, tier]) => cut([-3, -20, 33, 46], (pen) => drawWall(pen, Number(tier), [])),
  },
  {
    match: /^building\/img_city_(\d+)$/,
    draw: (_, [, tier]) => cut([-76, -156, 76, 14], (pen) => drawHall(pen, Number(tier))),
  },
  {
    match: /^building\/(img_turret\w+)$/,
    draw: (_, [, name]) => cut(towerBox(name), (pen) => drawBuilding(pen, name)),
  },
];

export const pictures: PictureRule[] = [...onMap, ...onPages];
