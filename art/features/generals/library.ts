/** The head of the atlas: a scholar's study at night, with a desk for the open book. */
import { picture } from "../../Picture";
import { bitten, box, disc, down, type Pen, random, times } from "../../pen";
import { drawGlow, drawMotes, tone } from "../../scene/shapes";

const WIDTH = 678;
const HEIGHT = 250;
/** Where the book lies, from the left. */
const DESK = 103;

/** A round window on the moon, with bamboo before it. */
function drawWindow(pen: Pen) {
  const pane = disc(0, 0, 92);
  pen.path(pane, down("#16323E", "#4F8A8C", "#BFD8B8"));
  pen.within(pane, () => {
    drawMotes(pen, 4, 18, [-90, -90, 180, 90], "#FFFFFF", 1.6);
    pen.circle(46, -40, 20, "#FFF6D2");
    for (const [x, lean] of [
      [-66, 5],
      [-48, -4],
      [62, -7],
    ]) {
      pen.stroke(`M${x},100 L${x + lean},-96`, "#1F4A42", 6);
      for (const leaf of times(5))
        pen.path(`M${x + lean * 0.5},${leaf * 36 - 84} q22,-4 34,16 q-24,2 -34,-16Z`, "#1F4A42");
    }
  });
  pen.cord(pane, "#8A5A28", 7);
}

/** A bay of the shelves: lying volumes and rolled scrolls by turns, each as wide as its board allows. */
function drawBay(pen: Pen, bay: number) {
  const chance = random(bay);
  for (const shelf of times(3)) {
    const foot = 78 + shelf * 80;
    if ((bay + shelf) % 2)
      for (const volume of times(4)) {
        const width = 96 - Math.floor(chance() * 3) * 8;
        pen.path(box(20, foot - 12 - volume * 12, width, 10), volume % 2 ? "#7A5A3C" : "#5F4A3A");
        pen.path(box(20 + width - 16, foot - 10 - volume * 12, 12, 6), "#A98E66");
      }
    else
      for (const scroll of times(6)) {
        const [x, y] =
          scroll < 3 ? [34 + scroll * 26, 12] : scroll < 5 ? [47 + (scroll - 3) * 26, 34] : [60, 56];
        pen.circle(x, foot - y, 11, "#8C7050");
        pen.circle(x, foot - y, 4, "#4A3424");
      }
    pen.path(box(0, foot, 144, 7), "#6E4426");
  }
  pen.path(box(136, 0, 8, HEIGHT), "#5A3018");
}

/** The reading desk under its cloth. */
function drawDesk(pen: Pen) {
  pen.ink(box(-76, 0, 152, 60), tone("darkWood"));
  pen.ink(bitten(-92, -16, 184, 20, 5), tone("wood"));
  pen.ink("M-40,-16 H40 V40 L0,56 L-40,40Z", tone("red"), 3);
  pen.stroke("M-32,-12 V35 L0,47 L32,35 V-12", "#F0BE52", 2.5, 0.8);
}

export const library = picture(WIDTH, HEIGHT, (pen) => {
  pen.rectangle(0, 0, WIDTH, HEIGHT, down("#2E1E18", "#4E3424"));
  for (const bay of times(4)) pen.put(222 + bay * 144, 0, 1, () => drawBay(pen, bay));
  pen.rectangle(214, 0, WIDTH, HEIGHT, "#1E1614", 0.5);
  pen.path(box(210, 0, 10, HEIGHT), down("#8E2015", "#4E120C"));
  pen.put(DESK, 100, 1, drawWindow);
  drawGlow(pen, DESK, 140, 190, "#FFB45A", 0.5);
  pen.put(DESK, 206, 1, drawDesk);
});
