/** Outlines that the game uses everywhere, as path texts, and the bounds of any path text. */

export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

const corners = (x: number, y: number, width: number, height: number, r: number, sweep: 0 | 1) => {
  const [right, bottom, arc] = [x + width, y + height, `A${r},${r} 0 0 ${sweep} `];
  return (
    `M${x + r},${y}H${right - r}${arc}${right},${y + r}V${bottom - r}${arc}${right - r},${bottom}` +
    `H${x + r}${arc}${x},${bottom - r}V${y + r}${arc}${x + r},${y}Z`
  );
};

/** The house shape: a rectangle whose corners are bitten in by a quarter circle. */
export const bitten = (x: number, y: number, width: number, height: number, r = 12) =>
  corners(x, y, width, height, r, 0);

/** Only item cells, capsules and discs are round. */
export const rounded = (x: number, y: number, width: number, height: number, r = 12) =>
  corners(x, y, width, height, Math.min(r, width / 2, height / 2), 1);

/** A rectangle. */
export const box = (x: number, y: number, width: number, height: number) =>
  `M${x},${y}h${width}v${height}h${-width}Z`;

/** A circle or an ellipse around x, y. */
export const disc = (x: number, y: number, r: number, ry = r) =>
  `M${x - r},${y}a${r},${ry} 0 1 0 ${2 * r},0a${r},${ry} 0 1 0 ${-2 * r},0Z`;

/** 0, 1, 2 …: `for (const step of times(5))`. */
export const times = (count: number) => Array.from({ length: count }, (_, index) => index);

/** A star with five points, the first one upwards. */
export function star(x: number, y: number, r: number): string {
  const points = Array.from({ length: 10 }, (_, i) => {
    const [angle, far] = [-Math.PI / 2 + (i * Math.PI) / 5, i % 2 ? r * 0.48 : r];
    return `${x + Math.cos(angle) * far},${y + Math.sin(angle) * far}`;
  });
  return `M${points.join("L")}Z`;
}

const NUMBER = /[-+]?(?:\d*\.\d+|\d+\.?)(?:e[-+]?\d+)?/gi;
/** How many numbers a command takes. */
const TAKES: Record<string, number> = { M: 2, L: 2, T: 2, H: 1, V: 1, Q: 4, S: 4, C: 6, A: 7 };

/** The box around a path; curves are followed closely enough for a gradient. */
export function bounds(path: string): Box {
  let [left, top, right, bottom] = [Infinity, Infinity, -Infinity, -Infinity];
  let [x, y, startX, startY] = [0, 0, 0, 0];
  const reach = (px: number, py: number) => {
    left = Math.min(left, px);
    right = Math.max(right, px);
    top = Math.min(top, py);
    bottom = Math.max(bottom, py);
  };
  for (const [, letter, rest] of path.matchAll(/([a-z])([^a-df-z]*)/gi)) {
    const command = letter!.toUpperCase();
    if (command === "Z") [x, y] = [startX, startY];
    const numbers = command === "A" ? arcNumbers(rest!) : (rest!.match(NUMBER)?.map(Number) ?? []);
    const takes = TAKES[command];
    if (!takes) continue;
    for (let i = 0; i + takes <= numbers.length; i += takes) {
      const [ox, oy] = letter === command ? [0, 0] : [x, y];
      const [fromX, fromY] = [x, y];
      const values = numbers.slice(i, i + takes);
      if (command === "H") x = ox + values[0]!;
      else if (command === "V") y = oy + values[0]!;
      else [x, y] = [ox + values[takes - 2]!, oy + values[takes - 1]!];
      if (command === "M" && i === 0) [startX, startY] = [x, y];
      reach(x, y);
      if (command === "A") arcPoints(fromX, fromY, x, y, values, reach);
      else if (takes >= 4) {
        const points = [fromX, fromY, ...values.map((value, k) => value + (k % 2 ? oy : ox))];
        curvePoints(points, reach);
      }
    }
  }
  return left > right
    ? { x: 0, y: 0, width: 0, height: 0 }
    : { x: left, y: top, width: right - left, height: bottom - top };
}

type Reach = (x: number, y: number) => void;

/** The two flags of an arc may stand without a gap: "a4,4 0 108,0". */
function arcNumbers(text: string): number[] {
  const arc =
    /([-+.\de]+?)[\s,]+([-+.\de]+?)[\s,]+([-+.\de]+?)[\s,]+([01])[\s,]*([01])[\s,]*([-+]?(?:\d*\.\d+|\d+))[\s,]*([-+]?(?:\d*\.\d+|\d+))/gi;
  return [...text.matchAll(arc)].flatMap((found) => found.slice(1, 8).map(Number));
}

function curvePoints(p: number[], reach: Reach): void {
  for (let t = 0.125; t < 1; t += 0.125) {
    const s = 1 - t;
    const weights =
      p.length === 8 ? [s * s * s, 3 * s * s * t, 3 * s * t * t, t * t * t] : [s * s, 2 * s * t, t * t];
    let [x, y] = [0, 0];
    weights.forEach((weight, k) => {
      x += weight * p[2 * k]!;
      y += weight * p[2 * k + 1]!;
    });
    reach(x, y);
  }
}

/** Follows an arc from its middle; turned ellipses are rare enough to be taken as upright. */
function arcPoints(x1: number, y1: number, x2: number, y2: number, values: number[], reach: Reach): void {
  const [rx, ry, , large, sweep] = values as [number, number, number, number, number];
  if (!rx || !ry) return;
  const [dx, dy] = [(x1 - x2) / 2 / rx, (y1 - y2) / 2 / ry];
  const half = dx * dx + dy * dy;
  const grown = Math.max(1, Math.sqrt(half));
  const k = Math.sqrt(Math.max(0, 1 / half - 1)) * (large === sweep ? -1 : 1);
  const [cx, cy] = [k * dy, -k * dx];
  const [start, end] = [Math.atan2(dy - cy, dx - cx), Math.atan2(-dy - cy, -dx - cx)];
  let turn = end - start;
  if (sweep && turn < 0) turn += 2 * Math.PI;
  if (!sweep && turn > 0) turn -= 2 * Math.PI;
  for (let t = 1; t < 16; t++) {
    const angle = start + (turn * t) / 16;
    reach(
      (x1 + x2) / 2 + rx * grown * (cx + Math.cos(angle)),
      (y1 + y2) / 2 + ry * grown * (cy + Math.sin(angle)),
    );
  }
}
