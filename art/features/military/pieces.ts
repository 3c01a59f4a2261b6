/** Grounds and marks of the cells that show buildings and soldiers. */
import { picture } from "../../Picture";
import { bitten, qualities, radial } from "../../pen";
import { drawGlow } from "../../scene/shapes";

const WIDTH = 158;
const HEIGHT = 126;
const shape = bitten(1, 1, WIDTH - 2, HEIGHT - 2, 7);

/** The plate behind a building, in the colour of its quality. */
export const plate = (quality: number) =>
  picture(WIDTH, HEIGHT, (pen) => {
    pen.ink(shape, radial(0.5, 0.3, 0.85, ...qualities[quality]!.plate), 2.5);
    drawGlow(pen, WIDTH / 2, 62, 66, "#FFF6D8", 0.6, 52);
  });

/** Lies over the plate of what is locked. */
export const veil = picture(WIDTH, HEIGHT, (pen) => pen.wash(shape, "#0C1418", 0.66));

/** Lies behind the chosen card, and shows around it. */
export const chosen = picture(72, 72, (pen) => pen.ink(bitten(2, 2, 68, 68, 12), "#FFE27A", 3), {
  insets: [24, 24, 24, 24],
});

/** A building's name, for the editor's list. */
export const buildingName = (name: string) =>
  picture(132, 34, (pen) =>
    pen.text(name, 66, 17, { size: 26, serif: true, fill: "#3A2918", align: "center" }),
  );
