/** The background of pages without one of their own. */
import { colours, down, glow, type Pen } from "../pen";
import { drawGate, drawRoof, drawStorey, drawWall } from "./buildings";
import { drawDawn, drawGround, height, width } from "./land";

/** A market street that leads up to the palace. */
export function drawCity(pen: Pen): void {
  drawDawn(pen);
  pen.group({ x: 375, y: 470, scale: 0.72 }, () => drawGate(pen, "洛陽"));
  drawWall(pen, 0, width, 440, 480, "#A39C84", "#5D655F");
  drawGround(pen, 478, "#D9C196", ["#B09872", 0.1], ["#7A6E58", 0.26], ["#434A48", 0.5], "#16242A");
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
    for (const side of [-1, 1]) {
      pen.group({ x: 375 + side * away, y: foot, scale: [scale * side, scale] }, () => drawHouse(pen));
    }
  }
}

/** A shop of 190 × 190 with a lantern at the corner that faces the street; its foot stands at 0, 0. */
function drawHouse(pen: Pen): void {
  pen.ellipse(0, 0, 110, 10, "#000000", { opacity: 0.25 });
  pen.rectangle(-84, -14, 168, 14, down("#B5A98A", "#6B6858"));
  drawStorey(pen, 0, -92, 152, 78, 4);
  drawRoof(pen, 0, -132, 216, 40, ["#4D6E6F", "#25424A"]);
  drawStorey(pen, 0, -164, 96, 32, 3);
  drawRoof(pen, 0, -202, 150, 36, ["#557A7A", "#28464E"]);
  pen.circle(-92, -62, 34, glow(["#FFB45A", 0, 0.55], ["#FFB45A", 1, 0]));
  pen.line("M-92,-90 V-76", { width: 2.5 });
  pen.ellipse(-92, -62, 12, 14, down("#FF9A6A", "#C23B28"), { width: 2.5 });
  pen.line("M-92,-48 v12", { stroke: colours.gold4, width: 3 });
}
