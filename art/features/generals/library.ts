/** The head of the atlas: a hall of scrolls by lantern light. */
import { picture } from "../../Picture";
import { box, colours, disc, down, random, times } from "../../pen";
import { drawGlow, drawLantern } from "../../scene/shapes";

const WIDTH = 678;
const HEIGHT = 260;

export const library = picture(WIDTH, HEIGHT, (pen) => {
  const chance = random("scrolls");
  pen.rectangle(0, 0, WIDTH, HEIGHT, down("#2A1C18", "#4A2E20"));
  for (const shelf of times(4)) {
    const y = 62 + shelf * 66;
    for (const place of times(26)) {
      const x = 14 + place * 26;
      for (const level of times(Math.floor(chance() * 3))) {
        pen.path(disc(x, y - 12 - level * 22, 11), chance() < 0.25 ? "#6E8A7A" : "#A98A5A");
        pen.path(disc(x, y - 12 - level * 22, 4), "#4A2E20");
      }
    }
    pen.path(box(0, y, WIDTH, 8), down(colours.bronze7, "#2A1810"));
  }
  for (const post of times(5)) pen.path(box(post * 168 - 4, 0, 12, HEIGHT), "#5A1F19");
  pen.rectangle(0, 0, WIDTH, HEIGHT, colours.ink9, 0.6);
  drawGlow(pen, 110, 130, 190, "#FFB45A", 0.75);
  pen.put(640, 0, 0.55, () => drawLantern(pen));
});
