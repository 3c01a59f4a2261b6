/** The background of the home screen. */
import { between, colours, type Pen } from "../pen";
import { drawGate } from "./buildings";
import { drawClouds, drawDawn, drawGround, height } from "./land";

/** The great court before the gate, where the generals stand and the drum waits; the screen adds flags and high clouds. */
export function drawCourt(pen: Pen): void {
  const [horizon, foot] = [474, height];
  drawDawn(pen, false);
  pen.group({ x: 375, y: 478, scale: 1.04 }, () => drawGate(pen));
  drawClouds(pen, [
    [150, 470, 0.8],
    [640, 478, 0.9, -1],
  ]);
  drawGround(
    pen,
    horizon,
    "#DCC296",
    ["#BFA174", 0.11],
    ["#86775C", 0.3],
    ["#5C594A", 0.45],
    ["#343D3C", 0.68],
    "#16242A",
  );
  const joint = { stroke: "#3A2A1A", width: 2.5 };
  /** Where a line that runs towards the gate meets the foot of the picture. */
  const spread = (near: number, far: number) =>
    375 + near + ((far - near) * (foot - horizon)) / (1340 - horizon);
  for (const side of [-9, -7, -5, -3.4, -2, 2, 3.4, 5, 7, 9]) {
    pen.line(`M${375 + side * 26},${horizon} L${spread(side * 26, side * 150)},${foot}`, {
      ...joint,
      opacity: 0.22,
    });
  }
  for (let row = 0, y = horizon + 16; y < foot; row++, y += 8 + row * 16) {
    pen.line(`M0,${y}H750`, { ...joint, opacity: Math.max(0.1, 0.24 - 0.015 * row) });
  }
  pen.path(
    `M340,${horizon} H410 L${spread(35, 185)},${foot} H${spread(-35, -185)}Z`,
    between(0, horizon, 0, foot, "#C9553D", ["#A63425", 0.2], ["#6E1F1A", 0.55], "#2A1215"),
  );
  pen.line(`M345,${horizon} L${spread(-30, -163)},${foot} M405,${horizon} L${spread(30, 163)},${foot}`, {
    stroke: colours.gold4,
    opacity: 0.75,
    width: 4,
  });
}
