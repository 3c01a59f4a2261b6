/** The war drum of the home screen, 300 × 330; the middle of its skin is at 0, 0. */
import { colours, down, type Pen, radial } from "../pen";

const gold = down("#FFF0B4", "#DFA545", "#8E5719");
const wood = down("#B5673A", "#6E2F1C", "#3E1710");

export function drawDrumStand(pen: Pen): void {
  pen.ellipse(0, 158, 170, 24, "#000000", { opacity: 0.4 });
  pen.mirrored(0, () => {
    pen.path("M92,-10 C140,-22 158,6 146,40 L128,150 H160 L170,166 H92 L100,150 L104,60Z", wood, {
      width: 5,
    });
    pen.line("M120,10 C134,10 136,26 126,34", { stroke: colours.gold4, width: 4 });
    pen.line("M96,160 H166", { stroke: colours.gold4, width: 4, opacity: 0.8 });
  });
  // Drawn after the legs, so that its ends at x = ±108 cover their inner edges.
  pen.path("M-108,118 H108 L100,142 H-100Z", wood, { width: 5 });
  pen.line("M-96,126 H96", { stroke: colours.gold4, width: 3.5 });
}

export function drawDrumBarrel(pen: Pen): void {
  // Each dark disc is 4 larger in radius than the red one on it, which leaves an even outline. The
  // back pair lies 6 lower than the front pair: both begin at y = -122, but they end at 134 and
  // 122, so the barrel's side shows only below.
  pen.circle(0, 6, 128, colours.line);
  pen.circle(0, 6, 124, down("#E2553B", "#A32A1D", "#5A120E"));
  pen.circle(0, 0, 122, colours.line);
  pen.circle(0, 0, 118, down("#F08063", "#B9321F", "#7A1A12"));
  for (let nail = 0; nail < 24; nail++) {
    // Steps of 15 degrees; at radius 108 a nail covers 101.6 to 114.4, between the skin's edge at
    // 98 and the rim at 118.
    const angle = (nail * Math.PI) / 12;
    pen.circle(Math.cos(angle) * 108, Math.sin(angle) * 108, 6.4, gold, { width: 2 });
  }
}

export function drawDrumSkin(pen: Pen): void {
  const print = "#B5552F";
  pen.circle(0, 0, 98, colours.line);
  pen.circle(0, 0, 94.5, radial(0.42, 0.34, 0.75, "#FFF8E2", "#F3DDAC", "#C79B5C"));
  pen.circle(0, 0, 80, undefined, { stroke: print, opacity: 0.55 });
  pen.circle(0, 0, 73, undefined, { stroke: print, opacity: 0.35, width: 1.6 });
  for (let turn = 0; turn < 360; turn += 45) {
    pen.group({ rotate: turn }, () =>
      pen.line("M-12,-56 C-12,-67 2,-69 3,-60 C3,-55 -4,-55 -4,-60 M12,-56 C12,-64 5,-65 4,-62", {
        stroke: print,
        opacity: 0.55,
        width: 2.6,
      }),
    );
  }
  pen.text("戰", 0, 1, { size: 78, serif: true, fill: down("#C9432D", "#8E2015"), align: "center" });
}

/**
 * The parts share one origin and overlap, so they go from back to front: the barrel hides the
 * legs' inner sides, the skin the barrel's middle.
 */
export function drawDrum(pen: Pen): void {
  drawDrumStand(pen);
  drawDrumBarrel(pen);
  drawDrumSkin(pen);
}
