/** Where the offers take place. A ground is 750 wide, and has its origin at the lower left corner. */
import { across, box, type Drawing, down, type Pen, times } from "../../pen";
import {
  drawLantern,
  drawMotes,
  drawRidge,
  drawRoof,
  drawTent,
  drawTree,
  drawWarFlag,
  type Tone,
  tone,
} from "../../scene/shapes";

/**
 * Up is negative here: the top edge is at -height and the lower edge at 0. The functions below
 * take a sky and perhaps more, and return a Ground that paints at whatever height it is given.
 */
export type Ground = (pen: Pen, height: number) => void;
type Sky = [above: string, middle: string, below: string];

// biome-ignore format: a table
export const skies = {
  cinnabar: ["#3A0C10", "#7E1C16", "#B9442A"], night: ["#10143A", "#2E3478", "#6A62A8"], dusk: ["#2A1A4E", "#8A3E6E", "#F0A060"],
  dawn: ["#1F4650", "#5E9A9A", "#F6E3B8"], gold: ["#4A2408", "#A8641E", "#F6CF7C"], jade: ["#0F2A28", "#246052", "#8FC2A0"],
  azure: ["#12284A", "#2F5E9E", "#A8D4F0"], fire: ["#1C0C0C", "#6E1E10", "#F08A30"], peach: ["#6A2A4A", "#D0788A", "#FFE0C0"],
} satisfies Record<string, Sky>;

function drawFloor(pen: Pen, light: string, dark: string): void {
  // The floor fills the lowest 34. hall and street draw it last, so that it covers the feet of
  // pillars and houses.
  pen.rectangle(0, -34, 750, 34, down(light, dark));
  pen.stroke("M0,-34H750", "#EBC673", 2.5, 0.5);
}

/** A hall with a round gate full of light. */
export const hall =
  (sky: Sky): Ground =>
  (pen, height) => {
    pen.rectangle(0, -height, 750, height, down(...sky));
    // Rings run in rows of 15, spaced 54 apart: number 37 is column 7 of row 2, at 378,-108. Their
    // radius of 38 is more than half the spacing, so neighbours overlap into a lattice.
    for (const i of times(150))
      pen.circle((i % 15) * 54, -Math.floor(i / 15) * 54, 38, undefined, {
        stroke: "#F0C080",
        width: 2,
        opacity: 0.12,
      });
    // The gate grows with the height until its radius reaches 190. At 320 its centre is at -150.4
    // and its radius 144, so it stays below the top edge, and the floor later hides its foot.
    const [y, r] = [-height * 0.47, Math.min(190, height * 0.45)];
    pen.circle(560, y, r, down("#FFE9A8", "#E8863A"), { stroke: sky[0], width: 16 });
    pen.circle(560, y, r - 4, undefined, { stroke: "#EBC673", width: 4 });
    pen.mirrored(375, () => {
      pen.ink(box(-22, -height - 4, 44, height), across("#4A0E0C", ["#C2402A", 0.4], "#5A120E"), 3);
      pen.ink(box(-26, 36 - height, 52, 14), tone("gold"), 3);
    });
    drawMotes(pen, 6, 40, [40, -height, 680, height - 40], "#FFE9A8");
    drawFloor(pen, sky[1], "#1C0A0A");
  };

/** Mountains, and what stands before them. */
export const land =
  (sky: Sky, landmark?: Drawing): Ground =>
  (pen, height) => {
    pen.rectangle(0, -height, 750, height, down(...sky));
    drawMotes(pen, 3, 36, [0, -height, 750, height / 2], "#FFF3D2");
    drawRidge(pen, {
      seed: 4,
      y: -40,
      colour: sky[1],
      foot: 0.5,
      peaks: [
        [60, 170, 100],
        [260, 130, 90],
        [430, 190, 80],
        [700, 150, 100],
      ],
    });
    // The nearer ridge takes the upper tone of the sky and stands 20 lower. It must follow the
    // farther one to overlap it.
    drawRidge(pen, {
      seed: 9,
      y: -20,
      colour: sky[0],
      foot: 0.7,
      peaks: [
        [150, 90, 110],
        [380, 70, 90],
        [640, 100, 120],
      ],
    });
    pen.rectangle(0, -34, 750, 34, down(sky[1], sky[0]));
    // The landmark comes last, in front of the ridges and on the strip of earth; camp and grove
    // pass their tents and trees in this way.
    landmark?.(pen);
  };

/** A street of roofs under lanterns, which hang at these x. */
export const street =
  (sky: Sky, lanterns = [410, 712]): Ground =>
  (pen, height) => {
    pen.rectangle(0, -height, 750, height, down(...sky));
    drawMotes(pen, 2, 50, [0, -height, 750, height / 2], "#F0E8FF");
    for (const [x, y, wide] of [
      [210, -130, 190],
      [420, -150, 200],
      [60, -170, 190],
      [700, -130, 180],
    ]) {
      // The wall starts 30 below the roof line and is -y high, so it always ends at 30, past the
      // lower edge: for -130 it runs from -100. The windows follow, then the roof over its top,
      // and the floor at the end.
      pen.rectangle(x - wide * 0.36, y + 30, wide * 0.72, -y, sky[0]);
      for (const i of times(3))
        pen.rectangle(x - wide * 0.24 + i * wide * 0.18, y + 52, wide * 0.11, 22, "#FFC873", 0.6);
      drawRoof(pen, x, y, wide, 32, [sky[1], sky[0]]);
    }
    // Lanterns hang from the top edge, so they move up with the height while the houses stay where
    // they are.
    for (const x of lanterns) pen.put(x, -height, 0.66, () => drawLantern(pen));
    drawFloor(pen, "#6E3A1E", "#2A140C");
  };

/** An army's camp. */
export const camp = (sky: Sky, cloth: Tone): Ground =>
  land(sky, (pen) => {
    for (const x of [70, 250]) pen.put(x, -22, 0.8, () => drawTent(pen));
    pen.put(380, -20, 1.1, () => drawWarFlag(pen, cloth));
  });

/** A grove of trees with these leaves. */
export const grove = (sky: Sky, leaves: string[]): Ground =>
  land(sky, (pen) => {
    for (const [x, scale] of [
      [40, 1.3],
      [170, 0.9],
      [410, 1.5],
      [730, 1.9],
    ])
      pen.put(x, -20, scale, () => drawTree(pen, leaves));
  });
