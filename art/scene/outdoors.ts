/** Backgrounds under the open sky: one dawn, and each feature's own ground and landmark. */
import { between, colours, down, glow, type Pen, random } from "../pen";
import { drawFlag, drawGate, drawRoof, drawStorey, drawTent, drawWall } from "./buildings";
import { drawClouds, drawDawn, height, width } from "./land";

/** The ground below the horizon, in tones from there to the foot of the tallest screen. */
const drawGround = (pen: Pen, y: number, ...stops: Parameters<typeof down>) =>
  pen.rectangle(0, y, width, height - y, between(0, y, 0, height, ...stops));

/** Tufts of grass: where and how large. */
function drawGrass(pen: Pen, seed: number, count: number, top: number, bottom: number, stroke: string): void {
  // The tufts hang on the order of the draws as well as on the seed: each takes its depth first,
  // then its x, so an added or swapped call to `chance` would move the tufts that follow.
  const chance = random(seed);
  for (let index = 0; index < count; index++) {
    const depth = chance();
    // The squared depth crowds the small tufts towards `top`. Between 496 and 1640, a depth of 0.5
    // gives y = 496 + 0.25 × 1144 = 782 at a scale of 1.1.
    const [x, y] = [chance() * width, top + depth * depth * (bottom - top)];
    pen.group({ x, y, scale: 0.6 + depth }, () =>
      pen.line("M0,0 q-3,-16 -10,-22 M0,0 q1,-18 1,-26 M0,0 q4,-15 12,-20", {
        stroke,
        opacity: 0.6,
        width: 3.5,
      }),
    );
  }
}

/** The great court before the gate, where the generals stand and the drum waits. */
export function drawHome(pen: Pen, still = true): void {
  const [horizon, foot] = [474, height];
  drawDawn(pen, still);
  // A caller that passes false for `still` gets no flags here. They come before the gate, which
  // covers them where the two overlap.
  if (still) {
    pen.group({ x: 196, y: 398, scale: 0.66 }, () => drawFlag(pen, "漢"));
    pen.group({ x: 554, y: 398, scale: 0.66 }, () => drawFlag(pen, "漢", undefined, true));
  }
  pen.group({ x: 375, y: 478, scale: 1.04 }, () => drawGate(pen));
  // The clouds must come before the ground, which paints over whatever of them hangs below the
  // horizon at 474.
  drawClouds(pen, [
    [150, 470, 0.8],
    [640, 478, 0.9, -1],
  ]);
  drawGround(
    pen,
    horizon,
    "#DCC296",
    ["#BFA174", 0.11],
    ["#86775C", 0.3],
    ["#5C594A", 0.45],
    ["#343D3C", 0.68],
    "#16242A",
  );
  const joint = { stroke: "#3A2A1A", width: 2.5 };
  /** Where a line that runs towards the gate meets the foot of the picture. */
  const spread = (near: number, far: number) =>
    375 + near + ((far - near) * (foot - horizon)) / (1340 - horizon);
  // Offsets are fixed at the horizon and at y = 1340, and `spread` carries them on to the real
  // foot, so the slopes stay the same on a screen of any height. Side 2 starts at x = 427 and
  // passes x = 675 at 1340, outside the carpet's edge at 560 there.
  for (const side of [-9, -7, -5, -3.4, -2, 2, 3.4, 5, 7, 9]) {
    pen.line(`M${375 + side * 26},${horizon} L${spread(side * 26, side * 150)},${foot}`, {
      ...joint,
      opacity: 0.22,
    });
  }
  // `row` grows before `y` does, so the gaps are 24, 40, 56 and so on: joints at 490, 514, 554,
  // 610. From row 10 on the opacity rests at 0.1.
  for (let row = 0, y = horizon + 16; y < foot; row++, y += 8 + row * 16) {
    pen.line(`M0,${y}H750`, { ...joint, opacity: Math.max(0.1, 0.24 - 0.015 * row) });
  }
  pen.path(
    `M340,${horizon} H410 L${spread(35, 185)},${foot} H${spread(-35, -185)}Z`,
    between(0, horizon, 0, foot, "#C9553D", ["#A63425", 0.2], ["#6E1F1A", 0.55], "#2A1215"),
  );
  // The gold lines keep inside the carpet's edge, by 5 at the horizon and by 22 at y = 1340, as
  // their offsets grow from 30 to 163 against 35 to 185.
  pen.line(`M345,${horizon} L${spread(-30, -163)},${foot} M405,${horizon} L${spread(30, 163)},${foot}`, {
    stroke: colours.gold4,
    opacity: 0.75,
    width: 4,
  });
}

