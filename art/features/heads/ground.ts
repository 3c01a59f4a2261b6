/** What all heads stand on. Their lower left corner is 0, 0; a popup shows the lowest 220, a tall phone's page all. */
import { between, down, type Pen } from "../../pen";
import { type Act, drawFigure } from "../../people/figure";
import { personOf } from "../../people/personOf";
import { drawClouds, drawRidge, type Peak } from "../../scene/shapes";

export const width = 750;
export const height = 520;

/** A sky that reaches its last colour at the horizon. */
export function drawSky(pen: Pen, ...colours: string[]): void {
  pen.rectangle(0, -height, width, height, between(0, -400, 0, -50, ...colours));
}

// biome-ignore format: x, height, half width
const far: Peak[] = [[40, 170, 84], [170, 100, 66], [330, 120, 74], [520, 150, 70], [690, 200, 84]];
// biome-ignore format: x, height, half width
const near: Peak[] = [[-10, 110, 110], [250, 50, 100], [750, 100, 120]];

/** Clouds, two rows of mountains and level ground of these colours. */
export function drawLand(pen: Pen, mountains: [far: string, near: string], ground: string[]): void {
  drawClouds(pen, [
    [600, -330, 0.7],
    [170, -410, 0.55, -1],
  ]);
  drawRidge(pen, { seed: 3, y: -60, peaks: far, colour: mountains[0], fade: 10, foot: 0.1 });
  drawRidge(pen, { seed: 5, y: -46, peaks: near, colour: mountains[1], fade: 20, foot: 0.3 });
  pen.rectangle(0, -48, width, 48, down(...ground));
}

/** A famous person with the feet at x, y; a negative scale looks left. */
export function drawHero(pen: Pen, name: string, x: number, y: number, scale: number, act?: Act): void {
  pen.put(x, y, scale, () => drawFigure(pen, personOf(name), act));
}
