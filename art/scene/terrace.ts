import { picture } from "../Picture";
import { bitten, colours, down } from "../pen";
import { drawWarFlag } from "./camp";
import { drawRampart } from "./houses";
import { drawDawn } from "./land";

const width = 642;
const height = 524;

/** The wall walk at dawn on which a lord shows himself, in a bronze frame; its floor begins at y = 350. */
export const terrace = picture(width, height, (pen) => {
  const frame = bitten(3, 3, width - 6, height - 6);
  pen.within(frame, () => {
    pen.put(-30, -130, 0.94, drawDawn);
    pen.mirrored(width / 2, () => pen.put(40, 340, 1.1, drawWarFlag));
    pen.put(width / 2, 350, 1.4, () => drawRampart(pen, 480, 26));
    pen.rectangle(0, 351, width, height, down("#B5A986", ["#4A5654", 0.22], [colours.ink8, 0.34]));
  });
  pen.cord(frame, colours.bronze5, 2.5, 3.5);
});
