/** Legs, arms and hands of a whole figure. */
import { disc, type Pen, rounded } from "../../pen";
import type { Tones } from "../Person";
import { type Dress, hem, lit, red, round } from "./Dress";
import { aim, distance, type Limb, type Point } from "./Pose";

/** A rounded, tapering limb that points down. */
const limb = (length: number, above: number, below: number) =>
  `M${-above},0 A${above},${above} 0 0 1 ${above},0 L${below},${length} A${below},${below} 0 0 1 ${-below},${length}Z`;

/**
 * Moves the origin to the first point and turns the pen so that the second lies straight below it.
 * The callback can then draw a plain upright shape from 0 down to the length, whatever the angle
 * of the limb.
 */
const along = (pen: Pen, from: Point, to: Point, draw: (length: number) => void) =>
  pen.put(...from, 1, () => draw(distance(from, to)), aim(from, to));

/** A hand closed round a shaft that runs up through it; the wrist is at the left. */
export function drawFist(pen: Pen, [light, shade]: Dress["skin"]): void {
  pen.ink("M-19,-10 C-14,-21 4,-20 8,-14 V16 C-2,22 -18,18 -21,6Z", shade, 4);
  // The fingers are stacked from the lowest up, at y 6.5, -1.9, -10.3 and -18.7. The step of 8.4
  // is less than their height of 10, so each overlaps the one before and no gap opens. The shaft
  // must be drawn before the fist, or it would lie over the fingers.
  for (const [finger, length] of [21, 24, 25, 23].entries())
    pen.ink(rounded(-6, 6.5 - finger * 8.4, length, 10, 5), light, 2.8);
  pen.ink("M-18,-4 C-20,-18 -8,-24 5,-22 C11,-20 10,-13 4,-12 C-3,-12 -6,-8 -7,-1", light, 3);
}

/** A hand with two fingers raised in command. */
export function drawCommandingHand(pen: Pen, [light, shade]: Dress["skin"]): void {
  pen.ink(rounded(-10, -44, 10.5, 42, 5) + rounded(0, -48, 10.5, 46, 5), light, 3.2);
  pen.ink("M-14,-12 C-18,4 -12,15 0,15 C14,15 20,4 17,-12 C10,-18 -6,-18 -14,-12Z", light);
  // This patch has no outline. It hides the line of the palm where the two raised fingers meet it,
  // so that they seem to grow out of the hand.
  pen.rectangle(-7, -20, 15, 11, light);
  pen.ink(rounded(8, -19, 11, 17, 5), shade, 2.6);
  pen.ink("M-13,4 C-10,-8 4,-12 10,-7 C12,-2 4,1 -1,6", light, 2.8);
}

/** Wide trousers, a greave, and a boot whose turned-up toe points to `side`. */
export function drawLeg(pen: Pen, hip: Point, [knee, ankle]: Limb, side: 1 | -1, dress: Dress): void {
  // Only a lady's legs take their tones from the dress; the others have fixed ones.
  const trousers: Tones = dress.lady ? dress.robe : ["#FFF6DF", "#DCC99E", "#A08A5E"];
  const boot: Tones = dress.lady ? dress.cloth : ["#5A4E56", "#332A30", "#1F181C"];
  // The shin comes before the thigh, so that the trousers fall over the top of the boot at the
  // knee.
  along(pen, knee, ankle, (length) => {
    pen.ink(limb(length, 20, 15), round(boot), 4.5);
    if (dress.armoured)
      pen.ink(`M-16,8 H16 L12,${length - 6} Q0,${length + 2} -12,${length - 6}Z`, round(dress.metal), 3);
  });
  // The foot is placed without the turn of the shin, so it stays level on the ground. The sole
  // ends 2 below its own origin and thus 26 below the ankle, a distance that poses must allow for.
  pen.put(ankle[0], ankle[1] + 24, side, () => {
    pen.ink(
      "M-16,-28 C-20,-18 -20,-8 -18,-3 H32 C46,-4 52,-16 47,-29 C43,-21 37,-19 31,-20 C24,-21 18,-24 15,-30 Q0,-22 -16,-28Z",
      lit(boot),
      4.5,
    );
    pen.ink("M-20,-7 H36 Q36,2 28,2 H-20Z", "#F2E4C4");
    pen.stroke("M22,-14 q10,3 18,-3", hem, 2.5);
  });
  along(pen, hip, knee, (length) => {
    pen.ink(limb(length, 27, 24), round(trousers), 4.5);
    pen.stroke(`M-14,${length + 4} q12,10 26,0`, trousers[2], 2.5);
  });
}

