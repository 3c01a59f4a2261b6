/** The war simulation: the strategist stands in the command tent, behind a sand table. */
import { makePortrait } from "../../motion/portrait";
import { picture, placed } from "../../Picture";
import { across, between, box, colours, down, type Pen, times } from "../../pen";
import { drawFigure } from "../../people/figure";
import { personOf } from "../../people/personOf";
import {
  drawBrazier,
  drawGateTower,
  drawGlow,
  drawPavilion,
  drawPeak,
  drawPennant,
  drawWarFlag,
  tone,
} from "../../scene/shapes";
import { type Place, width } from "./Place";

const height = 1080;
/**
 * One name finds the person and labels the portrait, so the emblem and the actor show the same
 * figure.
 */
const STRATEGIST = "zhugeliang";

/** A map on silk, 460 wide, around 0, 0. */
function drawMap(pen: Pen): void {
  pen.path(box(-230, -150, 460, 300), down("#D9C08A", "#B59660"));
  pen.stroke(
    "M-230,-20C-140,-70 -80,30 0,0S140,-60 230,20M-230,80C-120,50 -20,120 230,90",
    "#6E9AA0",
    10,
    0.7,
  );
  // The peaks stand 46 apart from -200 and step down through -96, -80 and -64 before starting
  // again, which keeps them from forming a straight row. The last ends at x 196, still on the
  // silk.
  for (const peak of times(9))
    pen.stroke(`M${-200 + peak * 46},${-96 + (peak % 3) * 16}l14,-24l14,24`, "#7A5A30", 3, 0.7);
  pen.line("M-180,50Q-150,-30 -100,-50M190,60Q180,-20 130,-60", {
    stroke: colours.cinnabar5,
    width: 5,
    dash: [12, 10],
    opacity: 0.7,
  });
  // The rods lie over the upper and lower edges of the silk and stick out 14 on each side.
  for (const y of [-154, 150]) pen.stroke(`M-244,${y}H244`, "#4A2812", 14);
}

// biome-ignore format: x, y, scale
const HILLS = [[-230, -186, 0.6], [-176, -200, 0.44], [110, -204, 0.4], [262, -150, 0.5]];
// biome-ignore format: x, y
const PENNANTS = [[-250, -110], [-180, -130], [-110, -104], [70, -112], [130, -140], [200, -104]];

/** The sand table, 730 wide, on 0, 0. */
function drawTable(pen: Pen): void {
  // This one outline is the sand's fill, its clip and its rim, so the three cannot drift apart.
  const top = "M-290,-236H290L362,-84H-362Z";
  // The legs start at -50 and the board reaches down to -44, so the board must follow to hide
  // their tops.
  pen.mirrored(0, () => pen.ink("M300,-50H346L336,4H310Z", tone("darkWood"), 4));
  pen.ink(box(-362, -84, 724, 40), down("#8A3A22", "#3E160E"), 4);
  pen.stroke("M-350,-64H350", colours.gold4, 2, 0.7);
  pen.path(top, down("#C9A86A", "#EBD49A"));
  // The river starts at -244 and ends at -76, both outside the sand, which lies between -236 and
  // -84. The clip cuts it off at the edge, and the rim drawn afterwards covers the cut.
  pen.within(top, () => {
    pen.stroke("M20,-244C-60,-200 60,-170 -10,-130S-20,-90 -50,-76", "#5FA8B8", 30);
    pen.stroke("M20,-244C-60,-200 60,-170 -10,-130S-20,-90 -50,-76", "#BFE6E6", 5, 0.7);
    pen.line("M-170,-122Q-60,-190 170,-170", { stroke: colours.cinnabar5, width: 5, dash: [10, 10] });
  });
  pen.cord(top, "#8A5528", 10, 7);
  for (const [x, y, scale] of HILLS) pen.put(x, y, scale, () => drawPeak(pen, ["#9CC49A", "#4E7A5A"], 1));
  pen.put(196, -166, 0.56, () => drawGateTower(pen, "tile"));
  pen.put(-110, -176, 0.56, () => drawPavilion(pen, "jade"));
  // The sign of x picks the side: a pennant at -110 is jade like the pavilion, one at 70 is red.
  for (const [x, y] of PENNANTS) pen.put(x, y, 0.7, () => drawPennant(pen, x < 0 ? "jade" : "red"));
}

export const warTent: Place = {
  name: "沙盘演武",
  height,
  horizon: 300,
  ground(pen) {
    pen.rectangle(0, -height, width, height, between(0, -860, 0, -200, "#101E22", "#24484A", "#3E6A5E"));
    // The seams all start at 375,-1300, above the picture, and spread to between -225 and 975 at
    // -200, so the cloth seems to hang from one peak. The floor later covers their last 20.
    for (const seam of times(9)) pen.stroke(`M375,-1300L${-225 + seam * 150},-200`, colours.ink9, 4, 0.3);
    pen.put(375, -430, 1, drawMap);
    // The veil spans -600 to -200 and so dims the whole map. It is thinnest at 0.6 of the width
    // and darkest on the left.
    pen.rectangle(
      0,
      -600,
      width,
      400,
      across(["#0C1418", 0, 0.5], ["#0C1418", 0.6, 0.1], ["#0C1418", 1, 0.4]),
    );
    pen.rectangle(0, -220, width, 220, down("#4A2E1E", "#1E120C"));
    // The left curtain is mirrored about 375. Its gold tie comes last to lie over the folds, which
    // gather at the same height.
    pen.mirrored(375, () => {
      pen.path(
        `M0,${-height}H190Q170,-620 34,-440Q70,-320 50,-200H0Z`,
        across("#4E120C", "#A82E1E", "#6A1810"),
      );
      pen.stroke(`M70,${-height}Q90,-640 20,-446M130,${-height}Q130,-640 26,-444`, "#3A0C08", 4, 0.5);
      pen.stroke("M0,-446L38,-436", colours.gold4, 9);
    });
  },
  props(pen) {
    drawGlow(pen, 375, -440, 240, "#FFE9B0", 0.5);
    pen.mirrored(375, () => pen.put(64, -200, 1.2, drawBrazier));
  },
  emblem(pen) {
    pen.put(570, 40, 0.7, () => drawFigure(pen, personOf(STRATEGIST)));
    // The table shares the strategist's place and is painted after him, so it hides his legs and
    // he seems to stand behind it.
    pen.put(570, 40, 0.48, drawTable);
  },
  actor: () => makePortrait(STRATEGIST, personOf(STRATEGIST)),
  pieces: {
    table: placed(width, 360, 375, 336, drawTable),
    fort: picture(340, 360, (pen) => pen.put(170, 350, 2, () => drawGateTower(pen, "tile"))),
    flag: picture(420, 340, (pen) => pen.put(210, 336, 1.8, () => drawWarFlag(pen))),
  },
};
