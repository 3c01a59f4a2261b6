/** Boulders, single peaks and crystals; each stands with the middle of its foot at 0, 0. */
import { down, type Pen } from "../pen";

/** A boulder 70 wide with a lit face. */
export function drawRock(pen: Pen, stone = ["#C4C6B4", "#66736E"]): void {
  pen.path("M-36,0 L-28,-24 L-8,-38 L18,-32 L36,-8 L32,2Z", down(...stone));
  pen.wash("M-2,-22 L18,-32 L36,-8 L32,2 L4,1Z", "#14242A", 0.28);
  pen.wash("M-28,-24 L-8,-38 L18,-32 L-2,-22Z", "#FFFFFF", 0.25);
}

/** A steep peak of 130 × 150, lit at the left; `foot` is its opacity where it meets the ground. */
export function drawPeak(pen: Pen, [light, dark]: [string, string] = ["#7FB5A0", "#2F6A70"], foot = 0): void {
  const flank = "4,-150 C18,-150 24,-120 28,-96 C34,-100 42,-92 46,-70 C50,-44 54,-22 66,0";
  pen.path(
    `M-64,0 C-52,-30 -50,-62 -38,-78 C-32,-86 -27,-84 -24,-92 C-18,-130 -8,-150 ${flank}Z`,
    down(light, [dark, 0.62], [dark, 1, foot]),
  );
  pen.path(
    `M${flank} H6 C18,-30 2,-50 10,-76 C16,-100 4,-120 4,-150Z`,
    down(["#0E2630", 0, 0.3], ["#0E2630", 1, foot * 0.3]),
  );
  pen.stroke("M-24,-92 C-22,-70 -28,-56 -26,-36 M28,-96 C26,-76 32,-62 30,-44", "#0E2630", 2.5, 0.25);
}

/** A cluster of crystals 80 high. */
export function drawCrystals(pen: Pen, crystal = ["#E2FFFF", "#58BCE8", "#2B579B"]): void {
  const drawOne = () => {
    pen.ink("M-11,0 L-15,-58 L0,-80 L15,-58 L11,0Z", down(...crystal));
    pen.wash("M0,-80 L15,-58 L11,0 H1 L3,-56Z", "#12224A", 0.3);
    pen.stroke("M-9,-54 L-7,-24", "#FFFFFF", 3, 0.7);
  };
  pen.put(-13, 0, 0.68, drawOne, -24);
  pen.put(13, 0, 0.76, drawOne, 26);
  pen.put(0, 0, 1, drawOne, 2);
}
