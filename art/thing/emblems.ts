/** Emblems that legions choose from: a beast on a lacquered mirror. */
import { type Picture, picture } from "../Picture";
import { colours, down, type Material } from "../pen";
import type { Glyph } from "./glyphs";
import { strike } from "./strike";

const beasts: Glyph[] = [
  "tiger-head",
  "dragon-head",
  "eagle-emblem",
  "wolf-head",
  "bear-head",
  "sea-dragon",
  "horse-head",
  "deer-head",
  "bull",
  "boar",
  "elephant-head",
  "lion",
  "turtle-shell",
  "rooster",
  "fox-head",
  "monkey",
  "swan",
  "raven",
  "snake",
  "double-dragon",
  "ram-profile",
];

const lacquers: [light: string, dark: string, material: Material][] = [
  ["#D4593F", "#551410", "gold"],
  ["#5B86B8", "#182B49", "iron"],
  ["#5FA06A", "#163A26", "gold"],
  ["#9A78B8", "#33214C", "iron"],
  ["#4E7A83", "#13262D", "gold"],
];

/** The outline of a bronze mirror with eight petals. */
const MIRROR = Array.from({ length: 8 }, (_, petal) => {
  const [x, y] = [petal, petal + 1].map((corner) => {
    const angle = ((corner - 0.5) * Math.PI) / 4;
    return `${60 + 50 * Math.sin(angle)},${60 - 50 * Math.cos(angle)}`;
  });
  return `${petal ? "" : `M${x}`}A24,24 0 0 1 ${y}`;
}).join("");

/** The emblem with this number, from 1 on. */
export function emblem(number: number): Picture {
  const [light, dark, material] = lacquers[number % lacquers.length]!;
  const beast = beasts[(number - 1 + beasts.length) % beasts.length]!;
  return picture(120, 120, (pen) => {
    const ring = (scale: number, draw: () => void) =>
      pen.group({ x: 60 - 60 * scale, y: 60 - 60 * scale, scale }, draw);
    pen.path(MIRROR, colours.line, { width: 4 });
    ring(0.96, () => pen.path(MIRROR, down(colours.gold2, colours.bronze5, "#6B4220")));
    ring(0.84, () => pen.path(MIRROR, down(light, dark), { width: 3.5 }));
    strike(pen, beast, 60, 59, 62, material);
  });
}
