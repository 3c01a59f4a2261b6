/** What shows that something is precious: pedestal, hoard, star, crest cloud and an event's headline. */
import { across, colours, disc, down, glow, type Pen, qualities, random, star, times } from "../pen";
import { tone } from "./tones";

/** A round stone pedestal, 500 wide, around the middle of its top; the ring of light has a quality's colour. */
export function drawPedestal(pen: Pen, quality: number): void {
  const { text, edge } = qualities[quality] ?? qualities[1]!;
  const side = (r: number, y: number, height: number) =>
    `M${-r},${y} v${height} A${r},${r * 0.19} 0 0 0 ${r},${y + height} v${-height}Z`;
  pen.wash(disc(0, 62, 270, 48), "#000000", 0.3);
  pen.ink(side(246, 36, 18), across("#4A5654", ["#A9A890", 0.35], ["#7C8072", 0.7], "#3F4A48"), 4.5);
  pen.ink(disc(0, 36, 246, 46.7), down("#8D8F7E", "#C4BFA2"), 4.5);
  pen.ink(side(208, 0, 36), across("#4E120C", ["#C23B28", 0.35], ["#93291D", 0.7], "#4E120C"), 4.5);
  for (const stud of times(9)) {
    const angle = (stud - 4) * 0.33;
    pen.circle(Math.sin(angle) * 206, Math.cos(angle) * 39 + 19, 5.5, tone("gold"), { width: 2 });
  }
  pen.ink(disc(0, 0, 208, 39.5), tone("gold"), 4.5);
  pen.ellipse(0, -1, 196, 34, down("#A9A890", "#E9E2C6"), { stroke: "#6B4220", width: 2 });
  pen.ellipse(0, -1, 170, 28, glow([text, 0.4, 0], [text, 1, 0.6]), { stroke: edge[0] });
}

/** An ingot around 0, 0, 100 wide. */
export function drawIngot(pen: Pen): void {
  pen.ink(
    "M-44,-6 C-36,2 -26,0 -20,-4 C-22,-22 -10,-30 0,-30 C10,-30 22,-22 20,-4 C26,0 36,2 44,-6 C46,16 30,34 0,34 C-30,34 -46,16 -44,-6Z",
    down("#FFF3B8", "#F2BE48", "#A9661A"),
    6,
  );
  pen.stroke("M-20,-4 C-16,8 16,8 20,-4", "#9A5A14", 4);
  pen.stroke("M-10,-18 C-7,-23 -1,-24 4,-23 M-34,8 C-30,18 -22,23 -14,25", "#FFFBE0", 5);
}

/** A coin with a square hole around 0, 0, 90 across. */
export function drawCoin(pen: Pen): void {
  pen.ink(disc(0, 0, 42), down("#FFE9A8", "#DFA041", "#8E5418"), 6);
  pen.stroke(disc(0, 0, 31), "#8E5418", 4);
  pen.path("M-12,-12H12V12H-12Z", "#2A1A10", { stroke: "#FFE9A8", width: 4 });
  pen.stroke("M-30,-14 C-25,-25 -16,-32 -6,-35", "#FFFBE0", 5);
}

/** A heap of ingots, each `size` wide, with `count` in its lowest row; it stands on 0, 0. */
export function drawHoard(pen: Pen, count: number, size: number, rows = count): void {
  const chance = random(`hoard${count}`);
  for (const row of times(rows).reverse()) {
    for (const place of times(count - row)) {
      const x = (place - (count - row - 1) / 2) * size * 0.76;
      pen.put(x, -size * (0.33 + row * 0.4), size / 100, drawIngot, count > 1 ? (chance() - 0.5) * 26 : 0);
    }
  }
}

/** A faceted star around 0, 0, 100 across. */
export function drawBigStar(pen: Pen, [light, middle, dark] = ["#FFF6C8", "#FFCB45", "#D98A1E"]): void {
  pen.line(star(0, 0, 50), { width: 9 });
  for (const point of times(5)) {
    pen.group({ rotate: point * 72 }, () => {
      pen.path("M0,0 V-50 L-14.1,-19.4Z", point === 2 || point === 3 ? middle : light);
      pen.path("M0,0 V-50 L14.1,-19.4Z", point === 4 ? middle : dark);
    });
  }
}

/** A solid cloud with curls and a brush line, 200 wide, for the foot of a crest or a hero. */
export function drawPuff(pen: Pen): void {
  pen.ink(
    "M-70,14 C-92,10 -88,-24 -62,-22 C-62,-54 -16,-62 -4,-34 C12,-52 48,-44 46,-16 C66,-26 82,-12 78,0 C92,0 104,-4 114,-14 C112,10 92,18 70,18Z",
    down("#FFFFFF", "#FBE9C0", "#E4BE7E"),
    4,
  );
  pen.stroke(
    "M-24,-6 C-50,-6 -50,-36 -30,-36 C-16,-34 -18,-18 -30,-21 M28,2 C6,2 6,-26 22,-26 C34,-24 32,-12 23,-13",
    "#C8944A",
  );
}

/** The large lettering of an event, gold with a cinnabar side, around x, y. */
export function drawHeadline(pen: Pen, text: string, x: number, y: number, size: number): void {
  const letters = { size, serif: true, align: "center" } as const;
  pen.text(text, x, y + 6, { ...letters, fill: "#8E2015", outline: 16 });
  pen.text(text, x, y, { ...letters, fill: "#8E2015", outline: 14 });
  pen.text(text, x, y + 4, {
    ...letters,
    fill: colours.cinnabar5,
    outline: 5,
    outlineColour: colours.cinnabar5,
  });
  pen.text(text, x, y, {
    ...letters,
    fill: down("#FFFDF0", ["#FFE08A", 0.55], "#EFA63F"),
    outline: 2,
    outlineColour: "#6A2A0A",
  });
}
