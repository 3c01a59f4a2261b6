/** The terrace above the clouds on which the three best of a board stand. */
import { picture } from "../../Picture";
import { bitten, box, down } from "../../pen";
import { drawClouds, drawGlow, drawRays, drawRidge } from "../../scene/shapes";

/** Gold, silver and bronze, from light to dark. */
export const metals: Record<number, [string, string, string]> = {
  1: ["#FFF3B0", "#E9B23F", "#96601E"],
  2: ["#FFFFFF", "#B9C8CE", "#5D7079"],
  3: ["#FFD9B0", "#C9803F", "#6E3A17"],
};

/** Taller than a podium needs, for those that grow with the phone. */
export const heavens = picture(750, 820, (pen) => {
  pen.rectangle(
    0,
    0,
    750,
    640,
    down("#122733", ["#16303F", 0.35], ["#2F6470", 0.62], ["#C9B784", 0.88], "#F6E3B8"),
  );
  drawGlow(pen, 375, 425, 290, "#FFE39A", 0.7, 260);
  pen.circle(375, 420, 104, down("#FFF6D2", "#F6BE62"));
  pen.circle(375, 420, 116, undefined, { stroke: "#FFE7A6", width: 2.5, opacity: 0.7 });
  drawRidge(pen, {
    seed: 14,
    y: 680,
    peaks: [
      [60, 250, 70],
      [240, 120, 60],
      [520, 130, 60],
      [700, 270, 74],
    ],
    colour: "#3F707A",
    foot: 0.25,
    fade: 20,
  });
  drawClouds(pen, [
    [110, 356, 0.46],
    [640, 334, 0.5, -1],
    [110, 640, 0.9],
    [650, 646, 0.95, -1],
  ]);
  pen.rectangle(0, 636, 750, 184, down("#F2DDB4", "#8A7A5E"));
});

export const rays = picture(260, 260, (pen) => drawRays(pen, 130, 130, 130, "#FFE7A6", 0.5, 18));

/** The step of one place, cinnabar for the first. */
export function step(place: number) {
  const [width, height] = place === 1 ? [240, 236] : [216, place === 2 ? 204 : 192];
  const metal = metals[place] ?? metals[3]!;
  return picture(width, height, (pen) => {
    pen.ink(
      box(8, 36, width - 16, height),
      place === 1 ? down("#B9321F", "#5A150F") : down("#35575F", "#13242A"),
      4,
    );
    pen.stroke(bitten(17, 56, width - 34, height - 58, 8), metal[1], 2, 0.7);
    pen.ink(`M18,2 H${width - 18} L${width - 2},28 H2Z`, down("#B9B49A", "#F2EBD2"), 4);
    pen.ink(box(2, 28, width - 4, 18), down(...metal), 4);
  });
}
