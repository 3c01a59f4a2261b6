/** The seven seals: a block of stone with a beast on top. */
import turtle from "virtual:icon/turtle";
import { box, disc, down, type Pen } from "../../pen";
import { tone } from "../../scene/shapes";
import type { Glyph } from "../../thing/glyphs";
import type { Look } from "../../thing/Look";
import { strike } from "../../thing/strike";

/**
 * The order matters: block and dragon shade from light above to dark below, and `strike` takes the
 * same three as its material.
 */
type Stone = [light: string, middle: string, dark: string];

const gold = tone("gold");
const HORN = "#F0C566";

/** 220 wide on 0, 0; its upper face lies at −104. */
function drawBlock(pen: Pen, [light, middle, dark]: Stone): void {
  pen.ink(box(-104, -16, 208, 16), down("#F0694A", "#8E2015"), 5);
  // The upper face runs from middle at the back to light at its front edge, where the front begins
  // with light as well; the line between them keeps the two apart.
  pen.ink("M-110,-88 L-84,-116 H84 L110,-88Z", down(middle, light), 5);
  pen.ink(box(-110, -88, 220, 76), down(light, [middle, 0.3], dark), 5);
  pen.mirrored(0, () => pen.stroke("M-96,-28 V-72 H-52 V-38 H-80 V-58 H-68 M-40,-28 V-72", dark, 4, 0.8));
  pen.ink("M0,-76 L26,-50 L0,-24 L-26,-50Z", gold);
  pen.ink(disc(0, -50, 8), "#C23B28", 2.5);
  pen.stroke("M-102,-81 H40", "#FFFFFF", 3, 0.7);
}

/**
 * Layers from back to front: horns, mane, lower jaw, teeth, then the upper head, which covers the
 * roots of the horns and the upper ends of the teeth. Eye and whiskers lie on top.
 */
function drawDragonHead(pen: Pen, [light, middle, dark]: Stone): void {
  pen.cord("M6,-22 L26,-50 L48,-56 M24,-48 L24,-66", HORN, 7, 7);
  pen.ink("M8,-22 L44,-26 L30,-12 L46,0 L26,4 L32,24 L8,16 L0,36 L-12,18Z", gold, 4);
  pen.ink("M-8,8 L-48,14 Q-50,26 -36,26 Q-4,28 14,10Z", middle, 4.5);
  pen.ink("M-46,4 l5,12 l6,-11 l5,9 l5,-9Z", "#FFFFFF", 2);
  pen.ink(
    "M20,-8 C20,-30 -8,-34 -20,-20 L-42,-16 C-48,-28 -64,-22 -62,-8 C-62,4 -50,6 -40,5 L-12,6 C0,16 20,12 20,-8Z",
    down(light, middle, dark),
    4.5,
  );
  pen.ink(disc(-10, -12, 8, 6.5), "#FFF6C8", 2.5);
  pen.circle(-12, -12, 3.6, "#B9321F");
  pen.circle(-52, -12, 2.8, "#1C120C");
  pen.cord("M-22,-19 L4,-26 M-56,0 C-78,0 -72,26 -92,26", HORN, 3.5, 4);
}

/** Crouches on the line 0 and looks left. */
function drawDragon(pen: Pen, stone: Stone): void {
  const [light, middle, dark] = stone;
  const body =
    "M-34,-104 C8,-104 -2,-66 -30,-50 C-54,-34 -30,-14 0,-24 C24,-32 18,-80 46,-78 C66,-76 66,-56 72,-44";
  const tail = "M58,-38 C70,-10 124,-22 110,-88 C104,-62 94,-44 86,-50Z";
  // Claw and fin are shapes around their own 0, 0, so `put` can set them several times with a
  // different place and turn.
  const claw = () => pen.ink("M10,-30 L-6,-14 L-22,-10 L-26,2 H14 L26,-22Z", down(...stone), 4.5);
  const fin = () => pen.ink("M-11,5 L3,-17 L11,5Z", gold);
  pen.ink(
    "M108,-70 C84,-84 94,-108 100,-122 C104,-110 110,-108 112,-116 C114,-106 120,-104 126,-110 C132,-92 126,-76 108,-70Z",
    gold,
    4,
  );
  // The fins come before the body, whose thick cord hides their feet and leaves the tips showing
  // along the back.
  pen.put(-2, -112, 1, fin, 40);
  pen.put(10, -88, 1, fin, 90);
  pen.put(42, -94, 1, fin, -18);
  pen.put(66, -87, 1, fin, 40);
  pen.cord("M46,-64 L56,-22", dark, 16, 9);
  pen.put(48, 0, 1, claw);
  // The tail gets its outline here and its fill after the body. The fill then covers the body's
  // line where the two meet, so they join without a seam. Drawn in one step, the tail would show a
  // line across the joint.
  pen.ink(tail, undefined, 10);
  pen.cord(body, middle, 30, 10);
  pen.path(tail, middle);
  // The same curve again, thinner and shifted 2 left and 6 up, makes a lit back; at 7 wide it
  // stays within the body's 30.
  pen.put(-2, -6, 1, () => pen.stroke(body, light, 7, 0.8));
  pen.put(-52, 0, 1, claw);
  pen.put(-50, -108, 1, () => drawDragonHead(pen, stone));
}

/** Without a beast it bears the dragon. */
const seal =
  (stone: Stone, beast?: Glyph): Look =>
  (pen) =>
    pen.put(0, 51, 0.36, () => {
      // The block comes first because the beast stands on it. The dragon's ground line is put at
      // -102, in the middle of the upper face, which spans -116 to -88. At 0.36 the block of 220
      // is about 79 wide.
      drawBlock(pen, stone);
      if (beast) strike(pen, beast, 0, -176, 172, stone, { outline: 6 });
      else pen.put(6, -102, 1, () => drawDragon(pen, stone));
    });

/**
 * The keys are the digits at the end of `item_…`. Keep 210111: `index.ts` draws it for a number
 * that is not listed.
 */
export const seals: Record<string, Look> = {
  210111: seal(["#FFE9B8", "#D29A4A", "#7A4A1C"], "lion"),
  210107: seal(["#DDFFEB", "#62C8A0", "#1F6E5C"]),
  210104: seal(["#FFFFFF", "#DDE3E2", "#8A9A9E"], "tiger-head"),
  210110: seal(["#FFC7AE", "#E2553B", "#8C2317"], "eagle-emblem"),
  210101: seal(["#B9CCE6", "#56709A", "#22304E"], turtle),
  210112: seal(["#FFF6C8", "#F0BE52", "#A8691B"], "deer-head"),
  210113: seal(["#F1E2FF", "#AC83EA", "#5C369C"], "snake"),
};
