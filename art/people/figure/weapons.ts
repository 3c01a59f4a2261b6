/** What whole figures hold: gripped at the origin, pointing up. */
import { across, colours, disc, down, type Pen, radial, rounded } from "../../pen";
import { drawBlossom } from "../../scene/plants";
import type { Arms } from "../Person";
import { type Dress, gold, hem, jade, lit, red } from "./Dress";

/**
 * The two stops at one half make a sudden change of tone, which reads as a ridge along the middle
 * of the blade.
 */
const steel = across("#FFFFFF", ["#DCE7EA", 0.5], ["#9DB0B7", 0.5], "#7C919A");

/**
 * Heights are counted from the hand, so top is negative and butt is zero or more. The cap reaches
 * 22 below the butt. The tassel is tested for truth, so leaving it out, or giving 0, draws none.
 * Heads are drawn after the pole to cover its upper end.
 */
function drawPole(pen: Pen, top: number, butt: number, tassel?: number): void {
  pen.cord(`M0,${top} V${butt}`, "#8A2E1E", 8, 7);
  pen.stroke(`M-2,${top} V${butt}`, "#E88A62", 2, 0.8);
  pen.ink(`M-7,${butt - 6} H7 L0,${butt + 22}Z`, gold);
  if (tassel) pen.ink(`M0,${tassel} c-16,-4 -26,10 -30,26 c-2,10 -8,16 -14,18 c26,6 48,-14 50,-40Z`, red);
}

