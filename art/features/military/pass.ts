/** The pass of Jiange: a gate between two cliffs, and the road up to it. */
import { picture } from "../../Picture";
import { down, type Pen, times } from "../../pen";
import {
  drawBrazier,
  drawClouds,
  drawGateTower,
  drawGlow,
  drawMist,
  drawPine,
  drawRampart,
  drawRidge,
  drawRock,
  drawWarFlag,
} from "../../scene/shapes";

/**
 * The sky is a fixed 640 high, so a change here lengthens only the ground and the road.
 */
const HEIGHT = 860;

/**
 * Drawn in the picture's own coordinates along the left edge; pass mirrors it for the right side.
 * The pale wash lights the inner face, and the darker rock after it stands nearer.
 */
function drawCliff(pen: Pen) {
  pen.path("M0,120 L70,150 L104,250 L150,300 L172,430 L222,500 L236,640 L0,720Z", down("#5F8F8A", "#2A4F56"));
  pen.wash(
    "M70,150 L104,250 L150,300 L172,430 L222,500 L236,640 L170,660 L140,470 L92,330Z",
    "#F6E3B8",
    0.16,
  );
  pen.path("M0,330 L46,370 L70,490 L118,560 L132,730 L0,800Z", down("#33606A", "#16303A"));
  // Each crack starts 34 further right and 70 lower than the last, from 20,260 to 156,540, and so
  // follows the slope.
  for (const i of times(5)) pen.stroke(`M${20 + i * 34},${260 + i * 70} l14,60 l-6,44`, "#10242C", 3, 0.25);
  pen.put(110, 290, 0.7, drawPine);
  pen.put(36, 380, 0.85, drawPine);
  pen.put(186, 480, 0.5, drawPine);
}

export const pass = picture(750, HEIGHT, (pen) => {
  pen.rectangle(0, 0, 750, 640, down("#142B35", ["#2B5560", 0.4], ["#9DB8A6", 0.72], "#F6E3B8"));
  drawGlow(pen, 375, 400, 300, "#FFE39A", 0.7);
  pen.circle(375, 380, 84, down("#FFF6D2", "#F6BE62"));
  drawRidge(pen, {
    seed: 12,
    y: 620,
    peaks: [
      [200, 380, 70],
      [300, 200, 50],
      [470, 230, 50],
      [560, 400, 70],
    ],
    colour: "#6A989A",
    foot: 0.3,
  });
  drawClouds(pen, [
    [250, 330, 0.45],
    [530, 250, 0.5, -1],
  ]);
  pen.rectangle(0, 600, 750, HEIGHT - 600, down("#7F9464", "#3F5A48"));
  // Narrows from 730 at the foot to 150 at the gate. The rampart and tower come after it and cover
  // its upper end.
  pen.path(`M300,600 H450 L740,${HEIGHT} H10Z`, down("#E9D6A6", "#A98A5A"));
  pen.put(375, 606, 1, (pen) => drawRampart(pen, 360, 84));
  pen.put(375, 610, 1.55, (pen) => drawGateTower(pen, "tile"));
  // Cliffs follow the gate so that they overlap the ends of the rampart.
  pen.mirrored(375, () => {
    drawCliff(pen);
    pen.put(252, 530, -0.62, (pen) => drawWarFlag(pen, "jade"));
    pen.put(252, 636, 0.5, drawBrazier);
    pen.put(30, 850, 1.1, drawRock);
  });
  // Last, so that the haze also lies over the cliffs and the gate's foot.
  drawMist(pen, 660, 0.25);
});
