/** Finds out from a picture's path which thing it shows, and strikes it. */
import type { Picture } from "../Picture";
import { seedOf } from "../pen";
import { tellMissing } from "../tellMissing";
import { attributes } from "./attributes";
import { goods } from "./goods";
import { pictureOf, struck } from "./Look";
import { skills } from "./skills";
import { things } from "./things";
import { subjects, type Thing, tones } from "./words";

const known: Record<string, Thing> = { ...things, ...skills, ...attributes };

/** For names that say nothing at all. */
const NEUTRAL: Thing = ["paper", "wax-seal"];

/** "item_medalBronze02" → item, medal, bronze, 02. */
const wordsOf = (name: string): string[] =>
  (name.match(/[A-Z]?[a-z]+|[A-Z]+(?![a-z])|\d+/g) ?? []).map((word) => word.toLowerCase());

/** The first words that name a thing, struck from the material that the other words name. */
function read(words: string[]): Thing | undefined {
  for (const [index, word] of words.entries()) {
    const pair = subjects[`${word} ${words[index + 1]}`];
    const [material, ...shapes] = pair ?? subjects[word] ?? [];
    if (!material) continue;
    const others = words.filter((_, other) => other < index || other > index + (pair ? 1 : 0));
    const tone = others.map((other) => tones[other]).filter(Boolean);
    return [tone.at(-1) ?? material, ...shapes];
  }
  return undefined;
}

/** The thing that a path names: by the tables, by the words of its name, or of its folders. */
export function thingOf(path: string): Thing {
  const segments = path.split("/");
  const name = segments.pop()!;
  if (known[name]) return known[name];
  const words = wordsOf(name);
  // The first word mostly tells the family: "task_anvil", "item_horse", "btn_shop".
  const meant = read(words.slice(1)) ?? read(words) ?? read(segments.reverse().flatMap(wordsOf));
  if (!meant) tellMissing(path);
  const [material, ...shapes] = meant ?? NEUTRAL;
  const number = Number(/\d+$/.exec(name)?.[0] ?? seedOf(name));
  return [material, shapes[number % shapes.length]!];
}

/** A thing alone: one of the goods, or a single glyph. */
export function drawThing(path: string): Picture {
  const look = goods[path.slice(path.lastIndexOf("/") + 1)];
  if (look) return pictureOf(path, look);
  const [material, shape] = thingOf(path);
  return pictureOf(path, struck(material, shape!));
}
