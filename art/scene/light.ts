/** Light and shade: glows, rays, glints, motes and flames. */
import { down, glow, type Pen, random, times } from "../pen";

/** A soft light that fades outwards; an ellipse if `ry` is given. */
export function drawGlow(
  pen: Pen,
  x: number,
  y: number,
  r: number,
  colour: string,
  opacity = 0.7,
  ry = r,
): void {
  pen.ellipse(x, y, r, ry, glow([colour, 0, opacity], [colour, 0.45, opacity * 0.4], [colour, 1, 0]));
}

/** A wheel of broad and narrow rays that fade outwards. */
export function drawRays(
  pen: Pen,
  x: number,
  y: number,
  r: number,
  colour = "#FFD98A",
  opacity = 0.5,
  count = 16,
): void {
  const point = (angle: number) =>
    `${(x + Math.cos(angle) * r).toFixed(1)},${(y + Math.sin(angle) * r).toFixed(1)}`;
  const rays = times(count).map((index) => {
    const [angle, half] = [(index * 2 * Math.PI) / count, (Math.PI / count) * (index % 2 ? 0.28 : 0.5)];
    return `M${x},${y}L${point(angle - half)}L${point(angle + half)}Z`;
  });
  pen.path(rays.join(""), glow([colour, 0, opacity], [colour, 0.5, opacity * 0.6], [colour, 1, 0]));
}

/** The shadow on the ground below what stands at 0, 0. */
export function drawShade(pen: Pen, rx: number, ry = rx * 0.2, opacity = 0.3): void {
  pen.ellipse(0, 0, rx, ry, "#10180F", { opacity });
}

/** A glint with four points. */
export function drawGlint(pen: Pen, x: number, y: number, r: number, colour = "#FFFBE0"): void {
  const middle = `Q${x},${y} `;
  pen.path(
    `M${x},${y - r}${middle}${x + r},${y}${middle}${x},${y + r}${middle}${x - r},${y}${middle}${x},${y - r}Z`,
    colour,
  );
}

type Area = [x: number, y: number, width: number, height: number];

/** Stars, sparks, snow or petals strewn over an area; the same for the same seed. */
export function drawMotes(
  pen: Pen,
  seed: number,
  count: number,
  [x, y, width, height]: Area,
  colour: string,
  size = 2.4,
): void {
  const chance = random(`motes${seed}`);
  for (const _ of times(count)) {
    pen.circle(x + chance() * width, y + chance() * height, size * (0.45 + chance() * 0.7), colour, {
      opacity: 0.4 + chance() * 0.6,
    });
  }
}

/** Motes, among which some glint. */
export function drawGlints(pen: Pen, seed: number, count: number, area: Area, colour = "#FFE7A6"): void {
  const [x, y, width, height] = area;
  const chance = random(`glints${seed}`);
  drawMotes(pen, seed, Math.round((count * 2) / 3), area, colour, 3);
  for (const _ of times(Math.ceil(count / 3)))
    drawGlint(pen, x + chance() * width, y + chance() * height, 6 + chance() * 8, colour);
}

/** A flame 70 high, without a line. */
export function drawFlame(pen: Pen): void {
  pen.path(
    "M0,0 C-30,0 -30,-28 -18,-44 C-16,-34 -11,-32 -9,-34 C-14,-50 -4,-64 6,-72 C4,-56 16,-50 16,-38 C20,-40 22,-44 22,-48 C34,-26 28,0 0,0Z",
    down("#FF5A2A", "#FFA23A"),
  );
  pen.path(
    "M0,0 C-16,0 -15,-16 -8,-24 C-5,-19 -2,-20 -2,-22 C-3,-30 1,-36 5,-40 C6,-28 16,-22 14,-11 C13,-4 8,0 0,0Z",
    down("#FFD35A", "#FFF6C8"),
  );
}
