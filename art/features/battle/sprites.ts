/** The sprites that all effects are made of: around 0, 0, about 100 across, pointing right. The game tints the white ones. */
import { type Picture, picture } from "../../Picture";
import {
  across,
  box,
  type Drawing,
  disc,
  down,
  glow,
  type Paint,
  type Pen,
  radial,
  rounded,
  star,
  times,
} from "../../pen";
import { drawCoin } from "../../scene/shapes";

/**
 * White is the neutral tone for tinting: a tint leaves its own colour here, and darker shades of
 * itself wherever a drawing uses grey.
 */
const WHITE = "#FFFFFF";
/** A line that a tint turns into a darker tone of its own colour. */
const rim = (width: number, stroke = "#999999") => ({ stroke, width });
/**
 * One stop of a gradient from clear to white, its place running from 0 to 1. The tuple type keeps
 * the order that the gradient helpers take: colour, place, opacity.
 */
const clear = (place: number, opacity: number): [string, number, number] => [WHITE, place, opacity];

/** A star with a reach for each point. */
function burst(reach: number[], inner: number) {
  // The index may be a fraction: whole numbers give the tips, and halves the notches between them.
  // A start at -1.4 instead of -π/2 tilts the star by about 10 degrees, so that no tip stands
  // quite upright.
  const point = (far: number, index: number) => {
    const angle = (index * 2 * Math.PI) / reach.length - 1.4;
    return `${Math.cos(angle) * far},${Math.sin(angle) * far}`;
  };
  // Each tip is followed by its notch, so a list of four reaches gives eight corners, and the
  // list's length alone sets the number of points.
  return `M${reach.map((far, index) => `${point(far, index)}L${point(inner, index + 0.5)}`).join("L")}Z`;
}

/** Draws something at each of these places: x, y, scale, turn. */
const strewn =
  (draw: Drawing, ...places: number[][]): Drawing =>
  (pen) => {
    // Places with only three numbers leave the turn undefined and are drawn upright. A negative
    // scale, as in the dust, mirrors the drawing sideways.
    for (const [x, y, scale, turn] of places) pen.put(x, y, scale, draw, turn);
  };

/**
 * Repeats a drawing around 0, 0, turning each copy by an equal share of 360 degrees: four copies
 * stand at 0, 90, 180 and 270. The drawing must place its shape away from the middle, or the
 * copies pile up. The index lets neighbours differ.
 */
const around =
  (count: number, draw: (pen: Pen, index: number) => void): Drawing =>
  (pen) => {
    for (const index of times(count)) pen.put(0, 0, 1, () => draw(pen, index), (index * 360) / count);
  };

const BILLOW =
  "M-30,30 C-54,30 -58,0 -38,-6 C-46,-32 -16,-44 -6,-30 C4,-52 40,-42 34,-14 C58,-14 58,22 36,24 C32,42 8,42 2,32 C-8,44 -26,42 -30,30Z";
const CURLS =
  "M-30,16 C-42,12 -36,-2 -26,2 C-20,5 -24,11 -28,9 M14,-8 C-2,-10 2,-30 16,-26 C25,-22 20,-13 14,-16 M14,24 C4,20 10,8 20,11 C26,14 22,20 19,18";
const TONGUE =
  "M0,48 C-30,48 -40,22 -30,0 C-27,8 -23,11 -19,12 C-26,-14 -2,-26 -4,-52 C14,-40 20,-22 16,-6 C22,-9 26,-15 27,-22 C44,6 38,48 0,48Z";
const HEART = "M0,40 C-60,0 -44,-44 -18,-38 C-8,-36 -2,-28 0,-20 C2,-28 8,-36 18,-38 C44,-44 60,0 0,40Z";

const puff: Drawing = (pen) => {
  pen.path(BILLOW, down(WHITE, [WHITE, 0.45], "#C2C2C2"), rim(2.5));
  pen.stroke(CURLS, "#A8A8A8");
};

