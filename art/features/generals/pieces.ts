/** What stands and hangs around a general: pedestal, banner, name plate, the medals of his skills. */
import { centred, picture, placed } from "../../Picture";
import { colours, down, qualities, radial } from "../../pen";
import { drawBust } from "../../people/bust";
import { camps } from "../../people/Person";
import { personOf } from "../../people/personOf";
import { drawGlow, drawPedestal, tone } from "../../scene/shapes";

const CAMPS = [
  ["魏", camps.wei],
  ["蜀", camps.shu],
  ["吴", camps.wu],
  ["群", camps.qun],
] as const;

/** The middle of the picture is where the general stands. */
export const pedestal = (quality: number) => centred(550, 230, (pen) => drawPedestal(pen, quality));

/** A camp's hanging banner with its seal. */
export function banner(home: number) {
  const [sign, cloth] = CAMPS[home - 1] ?? CAMPS[0];
  return placed(112, 208, 56, 6, (pen) => {
    pen.wash("M-46,5 H46 V175 L0,199 L-46,175Z", "#000000", 0.3);
    pen.ink("M-46,0 H46 V170 L0,194 L-46,170Z", down(...cloth), 4);
    pen.stroke("M-39,8 V166 L0,186 L39,166 V8", colours.gold4, 2);
    pen.cord("M-50,1 H50", colours.gold4, 5);
    pen.circle(0, 50, 33, down(colours.gold2, colours.bronze5), { width: 3 });
    pen.circle(0, 50, 29, down(...cloth));
    pen.text(sign, 0, 49, { size: 38, serif: true, fill: "#FFF3D2", align: "center" });
  });
}

/** A name's plate in the colour of a quality. */
export function namePlate(quality: number) {
  const outline = (inset: number) => {
    const [tip, side, top] = [150 - inset * 1.4, 124 - inset * 0.4, 31 - inset];
    return `M${-tip},0 L${-side},${-top} H${side} L${tip},0 L${side},${top} H${-side}Z`;
  };
  return centred(308, 68, (pen) => {
    pen.ink(outline(0), tone("gold"), 4);
    pen.ink(outline(6), down(...qualities[quality].plate), 2);
  });
}

/** The round medal of a skill: cinnabar for the one that is cast, ink for the buffs. */
export const medal = (isCast: boolean) =>
  picture(
    96,
    96,
    (pen) => {
      if (isCast) drawGlow(pen, 48, 48, 70, "#FF8A5A", 0.6);
      pen.circle(48, 48, 46, down(colours.gold2, colours.bronze5, "#6B4220"), { width: 3 });
      pen.circle(
        48,
        48,
        39,
        radial(0.5, 0.3, 0.8, ...(isCast ? qualities[8].plate : ["#4E7A83", "#13262D"])),
        { width: 2 },
      );
    },
    { bleed: [22, 22, 22, 22] },
  );

/** A petal; tinted and scaled it is also snow, a spark or sand on the wind. */
export const petal = picture(22, 14, (pen) =>
  pen.path("M1,7 C6,-1 16,0 21,7 C15,13 6,14 1,7Z", down("#FFFFFF", "#E4E4E4")),
);

/** A head as it looks out of a round frame. */
export const roundHead = (name: string) =>
  picture(96, 96, (pen) =>
    pen.within("M4,0H92V48A44,44 0 0 1 4,48Z", () =>
      pen.put(-2, 0, 0.5, () => drawBust(pen, personOf(name))),
    ),
  );
