/** An offer as it is painted: a ground, a hero at its right and a headline at its left. */
import { picture } from "../../Picture";
import { across, bitten, box, down, type Pen } from "../../pen";
import { drawGlow, drawHeadline, drawRays, tone } from "../../scene/shapes";
import type { Ground } from "./grounds";

export interface Offer {
  /** Left out where the screen writes its own. */
  name?: string;
  ground: Ground;
  /** Stands on 0, 0 and is 300 high and 340 wide. */
  hero(pen: Pen): void;
  /** 320 if left out. */
  height?: number;
  /** Words below the headline. */
  line?: string;
}

const WIDTH = 750;

function drawScene(pen: Pen, { ground, hero }: Offer, height: number, scale: number, x = 560): void {
  pen.group({ y: height }, () => {
    ground(pen, height);
    drawRays(pen, x, -150 * scale, 300 * scale, "#FFE9A8", 0.5, 22);
    drawGlow(pen, x, -150 * scale, 200 * scale, "#FFF0B4", 0.55);
    pen.path(box(0, -height, 440, height), across(["#0C1418", 0, 0.5], ["#0C1418", 1, 0]));
    pen.put(x, -8, scale, hero);
  });
}

/** The head of an offer's screen. */
export function headOf(offer: Offer) {
  const { name, line, height = 320 } = offer;
  return picture(WIDTH, height, (pen) => {
    drawScene(pen, offer, height, Math.min(1.25, height / 320));
    if (name) drawHeadline(pen, name, 206, height * 0.33, 76);
    if (line) pen.text(line, 206, height * 0.33 + 96, { size: 26, weight: 700, align: "center", outline: 6 });
  });
}

/** Its door in the hub. */
export const doorOf = (offer: Offer, name: string, motto: string) =>
  picture(348, 172, (pen) => {
    pen.wash(bitten(2, 6, 344, 166, 12), "#000000", 0.3);
    pen.ink(bitten(2, 2, 344, 165, 12), tone("bronze"), 3);
    pen.within(bitten(7, 7, 334, 155, 11), () => {
      pen.put(-32, 2, 0.51, () => drawScene(pen, offer, 320, 0.96, 590));
      pen.path(box(0, 0, 220, 172), across(["#0C1418", 0, 0.6], ["#0C1418", 1, 0]));
    });
    pen.ink(bitten(7, 7, 334, 155, 11), undefined, 2);
    pen.text(name, 24, 64, {
      size: 38,
      serif: true,
      fill: down("#FFF6D2", "#F6CF7C", "#D9963C"),
      outline: 7,
    });
    pen.text(motto, 24, 114, { size: 22, weight: 700, outline: 5 });
  });
