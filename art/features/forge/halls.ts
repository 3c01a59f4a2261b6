/** The smithy with its drum, and the armoury in which the magicals are shown. */
import { type Picture, painting, picture } from "../../Picture";
import { across, bitten, box, colours, disc, down, type Pen, times } from "../../pen";
import { drawFigure } from "../../people/figure";
import { SMITH, striking } from "../../people/smith";
import { drawDrum } from "../../scene/drum";
import {
  drawAnvil,
  drawFlame,
  drawGlints,
  drawGlow,
  drawLantern,
  drawMotes,
  drawRays,
  lacquer,
  tone,
} from "../../scene/shapes";
import { showpiece } from "./showpiece";

/**
 * Draws the rooms of the forge from shared props, each drawn around its own 0, 0 and then placed
 * and scaled by the scene that uses it. The pictures do not share one origin: smithy counts y down
 * from its top, while anvil and armoury have 0 at the lower edge and use negative numbers above
 * it. Later calls paint over earlier ones, so the order of calls is the order of depth.
 */
const FIRE = "#FFA23A";

/** A brick furnace with fire in its mouth, on 0, 0. */
function drawFurnace(pen: Pen): void {
  pen.ink("M-74,0L-58,-120L-30,-150V-240H30V-150L58,-120L74,0Z", down("#8A6A54", "#4A3024"), 4);
  // The joints shorten as the wall narrows: they lie at y -30, -58, -86 and -114, with half widths
  // of 68, 65, 62 and 59.
  for (const line of times(4))
    pen.stroke(`M${-68 + line * 3},${-30 - line * 28}H${68 - line * 3}`, "#2E1C14", 2, 0.5);
  // Must follow the joints, since the lower three would otherwise run across the opening; its arch
  // peaks at y -94, below the fourth joint at -114.
  pen.ink("M-40,0V-50A40,44 0 0 1 40,-50V0Z", down("#7A1A0C", "#FF8A2A"), 4);
  drawGlow(pen, 0, -36, 130, FIRE, 0.6);
  pen.put(0, -2, 1.05, drawFlame);
}

/** A rack of pole arms, on 0, 0. */
function drawRack(pen: Pen): void {
  for (const x of [-44, 0, 44]) {
    pen.cord(`M${x},0V-190`, "#8A5A28", 6, 5);
    pen.ink(`M${x},-250l13,40l-13,22l-13,-22Z`, tone("steel"), 3);
    pen.ink(`M${x - 5},-188h10l8,26h-26Z`, tone("red"), 2.5);
  }
  for (const y of [-130, -40]) pen.ink(box(-70, y, 140, 14), tone("darkWood"));
}

/** A stone base with a cradle of red lacquer, which carries a magical 134 wide on 0, 0; its kind is written on the plaque. */
function drawCradle(pen: Pen): void {
  const stone = across("#5F6A66", ["#D9D6C2", 0.34], ["#A8A896", 0.66], "#4A5654");
  pen.ellipse(0, 156, 124, 15, "#000000", { opacity: 0.4 });
  pen.ink(bitten(-108, 132, 216, 24, 7), stone, 4);
  pen.ink("M-88,132 Q-70,112 -72,84 H72 Q70,112 88,132Z", stone, 4);
  pen.mirrored(0, () => pen.ink("M60,132 q4,-18 16,-19 q10,1 14,19Z", down("#E8E4D0", "#8D8F7E"), 2.5));
  pen.ink(bitten(-98, 58, 196, 26, 7), stone, 4);
  pen.stroke("M-88,65H88", "#FFFFFF", 2.5, 0.5);
  pen.ink(bitten(-56, 80, 112, 44, 8), down("#3A1512", "#1C0B0A"), 3.5);
  pen.line(bitten(-51, 85, 102, 34, 6), { stroke: colours.gold4, width: 2 });
  pen.ink("M-38,58 C-30,44 -34,30 -54,18 H54 C34,30 30,44 38,58Z", down("#B9321F", "#5A120E"), 4);
  // The bed is level at y 2 from -74 to 74, so a piece 134 wide, 67 to each side, leaves 7 free
  // before the raised ends.
  pen.ink(
    "M-74,2 H74 C82,0 84,-12 80,-28 C92,-32 102,-22 100,-6 C98,14 84,24 66,24 H-66 C-84,24 -98,14 -100,-6 C-102,-22 -92,-32 -80,-28 C-84,-12 -82,0 -74,2Z",
    down("#E4654A", ["#B9321F", 0.5], "#741C13"),
    4,
  );
  pen.stroke("M-70,9 H70", "#FFC7AE", 2.5, 0.55);
  pen.mirrored(0, () => pen.ink(disc(88, -32, 9), tone("gold"), 3));
  pen.ink("M0,8 l11,8 -11,8 -11,-8Z", tone("gold"), 2.5);
}

