/** Red packets, stamps and the other small things of the legion's screens. */
import { picture } from "../../Picture";
import { bitten, colours, disc, down, glow, type Pen, rounded } from "../../pen";
import { drawCloud, drawGlow, drawHoard, drawStandard, type Tone, tone } from "../../scene/shapes";
import { strike } from "../../thing/strike";

/**
 * Shared by the closed envelope and the pocket of the opened one, so that both look like the same
 * packet.
 */
const SILK = down("#E8452C", "#9C1812");

/** Clouds along the foot of an envelope, inside its gold hairline. */
function drawTrim(pen: Pen, outline: string, foot: number) {
  pen.within(outline, () => {
    pen.mirrored(238, () => pen.put(70, foot, 0.9, () => drawCloud(pen, 0.18)));
    pen.stroke(outline, colours.gold4, 22, 0.9);
    pen.stroke(outline, "#B9231A", 16);
  });
  // Drawn outside the clip, so the border keeps its full width of 6.
  pen.line(outline, { width: 6 });
}

const closed = picture(476, 644, (pen) => {
  const outline = rounded(6, 6, 464, 632, 34);
  // The flap spans the full 476 while the envelope spans 6 to 470, so the clip removes its stroked
  // sides and only the curved edge shows. The curve's lowest point is 340, halfway between 270 and
  // the control point at 410.
  const flap = "M0,0H476V270Q238,410 0,270Z";
  pen.path(outline, SILK);
  pen.within(outline, () => {
    // The same shape 10 lower, painted first, shows below the flap as its shadow.
    pen.put(0, 10, 1, () => pen.wash(flap, "#4A0A06", 0.35));
    pen.path(flap, down("#FF7A52", "#D9341F"), { stroke: colours.gold4, width: 5 });
  });
  drawTrim(pen, outline, 630);
});

/**
 * Painted from back to front: envelope, paper, hoards, pocket. The pocket's edge passes x 84 at
 * about 473, so it covers the feet of the hoards at 490 and the end of the paper at 590.
 */
const opened = picture(476, 760, (pen) => {
  const pocket = "M6,440Q238,560 470,440V720Q470,754 436,754H40Q6,754 6,720Z";
  pen.ink("M6,600V190L238,8L470,190V600Z", down("#C92E1C", "#6A0F0A"), 6);
  pen.ink(bitten(40, 110, 396, 480, 16), down("#FFFAEA", "#E4CFA2"), 4);
  pen.stroke(bitten(52, 122, 372, 460, 12), "#C2A068", 2);
  pen.mirrored(238, () => pen.put(84, 490, 1, () => drawHoard(pen, 2, 56)));
  pen.path(pocket, SILK);
  drawTrim(pen, pocket, 746);
});

const seal = picture(168, 168, (pen) => {
  pen.ink(disc(84, 84, 78), tone("gold"), 5);
  pen.stroke(disc(84, 84, 64), "#96601E", 3);
  pen.text("開", 84, 82, { size: 82, serif: true, fill: "#8E2015", align: "center" });
});

export const packets = { packet: closed, packet_open: opened, packet_seal: seal };

/** A word stamped askew. */
const stamp = (words: string, colour: string) =>
  picture(148, 78, (pen) =>
    pen.group({ x: 74, y: 39, rotate: -8 }, () => {
      // The box is centred on the group's origin, so it tilts about the middle of the picture.
      pen.stroke(bitten(-64, -26, 128, 52, 7), colour, 4);
      pen.text(words, 0, 0, { size: 32, serif: true, fill: colour, align: "center" });
    }),
  );

/**
 * The standard's origin at 130 lies 30 below the picture, which cuts off the lower end and leaves
 * the room to the cloth.
 */
const flag = (cloth: Tone, sign: string) =>
  picture(64, 100, (pen) => pen.put(32, 130, 0.76, () => drawStandard(pen, cloth, sign)));

export const signs = {
  img_jtz_font03: stamp("交战中", "#2C5FA8"),
  img_jtz_font04: stamp("已挑战", "#2E7D3A"),
  img_jtz_font05: stamp("已击破", "#AD3825"),
  img_jtz_flag02: flag("red", "胜"),
  img_jtz_flag03: flag("tile", "负"),
  swords: picture(130, 130, (pen) => strike(pen, "crossed-swords", 65, 65, 112, "gold", { outline: 4 })),
  horn: picture(48, 48, (pen) => strike(pen, "megaphone", 24, 24, 40, "red")),
  spark: picture(16, 16, (pen) => pen.circle(8, 8, 8, glow("#FFF3C0", ["#FFB45A", 0.4], ["#FF7A2A", 1, 0]))),
  swap: picture(48, 48, (pen) => {
    // One arrowhead points left at 14, and its mirror image points right at 34.
    pen.ink(disc(24, 24, 21), tone("jade"), 3);
    pen.mirrored(24, () => pen.stroke("M22,17L14,24L22,31", "#F4FFF8", 4));
  }),
};

/** The sign of the brawl's first, second or third boost. */
export const boost = (level: number) =>
  picture(150, 150, (pen) => {
    // Opacity grows with the level: 0.3, 0.6, 0.9.
    drawGlow(pen, 75, 75, 75, "#FFD98A", 0.3 * level);
    pen.ink(disc(75, 75, 60), tone("bronze"), 4);
    // Levels count from 1. Any other digit finds no entry, so level 0 gives a red disc with a drum
    // and no glow.
    pen.ink(disc(75, 75, 52), tone((["blue", "purple", "red"] as const)[level - 1] ?? "red"), 3);
    strike(pen, (["round-shield", "drum", "tiger-head"] as const)[level - 1] ?? "drum", 75, 75, 72, "gold");
  });
