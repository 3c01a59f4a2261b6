/** Signs of what makes a fighter strong. Resistances show the same sign in blue. */
import type { Thing } from "./words";

/** The sign, and the codes of the attributes that it stands for. */
const signs: [codes: string, ...thing: Thing][] = [
  ["zg1001 tjsx1002 wjbw2003 bwsx3002 bwsx3023 cf1010 jb1001 wjsx1029 zfsx1012", "iron", "crossed-swords"],
  ["zg1002 tjsx1001 wjbw2004 bwsx3001 bwsx3024 cf1011 jb1002 wjsx1028 zfsx1011", "red", "hearts"],
  ["wjsx1005 bwsx3003 cf1006 jb1003 tfxm1007", "red", "punch-blast"],
  ["wjsx1006 bwsx3008 cf2003 jb1013", "blue", "punch-blast"],
  ["wjsx1008 bwsx3013 cf1007 jb1004 tfxm1008", "leaf", "boots"],
  ["wjsx1007 bwsx3022 cf2004 jb1014", "blue", "boots"],
  ["wjsx1010 bwsx3005 cf1004 jb1005 tfxm1003", "gold", "sprint"],
  ["wjsx1011 bwsx3010 cf2001 jb1015", "blue", "sprint"],
  ["wjsx1014 bwsx3006 cf1005 jb1006 tfxm1005", "gold", "shield-reflect"],
  ["wjsx1015 bwsx3011 cf2002 jb1016", "blue", "shield-reflect"],
  ["wjsx1016 bwsx3007 cf1008 jb1007 tfxm1006", "gold", "star-swirl"],
  ["wjsx1017 bwsx3012 cf2005 jb1017", "blue", "star-swirl"],
  ["wjsx1026 bwsx3004 cf1009 jb1008 tfxm1004 tp2003", "red", "dripping-blade"],
  ["wjsx1027 bwsx3009 cf2006 jb1018", "blue", "dripping-blade"],
  ["bwsx3014 jb1009 zr008 tp4003", "jade", "healing"],
  ["bwsx3015", "purple", "healing"],
  ["bwsx3016 jb1010 tp1003", "gold", "heart-shield"],
  ["bwsx3017", "purple", "broken-shield"],
  ["bwsx3018 jb1011 tp2002", "red", "fist"],
  ["bwsx3019 jb1012 zr009", "blue", "fist"],
  ["bwsx3020", "red", "mighty-force"],
  ["bwsx3021", "blue", "mighty-force"],
  ["bwsx3025 cf2007 cf2008 tp1001", "gold", "muscle-up"],
  ["bwsx3026 tp1002 tf_dun", "blue", "round-shield"],
  ["lb1002", "red", "vertical-banner"],
  ["lb1003", "red", "drum"],
  ["zr003", "red", "flame"],
  ["zr007 tp3003", "leaf", "wind-slap"],
  ["tf_jian tp2001", "red", "broadsword"],
  ["tf_gong", "leaf", "pocket-bow"],
  ["tf_shan", "purple", "handheld-fan"],
  ["tp3001", "leaf", "eye-target"],
  ["tp3002", "leaf", "arrow-flights"],
  ["tp4001", "purple", "scroll-quill"],
  ["tp4002", "jade", "meditation"],
];

/**
 * Each row is spread into one entry per code, so the row with "zr007 tp3003" gives icon_buff_zr007
 * and icon_buff_tp3003, both holding the same ["leaf", "wind-slap"] array; changing it through one
 * key would change the other. Codes must be parted by exactly one space, since a second one would
 * add an entry for the bare prefix. A code that stands in two rows silently keeps the later sign.
 * drawThing.ts spreads this table last into its lookup, so an entry here wins over a thing or
 * skill of the same name, and it takes the first glyph after the material without picking by
 * number.
 */
export const attributes: Record<string, Thing> = Object.fromEntries(
  signs.flatMap(([codes, ...thing]) => codes.split(" ").map((code) => [`icon_buff_${code}`, thing])),
);
