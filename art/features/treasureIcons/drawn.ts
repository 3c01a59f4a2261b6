/** Treasures that no glyph shows as they were in this age. */
import { box, times } from "../../pen";
import { drawBow, drawShield, drawSilkFan, weapons } from "../../people/figure/weapons";
import { camps, metals } from "../../people/Person";
import { drawCauldron, drawLantern, tone } from "../../scene/shapes";
import type { Look } from "../../thing/Look";

/** A weapon from corner to corner; its point lies `reach` above the grip. */
const slanted =
  (weapon: keyof typeof weapons, reach: number, scale: number): Look =>
  (pen) =>
    pen.put(
      0,
      0,
      scale,
      () => pen.put(0, reach - 60 / scale, 1, () => weapons[weapon](pen, 104 / scale - reach)),
      42,
    );

export const drawn = {
  slips(pen) {
    for (const slip of times(6)) pen.ink(box(slip * 15 - 45, (slip % 2) * 4 - 44, 15, 84), tone("thatch"));
    pen.stroke("M-45,-28 H45 M-45,28 H45", "#8E2015", 4);
    pen.line("M-22,-16 V18 M-7,-16 V8 M8,-16 V18 M23,-16 V4", { stroke: "#5A3A18", width: 4, dash: [4, 7] });
  },
  lantern: (pen) =>
    pen.within(box(-54, -54, 108, 108), () => pen.put(0, -50, 0.94, () => drawLantern(pen, 4))),
  cauldron: (pen) => pen.put(0, 48, 0.74, drawCauldron),
  shield: (pen) => pen.put(2, 0, 0.5, () => drawShield(pen, { metal: metals.gold, cloth: camps.wu })),
  bow: (pen) => pen.put(6, -6, 0.4, () => drawBow(pen, 110), -45),
  silkFan: (pen) => pen.put(-22, 34, 0.74, drawSilkFan, 32),
  featherFan: (pen) => pen.put(-16, 36, 0.68, () => weapons.fan(pen, 0), 20),
  gourd: (pen) =>
    pen.within(box(-50, -54, 100, 104), () => pen.put(0, 58, 0.92, () => weapons.gourd(pen, 0))),
  staff: (pen) =>
    pen.within(box(-48, -54, 102, 102), () => pen.put(-50, 58, 0.84, () => weapons.staff(pen, 0), 42)),
  hammer: slanted("hammer", 180, 0.7),
  spear: slanted("spear", 186, 0.64),
  glaive: slanted("glaive", 206, 0.54),
  halberd: slanted("halberd", 208, 0.58),
} satisfies Record<string, Look>;
