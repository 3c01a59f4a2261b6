/** What a person is made of, and the colours that follow from it. */
import { down, type Stop } from "../pen";
import type { beards } from "./beards";
import type { Palette } from "./brushwork";
import type { headgear } from "./headgear";

export type Tones = readonly [light: string, middle: string, dark: string];

/** Colours of clothes: who follows whom. */
export const camps = {
  wei: ["#5B86B8", "#2D4A74", "#182B49"],
  shu: ["#5FA06A", "#2E6640", "#163A26"],
  wu: ["#D4593F", "#93291D", "#551410"],
  qun: ["#9A78B8", "#5C3F80", "#33214C"],
  turban: ["#E8C25A", "#A87A24", "#5E3F10"],
} satisfies Record<string, Tones>;

export const metals = {
  steel: ["#EEF4F4", "#A9B9BE", "#5A6C75"],
  gold: ["#FFEFB0", "#E0A94A", "#8E5719"],
  dark: ["#8FA0A6", "#4D5E66", "#243037"],
  bronze: ["#F0CB94", "#AD7238", "#5E3617"],
} satisfies Record<string, Tones>;

export const skins = {
  fair: ["#F9D9B4", "#DDA77B"],
  tanned: ["#E9B98C", "#BB8058"],
  dark: ["#D9A882", "#A8714F"],
  red: ["#E79A72", "#B9603F"],
  pale: ["#FCE7D2", "#E3B597"],
} as const;

/** Light and dark of hair, and the edge of brows, which must show on any skin. */
const hairs = {
  black: ["#4A3A40", "#251C20", "#251C20"],
  brown: ["#6E4A38", "#3A2318", "#3A2318"],
  grey: ["#B9B6B0", "#7E7A76", "#4E4A48"],
  white: ["#FFFFFF", "#E0DCD2", "#6E675E"],
} as const;

export type Mood = "stern" | "shout" | "aim" | "smile";

/** Weapons that are swung, the bow, and what a strategist holds. */
export type Arms =
  "sword" | "spear" | "glaive" | "halberd" | "axe" | "hammer" | "bow" | "fan" | "flute" | "gourd" | "staff";

export interface Person {
  camp: keyof typeof camps;
  hat: keyof typeof headgear;
  beard?: keyof typeof beards;
  /** Armour over the robe; scholars and ladies wear none. */
  metal?: keyof typeof metals;
  skin?: keyof typeof skins;
  hair?: keyof typeof hairs;
  beardHair?: keyof typeof hairs;
  /** Straight brows of a mild man; the others frown. */
  calm?: boolean;
  /** Shapes on the face that only this one has. */
  mark?: string;
  /** What the whole figure holds, and so how it stands; a sword if absent. */
  arms?: Arms;
  /** Fights behind a shield. */
  shield?: boolean;
  /** The whole figure's face; that of its pose if absent. */
  mood?: Mood;
}

/** The letters of a person's shapes. Large letters are lines in the dark tone of the small one. */
export function paletteOf(person: Person): Palette {
  const camp: Tones = camps[person.camp];
  const metal: Tones = metals[person.metal ?? "gold"];
  const skin = skins[person.skin ?? "fair"];
  const hair = hairs[person.hair ?? "black"];
  const beard = hairs[person.beardHair ?? person.hair ?? "black"];
  const fill = (...stops: Stop[]) => ({ fill: down(...stops) });
  const line = (stroke: string) => ({ stroke });
  return {
    c: fill(camp[0], [camp[1], 0.6], camp[2]),
    d: fill(camp[1], camp[2]),
    e: fill(camp[0], camp[1]),
    C: line(camp[2]),
    m: fill(metal[0], [metal[1], 0.47], metal[2]),
    M: line(metal[2]),
    g: fill("#FFF0B4", "#E3AC4C", "#96601E"),
    G: line("#F3CB74"),
    s: { fill: skin[0] },
    S: { fill: skin[1] },
    h: fill(hair[0], hair[1]),
    i: { fill: hair[1], stroke: hair[2] },
    H: line(hair[1]),
    b: fill(beard[0], beard[1]),
    a: { fill: beard[1], stroke: beard[2] },
    B: line(beard[0]),
    p: fill("#FFFBEF", "#DCC99E"),
    w: fill("#FBFDF8", "#C9D5CF", "#8FA29C"),
    x: { fill: "#FFFFFF" },
    W: line("#FFFFFF"),
    r: fill("#F0694A", "#A32317"),
    R: line("#7E3323"),
    N: line("#9A5A3C"),
    f: fill("#F2CE97", "#B57B3D", "#6A3F18"),
    F: line("#6A3F18"),
    y: fill("#F3D27A", "#B5672A"),
    j: fill("#D8FFEC", "#3F9A7C"),
    t: fill("#F4FAFA", "#8FA3AB"),
    o: fill("#544A52", "#1F181C"),
    k: { fill: "#1A1418" },
    l: {},
  };
}