/** Sleeve and bracer up to the wrist, below a shoulder guard for those in armour. */
export function drawArm(pen: Pen, shoulder: Point, [elbow, hand]: Limb, dress: Dress): void {
  // Sleeve and bracer swap sources for a lady: the robe for the sleeve, and cloth instead of metal
  // for the bracer.
  const sleeve = round(dress.lady ? dress.robe : dress.cloth);
  const slim = dress.lady ? 0.84 : 1;
  along(pen, shoulder, elbow, (length) => pen.ink(limb(length, 21 * slim, 20 * slim), sleeve, 4.5));
  // Only the width is scaled here, so the forearm still reaches the hand. For a length of 70 the
  // sleeve's straight part ends at 50 and the bracer at 58, which leaves the last 12 to the fist
  // drawn later.
  along(pen, elbow, hand, (length) =>
    pen.group({ scale: [slim, 1] }, () => {
      pen.ink(limb(length - 20, 18, 13), sleeve, 4.5);
      pen.ink(
        `M-19,10 Q0,2 19,10 L14,${length - 12} H-14Z`,
        round(dress.lady ? dress.cloth : dress.metal),
        4,
      );
      pen.cord(`M-13,${length - 14} H13`, "#F3CB74", 4, 7);
    }),
  );
  // The guard follows the arm only part of the way.
  if (dress.armoured)
    pen.put(...shoulder, 0.92, () => drawShoulderGuard(pen, dress), aim(shoulder, elbow) * 0.7);
}

/**
 * The plates are drawn from the lowest up, each covering the top edge of the one before, with the
 * cap last.
 */
function drawShoulderGuard(pen: Pen, { metal, cloth }: Dress): void {
  pen.ink("M-25,10 L-28,36 Q0,50 28,36 L25,10Z", lit(metal), 4);
  pen.ink("M-28,0 L-31,22 Q0,38 31,22 L28,0Z", lit(metal), 4);
  pen.ink("M-32,8 C-36,-18 -18,-27 0,-27 C18,-27 36,-18 32,8 Q0,24 -32,8Z", lit(metal), 4.5);
  pen.stroke("M-27,3 Q0,16 27,3", cloth[1], 3.5);
  pen.stroke("M-21,-10 Q-14,-20 -2,-20", "#FFFFFF", 3.5, 0.7);
  pen.ink(disc(0, -4, 6), red, 2.5);
}

/** A sleeve that hangs from the whole arm and is blown to the left. */
export function drawWideSleeve(
  pen: Pen,
  [sx, sy]: Point,
  [[ex, ey], [hx, hy]]: Limb,
  { robe, cloth }: Dress,
): void {
  // The cuff sits 28 hundredths of the way back from hand to elbow, so that the hand sticks out.
  // With the hand at x 100 and the elbow at 50 it lies at x 86.
  const [wx, wy] = [hx + (ex - hx) * 0.28, hy + (ey - hy) * 0.28];
  // A hand to the right of the body's middle gets the first outline, any other the second. The
  // four pieces only make sense joined in this order: start is both the end of the upper curve and
  // the point from which the cuff can be drawn alone.
  const [upper, start, cuff, lower] =
    hx > 0
      ? [
          `M${sx - 8},${sy - 16} C${sx + 20},${sy - 16} ${ex},${ey - 24}`,
          `${wx - 6},${wy - 16}`,
          `C${wx + 22},${wy + 10} ${wx + 18},${wy + 70} ${wx - 22},${wy + 104}`,
          `C${wx - 50},${wy + 110} ${sx + 6},${sy + 84} ${sx - 10},${sy + 40}Z`,
        ]
      : [
          `M${sx + 12},${sy - 16} C${sx - 20},${sy - 14} ${ex - 16},${ey - 20} ${ex - 24},${ey + 16} C${ex - 28},${ey + 40} ${ex - 40},${ey + 56}`,
          `${ex - 58},${ey + 66}`,
          `C${ex - 10},${ey + 88} ${wx + 34},${wy + 74} ${wx + 26},${wy - 6}`,
          `C${wx + 20},${wy - 20} ${sx + 16},${sy + 20} ${sx + 12},${sy - 16}Z`,
        ];
  const sleeve = `${upper} ${start} ${cuff} ${lower}`;
  pen.path(sleeve, lit(robe));
  pen.within(sleeve, () => {
    pen.stroke(`M${start} ${cuff}`, hem, 30);
    pen.stroke(`M${start} ${cuff}`, robe === cloth ? "#F2E4C4" : cloth[1], 24);
    pen.stroke(`M${ex - 8},${ey + 2} q-2,30 -18,52`, robe[2]);
  });
  pen.line(sleeve, { width: 4.5 });
}
