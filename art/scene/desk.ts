import { between, glow, type Pen } from "../pen";
import { height, width } from "./land";

/** Dark lacquer with a wave of gold at the rim: calm enough for any page. */
export function drawDesk(pen: Pen): void {
  pen.rectangle(0, 0, width, height, between(0, 0, 0, height, "#2B4750", ["#1B3038", 0.25], "#0C1418"));
  for (let row = 0; row < 24; row++) {
    for (let column = -1; column < 8; column++) {
      const [x, y] = [column * 107 + (row % 2) * 53.5, row * 74 + 60];
      pen.line(
        `M${x},${y} a53.5,53.5 0 0 1 107,0 M${x + 17},${y} a36.5,36.5 0 0 1 73,0 M${x + 34},${y} a19.5,19.5 0 0 1 39,0`,
        {
          stroke: "#8FC2B6",
          opacity: 0.05,
          width: 2.5,
        },
      );
    }
  }
  pen.circle(375, 260, 420, glow(["#7FA59F", 0, 0.3], ["#7FA59F", 1, 0]));
}
