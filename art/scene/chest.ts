/** The chest of activities and offers; it stands on 0, 0. */
import { box, down, type Pen, rounded } from "../pen";
import { drawGlow, drawHoard, tone } from "./shapes";

/** A lacquered chest, 200 wide; an open one is full of gold. */
export function drawChest(pen: Pen, isOpen = false): void {
  const wood = down("#C8452C", "#6E1A12");
  if (isOpen) {
    pen.ink("M-92,-92L-104,-176Q0,-204 104,-176L92,-92Z", wood, 5);
    pen.ink("M-78,-96L-86,-166Q0,-186 86,-166L78,-96Z", down("#4E120C", "#E08A3A"), 3);
    drawGlow(pen, 0, -110, 130, "#FFF0A8", 0.9);
    pen.put(0, -84, 1, () => drawHoard(pen, 3, 62, 2));
  } else pen.ink("M-100,-92V-112Q-100,-156 -56,-156H56Q100,-156 100,-112V-92Z", wood, 5);
  pen.ink(rounded(-100, -94, 200, 94, 6), wood, 5);
  pen.mirrored(0, () => pen.ink(isOpen ? box(52, -94, 20, 94) : box(52, -156, 20, 156), tone("gold"), 3));
  pen.ink(rounded(-104, -100, 208, 16, 5), tone("gold"), 3.5);
  pen.ink("M-20,-98H20V-66L0,-50L-20,-66Z", tone("gold"), 3.5);
  pen.circle(0, -74, 6, "#3A1A0C");
}
