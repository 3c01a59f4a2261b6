/** The horde of the crusade on its steppe. */
import { centred, type Picture, painting } from "../../Picture";
import { between, colours, down, type Pen, radial, random, times } from "../../pen";
import { type Chief, drawChiefBody, drawChiefHead } from "../../people/chief";
import {
  drawBrazier,
  drawPavilion,
  drawRays,
  drawRidge,
  drawStakes,
  drawTuft,
  drawWarFlag,
} from "../../scene/shapes";
import { strike } from "../../thing/strike";
import { hellKing, raider } from "./barbarians";
import { plate, redPlate } from "./plates";

/** The painting of the steppe begins so far above a screen of the design's height. */
const STEPPE_TOP = -340;

/** The horde's camp under an evening sky, and the ground before it. */
function drawSteppe(pen: Pen): void {
  const chance = random(5);
  // Ends at 420, below the curved edge of the ground, which then covers the surplus.
  pen.rectangle(
    0,
    STEPPE_TOP,
    750,
    760,
    down("#1A1430", ["#5A2A48", 0.5], ["#E0703F", 0.76], ["#FFC878", 0.86]),
  );
  drawRays(pen, 375, 290, 460, "#FFC878", 0.4);
  // The disc reaches down to 390 while the ground begins between 311 and 326, so the ground,
  // painted later, makes it a setting sun.
  pen.circle(375, 280, 110, down("#FFE9A0", "#FF8A3A"));
  drawRidge(pen, {
    seed: 8,
    y: 330,
    peaks: [
      [60, 130, 130],
      [220, 70, 110],
      [560, 80, 120],
      [710, 140, 120],
    ],
    colour: "#5A2E44",
    foot: 1,
  });
  pen.path(
    "M0,326 Q375,296 750,326 V1220 H0Z",
    between(0, 300, 0, 1220, "#C8925A", ["#96693F", 0.3], ["#5E5238", 0.7], "#33402E"),
  );
  for (const [x, y, scale] of [
    [46, 350, 0.9],
    [704, 350, 0.9],
    [120, 336, 0.66],
    [632, 336, 0.66],
    [375, 330, 0.7],
  ])
    pen.put(x, y, scale, () => drawPavilion(pen, "darkWood"));
  // The two sides lie evenly about the middle, 375: flags at 31 and 719, braziers at 95 and 655.
  // The sign of the flag's scale changes with the side, so that the pair mirrors itself.
  for (const side of [-1, 1]) {
    pen.put(375 + side * 344, 470, -side * 0.9, drawWarFlag);
    pen.put(375 + side * 280, 462, 0.7, drawBrazier);
  }
  for (const _ of times(70))
    pen.put(chance() * 750, 380 + chance() * 820, 0.8 + chance() * 0.6, () => drawTuft(pen, "#3A3020"));
  for (const x of [130, 620]) pen.put(x, 986, 1, () => drawStakes(pen, 21, 30, "darkWood"));
}

/** A bust in a round frame. */
const enemy = (chief: Chief, rim: string[]) =>
  centred(150, 150, (pen) => {
    // Radius 62 under radius 55 leaves a rim 7 wide.
    pen.circle(0, 10, 62, down(...rim), { width: 4 });
    pen.circle(0, 10, 55, radial(0.5, 0.3, 0.8, "#D9553B", "#3A0E0C"), { width: 2 });
    // Above 10 the clip is a wide box, so feathers may rise over the rim; below 10 it is the lower
    // half of the inner disc, so nothing spills out there.
    pen.within("M-75,-75 H75 V10 H55 A55,55 0 0 1 -55,10 H-75Z", () =>
      pen.put(0, 6, 0.3, () => {
        // The same half disc in the chief's own measure: 183 * 0.3 is about 55, and 13 * 0.3 + 6
        // is about 10. It keeps the body below the middle, while the head, drawn after it, is free
        // to rise. A change of the scale or the offset must be carried over to these numbers.
        pen.within("M-183,13 A183,183 0 0 0 183,13Z", () => drawChiefBody(pen, chief));
        drawChiefHead(pen, chief);
      }),
    );
  });

/** White words for a tab, which tints them. */
const tabWords = (words: string) =>
  centred(150, 46, (pen) => pen.text(words, 0, 0, { size: 30, weight: 700, align: "center" }));

export const crusadeFrames: Record<string, Picture> = {
  steppe: painting(750, 1220 - STEPPE_TOP, STEPPE_TOP, drawSteppe),
  img_crusade_boss01: enemy(hellKing, [colours.gold2, colours.bronze5]),
  img_crusade_boss02: enemy(raider, ["#C4D2D6", "#55666F"]),
  img_crusade_ed01: redPlate,
  img_crusade_ed02: plate("#4480C9", "#1C3765"),
  img_crusade_paging01: tabWords("军团排行"),
  img_crusade_paging02: tabWords("个人排行"),
  img_crusade_paging03: tabWords("军团奖励"),
  img_crusade_paging04: tabWords("个人奖励"),
  under_attack: centred(80, 80, (pen) => strike(pen, "crossed-swords", 0, 0, 66, "iron")),
};
