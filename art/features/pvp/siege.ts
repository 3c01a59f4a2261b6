/** A city under siege, seen from the player's lines in the evening. */
import { picture } from "../../Picture";
import { box, disc, down, type Pen, times } from "../../pen";
import {
  drawBrazier,
  drawClouds,
  drawFlame,
  drawGatehouse,
  drawGlow,
  drawMist,
  drawMotes,
  drawRidge,
  drawShade,
  drawStakes,
  drawTent,
  drawTuft,
  drawWall,
  drawWarFlag,
  tone,
} from "../../scene/shapes";

/** A lever catapult that throws to the right, 170 high. */
function drawCatapult(pen: Pen) {
  drawShade(pen, 90);
  pen.cord("M-44,-22 L6,-108 L52,-22", "#8A5528", 9);
  // The arm crosses the top of the frame near 6,-108. Its long end carries the stone on the left,
  // its short end the weight on the right; the beam and wheels follow, to stand in front.
  pen.cord("M-74,-168 L44,-80", "#D9A566", 8);
  pen.ink(box(28, -84, 40, 36), tone("darkWood"));
  pen.ink(disc(-76, -180, 15), tone("stone"));
  pen.ink(box(-74, -34, 148, 16), tone("wood"));
  for (const x of [-48, 48]) {
    pen.ink(disc(x, -16, 20), tone("darkWood"));
    pen.ink(disc(x, -16, 6), tone("bronze"), 2.5);
  }
}

function drawLadder(pen: Pen) {
  // Each rung is 20 higher and 3.4 further right, which keeps step with rails that lean 22 over a
  // height of 132.
  const rungs = times(6).map((rung) => `M${-11 + rung * 3.4},${-16 - rung * 20} h22`);
  pen.cord(`M-14,0 L8,-132 M8,0 L30,-132 ${rungs.join(" ")}`, "#B57B3D", 3, 4);
}

export const siege = picture(750, 1060, (pen) => {
  pen.rectangle(0, 0, 750, 760, down("#1B2436", ["#3F3A55", 0.4], ["#B8583F", 0.75], "#F6C27A"));
  drawGlow(pen, 375, 560, 420, "#FFB45A", 0.7, 280);
  pen.circle(560, 440, 62, down("#FFE9B0", "#F2794A"));
  drawClouds(pen, [
    [170, 380, 0.55],
    [610, 320, 0.45, -1],
    [300, 160, 0.4],
  ]);
  drawRidge(pen, {
    seed: 33,
    y: 720,
    peaks: [
      [40, 280, 110],
      [200, 170, 80],
      [590, 190, 90],
      [740, 300, 100],
    ],
    colour: "#5A4058",
    foot: 0.3,
  });
  drawWall(pen, 0, 750, 640, 750, "#8A7A72", "#4A4048");
  pen.put(375, 750, 1.15, (pen) => drawGatehouse(pen, "敌城"));
  for (const [x, y, size] of [
    [96, 640, 0.9],
    [140, 642, 0.55],
    [668, 640, 0.75],
  ] as const) {
    // The glow goes under its flame and shares its size: 0.55 gives a radius of 49.5.
    drawGlow(pen, x, y - 24, 90 * size, "#FF9F4A", 0.7);
    pen.put(x, y, size, drawFlame);
  }
  // The ground begins at 746 and covers the last 4 of the wall and gatehouse, so it must follow
  // them. The ladders come later, since their feet stand on it at 756.
  pen.rectangle(0, 746, 750, 314, down("#A5814F", ["#6B5A3A", 0.4], "#2F3226"));
  pen.wash("M335,746 H415 L560,1060 H190Z", down("#E9C98A", "#8A7445"), 0.6);
  // The ladders stand 185 to each side of the middle, and the scale of -1 turns the second round,
  // so both lean towards the gate.
  pen.put(190, 756, 1, drawLadder);
  pen.put(560, 756, -1, drawLadder);
  drawMist(pen, 770, 0.25, "#FFC88A");
  // The remainder scatters the tufts without a random source: the heights run 800, 867, 934, 1001,
  // then 838.
  for (const i of times(14))
    pen.put(24 + i * 54, 800 + ((i * 67) % 230), 1, (pen) => drawTuft(pen, "#3F4A2C"));
  pen.mirrored(375, () => {
    pen.put(70, 850, 0.9, (pen) => drawStakes(pen, 12));
    pen.put(130, 950, 0.95, drawCatapult);
    pen.put(20, 1070, 1.1, drawTent);
    pen.put(232, 1040, -1.1, (pen) => drawWarFlag(pen, "jade"));
    pen.put(150, 1056, 0.7, drawBrazier);
  });
  drawMotes(pen, 9, 36, [0, 380, 750, 400], "#FFC46A");
});
