/** Everything that a person's body is painted with. */
import { across, down } from "../../pen";
import { headgear } from "../headgear";
import { camps, metals, type Person, skins, type Tones } from "../Person";

export interface Dress {
  cloth: Tones;
  /** The cloth itself, but white for scholars and rose for ladies. */
  robe: Tones;
  cloak: Tones;
  metal: Tones;
  skin: readonly [light: string, shade: string];
  armoured: boolean;
  lady: boolean;
}

const scarlet: Tones = ["#E8583C", "#B02C1C", "#6A1510"];
const cloaks: Partial<Record<Person["camp"], Tones>> = {
  wei: ["#FFFBEF", "#DCCFB0", "#9A8C70"],
  wu: ["#FFD98A", "#D9963C", "#8A501A"],
};

export function dressOf(person: Person): Dress {
  const cloth = camps[person.camp];
  const lady = !!headgear[person.hat].lady;
  const white: Tones = ["#FFFFFF", "#E4EAE4", "#A9B7B2"];
  const rose: Tones = person.camp === "wu" ? ["#FFF3EA", "#FBC9BC", "#E58B80"] : white;
  return {
    cloth,
    robe: lady ? rose : person.hat === "scholar" ? white : cloth,
    cloak: (person.metal !== "gold" && cloaks[person.camp]) || scarlet,
    metal: metals[person.metal ?? "gold"],
    skin: skins[person.skin ?? "fair"],
    armoured: !!person.metal && !lady,
    lady,
  };
}

/** Lit from above. */
export const lit = ([light, middle, dark]: Tones) => down(light, [middle, 0.55], dark);
/** Lit from the side, for limbs that are drawn downwards. */
export const round = ([light, middle, dark]: Tones) => across(light, [middle, 0.55], dark);

export const gold = down("#FFF0B4", "#E3AC4C", "#96601E");
export const red = down("#F0694A", "#A32317");
export const jade = down("#D8FFEC", "#3F9A7C");
/** Gold thread. */
export const hem = "#EBC673";
