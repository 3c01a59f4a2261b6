/** The commander's hall, where the seal stands, and the rack of the others. */
import { type Picture, picture, standing } from "../../Picture";
import { bitten, box, colours, disc, down, glow, type Pen, radial, rounded } from "../../pen";
import { drawBrazier, drawMotes, tone } from "../../scene/shapes";
import { drawPillars, drawRoom } from "./rooms";

/**
 * Counts from the middle of the lower edge, so heights are negative. The room comes first, since
 * its wall and floor would cover whatever was drawn before.
 */
function drawHall(pen: Pen): void {
  drawRoom(pen, 470, 94, ["#0E2026", "#1F4650", "#16323A"], ["#3A4A48", "#101C20"]);
  pen.path(disc(0, -260, 186), glow("#F2FFF6", ["#9FE0C2", 0.45], "#1F6A60"), {
    stroke: "#122A2E",
    width: 14,
  });
  pen.stroke(disc(0, -260, 186), colours.gold4, 3);
  drawMotes(pen, 5, 40, [-255, -430, 510, 280], "#CFFFE8");
  pen.stroke("M-259,-420 V-390 M236,-430 V-386", colours.gold4, 4);
  pen.mirrored(0, () => {
    pen.ink(
      "M-311,-448 H-185 Q-199,-424 -225,-428 Q-235,-404 -263,-410 Q-275,-380 -311,-378Z",
      down("#417F77", "#1F4C49"),
      3,
    );
    pen.stroke(
      "M-301,-396 C-279,-400 -277,-434 -293,-432 M-265,-426 C-251,-420 -241,-434 -225,-438",
      colours.gold4,
    );
    pen.put(-239, -82, 1.15, drawBrazier);
  });
  drawPillars(pen, 328, 48);
  pen.ink(box(-345, -474, 690, 26), down("#5A120E", "#B9321F"), 3);
  // The table has to come after the round window: that one reaches down to -260 + 186 = -74, which
  // is 20 below the wall's foot at -94, and the table, from -122 to -14, hides this part.
  pen.ink(box(-159, -94, 318, 80), down("#5E2A16", "#2A120C"));
  pen.ink("M-153,-122 H153 L177,-98 H-177Z", down("#C23B28", "#8E2015"));
  pen.ink(rounded(-183, -100, 366, 16, 6), tone("gold"));
  pen.ellipse(0, -109, 136, 8, "#000000", { opacity: 0.4 });
}

/**
 * The cell keeps 2 free on each side of 112 × 132. That is half of the widest line used, 4, so the
 * outline of the chosen cell just fits.
 */
const rackCell = (light: string, dark: string, stroke: string, width: number) =>
  picture(112, 132, (pen) =>
    pen.path(bitten(2, 2, 108, 128, 10), radial(0.5, 0.38, 0.8, light, dark), { stroke, width }),
  );

/**
 * The 470 here is the height that `drawHall` gives its room; change both together, or a strip
 * stays bare or the top is lost.
 */
export const altar: Record<string, Picture> = {
  altar: standing(678, 470, drawHall),
  rack: rackCell("#3E626B", "#13242A", "#8A6A38", 2),
  rack_chosen: rackCell("#E4654A", "#741C13", "#FFF0A8", 4),
};