/** Green hills with a fence and a stone for the horse to stand on. */
export function drawPasture(pen: Pen): void {
  drawDawn(pen);
  pen.path(
    `M0,452 C160,430 560,430 750,452 V${height}H0Z`,
    between(0, 440, 0, height, "#C9C383", ["#7E9A5E", 0.065], ["#3F6A4B", 0.2], ["#2A5142", 0.5], "#16302F"),
  );
  pen.path("M0,520 C200,488 420,520 750,486 V560 H0Z", "#5B8452", { opacity: 0.35 });
  pen.path("M0,760 C180,700 460,742 750,690 V900 C460,860 200,900 0,880Z", "#4C7A52", { opacity: 0.25 });
  // Posts reach from 470 up to 436, so both rails, at 446 and 460, cross them; the rails come
  // later and lie in front.
  for (let x = 4; x < width; x += 50) pen.line(`M${x},470 v-34`, { stroke: "#5A4630", width: 6 });
  pen.line("M0,446H750M0,460H750", { stroke: "#6E5638", width: 4.5 });
  drawGrass(pen, 31, 46, 496, 1640, "#2F5A41");
  pen.circle(375, 340, 250, glow(["#FF8A5A", 0, 0.55], ["#FF8A5A", 0.5, 0.2], ["#FF8A5A", 1, 0]));
  pen.ellipse(375, 520, 236, 46, "#000000", { opacity: 0.3 });
  // The side of the stone is 16 high. Its straight upper edge is hidden by the top face, an
  // ellipse with the same radii of 220 and 42, so change both together.
  pen.path("M155,500 V516 A220,42 0 0 0 595,516 V500Z", down("#8D8A78", "#3F4A48"), { width: 5 });
  pen.ellipse(375, 500, 220, 42, down("#B9B49A", "#7C7F70"), { width: 5 });
  pen.ellipse(375, 500, 188, 32, undefined, { stroke: colours.gold4, width: 4 });
  pen.ellipse(375, 500, 150, 23, undefined, { stroke: "#5F6457", width: 2.5 });
}

/** Tents behind a palisade, fires between them. */
export function drawCamp(pen: Pen): void {
  drawDawn(pen);
  drawGround(pen, 464, "#D8C08E", ["#A58F62", 0.08], ["#6F6A4C", 0.24], ["#3F4A40", 0.5], "#16242A");
  // Each stake is 12 wide in steps of 17, which leaves gaps of 5. The feet at 482 stand below the
  // ground's edge at 464, so the ground has to be painted first.
  for (let x = 6; x < width; x += 17)
    pen.path(`M${x},482 v-46 l6,-9 l6,9 v46Z`, down("#9A7448", "#4E3820"), { opacity: 0.95 });
  pen.line("M0,452H750", { stroke: "#4E3820", width: 4 });
  pen.path(
    `M330,478 H420 C450,640 560,900 690,${height} H60 C190,900 300,640 330,478Z`,
    between(0, 478, 0, height, ["#EBD6A4", 0, 0.75], ["#B79E6E", 0.3, 0.3], ["#B79E6E", 0.7, 0]),
  );
  // From far to near: later tents are painted over earlier ones, so y and scale must not fall
  // along the list.
  const tents: [x: number, y: number, scale: number][] = [
    [232, 506, 0.55],
    [520, 506, 0.55],
    [120, 548, 0.85],
    [634, 548, 0.85],
    [46, 640, 1.25],
    [712, 640, 1.25],
  ];
  for (const [x, y, scale] of tents) pen.group({ x, y, scale }, () => drawTent(pen));
  for (const [x, sign, side] of [
    [330, "漢", 1],
    [420, "漢", -1],
  ] as const) {
    // The left pole passes true and the right one false, the reverse of the pair in `drawHome`.
    pen.group({ x, y: 500, scale: 0.8 }, () => drawFlag(pen, sign, undefined, side > 0));
  }
  for (const [x, y, scale] of [
    [240, 640, 0.9],
    [516, 640, 0.9],
  ] as const)
    pen.group({ x, y, scale }, () => drawFire(pen));
  // The tufts start at 700, below the feet of the fires at 640, so none grows across a bowl though
  // they are painted last.
  drawGrass(pen, 12, 26, 700, 1640, "#2B4236");
}

