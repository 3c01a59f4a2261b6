/** What scenery is made of: tones from light to dark. */
import { across, down } from "../pen";

export const tones = {
  wood: ["#D9A566", "#8A5528"],
  darkWood: ["#8A5528", "#4A2812"],
  stone: ["#DDD3B4", "#8C8B78"],
  tile: ["#6F9A9A", "#2A4A52"],
  gilt: ["#FFE08A", "#C9832C"],
  thatch: ["#F2D68A", "#B5843A"],
  red: ["#E4654A", "#8E2015"],
  jade: ["#7FC2AC", "#2A665C"],
  blue: ["#6FA3DC", "#27497C"],
  purple: ["#B694DC", "#4E3480"],
  cloth: ["#FFFAEA", "#D9C293"],
  gold: ["#FFF0B4", "#E3AC4C", "#96601E"],
  bronze: ["#FFE9A8", "#D0923E", "#74441A"],
  steel: ["#F4FAFA", "#A9B9BE", "#55666F"],
} satisfies Record<string, [string, ...string[]]>;

export type Tone = keyof typeof tones;

/** A tone as a fill, lit from above. */
export const tone = (name: Tone) => down(...tones[name]);

/** The fill of a round cinnabar pillar, lit from the left. */
export const lacquer = across("#4E120C", ["#C23B28", 0.35], "#4E120C");
