/** What moves in the mine: carts, miners, ropes, and the tunnels that robbers light up. */
import { centred, type Picture, painting, picture } from "../../Picture";
import {
  across,
  bitten,
  box,
  colours,
  type Drawing,
  down,
  type Pen,
  qualities,
  radial,
  rounded,
  times,
} from "../../pen";
import { drawCrystals, drawEaves, drawGlow, drawRock, drawShade, tone, tones } from "../../scene/shapes";
import { softLight } from "../ornaments";
import { drawMine, HILL_TOP, ores } from "./mineHill";
import { onGround } from "./onGround";
import { inkPlate, plate } from "./plates";

const SKIN = "#F5CDA2";

/** A timbered mouth under its own roof. */
const tunnel = (isRobbed: boolean) =>
  onGround(120, 124, (pen) => {
    const fire = radial(0.5, 0.7, 0.8, "#FFF0B4", "#FFA23A", "#A82A1A");
    // Everything stands on 0, the ground line. The mouth is painted first, because the posts and
    // the lintel overlap its edges.
    pen.path(box(-42, -84, 84, 84), isRobbed ? fire : down("#07080F", "#22203A"));
    // These receding frames would show against the fire, so only a quiet tunnel has them.
    if (!isRobbed) pen.stroke("M-28,0 V-58 H28 V0 M-16,-6 V-40 H16 V-6", "#4A3224", 4.5, 0.7);
    pen.mirrored(0, () => {
      pen.cord("M-40,-60 L-24,-80", "#8A5528");
      pen.ink(box(-48, -84, 12, 86), across("#C98A4E", "#6A3F18"), 3);
      pen.ink(box(-51, -6, 18, 10), tone("stone"), 2.5);
    });
    pen.ink(box(-52, -90, 104, 12), tone("wood"), 3);
    drawEaves(pen, -92, 116, 20, isRobbed ? "red" : "tile");
  });

/** A cart with what it carries left and right of the reward's disc. */
const cart = (load: Drawing) =>
  centred(120, 120, (pen) => {
    pen.put(0, 46, 1, () => drawShade(pen, 50, 9, 0.4));
    // Wheel and load are given once, for the right side, and mirrored. The loads centre on 30 and
    // -30, which leaves the middle free.
    pen.mirrored(0, () => {
      pen.ink(rounded(16, 26, 16, 24, 6), tone("darkWood"), 3);
      pen.put(30, 14, 0.66, load);
    });
    // Painted after the loads and wheels: its rim at 10 hides the foot of the load, which stands
    // at 14, and its lower part hides the tops of the wheels.
    pen.ink("M-50,10 H50 L43,42 H-43Z", tone("darkWood"));
    pen.cord("M-51,10 H51", "#C9D2D6", 4.5);
  });

/**
 * Binds the colours first, which gives a drawing that needs only a pen, as the cart and the ground
 * pictures expect.
 */
const crystals = (ore: string[]) => (pen: Pen) => drawCrystals(pen, ore);

/** 84 high, leaning back on a rope that runs at his right; robbers wear a red hood and a mask. */
function drawMiner(pen: Pen, isRobber: boolean): void {
  // One set of tones serves the coat, the hood and the sleeves, so they cannot drift apart.
  const coat = tones[isRobber ? "red" : "jade"];
  drawShade(pen, 22, 6);
  // The legs stay outside the turned group, so the feet keep to the ground while the body leans
  // back.
  pen.cord("M-4,-20 L-15,-4 M4,-20 L13,-12 L15,-3", "#3A3038", 8);
  pen.group({ x: 4, rotate: -12 }, () => {
    pen.ink("M-15,-16 L-16,-42 Q0,-52 16,-42 L15,-16Z", down(...coat), 3);
    pen.cord("M-14,-22 H14", colours.gold4, 2.5, 3);
    pen.circle(0, -57, 15, SKIN, { width: 3 });
    if (isRobber) {
      // The mask starts at -53, just below the eyes at -57.
      pen.ink("M-15,-53 H15 Q13,-40 0,-37 Q-13,-40 -15,-53Z", "#2A2228", 2.5);
      pen.ink("M-16,-62 C-16,-80 16,-80 16,-62 Q0,-67 -16,-62Z M-15,-66 l-12,-5 l4,11Z", down(...coat), 3);
    } else {
      pen.stroke("M-2,-48 h7", "#7E3323", 2.4);
      pen.ink("M-27,-62 L0,-83 L27,-62 Q0,-68 -27,-62Z", tone("thatch"), 3);
    }
    // Drawn after mask, hood and hat so that none of them covers the eyes. They sit at -4 and 7,
    // off centre to the right, towards the rope.
    for (const x of [-4, 7]) pen.circle(x, -57, 2.3, colours.line);
  });
  // The arms are drawn after the group and without its turn, so the hands stay exactly above each
  // other at 22, where the rope runs.
  pen.cord("M-16,-38 Q0,-28 19,-31 M9,-42 L20,-42", coat[0], 6.5);
  for (const y of [-31, -42]) pen.circle(22, y, 5, SKIN, { width: 2.5 });
}

