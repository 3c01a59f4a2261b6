/** The three banners that cover the way into a fight: each kingdom's sign over its lord. */
import { picture } from "../../Picture";
import { across, colours, down, fade, type Pen, times } from "../../pen";
import { drawFigure } from "../../people/figure";
import { camps } from "../../people/Person";
import { personOf } from "../../people/personOf";
import { drawCloud, drawGlow, drawRidge, tone } from "../../scene/shapes";

const WIDTH = 252;
const HEIGHT = 1760;
const MIDDLE = WIDTH / 2;
/** Where the sign and the lord's feet are. */
const SIGN = 520;
const FEET = 1220;

const KINGDOMS = {
  wei: { sign: "魏", lord: "caocao", faces: 1 },
  shu: { sign: "蜀", lord: "liubei", faces: 1 },
  wu: { sign: "吳", lord: "sunquan", faces: -1 },
} as const;

function drawSign(pen: Pen, sign: string, ink: string) {
  drawGlow(pen, MIDDLE, SIGN, 170, colours.gold2, 0.5);
  pen.circle(MIDDLE, SIGN, 92, tone("gold"), { width: 4 });
  pen.circle(MIDDLE, SIGN, 80, down(colours.paper1, colours.paper3), { width: 3 });
  pen.circle(MIDDLE, SIGN, 71, undefined, { stroke: colours.paper4, width: 2 });
  pen.text(sign, MIDDLE, SIGN - 2, { size: 104, serif: true, fill: ink, align: "center" });
}

function drawHem(pen: Pen) {
  pen.rectangle(0, 0, 15, HEIGHT, across(colours.bronze7, colours.gold4, colours.bronze5));
  pen.stroke(`M1,0 V${HEIGHT} M15,0 V${HEIGHT}`, colours.line, 3);
  pen.stroke(`M24,0 V${HEIGHT}`, colours.gold4, 1.5, 0.6);
  for (const i of times(HEIGHT / 44)) pen.wash(`M8,${i * 44 + 12} l4,8 -4,8 -4,-8Z`, colours.bronze9, 0.8);
}

/** The banner of a kingdom. */
export function banner(kingdom: keyof typeof KINGDOMS) {
  const { sign, lord, faces } = KINGDOMS[kingdom];
  const [light, middle, dark] = camps[kingdom];
  return picture(WIDTH, HEIGHT, (pen) => {
    pen.rectangle(0, 0, WIDTH, HEIGHT, down(dark, [middle, 0.25], [light, 0.55], [middle, 0.72], dark));
    pen.within(`M0,0 H${WIDTH} V${HEIGHT} H0Z`, () => {
      pen.put(MIDDLE - 40 * faces, 330, 0.62, () => drawCloud(pen, 0.16));
      pen.put(MIDDLE + 50 * faces, 740, -0.7, () => drawCloud(pen, 0.22));
      const seed = sign.charCodeAt(0);
      drawRidge(pen, {
        seed,
        y: 1120,
        peaks: [
          [40, 260, 130],
          [200, 190, 120],
        ],
        colour: middle,
        fade: 80,
      });
      pen.rectangle(0, FEET - 60, WIDTH, 600, down(fade(dark, 0), [dark, 0.14], colours.ink9));
      pen.ellipse(MIDDLE, FEET, 92, 16, colours.ink9, { opacity: 0.5 });
      pen.put(MIDDLE, FEET, 0.74 * faces, () => drawFigure(pen, personOf(lord)));
    });
    // The cloth hangs in a fold.
    pen.rectangle(
      0,
      0,
      WIDTH,
      HEIGHT,
      across(["#000000", 0, 0.34], ["#000000", 0.3, 0], ["#000000", 0.75, 0], ["#000000", 1, 0.3]),
    );
    drawSign(pen, sign, middle);
    pen.mirrored(MIDDLE, () => drawHem(pen));
  });
}