/** A fire in an iron bowl; the foot of its stand is at 0, 0. */
function drawFire(pen: Pen): void {
  pen.circle(0, -66, 110, glow(["#FFC46A", 0, 0.6], ["#FF9A4A", 0.4, 0.22], ["#FF9A4A", 1, 0]));
  // The same legs are drawn twice: the thinner stroke on top leaves 2.25 of the wider one showing
  // on either side as an outline.
  pen.line("M-18,0 L-10,-34 M18,0 L10,-34 M0,2 V-34", { width: 8 });
  pen.line("M-18,0 L-10,-34 M18,0 L10,-34 M0,2 V-34", { stroke: "#8A5A28", width: 3.5 });
  pen.path(
    "M-20,-52 C-30,-74 -12,-80 -12,-98 C-2,-90 -4,-82 0,-80 C6,-88 4,-100 2,-110 C20,-98 28,-72 20,-52Z",
    down("#FFE07A", "#F2692E", "#B3261A"),
    { width: 3 },
  );
  pen.path("M-9,-52 C-13,-66 -3,-70 -3,-78 C8,-70 12,-62 8,-52Z", "#FFF1B0");
  // The bowl comes last because it hides the foot of the flames at -52 and the upper ends of the
  // legs at -34.
  pen.path("M-27,-54 H27 C27,-38 14,-32 0,-32 C-14,-32 -27,-38 -27,-54Z", down("#8FA0A6", "#243037"), {
    width: 3.5,
  });
}

/** A wide river at sunrise with junks under sail. */
export function drawRiver(pen: Pen): void {
  drawDawn(pen);
  drawGround(
    pen,
    462,
    "#F3DDB0",
    ["#A9BFAE", 0.05],
    ["#5C8F92", 0.16],
    ["#2F5E69", 0.36],
    ["#1A3C47", 0.62],
    "#0F232B",
  );
  // Both loops below draw from this one sequence, so another number of glints in the first also
  // changes the lengths in the second.
  const chance = random(5);
  for (let index = 0; index < 90; index++) {
    // The power of 1.4 draws the glints towards the horizon: 0.5 becomes about 0.38, which gives y
    // ≈ 917, a half length of 48 and an opacity of 0.15.
    const depth = chance() ** 1.4;
    const [x, y, long] = [chance() * width, 470 + depth * 1180, 14 + depth * 90];
    pen.line(`M${x - long},${y} H${x + long}`, {
      stroke: "#E8F2E4",
      opacity: 0.2 - depth * 0.13,
      width: 1.5 + depth * 3,
    });
  }
  for (let index = 0; index < 22; index++) {
    // The depth ends at 21/22, so the last streak of this column of light is faint but still
    // visible, at y ≈ 978.
    const depth = index / 22;
    const [y, long] = [468 + depth * depth * 560, (26 + depth * 34) * (0.5 + chance())];
    pen.line(`M${196 - long},${y} H${196 + long}`, {
      stroke: "#FFC08A",
      opacity: 0.75 * (1 - depth),
      width: 3 + depth * 4,
    });
  }
  for (const [x, y, scale] of [
    [520, 490, 0.42],
    [420, 520, 0.6],
    [610, 590, 1.05],
  ] as const) {
    pen.group({ x, y, scale }, () => drawJunk(pen));
  }
  for (const [x, side] of [
    [0, 1],
    [width, -1],
  ] as const)
    pen.group({ x, y: 1020, scale: [side, 1] }, () => drawReeds(pen));
}

/**
 * A junk with its waterline near y = 0. The hull is painted after masts and sails, so it covers
 * the feet of the masts at -16.
 */
function drawJunk(pen: Pen): void {
  pen.ellipse(0, 6, 118, 12, "#0F232B", { opacity: 0.3 });
  for (const [x, top, wide] of [
    [-34, -150, 62],
    [40, -120, 50],
  ] as const) {
    pen.line(`M${x},-16 V${top - 14}`, { width: 7, stroke: "#3A2418" });
    const sail = `M${x - wide * 0.5},${top} C${x - wide * 0.1},${top - 14} ${x + wide * 0.4},${top - 8} ${x + wide * 0.7},${top + 10} C${x + wide * 0.9},${top + 50} ${x + wide * 0.8},-60 ${x + wide * 0.6},-34 H${x - wide * 0.6} C${x - wide * 0.5},-70 ${x - wide * 0.4},${top + 40} ${x - wide * 0.5},${top}Z`;
    pen.path(sail, down("#E4654A", "#8C2317"), { width: 3.5 });
    // Three ribs cut the sail into four equal parts between `top` and its foot at -34: for a top
    // of -150 they lie at -121, -92 and -63.
    for (let rib = 1; rib < 4; rib++) {
      const y = top + ((-34 - top) * rib) / 4;
      pen.line(`M${x - wide * 0.46},${y} H${x + wide * 0.74}`, {
        stroke: "#5C120E",
        width: 2.5,
        opacity: 0.8,
      });
    }
  }
  pen.path(
    "M-104,-34 C-92,-24 -84,-20 -70,-18 H70 C88,-20 100,-30 112,-46 L98,2 C60,14 -56,14 -84,4Z",
    down("#A86A3A", "#4A2814"),
    { width: 4 },
  );
  pen.line("M-86,-12 C-40,-2 56,-2 100,-18", { stroke: colours.gold4, opacity: 0.8 });
}

