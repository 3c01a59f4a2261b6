/** The colours of the game: ink, bronze, gold, paper, cinnabar and jade, the ten qualities and the materials of things. */

/** A higher digit is darker. */
export const colours = {
  ink9: "#0C1418",
  ink8: "#13242A",
  ink7: "#22393F",
  ink6: "#2B4750",
  ink5: "#3E626B",
  /** Brush line around everything that can be touched, and outline of letters. */
  line: "#1C120C",
  bronze9: "#5E3B1B",
  bronze7: "#8A5A28",
  bronze5: "#B57B36",
  gold4: "#EBC673",
  gold2: "#FFEBB0",
  paper4: "#C2A068",
  paper3: "#E4CFA2",
  paper2: "#F2E4C4",
  paper1: "#FFFAEA",
  cinnabar7: "#741C13",
  cinnabar5: "#B9321F",
  cinnabar3: "#E4654A",
  jade7: "#1F4C49",
  jade5: "#417F77",
  jade3: "#8FC2B6",
} as const;

export interface Quality {
  /** Names on ink. */
  text: string;
  /** The frame, from corner to corner. */
  edge: string[];
  /** The ground behind the picture: light at the top, dark around. */
  plate: [light: string, dark: string];
  /** The jewel on the upper edge. */
  jewel: string;
}

const quality = (text: string, light: string, dark: string, ...plate: [string, string]): Quality => ({
  text,
  edge: [light, dark, light],
  plate,
  jewel: dark,
});

/** Qualities 1 (white) to 10 (colourful); 0 counts as white. */
export const qualities: Quality[] = [
  quality("#E0E0E0", "#E9ECEA", "#7D8886", "#7F8C8B", "#3F4A4B"),
  quality("#E0E0E0", "#E9ECEA", "#7D8886", "#7F8C8B", "#3F4A4B"),
  quality("#60CC6C", "#A6EBA0", "#2F7D42", "#4E9A5B", "#1F4A30"),
  quality("#79B2FF", "#B4D8FF", "#2C5FA8", "#4480C9", "#1C3765"),
  quality("#BE96FF", "#DCC3FF", "#6A3FB0", "#8559C6", "#381F66"),
  quality("#EB9B54", "#FFD69A", "#B3601C", "#D98534", "#65300C"),
  quality("#FF9CC8", "#FFD3E6", "#B8457F", "#DB6FA3", "#6A1F48"),
  quality("#FFD75A", "#FFF3B0", "#B38412", "#DDB23A", "#664404"),
  quality("#FF6B55", "#FFB9A0", "#A3241B", "#CF4432", "#5C0F0E"),
  quality("#8CEFF5", "#E2FFFF", "#2B93A6", "#58BCCB", "#12505F"),
  {
    text: "#FFB8F0",
    edge: ["#FF8A7A", "#FFD75A", "#7EE89A", "#79B2FF", "#D59BFF"],
    plate: ["#9B7BE0", "#3A2A70"],
    jewel: "#8A55C9",
  },
];

/** What a thing is made of: its tones in the light, in between and in the shade. */
export const materials = {
  gold: ["#FFF1B5", "#F0BE52", "#A8691B"],
  iron: ["#F4FAFA", "#AFC0C4", "#5D7079"],
  jade: ["#DDFFEB", "#7CCDAA", "#2C7B66"],
  paper: ["#FFFBEF", "#EBD7A8", "#AE8E56"],
  wood: ["#F2CE97", "#B57B3D", "#6A3F18"],
  red: ["#FFC7AE", "#E2553B", "#8C2317"],
  blue: ["#DDF0FF", "#6BA9EA", "#2B579B"],
  purple: ["#F1E2FF", "#AC83EA", "#5C369C"],
  leaf: ["#EFFFC4", "#9CCB57", "#4C7A24"],
  dark: ["#9FB2B5", "#4B626A", "#1F3138"],
  /** Code tints white pictures. */
  white: ["#FFFFFF", "#FFFFFF", "#D9E0DD"],
  /** Emptied, taken, not there. */
  pale: ["#F3E6C4", "#CDB684", "#A58A54"],
} satisfies Record<string, [light: string, middle: string, dark: string]>;

export type Material = keyof typeof materials;

/** A colour made see-through: `fade("#EBC673", 0.5)`. */
export function fade(colour: string, opacity: number): string {
  const digits = colour.length === 4 ? colour.replace(/[0-9a-f]/gi, "$&$&") : colour.slice(0, 7);
  return (
    digits +
    Math.round(opacity * 255)
      .toString(16)
      .padStart(2, "0")
  );
}
