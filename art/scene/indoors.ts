/** Backgrounds under a roof: the lord's hall, and the desk at which he reads. */
import { between, bitten, colours, down, glow, type Pen } from "../pen";
import { drawCloud, drawRidge, drawSun, height, width } from "./land";

/** A hall with red pillars; at its end a screen with a painted dawn. */
export function drawHall(pen: Pen): void {
  pen.rectangle(0, 0, width, height, between(0, 0, 0, 560, "#1A0F10", ["#3A1A18", 0.4], "#6A2A20"));
  // Beams run towards the end of the hall.
  for (const side of [-1, 1]) {
    // The lower ends at y = 120 disappear behind the crossbeam, which is painted later from 112 to
    // 138.
    for (const far of [70, 150, 240])
      pen.line(`M${375 + side * far},120 L${375 + side * far * 2.6},0`, {
        stroke: "#8A4A2C",
        opacity: 0.4,
        width: 8,
      });
  }
  pen.rectangle(0, 112, width, 26, down("#B5673A", "#4A1C14"));
  pen.rectangle(0, 138, width, 4, colours.gold4, 0.8);
  for (let x = 15; x < width; x += 60) pen.path(`M${x},118 h30 l-6,14 h-18Z`, "#3E8A80", { opacity: 0.8 });
  drawScreen(pen);
  // Lies over the screen to warm it, but before the floor, which cuts off the part below 520.
  pen.circle(375, 330, 330, glow(["#FFC97A", 0, 0.4], ["#FFB45A", 0.5, 0.14], ["#FFB45A", 1, 0]));
  const floor = 520;
  pen.rectangle(
    0,
    floor,
    width,
    height - floor,
    between(0, floor, 0, height, "#8A4A30", ["#5A2A20", 0.2], ["#2E1A1A", 0.5], "#12161A"),
  );
  // All these lines aim at one point near 375, 205, which gives the floor its depth. None lies
  // closer than 2.6, so the carpet's upper edge, 90 to either side, fits between the inner two.
  for (const far of [-8, -6, -4, -2.6, 2.6, 4, 6, 8]) {
    pen.line(`M${375 + far * 40},${floor} L${375 + far * 190},${height}`, {
      stroke: "#1A0F10",
      opacity: 0.35,
      width: 2.5,
    });
  }
  pen.path(
    `M285,${floor} H465 L720,${height} H30Z`,
    between(0, floor, 0, height, "#C9553D", ["#93291D", 0.3], "#2A1215"),
  );
  // The gold edge runs 7 inside the carpet at the far end and 24 inside at the near end, in
  // keeping with the perspective.
  pen.line(`M292,${floor} L54,${height} M458,${floor} L696,${height}`, {
    stroke: colours.gold4,
    opacity: 0.7,
    width: 4,
  });
  // The far pair comes first, so that the larger, nearer pair may overlap it.
  for (const [away, foot, scale] of [
    [205, 560, 0.72],
    [318, 690, 1.15],
  ] as const) {
    for (const side of [-1, 1]) {
      // The negative scale flips the left pillar, so both lanterns, drawn at x = -66, hang towards
      // the middle of the hall.
      pen.group({ x: 375 + side * away, y: foot, scale: [scale * side, scale] }, () => drawPillar(pen));
    }
  }
}

function drawScreen(pen: Pen): void {
  const frame = bitten(180, 190, 390, 310, 20);
  pen.path(frame, down("#FFEBB0", "#B57B36", "#5E3B1B"), { width: 5 });
  const picture = "M200,210 H550 V480 H200Z";
  pen.path(picture, down("#2B5560", "#7FA59F", "#F6E3B8"), { width: 3 });
  // The clip is needed because `drawRidge` paints the full width of the picture and 260 below its
  // foot, far beyond this panel.
  pen.group({ clip: picture }, () => {
    drawSun(pen, 450, 290, 30);
    drawRidge(pen, {
      seed: 8,
      y: 450,
      colour: "#4F8188",
      peaks: [
        [230, 150, 50],
        [300, 90, 50],
        [410, 110, 60],
        [520, 170, 60],
      ],
    });
    drawRidge(pen, {
      seed: 2,
      y: 485,
      colour: "#2F5E69",
      peaks: [
        [210, 110, 60],
        [350, 70, 60],
        [560, 110, 70],
      ],
    });
    pen.group({ x: 290, y: 330, scale: 0.4 }, () => drawCloud(pen));
  });
  // Painted after the clipped landscape, these bars divide it into four leaves of 87 or 88.
  pen.line("M287,210 V480 M375,210 V480 M463,210 V480", { stroke: "#8A5A28", width: 5 });
}