const flame: Drawing = (pen) => {
  pen.path(TONGUE, down("#FFB53A", ["#F2692E", 0.55], "#C42E1A"), rim(3, "#7E1F12"));
  // The same tongue again as the bright core. Its foot at 48 comes to 19 + 0.56 * 48, about 46,
  // just inside the foot of the outer one.
  pen.put(0, 19, 0.56, () => pen.path(TONGUE, down("#FFD75A", "#FFF8D8")));
};

/**
 * Points right like the other sprites; the volley turns it by 98 degrees, so that its arrows fall
 * almost straight down. The shaft comes first because head and feathers cover its ends.
 */
const arrow: Drawing = (pen) => {
  pen.cord("M-24,0H16", "#E7C78A", 2.6, 3.4);
  pen.ink("M12,-6L28,0L12,6Z", "#F4FAFA", 2.4);
  pen.ink("M-30,-6L-24,0L-30,6H-20L-13,0L-20,-6Z", "#E2553B", 2);
};

/** The icon of a status over a head. */
const badge =
  (ground: Paint, sign: Drawing): Drawing =>
  (pen) => {
    // The ground goes down before the sign, which is drawn around the same 0, 0 and has to fit in
    // a radius of 46.
    pen.ink(disc(0, 0, 46), ground, 9);
    sign(pen);
  };

/**
 * Each key is the name by which the game asks for a sprite. Colours here stay between white and
 * grey, since any hue of their own would mix with the tint.
 */
