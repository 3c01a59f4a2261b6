/** The three banners that cover the way into a fight: each kingdom's sign over its lord. */
import { picture } from "../../Picture";
import { across, colours, down, fade, type Pen, times } from "../../pen";
import { type Act, drawFigure, type Pose, weapons } from "../../people/figure";
import { camps } from "../../people/Person";
import { personOf } from "../../people/personOf";
import { drawCloud, drawGlow, drawRidge, tone } from "../../scene/shapes";

/**
 * The canvas of one banner in its own units; three such banners are cut from the same measure, and
 * MIDDLE is the axis for sign, lord and hem alike.
 */
const WIDTH = 252;
const HEIGHT = 1760;
const MIDDLE = WIDTH / 2;
/** Where the sign and the lord's feet are. */
const SIGN = 520;
/**
 * The figure counts upwards from its feet in negative y, so a belt at -132 in `upright` is drawn
 * 0.95 × 132, about 125, above this line.
 */
const FEET = 1220;

/** Upright, so that he fills his banner and nothing of him is cut. */
const upright = {
  belt: [0, -132],
  lean: 0,
  nod: 0,
  legs: [
    [
      [-30, -74],
      [-44, -24],
    ],
    [
      [34, -74],
      [46, -24],
    ],
  ],
} satisfies Partial<Pose>;

/**
 * `satisfies` checks each entry without widening the type, so `keyof typeof KINGDOMS` stays the
 * union of wei, shu and wu that `banner` accepts.
 */
const KINGDOMS = {
  // Both hands on the pommel: he waits until the others have moved.
  wei: {
    sign: "魏",
    lord: "caocao",
    act: {
      flies: 0.55,
      mood: "stern",
      pose: {
        ...upright,
        rearArm: [
          [-74, -172],
          [-12, -158],
        ],
        foreArm: [
          [74, -172],
          [12, -152],
        ],
        tilt: 0,
      },
      // The hand's position is not asked for: both hands end near 0, -154 (at -12, -158 and 12,
      // -152), so the sword is set between them and turned by 180 to stand on its point. Move the
      // arms and this spot has to move with them.
      hold: (pen) => pen.put(0, -154, 0.8, () => weapons.sword(pen, 0), 180),
    },
  },
  // The sword calls his brothers forward.
  shu: {
    sign: "蜀",
    lord: "liubei",
    act: {
      flies: 0.55,
      mood: "shout",
      pose: {
        ...upright,
        rearArm: [
          [-82, -188],
          [-46, -140],
        ],
        foreArm: [
          [78, -224],
          [74, -286],
        ],
        tilt: 6,
      },
      // Here the sword is put at the hand that the figure passes in, so it follows a change of the
      // arm.
      hold: (pen, hand) => pen.put(...hand, 0.86, () => weapons.sword(pen, 0), 6),
    },
  },
  // The hunter leans on his spear.
  wu: {
    sign: "吳",
    lord: "sunquan",
    act: {
      flies: 0.55,
      mood: "smile",
      pose: {
        ...upright,
        rearArm: [
          [-84, -176],
          [-50, -132],
        ],
        foreArm: [
          [76, -176],
          [82, -212],
        ],
        tilt: 0,
      },
      hold: (pen, hand) => pen.put(...hand, 0.95, () => weapons.spear(pen, 200), 2),
    },
  },
} satisfies Record<string, { sign: string; lord: string; act: Act }>;

/**
 * Painted from back to front: the glow, a gold disc of 92, paper of 80 on it, which leaves a gold
 * rim of 12, then a thin ring and the sign.
 */
function drawSign(pen: Pen, sign: string, ink: string) {
  drawGlow(pen, MIDDLE, SIGN, 170, colours.gold2, 0.5);
  pen.circle(MIDDLE, SIGN, 92, tone("gold"), { width: 4 });
  pen.circle(MIDDLE, SIGN, 80, down(colours.paper1, colours.paper3), { width: 3 });
  pen.circle(MIDDLE, SIGN, 71, undefined, { stroke: colours.paper4, width: 2 });
  pen.text(sign, MIDDLE, SIGN - 2, { size: 104, serif: true, fill: ink, align: "center" });
}

/**
 * Draws the left edge alone; `banner` mirrors it about MIDDLE to get the right one, so both always
 * match.
 */
function drawHem(pen: Pen) {
  pen.rectangle(0, 0, 15, HEIGHT, across(colours.bronze7, colours.gold4, colours.bronze5));
  pen.stroke(`M1,0 V${HEIGHT} M15,0 V${HEIGHT}`, colours.line, 3);
  pen.stroke(`M24,0 V${HEIGHT}`, colours.gold4, 1.5, 0.6);
  // 1760 / 44 gives 40 lozenges, each 16 high. The last starts at 39 × 44 + 12 = 1728 and ends at
  // 1744, still on the cloth. A height that is no multiple of 44 would need another step.
  for (const i of times(HEIGHT / 44)) pen.wash(`M8,${i * 44 + 12} l4,8 -4,8 -4,-8Z`, colours.bronze9, 0.8);
}

/** The banner of a kingdom. */
export function banner(kingdom: keyof typeof KINGDOMS) {
  const { sign, lord, act } = KINGDOMS[kingdom];
  const [light, middle, dark] = camps[kingdom];
  return picture(WIDTH, HEIGHT, (pen) => {
    pen.rectangle(0, 0, WIDTH, HEIGHT, down(dark, [middle, 0.25], [light, 0.55], [middle, 0.72], dark));
    pen.within(`M0,0 H${WIDTH} V${HEIGHT} H0Z`, () => {
      pen.put(MIDDLE - 40, 330, 0.62, () => drawCloud(pen, 0.16));
      pen.put(MIDDLE + 50, 740, -0.7, () => drawCloud(pen, 0.22));
      // The character's code serves as a seed, so each kingdom has a ridge of its own that stays
      // the same at each drawing.
      const seed = sign.charCodeAt(0);
      drawRidge(pen, {
        seed,
        y: 1120,
        peaks: [
          [40, 260, 130],
          [200, 190, 120],
        ],
        colour: middle,
        fade: 80,
      });
      // Starts 60 above the feet, transparent at first, and ends at 1160 + 600 = 1760, the lower
      // edge. It comes after the ridge, whose foot sinks into the dark, and before the lord, who
      // stays clear of it.
      pen.rectangle(0, FEET - 60, WIDTH, 600, down(fade(dark, 0), [dark, 0.14], colours.ink9));
      pen.ellipse(MIDDLE, FEET, 92, 16, colours.ink9, { opacity: 0.5 });
      pen.put(MIDDLE - 4, FEET, 0.95, () => drawFigure(pen, personOf(lord), act));
    });
    // The cloth hangs in a fold.
    pen.rectangle(
      0,
      0,
      WIDTH,
      HEIGHT,
      across(["#000000", 0, 0.34], ["#000000", 0.3, 0], ["#000000", 0.75, 0], ["#000000", 1, 0.3]),
    );
    // Sign and hem come after the shading of the fold, or its dark sides would dull them too.
    drawSign(pen, sign, middle);
    pen.mirrored(MIDDLE, () => drawHem(pen));
  });
}