/** The disc behind a reward of this quality. */
const medal = (quality: number) =>
  centred(70, 70, (pen) => {
    // The quality must be a valid index, or taking the entry apart throws. Within this function
    // plate means the entry's colours and hides the imported function of that name.
    const { edge, plate } = qualities[quality];
    pen.circle(0, 0, 34, colours.line);
    pen.circle(0, 0, 31.5, down(edge[0], edge[1]));
    pen.circle(0, 0, 27, radial(0.5, 0.3, 0.8, ...plate), { width: 1.6 });
  });

/** A timbered gallery with rails, in which one cart stands alone; its ground lies 16 above the lower edge. */
const gallery = picture(304, 212, (pen) => {
  // One outline serves twice: as the clip for the scene and as the border, which is drawn after
  // the clip ends so that it keeps its full width.
  const frame = bitten(1, 1, 302, 210, 9);
  pen.within(frame, () => {
    pen.rectangle(0, 0, 304, 212, down("#1A2048", ["#3A3466", 0.5], "#6A4A62"));
    pen.path("M40,212 V70 Q152,10 264,70 V212Z", down("#12142C", "#2A2546"));
    drawGlow(pen, 152, 110, 130, "#FFB86A", 0.42);
    for (const [x, y, scale, ore] of [
      [22, 196, 0.5, ores.violet],
      [286, 192, 0.56, ores.ice],
    ] as const)
      pen.put(x, y, scale, () => drawCrystals(pen, ore));
    pen.rectangle(0, 188, 304, 24, down("#5A4452", "#2E2438"));
    // Nine sleepers, 34 apart, run from 8 to 300 and so fill the width of 304. The rail follows at
    // 196 and lies across their upper edge.
    for (const x of times(9)) pen.ink(rounded(8 + x * 34, 196, 20, 9, 3), tone("darkWood"), 2);
    pen.cord("M-4,196 H308", "#C9D2D6", 3.5, 4);
    // The axis is the middle of the picture, so the post at 30 to 46 returns at 258 to 274. The
    // beam comes later and covers the tops of both.
    pen.mirrored(152, () => {
      pen.cord("M46,54 L74,24", "#8A5528", 5, 5);
      pen.ink(box(30, 20, 16, 176), across("#C98A4E", "#6A3F18"), 3);
    });
    pen.ink(box(14, 10, 276, 15), tone("wood"), 3);
  });
  pen.line(frame, { width: 3 });
});

/**
 * The hill is 1100 + 340 = 1440 high. The medals run from medal_0 to medal_10, so there must be
 * colours for eleven qualities.
 */
export const mineFrames: Record<string, Picture> = {
  hill: painting(750, 1100 - HILL_TOP, HILL_TOP, drawMine),
  tunnel: tunnel(false),
  tunnel_robbed: tunnel(true),
  gallery,
  alarm: softLight(220, "#FF3A1F", 0.85),

  img_ore_active1: cart(crystals(ores.ice)),
  img_ore_active2: cart(crystals(ores.violet)),
  img_ore_active3: cart(crystals(ores.gold)),
  img_ore_active4: cart((pen) => pen.put(-14, 0, 0.8, drawRock)),
  img_ore_active5: onGround(70, 84, crystals(ores.ice)),
  img_ore_active6: onGround(70, 84, crystals(ores.violet)),
  img_ore_active7: onGround(70, 84, crystals(ores.gold)),
  ...Object.fromEntries(times(11).map((quality) => [`medal_${quality}`, medal(quality)])),

  /** The rope: its strands run lengthwise, so that it looks the same at any length. */
  img_ore_07: picture(18, 16, (pen) => {
    // Both strips run from -2 to 18, past the picture's height of 16, so no end of the rope shows.
    // The dark one is 10 wide under a light one of 6, which leaves an edge of 2 on each side.
    pen.rectangle(4, -2, 10, 20, colours.line);
    pen.rectangle(6, -2, 6, 20, across("#FFF0C0", "#F2D68A", "#A8743E"));
  }),
  /** It points left. */
  arrow: centred(36, 44, (pen) =>
    pen.ink("M13,-19 L4,0 L13,19 H0 L-15,0 L0,-19Z", down("#FFFFFF", "#D9E0DD"), 3),
  ),
  miner: onGround(70, 90, (pen) => drawMiner(pen, false)),
  robber: onGround(70, 90, (pen) => drawMiner(pen, true)),

  plate: inkPlate,
  frame_common_plate02: plate("#8559C6", "#381F66"),
  frame_common_plate03: inkPlate,
};
