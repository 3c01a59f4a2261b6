/** The banners that legions choose from: no two have the same beast, nor the same cloth in the same cut. */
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

const cloths: [light: string, dark: string, beast: Material][] = [
  ["#E4654A", "#741C13", "gold"],
  ["#5B86B8", "#182B49", "iron"],
  ["#5FA06A", "#163A26", "gold"],
  ["#9A78B8", "#33214C", "iron"],
  ["#FFE9A8", "#C9832C", "red"],
  ["#4A5A60", "#10181C", "gold"],
  ["#FFFAEA", "#B8C6C2", "blue"],
];

/** Outlines of the hem: pointed, swallow-tailed, and with three tongues. */
const cuts = [
  "M13,12H107V92L60,117L13,92Z",
  "M13,12H107V117L60,98L13,117Z",
  "M13,12H107V100Q92,124 76,102Q60,126 44,102Q28,124 13,100Z",
];

/** The banner with this number, from 1 on; 0 is the blank one of a side that is not known yet. */
export function emblem(number: number): Picture {
  const [light, dark, material] = cloths[number ? (number - 1) % cloths.length : 5]!;
  const cut = cuts[Math.max(0, number - 1) % cuts.length]!;
  const beast = beasts[(number - 1) % beasts.length];
  return picture(120, 120, (pen) => {
    pen.ink(cut, down(colours.gold2, colours.bronze5, "#8A5A28"));
    pen.group({ x: 9, y: 9, scale: 0.85 }, () => pen.ink(cut, down(light, dark), 2.5));
    if (beast) strike(pen, beast, 60, 57, 62, material);
    else pen.text("？", 68, 57, { size: 52, serif: true, fill: "#8FA0A6", align: "center" });
    pen.cord("M8,10H112", colours.bronze5, 5);
    for (const x of [7, 113]) pen.circle(x, 10, 5, colours.gold4, { width: 2.5 });
  });
}
