/** The smith of the forge and of its festival, with his hammer raised. */
import { rounded } from "../pen";
import { tone } from "../scene/shapes";
import type { Act } from "./figure";
import type { Person } from "./Person";

export const SMITH: Person = { camp: "wu", hat: "band", beard: "bushy", skin: "tanned" };

// biome-ignore format: a pose reads best as a few rows
export const striking: Act = {
  cloak: false,
  mood: "stern",
  pose: { nod: 4, tilt: 20, foreArm: [[96, -186], [136, -224]], rearArm: [[-84, -160], [-52, -128]] },
  hold: (pen, [x, y]) =>
    pen.put(x, y, 1, () => {
      pen.cord("M0,36V-90", "#C98A4E", 12);
      pen.ink(rounded(-48, -134, 96, 54, 8), tone("steel"), 5);
      pen.stroke("M-28,-132v50M28,-132v50", "#3A4A50");
    }, 24),
};
