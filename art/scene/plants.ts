/** Trees, grass and blossoms; each stands with the middle of its foot at 0, 0. */
import { down, type Pen, times } from "../pen";
import { drawShade } from "./light";

/** A pine with flat crowns, 110 high. */
export function drawPine(pen: Pen, needles = ["#6FA27A", "#27564A"], trunk = "#4A3524"): void {
  const crown = () =>
    pen.path(
      "M-30,0 C-38,-8 -26,-17 -17,-14 C-14,-28 12,-28 16,-15 C28,-18 38,-6 29,0 Q0,6 -30,0Z",
      down(...needles),
    );
  drawShade(pen, 30, 6, 0.2);
  pen.stroke("M0,0 C-8,-30 10,-50 0,-92 M1,-44 L-22,-56 M2,-60 L22,-72", trunk, 7);
  pen.put(-24, -50, 1, crown);
  pen.put(24, -66, 0.9, crown);
  pen.put(-2, -88, 1.05, crown);
}

/** A round tree, 90 high: maple, peach or plain by its leaves. */
export function drawTree(pen: Pen, leaves = ["#F2B04E", "#C2542A"]): void {
  drawShade(pen, 30, 6, 0.2);
  pen.stroke("M0,0 V-40 M0,-22 L-12,-40 M0,-26 L13,-44", "#4A3524", 6);
  pen.path(
    "M-26,-32 C-48,-34 -46,-62 -28,-64 C-28,-90 8,-98 18,-76 C42,-80 50,-52 36,-44 C34,-28 14,-28 8,-34 C0,-26 -18,-24 -26,-32Z",
    down(...leaves),
  );
  pen.stroke("M-20,-68 Q-14,-82 0,-81 M14,-62 Q24,-68 31,-60 M-32,-50 Q-26,-58 -16,-54", "#FFF3C8", 3, 0.45);
}

/** Three blades of grass. */
export function drawTuft(pen: Pen, colour = "#3F6A44"): void {
  pen.stroke("M0,0 q-3,-9 -9,-13 M0,0 v-16 M0,0 q3,-9 10,-12", colour, 3, 0.7);
}

/** Five petals around 0, 0, 20 across. */
export function drawBlossom(pen: Pen): void {
  for (const petal of times(5))
    pen.put(0, 0, 1, () => pen.ellipse(0, -5.6, 4, 4.8, down("#FFD9D6", "#F08A8C")), petal * 72);
  pen.circle(0, 0, 2.2, "#C23B28");
}
