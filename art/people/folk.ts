/** The friendly faces of those who play and work in the activities and at the stalls. */
import { across, colours, disc, down, type Pen, rounded } from "../pen";

/**
 * A pair of fixed length, so that it can be spread straight into a gradient of two colours.
 */
type Skin = [light: string, dark: string];
export const FAIR: Skin = ["#F9D9B4", "#DDA77B"];
export const TANNED: Skin = ["#F0BE92", "#C98A5E"];

const HAIR = down("#4A3A40", "#251C20");

/** A face 96 wide around 0, 0, turned sideways by so many units. */
export function drawFace(pen: Pen, skin: Skin, turn: number, features: () => void): void {
  // The ears lie behind the face and outside the shifted group: they stay put while the features
  // move, and that makes the head look turned.
  pen.mirrored(0, () => pen.ink(disc(-47, 4, 9, 12), skin[1]));
  pen.ink(
    "M-46,-14C-50,24 -34,52 0,54C34,52 50,24 46,-14C44,-44 24,-52 0,-52C-24,-52 -44,-44 -46,-14Z",
    across(skin[0], [skin[0], 0.6], skin[1]),
    5,
  );
  // A positive turn shifts the features to the right, a negative one to the left. The callback
  // draws in these shifted coordinates.
  pen.group({ x: turn }, () => {
    pen.mirrored(0, () => {
      pen.wash(disc(-27, 15, 9, 6), "#F08A78", 0.45);
      pen.stroke("M-32,-15Q-21,-23 -9,-17", "#2A2024", 5.5);
    });
    // The features come after cheeks and brows but before the nose, so a moustache or beard can't
    // cover the nose.
    features();
    pen.path("M-3,2Q-11,18 0,19Q10,18 6,10", skin[1], { stroke: "#9A5A3C" });
  });
}

/** A scholar who listens with closed eyes. */
export function drawSageHead(pen: Pen): void {
  // The ribbon is drawn before the face, so that it seems to fly from behind the head.
  pen.cord("M-26,-66C-62,-66 -60,-24 -84,-14", colours.jade3, 7);
  drawFace(pen, FAIR, -5, () => {
    pen.mirrored(0, () => {
      pen.stroke("M10,0Q20,8 30,0", colours.line, 4.5);
      pen.ink("M3,23Q20,19 31,31Q18,26 3,26Z", "#2A2024", 2);
    });
    pen.stroke("M-11,33Q0,43 11,33", "#7E3323", 3.6);
    pen.ink("M-9,49Q0,53 9,49Q10,70 -2,88Q-9,68 -9,49Z", "#2A2024", 2);
  });
  // Hair and cap are drawn after the face and outside its turn, so they stay centred on the skull.
  pen.ink("M-48,-10C-56,-72 56,-72 48,-10Q36,-38 0,-40Q-36,-38 -48,-10Z", HAIR, 5);
  pen.ink("M-28,-50L-24,-90Q0,-102 24,-90L28,-50Q0,-60 -28,-50Z", down("#BFE6DA", colours.jade5), 5);
  pen.stroke("M-9,-92V-58M9,-92V-58", colours.jade7, 2.5);
}

/** A bearded workman who grins. */
export function drawFarrierHead(pen: Pen): void {
  drawFace(pen, TANNED, 8, () => {
    // A loop rather than a mirror, because both pupils must move the same way: they sit at -17 and
    // 23, each 3 to the right of its eye. Mirrored, they would point apart or together.
    for (const x of [-20, 20]) {
      pen.ellipse(x, -1, 10, 8, "#FFFFFF");
      pen.circle(x + 3, -1, 5.6, colours.line);
      pen.circle(x + 1, -3, 1.8, "#FFFFFF");
      pen.stroke(`M${x - 11},0Q${x},-14 ${x + 11},0`, colours.line, 4.5);
    }
    pen.ink(
      "M-49,4C-52,44 -28,74 -2,76C24,74 42,46 41,4C36,22 28,24 22,22Q0,14 -22,22C-34,26 -44,20 -49,4Z",
      down("#5A4038", "#2A1C1C"),
    );
    // The mouth and its teeth lie over the beard, which would otherwise hide the grin.
    pen.ink("M-15,29Q0,33 15,29Q12,46 0,46Q-12,46 -15,29Z", "#7E2318", 3);
    pen.path("M-12,31Q0,35 12,31L10,36Q0,39 -10,36Z", "#FFFFFF");
  });
  // The tails of the headband come first and the band last, so that it covers the place where they
  // are tied. The topknot likewise goes under the hair.
  pen.ink(
    "M-44,-34C-70,-40 -84,-28 -92,-10C-76,-16 -66,-14 -56,-22C-66,-6 -68,6 -66,16C-52,4 -46,-10 -44,-22Z",
    "#D9482F",
  );
  pen.ink(disc(0, -72, 18, 16), "#2E2428", 5);
  pen.ink("M-48,-18C-54,-76 54,-76 48,-18Q0,-50 -48,-18Z", HAIR, 5);
  pen.ink("M-49,-16Q0,-44 49,-16L49,-34Q0,-62 -49,-34Z", down("#F0694A", "#A32317"));
}

/** A closed hand around x, y. */
export function drawHand(pen: Pen, x: number, y: number, rotate: number, skin: Skin): void {
  // The hand is drawn around its own origin and then turned and moved as a whole. To seem closed
  // round a thing, it has to be drawn after it.
  pen.group({ x, y, rotate }, () => {
    pen.ink(rounded(-18, -16, 36, 32, 12), down(...skin));
    pen.stroke("M-7,-14V-2M2,-14V-2M10,-13V-2", "#9A5A3C", 2.5);
    pen.ink("M-19,2Q-4,-2 4,5Q0,13 -14,12Z", skin[0], 3);
  });
}