/** `butt` is how far a pole reaches below the hand. */
export const weapons: Record<Exclude<Arms, "bow">, (pen: Pen, butt: number) => void> = {
  // The grip has a fixed length, so the butt is not used. The guard follows the blade and hides
  // its lower end.
  sword(pen) {
    pen.cord("M0,-20 V28", "#5A2A1A", 8, 7);
    pen.ink(disc(0, 34, 8), gold);
    pen.ink("M-14,-32 L-16,-158 L0,-190 L16,-158 L14,-32Z", steel, 4.5);
    pen.ink(
      "M-28,-42 C-18,-36 -8,-38 0,-48 C8,-38 18,-36 28,-42 C28,-26 14,-20 0,-20 C-14,-20 -28,-26 -28,-42Z",
      gold,
      4,
    );
    pen.ink(disc(0, -31, 4.5), red, 2);
  },
  glaive(pen, butt) {
    // The cutting edge lacks its M because it finishes a curve of the blade; alone, it is stroked
    // 20 wide, of which the clip leaves 10 as a bright rim.
    const edge = "-36,-212 C14,-196 42,-150 36,-104 C34,-84 24,-68 11,-58";
    const blade = `M-9,-58 L-12,-98 L-32,-112 L-13,-120 C-12,-150 -18,-182 ${edge}Z`;
    drawPole(pen, -50, butt, -46);
    pen.path(blade, across("#8FA3AB", "#DCE7EA"));
    pen.within(blade, () => {
      pen.stroke(`M${edge}`, "#FFFFFF", 20);
      pen.stroke("M2,-70 C16,-88 -4,-102 8,-120 C16,-134 0,-146 2,-160", "#3F9A7C", 5);
    });
    pen.line(blade, { width: 4.5 });
    // The pole ends at -50 and the blade at -58; this mount covers the gap between them.
    pen.ink("M-13,-40 C-20,-54 -18,-68 -10,-76 L0,-64 L16,-78 C24,-64 20,-50 12,-40Z", gold, 4);
  },
  spear(pen, butt) {
    drawPole(pen, -90, butt, -84);
    pen.ink(
      "M0,-186 C6,-160 20,-140 18,-122 C16,-110 8,-104 5,-94 H-5 C-8,-104 -16,-110 -18,-122 C-20,-140 -6,-160 0,-186Z",
      steel,
      4.5,
    );
    // The collar spans -98 to -82 and so hides the joint of head and pole as well as the knot of
    // the tassel.
    pen.ink(rounded(-11, -98, 22, 16, 6), gold);
  },
  halberd(pen, butt) {
    drawPole(pen, -130, butt, -52);
    // One crescent and its two bars are drawn and mirrored. The bars start at x 0, and the sleeve
    // drawn last covers their inner ends.
    pen.mirrored(0, () => {
      pen.cord("M0,-120 H24 M0,-92 H24", "#E3AC4C", 4, 7);
      pen.ink("M46,-154 C16,-136 16,-76 46,-58 C36,-86 36,-126 46,-154Z", down("#FFFFFF", "#9DB0B7"), 4);
    });
    pen.ink("M0,-208 L14,-160 L5,-134 H-5 L-14,-160Z", steel, 4.5);
    pen.ink(rounded(-9, -138, 18, 58, 6), gold);
  },
  axe(pen, butt) {
    drawPole(pen, -140, butt);
    pen.ink(
      "M6,-128 C22,-130 36,-140 44,-156 C72,-128 72,-82 44,-56 C36,-74 22,-86 6,-88Z",
      across("#7C919A", ["#C9D6DA", 0.65], ["#FFFFFF", 0.7]),
      4.5,
    );
    pen.ink("M-8,-122 L-32,-108 L-8,-94Z", steel, 4);
    // The sleeve goes on last, over the roots of the blade on the right and the spike on the left.
    pen.ink(rounded(-10, -136, 20, 56, 6), gold);
  },
  hammer(pen, butt) {
    drawPole(pen, -80, butt);
    // The spike comes before the head, which hides its base.
    pen.ink("M-9,-150 L0,-180 L9,-150Z", steel);
    pen.ink(disc(0, -116, 42, 40), radial(0.35, 0.3, 0.8, "#FFF0B4", "#E3AC4C", "#74441A"), 4.5);
    // Two narrower ellipses of the head's own height make its ribs look curved.
    pen.line(disc(0, -116, 26, 40) + disc(0, -116, 9, 40), { stroke: "#74441A", width: 2.5 });
    pen.ink(rounded(-14, -82, 28, 14, 6), red);
  },
  fan(pen) {
    pen.cord("M0,26 V-30", "#6A3F18", 6, 7);
    const feather = () => {
      pen.ink(
        "M0,0 C-16,-30 -22,-78 0,-112 C22,-78 16,-30 0,0Z",
        down(["#5A6C75", 0.14], ["#FFFFFF", 0.22], ["#DDE5E0", 1]),
      );
      pen.stroke("M0,-10 V-84", "#9DB0B7", 1.8);
    };
    // The feathers go from the outermost pair to the middle one, which lies on top. They shrink
    // with the turn: at 42 the scale is 1 - 42 / 190, about 0.78, so a feather 112 long measures
    // some 87.
    for (const turn of [-42, 42, -28, 28, -14, 14, 0])
      pen.put(0, -26, 1 - Math.abs(turn) / 190, feather, turn);
    // The gold holder covers the point at -26 from which the feathers spread.
    pen.ink("M-20,-44 Q0,-60 20,-44 Q16,-22 0,-18 Q-16,-22 -20,-44Z", gold);
    pen.ink(disc(0, -38, 6), jade, 2.5);
  },
  flute(pen) {
    pen.cord("M0,50 V-110", "#7CCDAA", 9, 7);
    // The dashes have almost no length and lie 14 apart, so the line of 56 shows as four separate
    // finger holes.
    pen.line("M0,-40 V-96", { width: 4, dash: [0.1, 14] });
    pen.ink("M0,50 L-20,84 H-2Z", red, 3);
  },
  gourd(pen) {
    pen.cord("M0,16 V-116", "#6A3F18", 7);
    // The gourd hides the middle of the stick, of which just the two ends show.
    pen.ink(
      "M0,-106 C22,-106 26,-80 13,-70 C44,-62 42,-14 0,-14 C-42,-14 -44,-62 -13,-70 C-26,-80 -22,-106 0,-106Z",
      down("#F8D88A", "#B5672A"),
      4.5,
    );
    pen.cord("M-14,-70 H14 l16,14", "#E2553B", 4);
  },
  // The length below the hand is fixed at 190 and the caller's butt is ignored. The figure's arms
  // pass 0 for a weapon held upright, which would end the pole at the hand.
  staff(pen) {
    drawPole(pen, -90, 190, -76);
    pen.cord(disc(0, -124, 30), "#E3AC4C", 6, 7);
    pen.ink("M0,-150 L16,-124 L0,-98 L-16,-124Z", jade);
  },
};

/** A lady's round fan with a blossom. */
export function drawSilkFan(pen: Pen): void {
  // The handle runs up to -36, behind the disc, whose lower rim is at -28, so that no gap shows.
  pen.cord("M0,26 V-36", "#6A3F18", 5, 7);
  pen.ink(disc(0, -76, 48), gold, 4);
  pen.ink(disc(0, -76, 41), radial(0.4, 0.3, 0.8, "#FFFFFF", "#FBE3D2"), 2);
  pen.stroke("M-26,-50 C-14,-62 0,-70 22,-98", "#6A3F18");
  pen.put(-2, -74, 1.7, drawBlossom);
  pen.put(20, -94, 1, drawBlossom);
}

