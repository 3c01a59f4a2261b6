/** Who is meant by a name or number in a path. */
import { pick } from "../pen";
import { heroes } from "./heroes";
import type { Person } from "./Person";

const camps = ["wei", "shu", "wu", "qun"] as const;

/** Kinds of people, of whom there are as many as they are named here. */
const kinds: Pick<Person, "hat" | "beard" | "metal" | "calm" | "arms" | "shield">[] = [
  { hat: "helmet", beard: "short", metal: "steel", arms: "spear" },
  { hat: "helmet", beard: "moustache", metal: "bronze", arms: "sword" },
  { hat: "wings", metal: "steel", arms: "spear" },
  { hat: "lion", beard: "bushy", metal: "dark", arms: "axe" },
  { hat: "band", metal: "bronze", arms: "bow" },
  { hat: "cloth", beard: "fork", metal: "steel", arms: "glaive" },
  { hat: "turban", beard: "short", metal: "dark", shield: true },
  { hat: "scholar", beard: "thin", calm: true, arms: "fan" },
  { hat: "official", beard: "moustache", calm: true, arms: "fan" },
  { hat: "knot", calm: true, metal: "gold", arms: "sword" },
  { hat: "tail", arms: "bow" },
  { hat: "loops", arms: "fan" },
  { hat: "phoenix", arms: "flute" },
];

const skins = ["fair", "fair", "tanned", "pale", "dark"] as const;
const hairs = ["black", "black", "black", "brown", "grey"] as const;

/** `head_guanyu`, `body_guanyu` and `guanyu` are one person; whoever is unknown gets a face from the name. */
export function personOf(name: string): Person {
  const bare = name.replace(/^(head|body|card|general|npc)_/, "");
  const known = heroes[bare.replace(/[_\d]+$/, "")];
  if (known) return known;
  return {
    camp: pick(camps, `${bare}camp`),
    skin: pick(skins, `${bare}skin`),
    hair: pick(hairs, `${bare}hair`),
    ...pick(kinds, `${bare}kind`),
  };
}
