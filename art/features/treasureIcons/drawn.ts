/** Treasures that no glyph shows as they were in this age. */
import { across, box, colours, disc, down, rounded, times } from "../../pen";
import { drawShield, drawSilkFan, weapons } from "../../people/figure/weapons";
import { camps, metals } from "../../people/Person";
import { drawCauldron, drawFlame, drawLantern, type Tone, tone } from "../../scene/shapes";
import type { Look } from "../../thing/Look";

/** A weapon from corner to corner; its point lies `reach` above the grip. */
const slanted =
  (weapon: keyof typeof weapons, reach: number, scale: number): Look =>
  (pen) =>
    pen.within(disc(0, 0, 68), () =>
      pen.put(0, 0, scale, () => pen.put(0, reach - 64 / scale, 1, () => weapons[weapon](pen, 190)), 45),
    );

/**
 * The bow is drawn level, its arrow along y 0 from -44 to the tip at 58, and the turn of -45
 * degrees then points it to the upper right.
 */
const bow =
  (limb: Tone): Look =>
  (pen) =>
    pen.group({ rotate: -45 }, () => {
      pen.cord("M-16,-50 V50", "#FFF6DF", 2, 4);
      pen.cord("M-10,-60 C-30,-40 32,-36 14,0 C32,36 -30,40 -10,60", tone(limb), 9, 7);
      pen.cord("M-44,0 H40", "#E7C78A", 4);
      pen.ink("M34,-10 L58,0 L34,10Z M-54,-9 h16 l8,9 -8,9 h-16 l6,-9Z", tone("red"));
    });

/**
 * Each drawing is laid out about 0, 0. With satisfies, every entry is checked as a Look and its
 * pen is typed, yet the exact keys are kept, so a misspelt drawn.name fails to compile.
 */
export const drawn = {
  slips(pen) {
    // Six slips, 15 wide, fill x -45 to 45 edge to edge; every second one hangs 4 lower, so the
    // ends look uneven.
    for (const slip of times(6)) pen.ink(box(slip * 15 - 45, (slip % 2) * 4 - 44, 15, 84), tone("thatch"));
    pen.stroke("M-45,-28 H45 M-45,28 H45", "#8E2015", 4);
    pen.line("M-22,-16 V18 M-7,-16 V8 M8,-16 V18 M23,-16 V4", { stroke: "#5A3A18", width: 4, dash: [4, 7] });
  },
  lantern: (pen) => pen.put(0, -50, 0.94, () => drawLantern(pen, 4, false)),
  cauldron: (pen) => pen.put(0, 48, 0.74, drawCauldron),
  shield: (pen) => pen.put(2, 0, 0.5, () => drawShield(pen, { metal: metals.gold, cloth: camps.wu })),
  carvedBow: bow("jade"),
  ironBow: bow("steel"),
  zither: (pen) =>
    pen.group({ rotate: -38 }, () => {
      pen.ink(
        "M-56,-17 H-30 q6,6 12,0 H26 q6,6 12,2 L58,-11 V11 L38,15 q-6,-4 -12,2 H-18 q-6,-6 -12,0 H-56Z",
        across("#E0A860", ["#B5672A", 0.7], "#3A2016"),
        5,
      );
      // The strings draw together towards the narrow end: 18 units across at x -46, but 10 at x
      // 54.
      pen.stroke("M-46,-9 L54,-5 M-46,-3 L54,-2 M-46,3 L54,2 M-46,9 L54,5", "#FFF6DF", 1.8);
      pen.cord("M-46,-13 V13", colours.gold4, 3, 3);
    }),
  inkstone(pen) {
    pen.ink(rounded(-44, -34, 66, 78, 14), tone("steel"), 5);
    // Two outlines joined into one path, so the round well and the long groove above it share a
    // single fill and line.
    pen.ink(disc(-11, 12, 22) + rounded(-31, -25, 40, 10, 5), "#22282E", 3);
    pen.put(32, -4, 1, () => pen.ink(box(-9, -40, 18, 76), tone("red"), 4), 12);
  },
  wineCup(pen) {
    // Legs, posts and handle come before the bowl, whose body then covers the ends where they join
    // it.
    pen.cord(
      "M-14,14 L-28,46 M14,14 L28,46 M0,16 V42 M-12,-28 V-44 M10,-28 V-44 M20,-14 C42,-14 42,10 20,8",
      "#E3AC4C",
      6,
      7,
    );
    pen.ink("M-48,-36 Q0,-18 46,-40 Q24,-24 22,-8 C28,30 -28,30 -22,-8 Q-26,-22 -48,-36Z", tone("gold"), 5);
    pen.stroke("M-14,6 V-6 H-3 V4 M14,6 V-6 H3 V4", "#74441A");
  },
  palaceLamp(pen) {
    pen.ink("M-26,48 Q-6,40 -6,18 H6 Q6,40 26,48Z", tone("gold"), 5);
    pen.ink(box(-24, -24, 48, 40), down("#FFFBE0", "#FFB648"), 5);
    // The flame has to follow the lit box, which would otherwise hide it; the roof then closes the
    // top.
    pen.put(0, 14, 0.46, drawFlame);
    pen.ink(`M-40,-24 Q-14,-30 0,-50 Q14,-30 40,-24Z${rounded(-34, 13, 68, 9)}`, tone("gold"), 4);
  },
  silkFan: (pen) => pen.put(-22, 34, 0.74, drawSilkFan, 32),
  featherFan: (pen) => pen.put(-16, 36, 0.68, () => weapons.fan(pen, 0), 20),
  // The drawing is borrowed from the weapons of the figures, and the clip cuts off whatever
  // reaches beyond 100 by 104 units.
  gourd: (pen) =>
    pen.within(box(-50, -54, 100, 104), () => pen.put(0, 58, 0.92, () => weapons.gourd(pen, 0))),
  staff: slanted("staff", 164, 0.74),
  hammer: slanted("hammer", 180, 0.7),
  spear: slanted("spear", 186, 0.64),
  glaive: slanted("glaive", 206, 0.54),
  halberd: slanted("halberd", 208, 0.58),
} satisfies Record<string, Look>;
