/** The armillary sphere that draws the talents, in the parts that move; each lies around the sphere's heart. */
import { centred, type Picture } from "../../Picture";
import { between, colours, disc, down, glow, times } from "../../pen";
import { drawMotes, drawRays, tone } from "../../scene/shapes";

/** A bronze ring seen aslant: dark on its far side, bright and notched on the near one. */
const ring = (r: number, flat: number) =>
  centred(2 * r + 24, 2 * flat + 24, (pen) => {
    // The far half bends upwards and is painted first, so the bright near half overlaps it where
    // they meet at both ends.
    pen.cord(`M${-r},0A${r},${flat} 0 0 1 ${r},0`, "#9C6A2E", 9, 6);
    pen.cord(`M${-r},0A${r},${flat} 0 0 0 ${r},0`, "#F0C566", 9, 6);
    // The angles run from 7.5 to 172.5 degrees, where the sine is positive, so the notches fall on
    // the near half only and leave its two ends free.
    for (const notch of times(23)) {
      const angle = (Math.PI * (notch + 1)) / 24;
      pen.circle(r * Math.cos(angle), flat * Math.sin(angle), 1.8, "#7A4A1C");
    }
  });

export const sphere: Record<string, Picture> = {
  stand: centred(430, 410, (pen) => {
    pen.ink("M-124,200L-110,176H110L124,200Z", down("#A9ABD2", "#54588E"), 5);
    pen.mirrored(0, () => {
      pen.ink(
        "M-30,172C-96,176 -176,132 -182,52C-184,28 -196,22 -204,30C-214,8 -186,-8 -168,10C-156,24 -160,44 -152,66C-136,116 -84,146 -24,148Z",
        down(colours.jade3, colours.jade5, colours.jade7),
        5,
      );
      pen.stroke("M-170,44C-164,104 -110,152 -46,160", colours.gold4, 3.5);
      pen.ink("M-150,128C-178,134 -196,116 -190,98C-182,108 -172,108 -166,102Z", tone("gold"));
    });
    // Comes after the mirrored halves because it covers their inner ends, which stop at x -30 and
    // -24 and would leave a gap in the middle.
    pen.ink("M-52,178L-30,138H30L52,178Z", tone("gold"), 5);
    pen.ink("M-14,-150L0,-176L14,-150Z", tone("gold"), 4);
  }),
  globe: centred(268, 268, (pen) => {
    pen.circle(0, 0, 132, glow("#FFFFFF", ["#8FDCFA", 0.52], ["#3F6AD0", 0.8], "#232A78"));
    drawRays(pen, 0, 0, 130, "#FFFFFF", 0.7, 20);
    drawMotes(pen, 9, 36, [-92, -92, 184, 184], "#FFFFFF");
  }),
  rim: centred(312, 312, (pen) => {
    // With a width of 19 around radius 140 the rim reaches in to about 130, just over the edge of
    // the globe at 132.
    pen.cord(disc(0, 0, 140), between(0, -150, 0, 150, "#FFF0B4", "#E3AC4C", "#96601E"), 19, 8);
    for (const mark of times(24))
      pen.group({ rotate: mark * 15 }, () => {
        // Of the 24 marks, 15 degrees apart, those divisible by 3 become jewels: eight of them,
        // one every 45 degrees, with two strokes between neighbours.
        if (mark % 3) pen.stroke("M0,-144V-136", "#6A3F18", 2.5);
        else pen.ink(disc(0, -140, 5), "#8CEFF5", 2);
      });
  }),
  ring_inner: ring(130, 96),
  ring_outer: ring(168, 62),
};
