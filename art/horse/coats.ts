/** What tells one horse from another: coat, mane and cloth. The outline never changes. */
import { pick } from "../pen";

/**
 * The places count: drawHorse reads or spreads a tuple as light, middle, dark, so swapped tones
 * would turn the shading around.
 */
type Tones = readonly [light: string, middle: string, dark: string];

/**
 * `satisfies` keeps the keys as literals, so a misspelt colour in `stable` fails to compile. A
 * horse outside the stable picks from the values of this table, so adding, removing or moving a
 * row can change how it looks; the same holds for manes and cloths.
 */
const coats = {
  red: ["#E98A5C", "#B24A2A", "#6E2415"],
  white: ["#FFFFFF", "#DDE3E2", "#9AA9AC"],
  black: ["#6C7480", "#363C47", "#181B22"],
  bay: ["#D9A56C", "#9A622F", "#573214"],
  grey: ["#D5DEE2", "#93A4AD", "#566873"],
  cream: ["#FFF0CF", "#E5C68C", "#A07A42"],
  blue: ["#BFD9EE", "#6E94B8", "#34506E"],
} satisfies Record<string, Tones>;

const manes = {
  flame: ["#FFD27A", "#E2632E", "#8E1F14"],
  violet: ["#E6D2FF", "#9A6BDF", "#47278A"],
  sand: ["#FFF3D0", "#D9B26A", "#7A4F1E"],
  sky: ["#CFE8FF", "#6BA9EA", "#2B579B"],
  moss: ["#E4FFC8", "#7DB85A", "#35602A"],
  brown: ["#B98A5A", "#6E4523", "#3A210F"],
  silver: ["#F0F4F4", "#A9B9BE", "#5A6C75"],
  night: ["#737A88", "#3A3F4C", "#171A22"],
} satisfies Record<string, Tones>;

const cloths = {
  blue: ["#4E8FB0", "#235068", "#123040"],
  red: ["#E2553B", "#8C2317", "#4A120B"],
  green: ["#5FA06A", "#2E6640", "#163A26"],
  purple: ["#9A78B8", "#5C3F80", "#33214C"],
  gold: ["#F3D27A", "#B5802F", "#6A4315"],
} satisfies Record<string, Tones>;

export interface Horse {
  coat: Tones;
  mane: Tones;
  cloth: Tones;
}

/**
 * Colours are given by key, and horseOf reads them by place: 1 is the coat, 2 the mane, 3 the
 * cloth.
 */
type Look = [name: string, coat: keyof typeof coats, mane: keyof typeof manes, cloth: keyof typeof cloths];

/** The horses of the stable, in the order of their pictures: `horse_15` and `chitu` are the same one. */
const stable: Look[] = [
  ["huangbiao", "cream", "brown", "blue"],
  ["qingcong", "blue", "night", "red"],
  ["zaoliu", "bay", "night", "green"],
  ["huiying", "grey", "silver", "blue"],
  ["feiyan", "black", "brown", "red"],
  ["zhuifeng", "grey", "sky", "purple"],
  ["zhudian", "cream", "flame", "blue"],
  ["taxue", "bay", "silver", "red"],
  ["zixing", "bay", "sand", "blue"],
  ["jingfan", "blue", "silver", "red"],
  ["baihu", "white", "brown", "green"],
  ["kuaihang", "grey", "moss", "blue"],
  ["hualiu", "red", "night", "green"],
  ["saluzi", "cream", "night", "red"],
  ["chitu", "red", "flame", "blue"],
  ["dilu", "white", "sky", "red"],
  ["jueying", "black", "violet", "purple"],
  ["zhuahuangfeidian", "white", "sand", "gold"],
  ["zhaoyeyushizi", "white", "silver", "blue"],
  ["wuzhui", "black", "silver", "red"],
  ["dawanhanxue", "red", "sand", "gold"],
  ["wangzhui", "black", "flame", "green"],
  ["fuyun", "grey", "sky", "red"],
  ["longxiang", "blue", "flame", "gold"],
  ["qilinju", "cream", "moss", "purple"],
  ["yuzhui", "white", "moss", "green"],
];

/** The horse of a name or number; one that the stable does not know looks as its name decides. */
export function horseOf(name: string): Horse {
  // Numbers count from 1 and the list from 0: `horse_15` gives 15 and finds stable[14], `chitu`.
  // Without a number this is 0, and stable[-1] is undefined, so the search by name takes over; the
  // same happens past the end, as with 27.
  const number = Number(/horse_(\d+)/.exec(name)?.[1] ?? 0);
  // The name need only contain a known one, and the first match in the order of the list wins.
  const look = stable[number - 1] ?? stable.find(([known]) => name.includes(known));
  if (look) return { coat: coats[look[1]], mane: manes[look[2]], cloth: cloths[look[3]] };
  // The part is added to the name so that coat, mane and cloth are each picked by a key of their
  // own.
  const one = (tones: Record<string, Tones>, part: string) => pick(Object.values(tones), name + part);
  return { coat: one(coats, "coat"), mane: one(manes, "mane"), cloth: one(cloths, "cloth") };
}
