/** The colours of the barbarians whom invasion and crusade show besides the southern chief. */

import { type Chief, southernChief } from "../../people/chief";

/** Blood-red, with green eyes. */
export const hellKing: Chief = {
  skin: ["#F08A6A", "#C23F2A", "#6E1612"],
  hair: ["#E8E0D0", "#8C8478"],
  paint: "#1F8A6A",
  feathers: ["#4A4450", "#14101A"],
  pelt: ["#C8D0D6", "#7A868E", "#3A444C"],
};

/** Scaled like the snakes that he eats. */
export const giant: Chief = {
  skin: ["#B8C49A", "#74885E", "#34482E"],
  hair: ["#7A3420", "#34120C"],
  paint: "#F2EBBD",
  feathers: ["#F0BE52", "#8A4A14"],
  pelt: ["#C9A060", "#8A6230", "#4A3014"],
};

export const raider: Chief = {
  ...southernChief,
  paint: "#2B579B",
  feathers: ["#E8E0D0", "#6A625A"],
  pelt: hellKing.pelt,
};
