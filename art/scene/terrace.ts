/** Places at dawn between two war flags, each in a bronze frame. */
import { picture } from "../Picture";
import { bitten, colours, type Drawing, down, type Pen } from "../pen";
import { drawWall } from "./buildings";
import { drawWarFlag } from "./camp";
import { drawRampart } from "./houses";
import { drawDawn } from "./land";

const width = 642;
const height = 524;
const middle = width / 2;

/** `flags` is where their poles stand. */
const atDawn = (flags: number, draw: Drawing) =>
  picture(width, height, (pen) => {
    const frame = bitten(3, 3, width - 6, height - 6);
    pen.within(frame, () => {
      pen.put(-30, -130, 0.94, drawDawn);
      pen.mirrored(middle, () => pen.put(40, flags, 1.1, drawWarFlag));
      draw(pen);
    });
    pen.cord(frame, colours.bronze5, 2.5, 3.5);
  });

const drawFloor = (pen: Pen) =>
  pen.rectangle(0, 351, width, height, down("#B5A986", ["#4A5654", 0.22], [colours.ink8, 0.34]));

/** The wall walk on which a lord shows himself; its floor begins at y = 350. */
export const terrace = atDawn(340, (pen) => {
  pen.put(middle, 350, 1.4, () => drawRampart(pen, 480, 26));
  drawFloor(pen);
});

/** The wall before the next rank. Its foot lies at y = 380, and in its middle is the gap of the gatehouse. */
export const cityWall = atDawn(316, (pen) => {
  const [gap, top, foot] = [104, 306, 380];
  drawFloor(pen);
  pen.wash(
    `M${middle - 40},351 H${middle + 40} L${middle + 190},${height} H${middle - 190}Z`,
    down("#F6E3B8", ["#C9A86E", 0.3], "#4A4A3E"),
    0.5,
  );
  pen.mirrored(middle, () => {
    drawWall(pen, 0, middle - gap, top, foot, "#A39C84", "#5D655F");
    for (const course of [24, 48])
      pen.line(`M0,${top + course} H${middle - gap}`, { stroke: "#3B4A48", opacity: 0.25, width: 2 });
  });
});
