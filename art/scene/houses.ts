/** Houses that are near enough for a brush line, and their pieces; each stands with the middle of its foot at 0, 0. */
import { box, colours, disc, down, type Pen, times } from "../pen";
import { type Tone, tone, tones } from "./tones";

/** A roof with raised eaves, which lie at `y`. */
export function drawEaves(pen: Pen, y: number, width: number, height: number, tiles: Tone = "tile"): void {
  // For the lowest roof of a pagoda (y -36, width 100, height 15) this gives 50, 26 and -51. The
  // tips end 9 above `y` and the lower edge sags 3 below it, enough to cover the top of a storey
  // drawn before.
  const [half, ridge, top] = [width / 2, width * 0.26, y - height];
  pen.ink(
    `M${-half},${y - 9} C${-half * 0.7},${y - 5} ${-ridge - 5},${y - height / 2} ${-ridge},${top} H${ridge}
     C${ridge + 5},${y - height / 2} ${half * 0.7},${y - 5} ${half},${y - 9} Q${half - 5},${y + 3} ${half * 0.7},${y + 3}
     H${-half * 0.7} Q${5 - half},${y + 3} ${-half},${y - 9}Z`,
    tone(tiles),
  );
  // `part` runs from -1 to 1, so the seams fan out from the ridge; 0.68 of the half width keeps
  // them within the lower edge, which is straight up to 0.7.
  for (const row of times(7)) {
    const part = (row - 3) / 3;
    pen.stroke(
      `M${part * ridge * 0.85},${top + 4} Q${part * ridge},${y - height * 0.4} ${part * half * 0.68},${y}`,
      colours.line,
      1.8,
      0.3,
    );
  }
  pen.cord(`M${-ridge - 6},${top - 6} q3,6 10,6 H${ridge - 4} q7,0 10,-6`, tones[tiles][0], 3, 4.5);
}

/** A storey of red posts and lit windows on a floor at `y`. */
export function drawRooms(pen: Pen, y: number, width: number, height: number, windows = 3): void {
  // Every window gives up 5 of its step as a post, and the 5 taken off the width is the post at
  // the far end. A width of 92 with 4 windows has steps of 21.75 and panes of 16.75.
  const step = (width - 5) / windows;
  pen.ink(box(-width / 2, y - height, width, height), down("#A23A26", "#6A2018"));
  for (const index of times(windows))
    pen.rectangle(
      5 - width / 2 + index * step,
      y - height + 8,
      step - 5,
      height - 13,
      down("#FFE7A6", "#EFA24A"),
    );
}

/** A stone wall with battlements. */
export function drawRampart(pen: Pen, width: number, height: number, stone: Tone = "stone"): void {
  // Teeth and gaps alternate and a tooth stands at both ends, hence one gap fewer than teeth: a
  // width of 124 gives 6 teeth and 11 steps of about 10.2. The width must be at least 11, since
  // with no teeth `repeat` would get -1 and throw.
  const teeth = Math.round(width / 22);
  const step = (width - 12) / (teeth * 2 - 1);
  pen.ink(
    `M${-width / 2},0 L${6 - width / 2},${-height - 10}${`h${step}v9h${step}v-9`.repeat(teeth - 1)}h${step}L${width / 2},0Z`,
    tone(stone),
  );
  for (const course of times(Math.floor(height / 15)))
    pen.stroke(`M${6 - width / 2},${10 - height + course * 15} H${width / 2 - 6}`, colours.line, 1.6, 0.2);
}

/** A studded red gate. */
export function drawArch(pen: Pen, width: number, height: number): void {
  // The arch is a half circle on straight sides, so the height has to exceed half the width: 40 by
  // 48 has sides of 28 and a radius of 20.
  const half = width / 2;
  pen.ink(`M${-half},0 V${half - height} A${half},${half} 0 0 1 ${half},${half - height} V0Z`, tone("red"));
  pen.line(`M0,0 V${-height}`, { width: 2.5 });
  pen.mirrored(0, () =>
    pen.path(disc(half / 2, -height / 2, 2.2) + disc(half / 2, -height / 4, 2.2), "#FFE08A"),
  );
}

/** A gate tower with two roofs, 150 × 170. */
export function drawGateTower(pen: Pen, tiles: Tone = "gilt"): void {
  // The order matters: each roof covers the top of the rooms below it, the upper rooms stand on
  // the lower ridge at -116, and the wall, whose teeth reach -70, hides the foot of the lower
  // rooms at -62.
  drawRooms(pen, -62, 92, 34, 4);
  drawEaves(pen, -94, 148, 22, tiles);
  drawRooms(pen, -116, 58, 22);
  drawEaves(pen, -136, 106, 26, tiles);
  drawRampart(pen, 124, 60);
  drawArch(pen, 40, 48);
}