const white: Record<string, Drawing> = {
  spark: (pen) => pen.path(burst([52, 36, 48, 32, 54, 38, 46, 34], 21), WHITE, rim(2, "#B8B8B8")),
  ring: (pen) => {
    // The grey line is wider than the white one above it, 8 against 4.5, and so shows as a soft
    // edge of 1.75 on either side.
    pen.stroke(disc(0, 0, 45), "#999999", 8, 0.55);
    pen.stroke(disc(0, 0, 45), WHITE, 4.5);
    pen.circle(0, 0, 43, glow(clear(0.6, 0), clear(1, 0.45)));
  },
  // The light has faded to nothing at the circle's edge, so no outline shows when the sprite lies
  // over the ground.
  glow: (pen) => pen.circle(0, 0, 50, glow(clear(0, 0.95), clear(0.4, 0.55), clear(1, 0))),
  arc: (pen) =>
    pen.path(
      "M-22,-50 C52,-44 62,40 -14,52 C30,26 28,-26 -22,-50Z",
      down(clear(0, 0.35), clear(0.4, 1), WHITE),
      rim(1.6, "#8C8C8C99"),
    ),
  streak: (pen) =>
    pen.path(
      "M52,0L22,-11L-52,-5L-8,-2L-56,0L-8,2L-52,5L22,11Z",
      across(clear(0, 0), clear(0.55, 0.95), WHITE),
    ),
  // Both arcs meet at -30,-42, which draws the band out to a point there; the gradient makes that
  // end the faintest.
  swirl: (pen) =>
    pen.path(
      "M-30,-42A52,52 0 1 1 6,52L14,36A44,44 0 0 0 -30,-42Z",
      down(clear(0, 0.2), clear(0.6, 1)),
      rim(1, "#8C8C8C80"),
    ),
  puff,
  dust: strewn(puff, [38, 0, 0.3], [-38, 0, -0.3], [20, 9, 0.24], [-20, 9, -0.24], [0, 13, 0.18]),
  seal: (pen) => {
    pen.circle(0, 0, 48, glow(clear(0, 0.12), clear(1, 0.5)), rim(2.4, WHITE));
    pen.stroke(disc(0, 0, 30), WHITE, 1.4);
    // With tips at 30 and notches at 21, about 30 * cos 45°, each burst is nearly a square.
    // Swapping the two numbers turns the second by 45 degrees, and both touch the circle of 30.
    pen.stroke(burst([30, 30, 30, 30], 21) + burst([21, 21, 21, 21], 30), WHITE, 1, 0.8);
    const trigrams = ["M-7,-42H-2M2,-42H7M-7,-36H7", "M-7,-42H7M-7,-36H-2M2,-36H7"];
    // `around` returns a drawing, which has to be called with the pen to draw at once. Eight is
    // even, so the two signs alternate without a break.
    around(8, (_, index) => pen.stroke(trigrams[index % 2], WHITE, 2.2))(pen);
  },
  pillar: (pen) => {
    pen.path("M-40,40L-46,-50H46L40,40A40,10 0 0 1 -40,40Z", down(clear(0, 0), clear(1, 0.7)));
    // The height is 42 - y, so the shafts of light start at different heights but all end at 42.
    for (const [x, y] of [
      [-28, -26],
      [-9, -50],
      [13, -36],
      [30, -46],
    ])
      pen.path(box(x, y, 3, 42 - y), down(clear(0, 0), WHITE));
  },
  rays: (pen) =>
    pen.path(
      burst(
        times(12).map((index) => (index % 2 ? 44 : 54)),
        24,
      ),
      glow(WHITE, clear(0.7, 0.95), clear(1, 0.45)),
    ),
  stars: strewn(
    (pen) => pen.path("M0,-13Q0,0 13,0Q0,0 0,13Q0,0 -13,0Q0,0 0,-13Z", WHITE, rim(1.2)),
    ...[
      [-36, -8, 1],
      [30, -30, 1.2],
      [40, 18, 0.8],
      [-14, -40, 0.6],
      [-24, 30, 0.7],
    ],
  ),
  leaves: strewn(
    (pen) => {
      pen.path("M0,13C-12,4 -8,-8 0,-15C8,-8 12,4 0,13Z", WHITE, rim(2, "#666666"));
      pen.stroke("M0,15V-6", "#808080", 1.6);
    },
    ...[
      [-38, 4, 1, -30],
      [36, -14, 1.15, 30],
      [-18, -36, 0.8, -10],
      [26, 28, 0.8, 50],
    ],
  ),
  bolt: (pen) =>
    pen.path(
      "M-52,0L-30,-15L-24,-2L-2,-19L4,-3L26,-14L52,0L28,-3L-2,14L-7,0L-29,13L-34,-1Z",
      WHITE,
      rim(1.2),
    ),
  beam: (pen) =>
    pen.path(
      rounded(-50, -14, 100, 28, 8),
      down(clear(0, 0), clear(0.35, 0.9), clear(0.65, 0.9), clear(1, 0)),
    ),
  dome: (pen) => {
    // Almost clear up to half its radius and dense at the rim, so that whoever stands inside stays
    // visible.
    pen.circle(0, 0, 48, glow(clear(0.55, 0.04), clear(0.86, 0.34), clear(1, 0.85)), rim(2.4, WHITE));
    pen.stroke("M-37,-16A40,40 0 0 1 -14,-38", WHITE, 4.5);
    around(4, () => pen.path("M0,-54L5,-48L0,-42L-5,-48Z", WHITE, rim(1.4, "#808080")))(pen);
  },
  chevrons: strewn(
    (pen) => pen.path("M0,-18L13,-5V4L0,-7L-13,4V-5Z", WHITE, rim(2.4, "#404040")),
    ...[
      [-42, 8, 1],
      [-42, 23, 1],
      [42, -6, 1],
      [42, 9, 1],
    ],
  ),
  bubbles: strewn(
    (pen) => {
      pen.circle(0, 0, 10, "#BFBFBF", rim(2, "#4D4D4D"));
      pen.circle(-3, -3, 4, WHITE);
    },
    ...[
      [-34, 6, 1],
      [32, -12, 1.3],
      [-16, -34, 0.7],
      [18, -44, 0.5],
      [38, 22, 0.6],
    ],
  ),
};

/**
 * These bring their own colours, so a tint would spoil them.
 */