/** A red pillar on a stone base, with a lantern; its foot stands at 0, 0. */
function drawPillar(pen: Pen): void {
  // High enough to leave the picture at both sizes: a foot at 560 with scale 0.72 puts the top at
  // -88, one at 690 with 1.15 at -345.
  const top = -900;
  pen.ellipse(0, 2, 62, 12, "#000000", { opacity: 0.35 });
  pen.path(
    `M-32,${top} H32 V-24 H-32Z`,
    (context, { x, width: wide }) => {
      // The gradient runs across the shaft to make it look round; its brightest place, at 0.35, is
      // on the lantern's side and is flipped along with it.
      const round = context.createLinearGradient(x, 0, x + wide, 0);
      round.addColorStop(0, "#5A1612");
      round.addColorStop(0.35, "#D4593F");
      round.addColorStop(1, "#4A120E");
      return round;
    },
    { width: 4.5 },
  );
  pen.path("M-36,-76 H36 V-24 H-36Z", down("#FFEBB0", "#B57B36", "#6B4220"), { width: 4 });
  pen.line(
    "M-24,-50 C-24,-62 -8,-62 -8,-50 C-8,-42 -18,-42 -18,-50 M24,-50 C24,-62 8,-62 8,-50 C8,-42 18,-42 18,-50",
    { stroke: "#5E3B1B", width: 3 },
  );
  pen.path("M-46,-24 H46 L52,0 H-52Z", down("#B9B49A", "#5F6457"), { width: 4.5 });
  // The halo goes under the bracket and the lantern, which would otherwise be veiled by it.
  pen.circle(-66, -330, 70, glow(["#FFB45A", 0, 0.5], ["#FFB45A", 1, 0]));
  pen.line("M-32,-392 H-66 V-362", { width: 5 });
  pen.ellipse(-66, -330, 26, 30, down("#FFB98C", "#C23B28"), { width: 4 });
  pen.line("M-84,-350 H-48 M-84,-310 H-48", { stroke: colours.gold4, width: 4 });
  pen.line("M-66,-300 v34", { stroke: "#E2553B", width: 5 });
}

/** Dark lacquer with a wave of gold at the rim: calm enough for any page. */
export function drawDesk(pen: Pen): void {
  pen.rectangle(0, 0, width, height, between(0, 0, 0, height, "#2B4750", ["#1B3038", 0.25], "#0C1418"));
  for (let row = 0; row < 24; row++) {
    // Odd rows shift by half a scale, 53.5, so column -1 is needed to fill their left end.
    for (let column = -1; column < 8; column++) {
      const [x, y] = [column * 107 + (row % 2) * 53.5, row * 74 + 60];
      // Three half circles with radii 53.5, 36.5 and 19.5; starting at 0, 17 and 34 gives them the
      // same centre, x + 53.5.
      pen.line(
        `M${x},${y} a53.5,53.5 0 0 1 107,0 M${x + 17},${y} a36.5,36.5 0 0 1 73,0 M${x + 34},${y} a19.5,19.5 0 0 1 39,0`,
        {
          stroke: "#8FC2B6",
          opacity: 0.05,
          width: 2.5,
        },
      );
    }
  }
  pen.circle(375, 260, 420, glow(["#7FA59F", 0, 0.3], ["#7FA59F", 1, 0]));
}
