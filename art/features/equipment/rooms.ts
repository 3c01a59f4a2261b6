/** What the rooms of this feature are built from. All count from the middle of their lower edge. */
import { across, box, down, type Pen, rounded, times } from "../../pen";
import { tone } from "../../scene/shapes";

/** A panelled wall in these colours, from above to below, over a floor of this height. */
export function drawRoom(pen: Pen, height: number, floor: number, wall: string[], boards: string[]): void {
  pen.rectangle(-375, -height, 750, height, down(...wall));
  for (const i of times(20)) pen.stroke(`M${38 * i - 361},${-height} V0`, "#0C0808", 3, 0.18);
  pen.ink(box(-380, -floor, 760, floor + 6), down(...boards), 3);
  for (const i of times(11)) pen.stroke(`M${80 * i - 400},${-floor} L${130 * i - 650},0`, "#0C0808", 2, 0.25);
}

/** Two cinnabar pillars, so far from the middle, that stand at this height. */
export function drawPillars(pen: Pen, x: number, foot: number): void {
  pen.mirrored(0, () => {
    pen.ink(box(x - 17, -1100, 34, 1100 - foot), across("#4A0E0C", ["#C2402A", 0.5], "#5A120E"), 3);
    pen.ink(rounded(x - 23, -foot - 4, 46, 24, 6), down("#8D8A78", "#3F4A48"), 3);
  });
}

/** A lacquer table of 300 × 130 with a red runner. */
export function drawTable(pen: Pen): void {
  pen.ellipse(0, 0, 170, 18, "#000000", { opacity: 0.3 });
  pen.mirrored(0, () =>
    pen.ink("M-128,-104 V-14 L-140,0 H-104 V-70 Q-96,-88 0,-88 V-104Z", tone("darkWood"), 4),
  );
  pen.ink("M-150,-116 L-126,-140 H126 L150,-116Z", down("#8A4A24", "#B8703A"), 4);
  pen.ink(rounded(-156, -118, 312, 18, 6), tone("darkWood"), 4);
  pen.ink("M-46,-140 H46 L54,-116 V-62 L0,-44 L-54,-62 V-116Z", down("#C23B28", "#741C13"), 3);
  pen.ink("M0,-98 l16,16 -16,16 -16,-16Z", tone("gold"), 2.5);
}
