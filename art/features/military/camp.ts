/** The army's camp in the morning: the yard before the base camp, and the drill ground. */
import { picture } from "../../Picture";
import { box, disc, down, type Pen, times } from "../../pen";
import {
  drawBrazier,
  drawClouds,
  drawGranary,
  drawMist,
  drawPavilion,
  drawRidge,
  drawShade,
  drawStakes,
  drawStandard,
  drawSun,
  drawTent,
  drawTuft,
  drawWarFlag,
  drawWatchtower,
  tone,
} from "../../scene/shapes";

/**
 * Both pictures share this size and horizon, since drawCampLand paints the land for both; the
 * ground takes the lowest 180 units.
 */
const HEIGHT = 680;
const HORIZON = 500;

/** Sky, mountains, the palisade and the ground within it. */
function drawCampLand(pen: Pen, ground: [string, string]) {
  pen.rectangle(0, 0, 750, HORIZON, down("#142B35", ["#2B5560", 0.4], ["#7FA59F", 0.72], "#F6E3B8"));
  drawSun(pen, 150, 370, 46);
  drawClouds(pen, [
    [600, 340, 0.5, -1],
    [250, 300, 0.38],
    [480, 150, 0.5],
  ]);
  drawRidge(pen, {
    seed: 6,
    y: HORIZON,
    peaks: [
      [30, 120, 80],
      [270, 150, 80],
      [500, 110, 70],
      [690, 190, 90],
    ],
    colour: "#4F8188",
    foot: 0.3,
  });
  drawMist(pen, HORIZON - 20);
  // Covers whatever of the ridge and mist reaches below the horizon, so it has to follow them. The
  // palisade comes after it, 14 units inside the ground.
  pen.rectangle(0, HORIZON, 750, HEIGHT - HORIZON, down(...ground));
  pen.put(375, HORIZON + 14, 1, (pen) => drawStakes(pen, 62, 46));
}

export const camp = picture(750, HEIGHT, (pen) => {
  drawCampLand(pen, ["#A9AE72", "#5C7A55"]);
  pen.wash(disc(375, 618, 290, 76), down("#E9D6A6", "#BFA574"), 0.9);
  // Steps of 65 across and a remainder below 110 downwards scatter the tufts the same way each
  // time: 560, 607, 654, then 591.
  for (const i of times(12)) pen.put(20 + i * 65, 560 + ((i * 47) % 110), 0.9, drawTuft);
  pen.put(668, 540, 0.95, drawWatchtower);
  pen.put(70, 550, 0.8, drawGranary);
  pen.mirrored(375, () => {
    pen.put(176, 556, 0.72, drawTent);
    pen.put(56, 640, 0.85, drawTent);
    // The negative scale turns the flag round; the mirror then gives the other side its
    // counterpart.
    pen.put(222, 610, -0.9, drawWarFlag);
    pen.put(168, 652, 0.55, drawBrazier);
  });
});

/** A straw target on its stand, 90 high. */
function drawTarget(pen: Pen) {
  drawShade(pen, 30);
  pen.cord("M-18,0 L0,-60 L18,0", "#8A5528", 4);
  // The face is centred at -62 with radius 27, so it hides the stand's apex at -60 and reaches 89
  // high.
  pen.ink(disc(0, -62, 27), tone("thatch"));
  pen.stroke(disc(0, -62, 16), "#B9321F", 4);
  pen.circle(0, -62, 6, "#B9321F");
}

/** A rack of five spears, 120 high. */
function drawRack(pen: Pen) {
  for (const spear of times(5)) {
    // Centres the five shafts: -36, -18, 0, 18, 36.
    const x = 18 * spear - 36;
    pen.cord(`M${x},-4 V-96`, "#9C6A2E", 3, 4);
    pen.ink(`M${x},-120 l6,20 l-6,6 l-6,-6Z`, tone("steel"), 2.4);
  }
  // Both rails form one path and come last, across the shafts; the lower one, from -14 to 0, hides
  // the feet at -4.
  pen.ink(box(-50, -66, 100, 9) + box(-50, -14, 100, 14), tone("red"), 3);
}

export const drillGround = picture(750, HEIGHT, (pen) => {
  drawCampLand(pen, ["#E2CE9E", "#A98A5A"]);
  for (const i of times(9))
    pen.stroke(`M${175 + i * 50},${HORIZON + 20} L${-225 + i * 150},${HEIGHT}`, "#8A7445", 2, 0.25);
  pen.put(375, 530, 1.3, (pen) => drawPavilion(pen, "jade"));
  pen.put(54, 560, 1, drawTarget);
  pen.put(690, 560, 0.95, drawRack);
  pen.put(186, 530, 1, (pen) => drawStandard(pen, "red", "練"));
  pen.put(564, 530, 1, (pen) => drawStandard(pen, "red", "兵"));
});