/** A tall shield with a tiger's face. */
export function drawShield(pen: Pen, { metal, cloth }: Pick<Dress, "metal" | "cloth">): void {
  const shield =
    "M0,-104 C10,-94 22,-96 34,-94 C60,-88 68,-64 56,-46 C68,-24 68,24 57,46 C68,62 68,84 62,100 H-62 C-68,84 -68,62 -57,46 C-68,24 -68,-24 -56,-46 C-68,-64 -60,-88 -34,-94 C-22,-96 -10,-94 0,-104Z";
  // A copy moved 8 to the left and 2 down gives the shield its thickness.
  pen.put(-8, 2, 1, () => pen.ink(shield, metal[2], 5));
  pen.ink(shield, lit(metal), 5);
  // The same outline made smaller leaves a rim of metal all round.
  pen.group({ scale: [0.84, 0.88] }, () => pen.ink(shield, lit(cloth)));
  pen.mirrored(0, () => pen.ink("M14,-46 L36,-64 C46,-52 44,-38 38,-28Z", gold));
  pen.ink(
    "M0,-50 C28,-50 42,-32 40,-10 L47,2 L37,8 L40,22 L28,24 C24,44 12,52 0,52 C-12,52 -24,44 -28,24 L-40,22 L-37,8 L-47,2 L-40,-10 C-42,-32 -28,-50 0,-50Z",
    gold,
    4,
  );
  pen.ink("M-19,20 Q0,12 19,20 Q16,42 0,42 Q-16,42 -19,20Z", "#5A1512", 3);
  // Only the right half of the face is written out. The brow comes after the eye to cover its
  // upper edge, and the fangs lie over the mouth drawn before.
  pen.mirrored(0, () => {
    pen.ink("M8,-8 L30,-20 Q30,-2 14,-2Z", "#FFFFFF", 3);
    pen.circle(19, -8, 3.6, colours.line);
    pen.path("M7,17 L11,31 L16,19Z", "#FFFFFF");
    pen.path("M41,-8 L29,3 L42,2Z M37,11 L25,14 L37,19Z", "#6A3A12");
    pen.line("M6,-11 L33,-25", { width: 4.5 });
    pen.stroke("M0,66 C10,80 30,80 40,72 C48,64 38,56 32,63", hem);
  });
  // Nose and forehead marks are symmetrical in themselves, so they are drawn once, outside the
  // mirror.
  pen.ink("M-8,3 H8 L0,13Z", colours.line, 2);
  pen.stroke("M-9,-40 H9 M-7,-32 H7 M-10,-24 H10 M0,-40 V-24", "#6A3A12", 2.6);
  pen.stroke("M-22,-76 C-34,-76 -44,-72 -45,-60", "#FFFFFF", 3.5, 0.4);
}

/** A drawn bow that shoots to the right; `pull` is how far back the string's hand is. */
export function drawBow(pen: Pen, pull: number): void {
  // The string runs from both tips to the hand and comes first, so that the bow covers its ends.
  // The tips are at x -32, so a pull of 32 gives a straight string and a smaller one would bend it
  // forwards.
  pen.cord(`M-32,-138 L${-pull},0 L-32,138`, "#FFF6DF", 2.5, 3);
  // The upper half is drawn as it stands, then flipped top to bottom.
  for (const half of [1, -1]) {
    pen.group({ scale: [1, half] }, () => {
      pen.ink(
        "M-5,0 C-2,-30 14,-44 6,-76 C0,-100 -26,-112 -34,-134 C-37,-144 -32,-154 -22,-162 C-26,-150 -26,-142 -20,-134 C-6,-116 18,-104 22,-74 C24,-44 10,-30 9,0Z",
        down("#F3CB74", ["#B9321F", 0.3], "#741C13"),
        4,
      );
      pen.cord("M8,-68 L21,-66", "#F3CB74", 4, 7);
    });
  }
  pen.cord(`M${-pull},-6 H50`, "#E7C78A", 3.5, 7);
  pen.ink("M42,-6 L36,-19 L78,-6 L36,7Z", down("#FFFFFF", "#8FA3AB"));
  // The feathers move with the string. With a pull of 88 they begin at -72, which is 16 in front
  // of the string, while the arrow's point stays at 78.
  pen.ink(`M${16 - pull},-18 h22 l12,12 -12,12 h-22 l8,-12Z`, red, 3);
}

/**
 * The shafts spread upwards, the outer ones from 8.4 to 14 off the middle. They start at -40,
 * below the rim at -44, so the quiver drawn after them hides their lower ends.
 */
export function drawQuiver(pen: Pen): void {
  for (const x of [-14, 0, 14]) {
    pen.cord(`M${x * 0.6},-40 L${x},-70`, "#E7C78A", 2.5, 7);
    pen.ink(`M${x},-62 l-8,-10 v-18 l8,7 l8,-7 v18Z`, red, 3);
  }
  pen.ink("M-19,-44 H19 L15,50 Q0,60 -15,50Z", across("#B57B3D", "#6A3F18"), 4.5);
  pen.cord("M-17,-38 H17 M-14,30 H14", "#F3CB74", 4, 7);
}
