/** The five houses of the chapter road, each about 190 wide. */
import type { Pen } from "../../pen";
import {
  drawArch,
  drawCottage,
  drawGateTower,
  drawGranary,
  drawPagoda,
  drawPavilion,
  drawPennant,
  drawRampart,
  drawStakes,
  drawWatchtower,
} from "../../scene/shapes";

/** Stakes left and right of a way in. */
function drawPalisade(pen: Pen, apart: number, count: number): void {
  for (const side of [-1, 1]) pen.put(side * apart, 4, 0.8, () => drawStakes(pen, count));
}

/** A city gate with golden roofs. */
export function drawCitadel(pen: Pen): void {
  for (const side of [-1, 1]) pen.put(side * 88, -46, side * 0.9, drawPennant);
  pen.put(0, -6, 1, () => drawRampart(pen, 224, 42));
  drawGateTower(pen);
}

export function drawHamlet(pen: Pen): void {
  pen.put(-52, -22, 0.82, drawCottage);
  pen.put(74, -20, 0.7, drawGranary);
  pen.put(22, -50, 1, () => drawPennant(pen, "red", 84));
  pen.put(10, 0, 1.08, drawCottage);
  drawPalisade(pen, 74, 4);
}

export function drawOutpost(pen: Pen): void {
  pen.put(-40, -18, 0.9, drawCottage);
  pen.put(44, -14, 1, drawWatchtower);
  drawPalisade(pen, 52, 7);
}

export function drawCamp(pen: Pen): void {
  for (const side of [-1, 1]) pen.put(side * 59, -18, 0.72, () => drawPavilion(pen, "blue"));
  pen.put(0, -70, 0.8, () => drawPennant(pen, "red", 64));
  pen.put(0, 0, 1.1, drawPavilion);
  drawPalisade(pen, 78, 4);
}

/** A pagoda in a walled yard. */
export function drawShrine(pen: Pen): void {
  pen.put(-52, -12, 0.85, drawGranary);
  pen.put(30, -10, 0.88, drawPagoda);
  pen.put(-10, 4, 1, () => {
    drawRampart(pen, 170, 16);
    drawArch(pen, 26, 28);
  });
}
