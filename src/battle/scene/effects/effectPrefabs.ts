import type { Prefab } from "@/engine/layout";
import { buffEffects, commonEffects } from "./commonEffects";
import { effectLayout } from "./Effect";
import { hit } from "./families";
import { fighterEffects } from "./fighterEffects";
import { once, type Recipe } from "./recipe";

/** Names of the effects that every fight needs. */
export const COMMON_EFFECTS = Object.keys(commonEffects);
/** Names of the effects of statuses. */
export const BUFF_EFFECTS = Object.keys(buffEffects);

/** Every effect of the battle, by name. */
export const recipes: Record<string, Recipe | undefined> = {
  ...commonEffects,
  ...buffEffects,
  ...fighterEffects,
};

/** The layouts of these effects. A name that nobody has drawn shows a spark, so that whoever waits for it goes on. */
export function effectPrefabs(names: Iterable<string>): Record<string, Prefab> {
  return Object.fromEntries(
    [...names].map((name) => [name, effectLayout(name, recipes[name] ?? once(0.3, hit()))]),
  );
}
