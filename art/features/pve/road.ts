/** The pieces of the chapter road: houses and their marks, the highway and what passes along it. */
import { centred, type Picture, painting, picture } from "../../Picture";
import { box, colours, type Drawing, down, type Pen, random, times } from "../../pen";
import {
  drawBlossom,
  drawCoin,
  drawFence,
  drawGlint,
  drawGlow,
  drawRays,
  drawRock,
  drawShade,
  drawTuft,
  tone,
} from "../../scene/shapes";
import { strike } from "../../thing/strike";
import { drawWheel } from "./cart";
import { drawCamp, drawCitadel, drawHamlet, drawOutpost, drawShrine } from "./houses";
import { onGround } from "./onGround";
import { inkPlate, redPlate } from "./plates";

/** A house in its yard. */
const house = (draw: Drawing) =>
  onGround(
    260,
    180,
    (pen) => {
      // The rim of turf goes down first and the yard covers its middle. It reaches 4 + 34 = 38
      // below the ground line, so this frame needs its 40 of room there; the usual 12 would cut it
      // off.
      pen.ellipse(0, 4, 122, 34, "#4A5A30", { opacity: 0.35 });
      pen.ellipse(0, 0, 118, 31, down("#E9D6A2", "#C9AC72"));
      drawShade(pen, 96, 15, 0.22);
      draw(pen);
    },
    40,
  );

/** The mark before a stage's number. */
const mark = (radius: number, fill: string[], sign: Drawing) =>
  centred(2 * radius, 2 * radius, (pen) => {
    // Each circle hides the middle of the one before, so the order is what makes the rims: a dark
    // line of 2.5, then bronze of 3. A radius of 22 gives circles of 22, 19.5 and 16.5.
    pen.circle(0, 0, radius, colours.line);
    pen.circle(0, 0, radius - 2.5, down(colours.gold2, colours.bronze5));
    pen.circle(0, 0, radius - 5.5, down(...fill));
    sign(pen);
  });

/** From the house in the upper left corner down to the one before it, in the lower right. */
const trail = picture(
  310,
  124,
  (pen) => {
    const way = "M0,0 C60,70 230,50 310,124";
    // The widest stroke reaches 20 to each side of the way, which the bleed of 22 takes in where
    // the way begins and ends in the corners.
    pen.stroke(way, "#7A7040", 40, 0.35);
    pen.stroke(way, "#EBD6A0", 32);
    pen.line(way, { stroke: colours.cinnabar5, width: 6, dash: [1, 19], opacity: 0.6 });
  },
  { bleed: [22, 22, 22, 22] },
);

/** A piece that joins itself at both ends. */
function drawHighway(pen: Pen): void {
  // Both ends lie at y 12 with the same slope: T mirrors the control point 190,0 to 560,24, so the
  // curve leaves as it came in, rising 12 over 190. Changing one end alone would show a kink at
  // the joint.
  const verge = "M0,12 Q190,0 375,12 T750,12";
  const chance = random(9);
  pen.path(`${verge}V220H0Z`, down("#F0D9A2", "#C49C62", "#8E6C42"));
  pen.stroke(verge, "#3F6A44", 9);
  // Butt ends stop exactly at 0 and 750, so the half-clear ruts do not overlap and darken where
  // two pieces meet.
  pen.line("M0,94 H750 M0,162 H750", { stroke: "#7A5630", width: 7, opacity: 0.22, cap: "butt" });
  // With chance between 0 and 1 the tufts stand from 14 to 732, clear of the joint. They draw on
  // chance before the spots below do, so another number of tufts also moves the spots.
  for (const i of times(19)) pen.put(14 + i * 39 + chance() * 16, 14, 0.9, () => drawTuft(pen, "#2F5A41"));
  for (const _ of times(26))
    pen.ellipse(20 + chance() * 710, 34 + chance() * 150, 4 + chance() * 7, 3, "#7A5630", { opacity: 0.3 });
}

export const roadFrames: Record<string, Picture> = {
  img_pve_scenery_101: house(drawCitadel),
  img_pve_scenery_102: house(drawHamlet),
  img_pve_scenery_103: house(drawOutpost),
  img_pve_scenery_201: house(drawCamp),
  img_pve_scenery_202: house(drawShrine),
  trail,
  plate: inkPlate,
  plate_now: redPlate,
  mark_stage: mark(22, [colours.ink5, "#152830"], (pen) =>
    strike(pen, "crossed-swords", 0, -1, 24, "iron", { outline: 1.5 }),
  ),
  mark_boss: mark(29, [colours.cinnabar5, "#4A0E0A"], (pen) =>
    strike(pen, "tiger-head", 0, -1, 38, "gold", { outline: 1.5 }),
  ),
  pin: onGround(96, 118, (pen) => {
    // The large arc of radius 44 has its centre near 0,-70, the same as the red disc of 36, which
    // leaves an even bronze ring of 8.
    pen.ink("M0,-3 L-22,-32 A44,44 0 1 1 22,-32Z", tone("bronze"), 4);
    pen.circle(0, -70, 36, down(colours.cinnabar3, colours.cinnabar7), { width: 3 });
    strike(pen, "crossed-swords", 0, -71, 48, "gold", { outline: 2 });
  }),
  rays: centred(400, 400, (pen) => {
    drawRays(pen, 0, 0, 200, "#FFF6C8", 0.9);
    drawGlow(pen, 0, 0, 180, "#FFF0A8", 0.8);
  }),

  highway: painting(750, 220, 0, drawHighway),
  grass: onGround(750, 34, (pen) => {
    for (const i of times(8)) pen.put(-330 + i * 94, 0, 1.8, () => drawTuft(pen, "#1F4034"));
  }),
  img_pve_scenery06: onGround(60, 32, (pen) => pen.put(0, 0, 0.7, drawRock)),
  img_pve_scenery07: onGround(110, 44, (pen) => pen.put(0, 0, 0.7, () => drawFence(pen, 3))),
  img_pve_scenery08: onGround(40, 48, (pen) => {
    pen.path("M-14,0 V-32 Q0,-50 14,-32 V0Z", tone("stone"));
    pen.text("里", 0, -20, { size: 18, serif: true, fill: colours.cinnabar7, align: "center" });
  }),
  img_pve_scenery09: onGround(70, 40, (pen) => {
    for (const x of [-20, 0, 20]) {
      pen.put(x, 0, 1.3, drawTuft);
      // The middle stalk has x 0, which counts as false, so its blossom sits 8 higher than the two
      // beside it.
      pen.put(x, x ? -20 : -28, 0.8, drawBlossom);
    }
  }),
  img_pve_scenery010: onGround(56, 60, (pen) => {
    pen.path(box(-3, -52, 6, 52), tone("darkWood"));
    pen.path("M-22,-50 H14 L26,-40 L14,-30 H-22Z", tone("wood"));
  }),
  wheel: centred(100, 100, drawWheel),
  coin: centred(80, 80, (pen) => {
    pen.put(0, 24, 1, () => drawShade(pen, 18, 5));
    drawGlow(pen, 0, 0, 40, "#FFF0A8");
    pen.put(0, 0, 0.46, drawCoin);
  }),
  glint: centred(48, 48, (pen) => drawGlint(pen, 0, 0, 24)),
  chest: centred(80, 80, (pen) => strike(pen, "locked-chest", 0, 0, 68)),
};
