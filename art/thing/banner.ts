/** Banners over offers and activities: dawn behind ink mountains, and what the offer is about. */
import { type Picture, picture } from "../Picture";
import { bitten, colours, down, glow, type Pen, pick, random } from "../pen";
import { strike } from "./strike";
import type { Thing } from "./words";

const [WIDTH, HEIGHT] = [680, 200];

const skies: [top: string, middle: string, foot: string][] = [
  ["#142B35", "#4F8188", "#F0D9A8"],
  ["#3A1517", "#A63425", "#F3C27A"],
  ["#1B2C4A", "#5B7FB0", "#E9DDBE"],
  ["#33214C", "#7A5BA0", "#F0CFA8"],
];

const things: Thing[] = [
  ["gold", "yuanbao"],
  ["wood", "open-treasure-chest"],
  ["red", "swap-bag"],
  ["gold", "pouch-with-beads"],
  ["gold", "coins"],
];

function ridge(pen: Pen, next: () => number, height: number, colour: string): void {
  let path = `M0,${HEIGHT} V${HEIGHT - height * 0.5}`;
  // Six humps, from x = 0 to 567, end at 680.4, just past the right edge, and each takes one
  // number from next. For height 130 the valleys lie at y 141.5 and the control points between
  // 128.5 and 70; the curve climbs only three quarters of the way to them.
  for (let x = 0; x < WIDTH; x += 113.4) {
    const top = HEIGHT - height * (0.55 + 0.45 * next());
    path += ` C${x + 30},${top} ${x + 66},${top} ${x + 113.4},${HEIGHT - height * 0.45}`;
  }
  pen.path(`${path} V${HEIGHT}Z`, down(colour, [colour, 1, 0.25]));
}

export function banner(name: string): Picture {
  const next = random(name);
  const sky = pick(skies, name);
  // The prefix gives the thing a key of its own, so that its choice is not bound to the sky's.
  const [material, shape] = pick(things, `thing ${name}`);
  const draw = (pen: Pen) => {
    const edge = bitten(0, 0, WIDTH, HEIGHT, 14);
    pen.group({ clip: edge }, () => {
      pen.rectangle(0, 0, WIDTH, HEIGHT, down(...sky));
      pen.circle(150, 92, 120, glow(["#FFE6B8", 0, 0.8], ["#FFE2B0", 1, 0]));
      pen.circle(150, 92, 36, down("#FFB98C", "#E4603F"));
      // The ridges go from far and high to near and low, each covering the foot of the one before.
      // They share one random sequence, so swapping them changes every outline.
      ridge(pen, next, 130, "#4F8188");
      ridge(pen, next, 90, "#2F5E69");
      ridge(pen, next, 54, "#1F4650");
      pen.circle(WIDTH - 130, 104, 130, glow(["#FFD98A", 0, 0.75], ["#FFB45A", 1, 0]));
      strike(pen, shape!, WIDTH - 130, 104, 128, material, { outline: 4 });
    });
    // Drawn outside the clipped group, which would cut off the outer half of this stroke.
    pen.line(edge, { stroke: colours.line, width: 5 });
    pen.line(bitten(3, 3, WIDTH - 6, HEIGHT - 6, 12), { stroke: colours.gold4, width: 2 });
  };
  return picture(WIDTH, HEIGHT, draw, { bleed: [3, 3, 3, 3] });
}
