/** Roofs, gates, flags and tents, seen from some way off: gradients, and lines only on what is near. */
import { colours, down, type Pen } from "../pen";

/** A hall's roof with turned-up eaves, `width` from tip to tip; `y` is its ridge. */
export function drawRoof(
  pen: Pen,
  x: number,
  y: number,
  width: number,
  rises: number,
  [light, dark]: [string, string],
): void {
  const [half, top, foot, edge] = [width / 2, width * 0.27, y + rises, "#16292F"];
  pen.path(
    `M${x - half},${foot - 7} C${x - half * 0.72},${foot - 3} ${x - top - 6},${y + rises * 0.55} ${x - top},${y} H${x + top}
     C${x + top + 6},${y + rises * 0.55} ${x + half * 0.72},${foot - 3} ${x + half},${foot - 7} L${x + half - 6},${foot + 3}
     C${x + half * 0.8},${foot + 5} ${x + half * 0.7},${foot + 6} ${x + half * 0.6},${foot + 6} H${x - half * 0.6}
     C${x - half * 0.7},${foot + 6} ${x - half * 0.8},${foot + 5} ${x - half + 6},${foot + 3}Z`,
    down(light, dark),
  );
  for (let tile = -4; tile <= 4; tile++) {
    const part = tile / 4;
    pen.line(
      `M${x + part * top},${y + 4} Q${x + part * top * 1.15},${y + rises * 0.6} ${x + part * half * 0.78},${foot + 1}`,
      {
        stroke: edge,
        opacity: 0.28,
        width: 2,
      },
    );
  }
  pen.path(`M${x - top - 5},${y - 3}H${x + top + 5}v6H${x - top - 5}Z`, edge);
  pen.mirrored(x, () => pen.path(`M${x - top - 5},${y + 3}c-5,-3 -8,-9 -6,-14 c3,4 8,6 12,6Z`, edge));
  pen.line(
    `M${x - half + 4},${foot - 1} C${x - half * 0.7},${foot + 4} ${x - half * 0.6},${foot + 4} ${x - half * 0.5},${foot + 4}
     H${x + half * 0.5} C${x + half * 0.6},${foot + 4} ${x + half * 0.7},${foot + 4} ${x + half - 4},${foot - 1}`,
    { stroke: edge },
  );
}

/** A storey of red wood with lit paper windows. */
function drawStorey(pen: Pen, x: number, y: number, width: number, height: number, windows: number): void {
  pen.rectangle(x - width / 2, y, width, height, down("#7A2F22", "#5A1F19"));
  const step = (width - 16) / windows;
  const lit = down("#FFD98C", "#E79A4A");
  for (let index = 0; index < windows; index++) {
    const left = x - width / 2 + 8 + index * step + step * 0.15;
    pen.rectangle(left, y + 5, step * 0.7, height - 7, lit);
    pen.line(`M${left + step * 0.35},${y + 5}v${height - 7} M${left},${y + height * 0.5}h${step * 0.7}`, {
      stroke: "#6A2A1E",
      width: 2.4,
    });
  }
}

/** A wall with battlements. */
export function drawWall(
  pen: Pen,
  left: number,
  right: number,
  top: number,
  foot: number,
  light: string,
  dark: string,
): void {
  pen.rectangle(left, top, right - left, foot - top, down(light, dark));
  for (let x = left; x + 13 <= right + 1; x += 23) pen.rectangle(x, top - 11, 13, 12, light);
  pen.rectangle(left, top, right - left, 6, "#3B4A48", 0.45);
}

/** A city gate with 520 of its wall, 265 high; its foot stands at 0, 0. */
export function drawGate(pen: Pen, sign?: string): void {
  drawWall(pen, -260, 260, -74, 0, "#8D8A78", "#465450");
  drawGatehouse(pen, sign);
}

/** The same without its wall, 300 wide. */
export function drawGatehouse(pen: Pen, sign = "虎牢"): void {
  pen.path("M-132,0 L-122,-108 H122 L132,0Z", down("#B5A98A", "#7E7C6A", "#575F58"));
  drawWall(pen, -124, 124, -108, -100, "#B5A98A", "#B5A98A");
  pen.line("M-126,-84 H126 M-127,-60 H127 M-129,-36 H129", { stroke: "#4A524B", opacity: 0.25, width: 2 });
  pen.path("M-34,0 V-42 A34,34 0 0 1 34,-42 V0Z", "#3A2A22");
  pen.path("M-28,0 V-42 A28,28 0 0 1 28,-42 V0Z", down("#F6C67A", "#C9793A"));
  pen.line("M-34,0 V-42 A34,34 0 0 1 34,-42 V0", { stroke: "#D8C79C", width: 5 });
  drawStorey(pen, 0, -158, 208, 42, 8);
  drawRoof(pen, 0, -196, 300, 36, ["#4D6E6F", "#25424A"]);
  drawStorey(pen, 0, -224, 148, 26, 6);
  drawRoof(pen, 0, -264, 222, 38, ["#557A7A", "#28464E"]);
  pen.path("M-42,-182 H42 V-148 H-42Z", down("#2A4A54", "#13252B"), { stroke: colours.gold4 });
  pen.text(sign, 0, -165, { size: 28, serif: true, fill: "#FFE39A", align: "center" });
}

/** The pole of a flag, from its foot up to 150. */
export function drawFlagpole(pen: Pen, foot = 0): void {
  pen.line(`M0,${foot} V-150`, { width: 8 });
  pen.line(`M0,${foot} V-150`, { stroke: "#9C6A2E", width: 4 });
}

/** A flag on its pole; the pole stands at 0, 0 or reaches further down, and the cloth flies to the right. */
export function drawFlag(
  pen: Pen,
  sign = "",
  cloth: [string, string] = ["#D4593F", "#7E1F16"],
  mirrored = false,
  foot = 0,
): void {
  drawFlagpole(pen, foot);
  const side = mirrored ? -1 : 1;
  pen.group({ scale: [side, 1] }, () =>
    pen.path("M0,-148 C22,-156 40,-138 66,-146 L56,-112 L66,-76 C40,-70 22,-88 0,-80Z", down(...cloth), {
      width: 3.5,
    }),
  );
  if (sign) pen.text(sign, 28 * side, -114, { size: 34, serif: true, fill: "#FFE9B0", align: "center" });
  pen.circle(0, -154, 6, colours.gold4, { width: 2.5 });
}

/** An army tent, 150 wide and 100 high; its foot stands at 0, 0. */
export function drawTent(
  pen: Pen,
  cloth: [light: string, dark: string] = ["#F0DDB2", "#A98A5A"],
  trim = "#B9321F",
): void {
  pen.ellipse(0, 0, 88, 12, "#000000", { opacity: 0.22 });
  pen.path("M-76,0 L-62,-44 H62 L76,0Z", down(cloth[0], cloth[1]), { width: 3.5 });
  pen.path(
    "M-72,-40 C-40,-52 -14,-72 0,-100 C14,-72 40,-52 72,-40 C48,-32 -48,-32 -72,-40Z",
    down(cloth[0], cloth[1]),
    { width: 3.5 },
  );
  pen.line("M-4,-92 C-12,-68 -26,-50 -40,-38 M4,-92 C12,-68 26,-50 40,-38", { stroke: cloth[1], width: 2.5 });
  pen.line("M-70,-38 C-48,-31 48,-31 70,-38", { stroke: trim, width: 5 });
  pen.path("M-16,0 C-12,-14 -8,-24 0,-34 C8,-24 12,-14 16,0Z", "#3A2418", { width: 3 });
  pen.circle(0, -101, 5, colours.gold4, { width: 2.5 });
}
