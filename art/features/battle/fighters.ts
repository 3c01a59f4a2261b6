/** Who stands on the map, at the size at which they stand there: a general's disc of 90, a trooper of 46. */
import { centred, type Picture, picture } from "../../Picture";
import { type Drawing, down, type Pen, qualities, radial } from "../../pen";
import { outline } from "../../people/brushwork";
import { drawBust } from "../../people/bust";
import { personOf } from "../../people/personOf";
import { drawTrooper } from "../../people/troopers";

/** Jade for the player's side, cinnabar for the enemy. */
export const sides = {
  own: { tones: ["#8FE0C8", "#2E8F7C"], camp: "shu" },
  foe: { tones: ["#FFA68C", "#C93A28"], camp: "wu" },
} as const;

export type Side = keyof typeof sides;

/** A picture of a general's disc, drawn around its middle. */
const onDisc = (draw: Drawing, bleed: Picture["bleed"] = [0, 0, 0, 0]) => centred(92, 92, draw, { bleed });

/** The ring of a side, with its shadow. */
export const sideRing = (side: Side) =>
  onDisc(
    (pen) => {
      pen.ellipse(0, 36, 45, 14, "#000000", { opacity: 0.3 });
      pen.circle(0, 0, 45, outline);
      pen.circle(0, 0, 42.5, down(...sides[side].tones));
      pen.stroke("M-30,-26 A40,40 0 0 1 30,-26", "#FFFFFF", 1.6, 0.55);
      pen.circle(0, 0, 37, outline);
    },
    [0, 0, 0, 6],
  );

/** The grades that the four frames of generals stand for. */
const SKINS = [4, 3, 5, 8];

/** What a quality or a skin adds: a plate behind the head, or ("top") two jewels on the ring. */
export function frame(name: string): Picture {
  const number = Number(/\d+$/.exec(name)?.[0]);
  const grade = name.startsWith("frame_head")
    ? number
    : name.startsWith("frame_general")
      ? SKINS[number - 1]
      : 4;
  const { plate, text } = qualities[grade] ?? qualities[4];
  if (!name.includes("top")) return onDisc((pen) => pen.circle(0, 0, 35, radial(0.5, 0.3, 0.8, ...plate)));
  const jewel = (pen: Pen) => {
    pen.ink("M40,-4L48,8L40,20L33,8Z", down("#FFF0B4", "#C8902E"), 2.4);
    pen.circle(40.4, 8, 2.8, text);
  };
  return onDisc((pen) => pen.mirrored(0, () => jewel(pen)), [5, 0, 5, 0]);
}

/** A bust that the disc cuts off below, while plumes and hats rise over it. */
export const generalHead = (name: string) =>
  onDisc(
    (pen) =>
      pen.within("M-70,-90H70V4H35A35,35 0 0 1 -35,4H-70Z", () =>
        pen.put(-47, -56, 0.47, () => drawBust(pen, personOf(name))),
      ),
    [20, 28, 20, 0],
  );

/** A trooper with scarf and plume in the colour of his side. */
export const trooper = (name: string, side: Side) =>
  picture(46, 50, (pen) => drawSmall(pen, name, side), { bleed: [8, 18, 9, 4] });

function drawSmall(pen: Pen, name: string, side: Side) {
  // A war elephant is larger than a man.
  const [x, y, scale] = name.includes("103") ? [-6, -8, 0.58] : [0, -1, 0.46];
  pen.put(x, y, scale, () => drawTrooper(pen, name, sides[side].camp));
}