/**
 * Reeds that lean to the right from x = 0 to 120. The seed is set anew on each call, so the clump
 * that `drawRiver` flips at the right edge mirrors the left one exactly, and both lean inwards.
 */
function drawReeds(pen: Pen): void {
  const chance = random(3);
  for (let index = 0; index < 26; index++) {
    const [x, rises, lean] = [chance() * 120, 120 + chance() * 220, 10 + chance() * 50];
    // The roots lie 700 below the origin; placed at y = 1020, that is 1720, while the tips end
    // between 680 and 900.
    pen.line(`M${x},${700} C${x},${300} ${x + lean * 0.4},${-rises * 0.3} ${x + lean},${-rises}`, {
      stroke: "#16323A",
      width: 5,
    });
    if (index % 3 === 0) pen.line(`M${x + lean},${-rises} l5,-34`, { stroke: "#6A4A2C", width: 11 });
  }
}

/** A market street that leads up to the palace. */
export function drawCity(pen: Pen): void {
  drawDawn(pen);
  pen.group({ x: 375, y: 470, scale: 0.72 }, () => drawGate(pen, "洛陽"));
  drawWall(pen, 0, width, 440, 480, "#A39C84", "#5D655F");
  drawGround(pen, 478, "#D9C196", ["#B09872", 0.1], ["#7A6E58", 0.26], ["#434A48", 0.5], "#16242A");
  // The gaps between these joints grow by 13 each time: 23, 36, 49, so the first lines lie at 492,
  // 515, 551 and 600.
  for (let row = 0, y = 492; y < height; row++, y += 10 + row * 13)
    pen.line(`M0,${y}H750`, { stroke: "#3A2A1A", width: 2.5, opacity: 0.16 });
  for (let side = -6; side <= 6; side++)
    pen.line(`M${375 + side * 16},478 L${375 + side * 190},${height}`, {
      stroke: "#3A2A1A",
      width: 2.5,
      opacity: 0.14,
    });
  // Houses on both sides, the nearer the larger; each covers the one behind it.
  for (const [away, foot, scale] of [
    [210, 520, 0.5],
    [262, 578, 0.78],
    [330, 668, 1.2],
  ] as const) {
    // The negative x scale turns the left house round, so the lantern at x = -92 hangs on the
    // street side in both rows.
    for (const side of [-1, 1]) {
      pen.group({ x: 375 + side * away, y: foot, scale: [scale * side, scale] }, () => drawHouse(pen));
    }
  }
}

/** A shop of 190 × 190 with a lantern at the corner that faces the street; its foot stands at 0, 0. */
function drawHouse(pen: Pen): void {
  pen.ellipse(0, 0, 110, 10, "#000000", { opacity: 0.25 });
  pen.rectangle(-84, -14, 168, 14, down("#B5A98A", "#6B6858"));
  // The parts stack by their numbers: -92 + 78 = -14 is the top of the base, and the lower roof
  // spans -132 to -92. Move one and its neighbours must follow.
  drawStorey(pen, 0, -92, 152, 78, 4);
  drawRoof(pen, 0, -132, 216, 40, ["#4D6E6F", "#25424A"]);
  drawStorey(pen, 0, -164, 96, 32, 3);
  drawRoof(pen, 0, -202, 150, 36, ["#557A7A", "#28464E"]);
  pen.circle(-92, -62, 34, glow(["#FFB45A", 0, 0.55], ["#FFB45A", 1, 0]));
  pen.line("M-92,-90 V-76", { width: 2.5 });
  pen.ellipse(-92, -62, 12, 14, down("#FF9A6A", "#C23B28"), { width: 2.5 });
  pen.line("M-92,-48 v12", { stroke: colours.gold4, width: 3 });
}
