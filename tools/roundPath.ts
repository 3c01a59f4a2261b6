/** What the numbers of each command of an SVG path are: along x, along y, or neither (of an arc). */
const NUMBERS: Record<string, string> = {
  m: "xy",
  l: "xy",
  t: "xy",
  h: "x",
  v: "y",
  c: "xyxyxy",
  s: "xyxy",
  q: "xyxy",
  a: ".....xy",
  z: "",
};

/**
 * An SVG path in whole numbers, which is a third of the bytes: nobody sees less than one unit of 512. Points are
 * rounded where they lie, so that errors do not add up along the line.
 */
export function roundPath(path: string): string {
  let at: Record<string, number> = { x: 0, y: 0 };
  let start = at;
  let written = "";
  for (const [, letter, rest] of path.matchAll(/([a-df-z])([^a-df-z]*)/gi)) {
    const command = letter.toLowerCase();
    const numbers = (rest.match(/-?(?:\d+\.?\d*|\.\d+)(?:e-?\d+)?/g) ?? []).map(Number);
    const axes = NUMBERS[command];
    const steps = numbers.map((number, i) => {
      const axis = axes[i % axes.length];
      if (axis === ".") return Math.round(number);
      const to = letter === command ? at[axis] + number : number;
      const step = Math.round(to) - Math.round(at[axis]);
      // Only the last point of a piece moves the pen.
      if (i % axes.length >= axes.length - 2) at = { ...at, [axis]: to };
      if (command === "m" && i === 1) start = at;
      return step;
    });
    if (command === "z") at = start;
    written += command + steps.join(" ").replaceAll(" -", "-");
  }
  return written;
}
