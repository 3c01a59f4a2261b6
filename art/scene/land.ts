/** What lies far away, in ink without lines: sky and sun, mountains, mist and clouds. */
import { between, down, fade, glow, type Pen, random, type Stop } from "../pen";

export const width = 750;
/** Taller than any screen; a screen shows the upper part. */
export const height = 1700;

/** A peak: its place, height, half width, and how blunt it is (2.1 if absent). */
export type Peak = [x: number, rises: number, reach: number, blunt?: number];

export interface Ridge {
  seed: number;
  /** The foot of the mountains. */
  y: number;
  peaks: Peak[];
  colour: string;
  opacity?: number;
  /** Opacity at the foot, where mist lies. */
  foot?: number;
  /** How far below the foot the mist ends. */
  fade?: number;
  /** Opacity of the sunlight along the crest. */
  light?: number;
}

/** A row of mountains that fades into mist at its foot. */
export function drawRidge(
  pen: Pen,
  { seed, y, peaks, colour, opacity = 1, foot = 0, fade = 40, light = 0.2 }: Ridge,
): void {
  const chance = random(seed * 7919 + 13);
  for (let i = 0; i < 8; i++) chance();
  const waves = [
    { length: 37, rises: 5, start: chance() * 9 },
    { length: 15, rises: 2.6, start: chance() * 9 },
    { length: 6.5, rises: 1.2, start: chance() * 9 },
  ];
  let top = y;
  const points: string[] = [];
  for (let x = 0; x <= width; x += 5) {
    let rises = 0;
    for (const [place, tall, reach, blunt = 2.1] of peaks) {
      const away = Math.abs(x - place) / reach;
      if (away < 1) rises = Math.max(rises, tall * (1 - away ** blunt) ** 1.15);
    }
    for (const wave of waves) rises += wave.rises * Math.sin(x / wave.length + wave.start);
    top = Math.min(top, y - rises);
    points.push(`${x},${(y - rises).toFixed(1)}`);
  }
  const crest = `M${points.join("L")}`;
  pen.path(
    `${crest}V${y + 260}H0Z`,
    between(0, top, 0, y + fade, [colour, 0, opacity], [colour, 0.45, opacity * 0.85], [colour, 1, foot]),
  );
  pen.line(crest, { stroke: "#FFE7BC", opacity: light, width: 2 });
}

/** An auspicious cloud, 270 wide: flat foot in the middle of which it stands, three curls. */
export function drawCloud(pen: Pen, opacity = 0.92): void {
  pen.path(
    "M-120,0 C-132,-2 -132,-20 -114,-20 C-112,-42 -80,-48 -68,-30 C-56,-62 -6,-66 4,-34 C20,-52 56,-46 58,-20 C76,-30 96,-18 92,-6 C112,-8 132,-4 150,0Z",
    between(0, -60, 0, 2, ["#FFF7E2", 0, opacity], ["#F2DDB4", 1, opacity * 0.55]),
  );
  pen.line(
    "M-104,-6 C-116,-8 -110,-18 -102,-13 M-52,-8 C-76,-12 -70,-36 -52,-30 C-40,-26 -46,-14 -54,-18 M22,-8 C-2,-10 0,-40 22,-36 C36,-33 32,-18 22,-21 M70,-6 C60,-10 68,-20 76,-14",
    { stroke: "#C8944A", opacity: opacity * 0.7 },
  );
}

/** Places of clouds: the last number mirrors them. */
export function drawClouds(pen: Pen, clouds: [x: number, y: number, scale: number, turn?: -1][]): void {
  for (const [x, y, scale, turn = 1] of clouds)
    pen.group({ x, y, scale: [scale * turn, scale] }, () => drawCloud(pen));
}

export function drawSun(pen: Pen, x: number, y: number, radius: number, haze = radius * 3.75): void {
  pen.circle(x, y, haze, glow(["#FFE6B8", 0, 0.8], ["#FFDFA8", 0.35, 0.4], ["#FFE2B0", 1, 0]));
  pen.circle(x, y, radius, down("#FFB98C", "#E4603F"), { opacity: 0.95 });
}

/** The sky of every landscape, its sun and three rows of mountains; the land begins at about y = 470. */
export function drawDawn(pen: Pen, clouds = true): void {
  pen.rectangle(
    0,
    0,
    width,
    height,
    between(0, 0, 0, 520, "#142B35", ["#2B5560", 0.26], ["#7FA59F", 0.55], ["#EFD9A9", 0.88], "#F6E3B8"),
  );
  drawSun(pen, 196, 268, 56);
  drawRidge(pen, {
    seed: 3,
    y: 410,
    peaks: [
      [34, 170, 84],
      [128, 100, 56],
      [300, 130, 74],
      [452, 210, 76],
      [540, 150, 52],
      [676, 236, 84],
    ],
    colour: "#4F8188",
    opacity: 0.95,
    fade: 0,
    light: 0.16,
  });
  if (clouds)
    drawClouds(pen, [
      [610, 262, 0.62],
      [120, 330, 0.55, -1],
    ]);
  drawRidge(pen, {
    seed: 5,
    y: 440,
    peaks: [
      [-14, 224, 84],
      [84, 132, 58],
      [250, 80, 76],
      [574, 150, 62],
      [646, 96, 50],
      [760, 214, 84],
    ],
    colour: "#2F5E69",
    fade: 30,
    light: 0.22,
  });
  drawRidge(pen, {
    seed: 9,
    y: 470,
    peaks: [
      [40, 90, 130, 1.8],
      [720, 110, 150, 1.8],
    ],
    colour: "#1F4650",
    foot: 0.2,
    fade: 70,
    light: 0.15,
  });
  drawMist(pen, 452);
}

/** A band of mist across the picture. */
export function drawMist(pen: Pen, y: number, opacity = 0.42, colour = "#F8E8C4"): void {
  pen.ellipse(375, y, 520, 44, glow(colour, [colour, 0.7], fade(colour, 0.5)), { opacity });
}

/** The ground below the horizon, in tones from there to the foot of the tallest screen. */
export const drawGround = (pen: Pen, y: number, ...stops: Stop[]) =>
  pen.rectangle(0, y, width, height - y, between(0, y, 0, height, ...stops));