const painted: Record<string, Drawing> = {
  flame,
  blast: (pen) => {
    pen.path(
      BILLOW,
      radial(0.5, 0.5, 0.6, "#FFF8D8", ["#FFD04A", 0.4], ["#F2692E", 0.8], "#C42E1A"),
      rim(2.5, "#7E1F12"),
    );
    pen.stroke(CURLS, "#D8481F");
  },
  chips: around(7, (pen, index) =>
    pen.put(38 + (index % 3) * 6, 0, 0.7 + (index % 2) * 0.4, () =>
      pen.ink("M-5,-4L4,-5L6,3L-3,5Z", index % 2 ? "#B5A986" : "#6A4A30", 1.8),
    ),
  ),
  crack: (pen) => {
    pen.circle(0, 0, 40, glow(["#2A1A10", 0, 0.55], ["#2A1A10", 1, 0]));
    around(7, (_, index) => {
      const split =
        index % 2
          ? "M4,-2L18,-6L26,0L46,-5L27,4L17,-1L4,3Z"
          : "M4,-2L16,1L28,-7L38,-3L54,-6L38,1L28,-2L16,6L4,3Z";
      pen.path(split, across("#FFB53A", ["#4A2A14", 0.45], "#3A2414"), rim(0.8, "#3A2414"));
    })(pen);
  },
  ice: (pen) => {
    // The middle of the block is its most transparent part, at 0.42, and lets what is frozen
    // inside show through.
    const block = down(["#F2FDFF", 0, 0.72], ["#9ADAF8", 0.5, 0.42], ["#4F9BE0", 1, 0.85]);
    pen.path(
      "M-46,44L-52,0L-38,-8L-34,-38L-14,-34L2,-56L20,-36L38,-42L42,-6L52,6L46,44Z",
      block,
      rim(2.6, "#24599B"),
    );
    pen.wash("M-46,44L-52,0L-38,-8L-28,44Z M2,-56L20,-36L6,-28L-14,-34Z", WHITE, 0.6);
    pen.stroke("M38,-42L28,-14L34,44 M-34,-38L-26,-16L-38,-8", WHITE, 2, 0.85);
    pen.path("M-30,45L-20,20L-8,36L4,24L14,38L26,18L34,45Z", down("#F2FDFF", "#7CC6F0"), rim(2, "#24599B"));
  },
  star: (pen) => pen.ink(star(0, 0, 46), down("#FFF8D8", "#FFC23A"), 9),
  coins: strewn(drawCoin, [-36, 8, 0.2], [-12, -22, 0.24], [20, -28, 0.2], [40, 6, 0.24], [4, 8, 0.17]),
  arrow,
  volley: strewn(
    arrow,
    ...[
      [-38, -6],
      [-18, 14],
      [-8, -24],
      [14, 2],
      [30, -20],
      [40, 16],
    ].map((place) => [...place, 0.66, 98]),
  ),
  shell: (pen) => {
    pen.circle(0, 0, 12, radial(0.35, 0.3, 0.8, "#AFC0C4", "#3A474E", "#171D21"), { width: 3 });
    pen.stroke("M-9,6A11,11 0 0 0 4,10", "#FF9A4A", 2.4);
  },
  knife: (pen) => {
    pen.ink("M-6,-6L12,-7L28,0L12,6H-6Z", down(WHITE, "#8FA3AB"), 2.4);
    pen.cord("M-7,0H-17", "#C8944A", 3, 4);
    pen.ink("M-19,0C-26,-10 -32,-2 -40,-8C-36,4 -28,8 -19,0Z", "#E2553B", 2);
  },
  shard: (pen) => {
    pen.path("M28,0L2,-10L-20,-5L-12,0L-20,5L2,10Z", down(WHITE, "#5FB2EA"), rim(2, "#1C3765"));
    pen.stroke("M24,0H-8", WHITE, 1.6);
  },
  charm: (pen) => {
    pen.ink("M-20,-10C-8,-14 8,-6 20,-10V10C8,14 -8,6 -20,10Z", down("#FFF1A0", "#F0BE52"), 2.4);
    pen.stroke("M-15,0H-9C-9,-8 -2,-7 -3,-1S3,7 4,1C4,-6 15,-5 14,2C13,6 8,5 9,1", "#C23B28", 2.2);
  },
  chain: (pen) => {
    // Links of 21 at steps of 25 leave gaps of 4. The joints of 12 drawn next bridge them,
    // reaching 4 into the link on either side: the first runs from -31 to -19, over the gap from
    // -27 to -23.
    for (const link of times(4)) pen.cord(rounded(-48 + link * 25, -6, 21, 12, 6), "#C9D2D6", 2.6, 3.2);
    for (const link of times(3)) pen.cord(`M${-31 + link * 25},0h12`, "#8FA0A6", 3, 3.2);
  },
  fan: (pen) => {
    pen.ink("M0,30L-44,-14Q0,-62 44,-14Z", down("#FFF4F8", "#FF9CC8"), 4);
    pen.stroke("M0,30L-24,-30 M0,30V-37 M0,30L24,-30", "#B8457F", 2.4);
    pen.ink(disc(0, 30, 7), "#F0BE52", 3);
  },
  butterfly: (pen) => {
    // The wings are drawn for one side and mirrored across the line of flight; the body comes last
    // and hides the seam.
    for (const side of [1, -1])
      pen.group({ scale: [1, side] }, () =>
        pen.ink(
          "M2,0C10,-44 50,-52 40,-22C36,-8 16,-2 2,0C-8,-36 -40,-40 -32,-16C-28,-4 -10,0 2,0Z",
          down("#FFF0F8", "#FF7CB8"),
          4,
        ),
      );
    pen.cord("M-18,0H22", "#FFD75A", 4, 6);
  },
  heart: (pen) => pen.path(HEART, down("#FFD3E6", "#FF5C9E"), rim(7, "#6A1F48")),
  lamp: (pen) => {
    // The flame goes first: its foot reaches to about 12, below the bowl's edge at 10, which then
    // covers it.
    pen.put(0, -18, 0.62, flame);
    pen.ink(
      "M-32,10H32C30,30 14,34 8,34V42H20V50H-20V42H-8V34C-14,34 -30,30 -32,10Z",
      down("#FFF0B4", "#B57B36"),
      6,
    );
  },
  badge_guard: badge(down("#8FC0F4", "#2C5FA8"), (pen) =>
    pen.path("M0,-29L25,-20C25,8 16,22 0,31C-16,22 -25,8 -25,-20Z", WHITE),
  ),
  badge_taunt: badge(down("#FF8A6A", "#A3241B"), (pen) =>
    pen.text("怒", 0, 0, { size: 62, weight: 900, align: "center" }),
  ),
  badge_silence: badge(down("#B89AF0", "#4A3380"), (pen) =>
    pen.text("封", 0, 0, { size: 62, weight: 900, align: "center" }),
  ),
  badge_charm: badge(down("#FFA8CF", "#B8457F"), (pen) => pen.put(0, 2, 0.66, () => pen.path(HEART, WHITE))),
};

/**
 * On an equal name the painted sprite would win, so names must differ between the two tables. A
 * new entry in either also joins the list of names below, from which the picture paths are built.
 */
const sprites = { ...white, ...painted };

/** The names of all sprites. */
export const spriteNames = Object.keys(sprites);

/** These are shown at two or three times their size. */
const LARGE = ["ring", "seal", "arc", "blast", "puff", "crack", "rays", "swirl", "arrow", "knife", "shard"];

/** A sprite in its box of 116, finer if it is shown large; a spark for a name that has none. */
export function sprite(name: string): Picture {
  // The box and the drawing grow by the same factor, so the sprite keeps its proportions: 116
  // becomes 203, with its middle at 101.5.
  const scale = LARGE.includes(name) ? 1.75 : 1;
  return picture(116 * scale, 116 * scale, (pen) =>
    pen.put(58 * scale, 58 * scale, scale, sprites[name] ?? white.spark),
  );
}
