/** What the places share in which a drawn piece is shown. */
import { type Picture, picture } from "../../Picture";
import { across, between, colours, type Drawing, disc, down, type Pen } from "../../pen";
import { drawGlow, tone } from "../../scene/shapes";

const WIDTH = 750;
const HEIGHT = 860;

/** The scene of a comparison, from its lower left corner; the piece stands on 375, −86, and above it all sinks into ink. */
export const showpiece = (draw: Drawing): Picture =>
  picture(WIDTH, HEIGHT, (pen) => {
    pen.put(0, HEIGHT, 1, draw);
    pen.rectangle(0, 0, WIDTH, 240, between(0, 10, 0, 240, [colours.ink9, 0, 1], [colours.ink9, 1, 0]));
  });

/** A stone pedestal whose top lies at 0, 0. */
export function drawPlinth(pen: Pen, height: number): void {
  const stone = across("#3E525A", ["#7E959B", 0.35], "#2A3A41");
  pen.ink(`M-70,0V${height}A70,16 0 0 0 70,${height}V0Z`, stone, 4);
  pen.ink("M-86,0v14A86,20 0 0 0 86,14V0Z", tone("gold"), 4);
  pen.ink(disc(0, 0, 86, 20), down("#5A7078", "#A9BCC0"), 4);
  drawGlow(pen, 0, -2, 80, "#FFE9A0", 0.8, 18);
}
