/** Draws a whole person: the bust of 200 × 200 on a robe that reaches down to y = 390. */
import type { Pen } from "../pen";
import { arms } from "./arms";
import { brush, type Palette } from "./brushwork";
import { drawHead, drawShoulders } from "./bust";
import { headgear } from "./headgear";
import { type Person, paletteOf } from "./Person";

/**
 * Drawn before skirt or dress, which hide the upper ends.
 */
const boots = "o4* M60,350 H94 V384 H48 C46,374 54,368 60,366Z; x0*%25 M58,374 H90 V378 H54Z";
const skirt = `d5 M46,214 H154 C166,262 174,310 180,356 C150,370 126,372 100,372 C74,372 50,370 20,356 C26,310 34,262 46,214Z;
  C3* M62,300 C58,322 54,340 50,358; G4 M24,346 C52,358 78,360 100,360 C122,360 148,358 176,346;
  e4 M80,216 H120 L130,352 L100,368 L70,352Z; G3%90 M84,226 L77,346 L100,358 L123,346 L116,226`;
/**
 * Reaches y = 386 in the middle, while the boots end at 384, so they all but disappear.
 */
const dress = `d5 M50,210 H150 C164,262 180,320 192,370 C160,386 130,386 100,386 C70,386 40,386 8,370 C20,320 36,262 50,210Z;
  C3* M66,262 C58,300 50,336 42,372 M84,290 C82,320 78,350 76,380; G4 M12,360 C44,374 72,375 100,375 C128,375 156,374 188,360;
  e4 M90,226 H110 L118,330 L100,346 L82,330Z; r3 M94,226 L84,300 L94,294 L100,306 L106,294 L116,300 L106,226Z`;
/**
 * The sleeves are mirrored, the trunk is not. It has width 0, as a line around it would show as a
 * seam against sleeves and skirt. It ends at y = 216, two below the skirt's upper edge, so no gap
 * opens.
 */
const robe = `d5* M66,152 C28,156 8,174 2,208 C-6,238 -16,254 -20,276 L24,288 C36,262 44,242 52,216 L70,200Z;
  C3* M14,222 C10,240 6,254 2,268; e4* M-21,272 L25,284 L21,300 L-25,288Z;
  d0 M62,151 H138 L152,216 H48Z`;
/**
 * Not mirrored: the other hand is drawn later, over what it holds.
 */
const hand = "s4 M-12,292 C-14,280 14,284 14,296 C14,312 -10,310 -12,292Z";
/**
 * S has a fill but no stroke in the palette, so the finger line falls back to the outline colour.
 */
const heldHand = "s4 M192,282 C190,270 220,270 220,284 C220,300 194,300 192,282Z; S3 M198,284 H214";
const tassets =
  "m* M42,222 H76 L70,296 C54,302 38,300 24,292Z; M3* M38,246 H73 M32,270 H71; W3*%50 M46,228 H66";
const belt =
  "o4 M46,204 H154 L156,226 H44Z; g4 M82,200 H118 V230 H82Z; r3 M93,215 a7,7 0 1 0 14,0 a7,7 0 1 0 -14,0Z";
const sash = "r4 M48,204 H152 L154,222 H46Z; G3 M52,213 H148";

function drawLegs(pen: Pen, person: Person, palette: Palette): void {
  brush(pen, `${boots}; ${headgear[person.hat].lady ? dress : skirt}`, palette);
  if (person.metal) brush(pen, tassets, palette);
}

/** Shoulders, sleeves and belt. */
export function drawTorso(pen: Pen, person: Person, palette: Palette): void {
  drawShoulders(pen, person, palette, `${robe}; ${hand}`);
  // Follows robe and skirt, because it covers the place where they meet, around y = 215.
  brush(pen, headgear[person.hat].lady ? sash : belt, palette);
}

/** The left hand and what it holds. */
export function drawArms(pen: Pen, person: Person, palette: Palette): void {
  // The weapon goes under the hand, so that the fingers close over it. Without arms the hand is
  // still drawn, but empty.
  if (person.arms) brush(pen, arms[person.arms], palette);
  brush(pen, heldHand, palette);
}

export function drawBody(pen: Pen, person: Person, palette: Palette): void {
  drawLegs(pen, person, palette);
  drawTorso(pen, person, palette);
}

export function drawFigure(pen: Pen, person: Person): void {
  const palette = paletteOf(person);
  // Whatever hangs behind the head goes under the whole body.
  brush(pen, headgear[person.hat].back ?? "", palette);
  drawBody(pen, person, palette);
  drawArms(pen, person, palette);
  // The head comes last, so that beard and hat lie over robe and weapon.
  drawHead(pen, person, palette);
}
