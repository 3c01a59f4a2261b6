/** The card of a general: ground, portrait and front lie on one another. */
import { centred, picture } from "../../Picture";
import { bitten, colours, type Drawing, diagonal, down, type Pen, qualities, radial } from "../../pen";
import { drawFigure } from "../../people/figure";
import { personOf } from "../../people/personOf";
import { drawRays, tone } from "../../scene/shapes";

const WIDTH = 160;
const HEIGHT = 226;

const outline = (inset: number) =>
  bitten(inset - WIDTH / 2, inset - HEIGHT / 2, WIDTH - 2 * inset, HEIGHT - 2 * inset, 14 - inset / 2);

/** A picture of a card's size, drawn around its middle. */
const onCard = (draw: Drawing) => centred(WIDTH, HEIGHT, draw, { bleed: [4, 20, 4, 10] });

function drawBoard(pen: Pen, edge: string[], plate: string[]) {
  pen.put(0, 6, 1, () => pen.wash(outline(0), "#000000", 0.4));
  pen.ink(outline(0), diagonal(...edge), 4);
  pen.ink(outline(8), radial(0.5, 0.35, 0.8, ...plate), 2.5);
}

/** Frame and ground by quality. */
export const cardGround = (quality: number) =>
  onCard((pen) => {
    const { edge, plate } = qualities[quality];
    drawBoard(pen, edge, plate);
    pen.within(outline(9), () => {
      drawRays(pen, 0, -24, 170, "#FFFFFF", 0.4);
      pen.circle(0, -24, 56, edge[0], { opacity: 0.4 });
    });
  });

/** The whole figure, cut at the shins. */
export const portrait = (name: string) =>
  onCard((pen) =>
    pen.within(outline(9), () => pen.put(-12, 124, 0.53, () => drawFigure(pen, personOf(name)))),
  );

/** What lies over the portrait: shade below, gold corners from orange on, a jewel from red on. */
export const cardFront = (quality: number) =>
  onCard((pen) => {
    const { plate, jewel } = qualities[quality];
    pen.within(outline(9), () =>
      pen.rectangle(-80, 56, WIDTH, 57, down([plate[1], 0, 0], [plate[1], 1, 0.95])),
    );
    const drawCorners = () =>
      pen.mirrored(0, () =>
        pen.ink("M-82,-84 V-103 A12,12 0 0 0 -70,-115 H-51 L-61,-104 Q-71,-104 -71,-94Z", tone("gold"), 2),
      );
    if (quality >= 5) for (const side of [1, -1]) pen.group({ scale: [1, side] }, drawCorners);
    if (quality < 8) return;
    pen.ink("M-26,-112 L0,-130 L26,-112 L0,-98Z", tone("gold"), 3);
    pen.path("M-11,-113 L0,-121 L11,-113 L0,-106Z", jewel);
  });

/** The paper corner of a card that stands for fragments. */
export const fragmentCorner = picture(60, 60, (pen) => {
  pen.ink("M2,2 H57 L2,57Z", down("#FFF0C8", "#D9A95A"), 2.5);
  pen.text("碎", 8, 19, { size: 22, weight: 800, fill: "#4A2407" });
});

/** A card before it is turned. */
export const cardBack = onCard((pen) => {
  drawBoard(pen, [colours.gold2, colours.bronze7, colours.gold2], ["#3A4878", "#141A2E"]);
  pen.within(outline(9), () => drawRays(pen, 0, 0, 150, colours.gold4, 0.3));
  pen.stroke(outline(16), colours.gold4, 2, 0.7);
  pen.ink("M0,-62 L52,0 L0,62 L-52,0Z", tone("gold"), 3);
  pen.ink("M0,-51 L43,0 L0,51 L-43,0Z", down(colours.cinnabar3, colours.cinnabar7), 2);
  pen.text("将", 0, -1, { size: 44, serif: true, fill: "#FFF3D2", align: "center" });
});