/** A thatched cottage, 104 wide. */
export function drawCottage(pen: Pen): void {
  pen.ink(box(-38, -38, 76, 38), tone("cloth"));
  pen.ink(box(-9, -26, 18, 26), "#5A3018", 2.5);
  pen.mirrored(0, () => pen.ink(box(17, -26, 13, 12), "#FFCF70", 2.2));
  // Comes after the walls, because its lower edge hangs over their top at -38.
  pen.ink("M-52,-32 L-30,-68 H30 L52,-32 Q0,-26 -52,-32Z", tone("thatch"));
  for (const straw of times(7))
    pen.stroke(`M${(straw - 3) * 8},-62 L${(straw - 3) * 13},-35`, "#7A4F1E", 1.8, 0.45);
  pen.cord("M-31,-68 H31", "#8A5528", 4, 4);
}

/** A timber tower, 130 high. */
export function drawWatchtower(pen: Pen): void {
  pen.cord("M-24,0 L-16,-70 M24,0 L16,-70 M-22,-10 L18,-58 M22,-10 L-18,-58", "#B57B3D", 4.5);
  pen.ink(box(-18, -104, 36, 24), "#3A2016", 3);
  // The railing hides the upper ends of the legs and the lowest 6 of the dark lookout behind it.
  pen.ink(box(-27, -86, 54, 20), tone("wood"));
  pen.stroke("M-13,-84 v16 M0,-84 v16 M13,-84 v16", colours.line, 1.8, 0.4);
  drawEaves(pen, -104, 80, 22);
}

/** A tower 100 wide; each storey adds 38. */
export function drawPagoda(pen: Pen, storeys = 3, tiles: Tone = "tile"): void {
  pen.ink("M-42,0 L-37,-12 H37 L42,0Z", tone("stone"));
  for (const storey of times(storeys)) {
    // Floors lie at -12, -50 and -88, each 1 below the ridge of the roof beneath, so no gap shows.
    // Rooms shrink by 9 a storey and two windows need more than 15, so five storeys are the limit.
    drawRooms(pen, -12 - storey * 38, 54 - storey * 9, 26, storey ? 2 : 3);
    drawEaves(pen, -36 - storey * 38, 100 - storey * 15, 15, tiles);
  }
  pen.cord(`M0,${-14 - storeys * 38} v-14`, colours.gold4, 3);
}

/** A round grain store, 84 wide. */
export function drawGranary(pen: Pen): void {
  pen.ink("M-28,0 L-31,-48 H31 L28,0 Q0,7 -28,0Z", tone("wood"));
  pen.stroke("M-29,-12 Q0,-5 29,-12 M-30,-36 Q0,-30 30,-36", colours.line, 2, 0.4);
  pen.ink("M0,-34 l11,11 l-11,11 l-11,-11Z", tone("red"), 2.2);
  pen.ink("M-42,-44 Q-14,-62 0,-86 Q14,-62 42,-44 Q0,-32 -42,-44Z", tone("thatch"));
  pen.stroke("M0,-80 L-16,-42 M0,-80 V-40 M0,-80 L16,-42", "#7A4F1E", 1.8, 0.45);
}

/** The day's orders on a roofed board, 290 wide and 180 high. */
export function drawOrders(pen: Pen): void {
  pen.cord("M-104,0 V-140 M104,0 V-140", "#8E2015", 11);
  pen.ink(box(-104, -138, 208, 108), tone("darkWood"));
  drawEaves(pen, -142, 290, 32);
  // The offsets -64, 0 and 64 and the tilts -4, 0 and 4 are centred for exactly three sheets; a
  // fourth would hang beyond the board's edge at 104.
  for (const [index, sign] of [..."军令状"].entries()) {
    pen.group({ x: index * 64 - 64, y: -84, rotate: index * 4 - 4 }, () => {
      pen.ink(box(-26, -40, 52, 82), tone("cloth"), 2.5);
      pen.text(sign, 0, -14, { size: 34, serif: true, fill: "#3A2918", align: "center" });
      pen.stroke("M14,12 v20 M4,12 v14", "#8A7450", 2.5);
      pen.rectangle(-19, 18, 15, 15, colours.cinnabar5);
    });
  }
}