export const halls: Record<string, Picture> = {
  smithy: picture(678, 240, (pen) => {
    pen.rectangle(0, 0, 678, 240, down("#1E1618", ["#4A2418", 0.6], "#8E4420"));
    drawRays(pen, 339, 140, 360, "#FFC870", 0.5, 24);
    pen.rectangle(0, 214, 678, 26, down("#3A241A", "#1C120C"));
    pen.put(150, 224, 0.85, drawFurnace);
    pen.put(606, 224, 0.72, drawRack);
    pen.put(486, 226, 0.62, drawAnvil);
    pen.put(339, 128, 0.62, drawDrum);
    drawGlints(pen, 3, 30, [40, 20, 600, 170], "#FFC870");
  }),
  anvil: showpiece((pen) => {
    pen.rectangle(0, -860, 750, 860, down("#160E12", ["#3A1A16", 0.6], "#8E4420"));
    for (const y of [-600, -720]) pen.ink(box(-4, y, 758, 30), down("#4A2A1C", "#24140E"));
    for (const x of [250, 500]) pen.put(x, -570, 0.7, () => drawLantern(pen, 60));
    pen.group({ x: 226, y: -110, scale: 1.1, opacity: 0.35 }, () => drawRack(pen));
    // This flue continues the furnace drawn below: 30 * 1.4 = 42 to each side of 646 gives the
    // same 604 to 688, and the furnace's top at y -376 overlaps the flue's end at -340. Move or
    // scale them together.
    pen.path(box(604, -860, 84, 520), across("#3A261C", "#6A4E3E", "#3A261C"), { width: 4 });
    pen.rectangle(0, -54, 750, 54, down("#5A3422", "#1E120C"));
    pen.put(646, -40, 1.4, drawFurnace);
    pen.put(60, -570, 0.8, () => drawLantern(pen, 220));
    drawGlow(pen, 375, -150, 340, FIRE, 0.45);
    drawMotes(pen, 3, 70, [180, -460, 560, 400], "#FFB85A");
    pen.put(104, 14, 0.76, () => drawFigure(pen, SMITH, striking));
    // Stretched more in width than in height and drawn after the smith, so that it lies in front
    // of him.
    pen.group({ x: 358, y: 76, scale: [2, 1.36] }, () => drawAnvil(pen));
  }),
  armoury: painting(750, 820, -820, (pen) => {
    pen.rectangle(0, -820, 750, 820, down(colours.ink9, ["#2A1614", 0.45], "#5A2A18"));
    drawRays(pen, 375, -330, 520, "#FFB648", 0.3, 28);
    pen.ink(disc(375, -330, 170), down("#3A1E1A", "#7A3418"), 5);
    pen.cord(disc(375, -330, 170), tone("gold"), 9, 6);
    drawGlow(pen, 375, -310, 230, FIRE, 0.5);
    pen.rectangle(0, -130, 750, 130, down("#4A3024", "#1C120C"));
    pen.stroke("M0,-130H750", colours.line, 4);
    // Laid out for the left half and repeated about the middle: the rack at 130 appears again at
    // 750 - 130 = 620.
    pen.mirrored(375, () => {
      pen.group({ x: 130, y: -130, scale: 1.25, opacity: 0.55 }, () => drawRack(pen));
      pen.ink(box(-4, -824, 44, 700), lacquer);
      pen.ink(box(-4, -146, 52, 26), tone("gold"));
      pen.put(214, -820, 1, () => drawLantern(pen, 320));
    });
    pen.put(375, -222, 1, drawCradle);
    // The outer two stand 40 lower than the middle one and so seem nearer; their shadows end at
    // -182 + 171 = -11, still on the floor.
    for (const x of [145, 605]) pen.put(x, -182, 1, drawCradle);
    drawGlints(pen, 6, 30, [60, -520, 630, 340], "#FFC870");
  }),
};
