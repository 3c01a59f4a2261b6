/** Things that stand in more than one of the activities' places, each on 0, 0. */
import { box, down, type Pen, rounded } from "../../pen";
import { drawGlow, drawHoard, drawShade, tone } from "../../scene/shapes";

/** An anvil on its stump, 120 high. */
export function drawAnvil(pen: Pen): void {
  drawShade(pen, 76, 14, 0.35);
  pen.ink("M-54,0L-44,-66H44L54,0Q0,14 -54,0Z", tone("darkWood"), 5);
  pen.stroke("M-22,-54L-26,-8M8,-56V-20M28,-44L32,-6", "#2E160C", 3, 0.6);
  pen.ink(
    "M-38,-66L-22,-86L-50,-100V-120H48Q74,-120 92,-114Q66,-96 26,-90L38,-66Z",
    down("#AFC0C4", "#4D5E66", "#243037"),
    5,
  );
  pen.stroke("M-42,-113H56", "#FFD9A0", 4, 0.8);
}

/** A lacquered chest, 200 wide; an open one is full of gold. */
export function drawChest(pen: Pen, isOpen = false): void {
  const lacquer = down("#C8452C", "#6E1A12");
  if (isOpen) {
    pen.ink("M-92,-92L-104,-176Q0,-204 104,-176L92,-92Z", lacquer, 5);
    pen.ink("M-78,-96L-86,-166Q0,-186 86,-166L78,-96Z", down("#4E120C", "#E08A3A"), 3);
    drawGlow(pen, 0, -110, 130, "#FFF0A8", 0.9);
    pen.put(0, -84, 1, () => drawHoard(pen, 3, 62, 2));
  } else pen.ink("M-100,-92V-112Q-100,-156 -56,-156H56Q100,-156 100,-112V-92Z", lacquer, 5);
  pen.ink(rounded(-100, -94, 200, 94, 6), lacquer, 5);
  pen.mirrored(0, () => pen.ink(isOpen ? box(52, -94, 20, 94) : box(52, -156, 20, 156), tone("gold"), 3));
  pen.ink(rounded(-104, -100, 208, 16, 5), tone("gold"), 3.5);
  pen.ink("M-20,-98H20V-66L0,-50L-20,-66Z", tone("gold"), 3.5);
  pen.circle(0, -74, 6, "#3A1A0C");
}
