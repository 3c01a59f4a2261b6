/** The small pieces of the map: bars, a soldier's shadow, the editor's markers. */
import { type Picture, picture } from "../../Picture";
import { colours, down, fade, type Paint, rounded } from "../../pen";
import { outline } from "../../people/brushwork";
import { softLight } from "../ornaments";
import { sides } from "./fighters";

/** A capsule that stretches sideways; `margin` of its height stays clear above and below. */
const bar = (width: number, height: number, fill: Paint, margin = 0) =>
  picture(
    width,
    height,
    (pen) => pen.path(rounded(margin, margin, width - 2 * margin, height - 2 * margin, height), fill),
    {
      insets: [height / 2, 0, height / 2, 0],
    },
  );

/** A soldier's bar is too small for anybody to see its ends stretch, and two hundred of them are cheaper so. */
const whole = (sliced: Picture): Picture => ({ ...sliced, insets: undefined });

const footprint = (fill: string, stroke: string) =>
  picture(30, 30, (pen) => pen.path(rounded(1.5, 1.5, 27, 27, 5), fill, { stroke, width: 3 }), {
    insets: [8, 8, 8, 8],
  });

const [own, foe] = [sides.own, sides.foe].map(({ tones }) => down(...tones));

/** What stands at fighters and buildings on the map, by name. The game numbers the colours of generals' and soldiers' bars the other way round. */
export const pieces: Record<string, Picture> = {
  bar_blood_hero01: bar(80, 8, foe),
  bar_blood_hero02: bar(80, 8, own),
  bar_blood_grunt01: whole(bar(32, 4, own)),
  bar_blood_grunt02: whole(bar(32, 4, foe)),
  bar_energy: bar(64, 4, "#FFD75A"),
  bar_bg_hero: bar(84, 12, outline),
  bar_bg_grunt: whole(bar(36, 8, outline)),
  bar_bg_energy: bar(68, 8, outline),
  bar_bg_building: bar(60, 16, outline, 2),
  name_plate: bar(60, 24, fade(colours.ink9, 0.85)),
  shadow: picture(40, 14, (pen) => pen.ellipse(20, 7, 20, 7, "#000000", { opacity: 0.28 })),
  editor_fit: footprint("#5FD88A99", "#E4FFE8"),
  editor_unfit: footprint("#F0452EAA", "#FFD9CE"),
  editor_light: softLight(140, "#FFF0A8"),
};
