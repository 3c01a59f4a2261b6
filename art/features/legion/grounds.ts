/** Where the legion fights: its boss's burning stage, the field of the battle, the fortress of the brawl. */
import { picture } from "../../Picture";
import { disc, down, type Pen, random, times } from "../../pen";
import {
  drawBrazier,
  drawClouds,
  drawDawn,
  drawFlame,
  drawGatehouse,
  drawGlow,
  drawMist,
  drawMotes,
  drawPavilion,
  drawRays,
  drawRidge,
  drawStakes,
  drawTuft,
  drawWall,
  drawWarFlag,
} from "../../scene/shapes";

/** Spears of an army that is too far away to be seen. */
function drawSpears(pen: Pen, from: number, to: number, foot: number, colour: string) {
  // Seeding with the sum of the ends gives the two groups of the burning stage different spears:
  // 10 + 190 = 200 and 570 + 750 = 1320.
  const chance = random(from + to);
  for (let x = from; x < to; x += 22) {
    // The shaft ends 120 to 250 above the foot and leans up to 12 to either side. The height takes
    // its random number before the lean, so swapping them changes the whole row.
    const [top, lean] = [foot - 120 - chance() * 130, (chance() - 0.5) * 24];
    pen.stroke(`M${x},${foot}L${x + lean},${top}`, colour, 4);
    // The head starts 26 above the shaft's end and is 28 high, so it overlaps the shaft by 2 and
    // leaves no gap.
    pen.path(`M${x + lean},${top - 26}l8,28h-16Z`, colour);
  }
}

export const burningStage = picture(750, 1060, (pen) => {
  pen.rectangle(0, 0, 750, 1060, down("#1C0A10", ["#4A1218", 0.35], ["#9C2A18", 0.72], "#E8702C"));
  // Rays, glow and disc share the centre 375,560 and have to move together.
  drawRays(pen, 375, 560, 640, "#FF9F4A", 0.4, 20);
  drawGlow(pen, 375, 560, 400, "#FFB45A", 0.7);
  pen.circle(375, 560, 236, down("#FFE9A8", "#F58A45"));
  drawRidge(pen, {
    seed: 8,
    y: 1010,
    peaks: [
      [0, 420, 130],
      [180, 200, 90],
      [590, 220, 90],
      [750, 440, 130],
    ],
    colour: "#5A1418",
    foot: 0.8,
  });
  drawSpears(pen, 10, 190, 1040, "#2A0A0E");
  drawSpears(pen, 570, 750, 1040, "#2A0A0E");
  drawMotes(pen, 5, 60, [0, 200, 750, 800], "#FFC46A");
});

/** Fire and stakes before the boss. */
export const palisade = picture(750, 240, (pen) => {
  // The flames stand at 226 and come before the stakes, which then cover their lower parts.
  pen.mirrored(375, () => {
    for (const [x, size] of [
      [24, 3],
      [104, 2],
      [196, 1.6],
    ])
      pen.put(x, 226, size, drawFlame);
  });
  for (const i of times(17)) {
    // The height includes the 24 high point. The last term raises the row towards both ends: stake
    // 8 gets 92 + 20 + 0 = 112, stake 2 gets 92 + 20 + 18 = 130.
    const height = 92 + ((i * 7) % 3) * 10 + Math.abs(i - 8) * 3;
    const stake = `M${i * 45 - 8},240v${24 - height}l21,-24l21,24V240Z`;
    pen.path(stake, down("#3A1214", "#16070A"), { stroke: "#B5481E", width: 2 });
  }
});

export const field = picture(750, 720, (pen) => {
  pen.put(0, 40, 1, () => drawDawn(pen));
  // Fills the band left by moving the dawn down 40, and overlaps it by one unit against a seam.
  pen.rectangle(0, 0, 750, 41, "#142B35");
  pen.rectangle(0, 540, 750, 180, down("#B9A66C", ["#8A8A52", 0.4], "#4A5A3A"));
  drawMist(pen, 540, 0.5);
  pen.wash("M350,540H400L520,720H230Z", down("#F0DBA4", "#B89A66"), 0.7);
  // The remainder scatters the tufts without a generator: the first four stand at 590, 643, 696
  // and 625. It stays below 124, so none stands lower than 713.
  for (const i of times(22)) pen.put(12 + i * 35, 590 + ((i * 53) % 124), 1, drawTuft);
  // Each half has its own cloth, which pen.mirrored could not give. Side -1 starts at 750 and
  // flips x, so the pavilion at 36 lands at 714.
  for (const [side, cloth] of [
    [1, "jade"],
    [-1, "red"],
  ] as const)
    pen.put(side > 0 ? 0 : 750, 0, side, () => {
      pen.put(36, 572, 0.9, () => drawPavilion(pen, cloth));
      pen.put(270, 566, 0.6, () => drawPavilion(pen, cloth));
      pen.put(150, 580, 0.8, () => drawStakes(pen, 14));
      pen.put(18, 690, 1, () => drawWarFlag(pen, cloth));
    });
});

export const fortress = picture(750, 1110, (pen) => {
  pen.rectangle(0, 0, 750, 680, down("#161A36", ["#3A3060", 0.45], ["#A8506A", 0.78], "#F6B27A"));
  drawMotes(pen, 3, 40, [0, 0, 750, 360], "#FFF6D8", 1.8);
  drawGlow(pen, 590, 370, 220, "#FFE6C8", 0.5);
  pen.circle(590, 370, 54, down("#FFFAEA", "#F6C9A0"));
  drawClouds(pen, [
    [620, 420, 0.5, -1],
    [130, 350, 0.45],
  ]);
  drawRidge(pen, {
    seed: 21,
    y: 640,
    peaks: [
      [30, 260, 110],
      [190, 170, 80],
      [560, 150, 90],
      [740, 240, 100],
    ],
    colour: "#4A3A64",
    foot: 0.4,
  });
  // Flags come before the wall, which is then painted across their lower ends.
  pen.mirrored(375, () => {
    pen.put(40, 590, 0.7, () => drawWarFlag(pen, "purple"));
    pen.put(120, 590, 0.6, () => drawWarFlag(pen, "red"));
  });
  drawWall(pen, 0, 750, 570, 670, "#7A7080", "#403A50");
  pen.put(375, 670, 1.1, () => drawGatehouse(pen, "逐鹿"));
  // Starts at 666, over the lowest 4 units of the wall and gatehouse that end at 670, so both seem
  // to stand in the ground.
  pen.rectangle(0, 666, 750, 444, down("#8F7460", ["#5E5048", 0.4], "#2A2A30"));
  drawGlow(pen, 375, 900, 420, "#FFB45A", 0.5, 200);
  // The height is 0.3 of the width, which lays the rings flat on the ground: radius 300 gives 90,
  // from 900 to 1080.
  for (const radius of [300, 250]) pen.stroke(disc(375, 990, radius, radius * 0.3), "#E9C98A", 4, 0.3);
  drawMist(pen, 690, 0.2, "#FFC8A8");
  pen.mirrored(375, () => {
    pen.put(70, 740, 0.9, () => drawStakes(pen, 12));
    pen.put(226, 716, 0.7, drawBrazier);
    pen.put(44, 1040, 1.1, drawBrazier);
  });
});
