/** Walls: the pieces of the camp's own, which join, and the rampart and gate before it. */
import { box, down, type Pen, rounded, times } from "../../pen";
import { outline } from "../../people/brushwork";
import { drawEaves } from "../../scene/shapes";

/** For two tiers each: the top, the walk on it, the front from above to below, and the cap likewise. */
const masonry = [
  ["#A87C4A", "#CFA468", "#8A5F34", "#54381E", "#F2D6A2", "#D6AC6E"],
  ["#A39B84", "#D9D0B4", "#7F7763", "#4E493E", "#FFFAEA", "#E4DABB"],
  ["#AEB8B8", "#E4ECE8", "#869496", "#525E62", "#FFFFFF", "#D5E2E4"],
  ["#9A9C98", "#D8D6C8", "#747874", "#464A4A", "#F6CE96", "#C4864A"],
  ["#A8483A", "#D9785A", "#8A3024", "#521A14", "#FFF1B5", "#E8B64E"],
];

/** A piece on the tile from 0, 0 to 30, 30, standing 14 high. It has a line only where it has no neighbour. */
export function drawWall(pen: Pen, tier: number, [up, below, left, right]: boolean[]): void {
  const [top, walk, front, foot, capLight, capDark] =
    masonry[Math.min(4, Math.max(0, Math.ceil(tier / 2) - 1))];
  // Towards a neighbour everything reaches a little over the tile, or a seam would show.
  const span = (line: number, from: number, to: number) => {
    const [x0, x1] = [left ? -1 : -line, right ? 31 : 30 + line];
    return box(x0, from, x1 - x0, to - from);
  };
  if (!below) pen.wash(box(left ? 0 : -3, 33, 30 + (left ? 0 : 3) + (right ? 0 : 3), 7), "#3A3018", 0.28);
  const [x0, x1] = [left ? 0 : -3, right ? 30 : 33];
  pen.path(box(x0, up ? -14 : -17, x1 - x0, (below ? 30 : 47) + (up ? 0 : 3)), outline);
  pen.path(span(0, up ? -15 : -14, 17), top);
  if (!below) {
    pen.path(span(0, 14, 30), down(front, foot));
    pen.stroke("M0,22H30 M10,15V22 M21,22V29", "#2A2218", 1.4, 0.4);
  }
  pen.path(span(-9, -6, 6), walk);
  pen.path(box(9, up ? -15 : 0, 12, (up ? 15 : 0) + (below ? 17 : 0)), walk);
  pen.path(rounded(4.5, -8, 21, 19, 4), foot, { opacity: 0.7 });
  pen.path(rounded(4.5, -11, 21, 17, 4), down(capLight, capDark), { stroke: foot, width: 1.4 });
}

/** A fallen piece: low pale rubble that can be walked over. */
export function drawWallRuin(pen: Pen): void {
  pen.ellipse(15, 24, 18, 8, "#3A3018", { opacity: 0.3 });
  pen.ink("M1,28V12L8,8L12,16L19,13L23,19L29,17V28Z", down("#CFC6AA", "#7F7763"), 2.2);
  pen.stroke("M2,21H28 M9,15V21", "#3F3A2E", 1.4, 0.5);
  pen.ink("M12,24L22,21L25,30L15,33Z", "#F2ECD8", 1.8);
}

/** A length of the outer rampart over a footprint of `width` × 30. */
export function drawRampart(pen: Pen, width: number): void {
  pen.wash(box(0, 30, width, 10), "#000000", 0.22);
  pen.path(box(-1, -14, width + 2, 20), down("#8F968C", "#B4B8A6"));
  pen.path(box(-1, 6, width + 2, 24), down("#7C857E", "#454F4E"));
  const joints = times(width / 30).map((index) => `M${index * 30 + 8},18v11 M${index * 30 + 23},8v10`);
  pen.stroke(`M0,18H${width} ${joints.join(" ")}`, outline, 1.5, 0.35);
  pen.stroke(`M0,-14H${width} M0,6H${width} M0,30H${width}`, outline, 3);
  for (const index of times(width / 30))
    pen.ink(box(index * 30 + 6, -5, 18, 14), down("#DADBC9", "#8F968C"), 2.4);
}

/** The outer gate over a footprint of 120 × 30. */
export function drawOuterGate(pen: Pen): void {
  pen.wash(box(-2, 32, 124, 10), "#000000", 0.22);
  pen.put(60, 30, 1, () => {
    pen.ink("M-62,4L-58,-44H58L62,4Z", down("#B4B8A6", "#565F5B"));
    pen.stroke("M-58,-28H58 M-60,-12H60 M-44,-28v16 M44,-28v16", outline, 1.5, 0.3);
    pen.ink("M-28,4V-16A28,22 0 0 1 28,-16V4Z", down("#D4503A", "#7E1F16"));
    pen.stroke("M0,-38V4", outline, 3);
    pen.mirrored(0, () => {
      for (const stud of times(6)) pen.circle(8 + (stud % 2) * 11, -23 + (stud >> 1) * 10, 2.2, "#FFE39A");
    });
    drawEaves(pen, -44, 146, 26);
  });
}
