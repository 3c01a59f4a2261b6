/** The background of the horses. */
import { between, colours, down, glow, type Pen, random } from "../pen";
import { drawDawn, height, width } from "./land";

/** Tufts of grass: where and how large. */
function drawGrass(pen: Pen, seed: number, count: number, top: number, bottom: number, stroke: string): void {
  // One sequence serves the whole lawn, so a higher `count` keeps the earlier tufts and adds new
  // ones after them.
  const chance = random(seed);
  for (let index = 0; index < count; index++) {
    const depth = chance();
    const [x, y] = [chance() * width, top + depth * depth * (bottom - top)];
    // Tufts are painted as they are drawn by lot, not sorted by depth, so a small one can lie over
    // a larger one.
    pen.group({ x, y, scale: 0.6 + depth }, () =>
      pen.line("M0,0 q-3,-16 -10,-22 M0,0 q1,-18 1,-26 M0,0 q4,-15 12,-20", {
        stroke,
        opacity: 0.6,
        width: 3.5,
      }),
    );
  }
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
  // With posts at 4, 54, 104 and so on, the fence runs the full width; it comes after the hills,
  // which would otherwise cover the posts' feet at 470.
  for (let x = 4; x < width; x += 50) pen.line(`M${x},470 v-34`, { stroke: "#5A4630", width: 6 });
  pen.line("M0,446H750M0,460H750", { stroke: "#6E5638", width: 4.5 });
  // The grass comes before the glow, the shadow and the stone, so no tuft shows through the
  // stone's top face.
  drawGrass(pen, 31, 46, 496, 1640, "#2F5A41");
  pen.circle(375, 340, 250, glow(["#FF8A5A", 0, 0.55], ["#FF8A5A", 0.5, 0.2], ["#FF8A5A", 1, 0]));
  pen.ellipse(375, 520, 236, 46, "#000000", { opacity: 0.3 });
  pen.path("M155,500 V516 A220,42 0 0 0 595,516 V500Z", down("#8D8A78", "#3F4A48"), { width: 5 });
  pen.ellipse(375, 500, 220, 42, down("#B9B49A", "#7C7F70"), { width: 5 });
  // No fill is given for the two inner rings, so the top face painted before stays visible between
  // them.
  pen.ellipse(375, 500, 188, 32, undefined, { stroke: colours.gold4, width: 4 });
  pen.ellipse(375, 500, 150, 23, undefined, { stroke: "#5F6457", width: 2.5 });
}
