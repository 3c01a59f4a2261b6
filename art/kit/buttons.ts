/** Buttons with a face of metal: they keep their height and stretch sideways, so that the light stays put. */
import { type Picture, picture } from "../Picture";
import { bitten, colours, down, fade } from "../pen";
import type { Frames } from "./Frames";

interface Face {
  tones: [light: string, middle: string, dark: string];
  /** Hairline at the upper edge. */
  edge: string;
}

const faces: Record<string, Face> = {
  gold: { tones: ["#FFEDB6", "#EFBB5B", "#C27A2A"], edge: "#FFF9E2" },
  jade: { tones: ["#8FC2B6", "#417F77", "#1F4C49"], edge: "#DDFBEF" },
  red: { tones: ["#F79A78", "#CE4530", "#85211A"], edge: "#FFE0CC" },
  grey: { tones: ["#B9BAB2", "#8D918C", "#666B69"], edge: "#E6E6E0" },
};

/**
 * Each height is drawn on its own, since the insets of a button let it stretch sideways only.
 */
const HEIGHTS = [84, 76, 72, 64];
const WIDTH = 80;

/**
 * Pressed, the face sinks by 4, loses its shadow and bright hairline, and runs from dark to middle
 * instead of from light to dark.
 */
function button({ tones: [light, middle, dark], edge }: Face, height: number, pressed: boolean): Picture {
  const drawn = (pen: Parameters<Parameters<typeof picture>[2]>[0]) => {
    const ring = (inset: number, r: number) => bitten(inset, inset, WIDTH - 2 * inset, height - 2 * inset, r);
    if (!pressed) pen.group({ y: 5 }, () => pen.path(ring(0, 11), "#000", { opacity: 0.38 }));
    pen.group({ y: pressed ? 4 : 0 }, () => {
      pen.path(ring(0, 11), colours.line);
      pen.path(ring(3, 10), pressed ? down(dark, middle) : down(light, middle, dark));
      if (!pressed) pen.line(ring(5, 9), { stroke: fade(edge, 0.6), width: 1.6 });
      pen.line(ring(9, 7), { stroke: fade(dark, 0.7), width: 1.6 });
    });
  };
  // Both states share the same bleed, so swapping them does not shift the frame; its 5 at the foot
  // hold the shadow and the sunken face. Of the 80 in width, 26 stay fixed on each side and 28
  // stretch.
  return picture(WIDTH, height, drawn, { bleed: [0, 0, 0, 5], insets: [26, 0, 26, 0] });
}

export const buttons: Frames = {};
for (const [name, face] of Object.entries(faces))
  for (const height of HEIGHTS) {
    // Every frame carries a grey twin of the same height and state, the grey buttons included.
    const look = (pressed: boolean) => ({
      ...button(face, height, pressed),
      grey: button(faces.grey!, height, pressed),
    });
    buttons[`button_${name}_${height}`] = look(false);
    buttons[`button_${name}_${height}_down`] = look(true);
  }
