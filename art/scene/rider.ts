import { drawHorse } from "../horse";
import { horseOf } from "../horse/coats";
import type { Pen } from "../pen";
import { brush } from "../people/brushwork";
import { drawHead } from "../people/bust";
import { drawArms, drawTorso } from "../people/figure";
import { headgear } from "../people/headgear";
import { paletteOf } from "../people/Person";
import { personOf } from "../people/personOf";

const cloak = `r5 M210,40 C262,30 296,50 330,92 C372,110 398,96 432,118 C420,134 424,150 446,164 C408,176 384,170 356,188 C324,196 288,178 262,150 C236,120 216,80 210,40Z;
  R3 M270,70 C304,110 340,128 384,128 M262,100 C296,146 332,160 380,156`;
const leg = `o4.5 M222,182 L258,190 L250,236 C244,248 208,248 202,238 C206,228 216,226 220,222Z; g3 M204,246 H250 V253 H204Z;
  d5 M204,110 H286 C296,140 294,176 282,200 C258,210 228,208 204,196 C198,170 198,136 204,110Z; C3 M236,196 L240,206 M262,196 L262,206;
  m4.5 M206,108 H284 L290,178 C264,192 230,192 204,176Z; M3 M205,130 H286 M204,152 C230,162 262,164 288,156 M232,110 L228,184 M260,110 L262,188`;

/** A general in the saddle, in the horse's box of 400 × 360; he rises 110 above it, his cloak flies out behind. */
export function drawRider(pen: Pen, name: string, horse: string): void {
  const person = personOf(name);
  const palette = paletteOf(person);
  brush(pen, cloak, palette);
  drawHorse(pen, horseOf(horse));
  brush(pen, leg, palette);
  pen.group({ x: 167, y: -46, scale: 0.78 }, () => {
    brush(pen, headgear[person.hat].back ?? "", palette);
    drawTorso(pen, person, palette);
    drawArms(pen, person, palette);
    drawHead(pen, person, palette);
  });
}
