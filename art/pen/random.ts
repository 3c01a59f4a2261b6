/** Chance that falls the same way every time, so that a picture never changes. */

/** A number from a name. */
export function seedOf(name: string): number {
  let hash = 2166136261;
  for (let i = 0; i < name.length; i++) hash = Math.imul(hash ^ name.charCodeAt(i), 16777619);
  // The last bits of the plain hash hardly differ between "item_1" and "item_2".
  hash = Math.imul(hash ^ (hash >>> 15), 2246822519);
  return (hash ^ (hash >>> 13)) >>> 0;
}

/** A source of numbers from 0 up to 1. */
export function random(seed: number | string): () => number {
  let state = (typeof seed === "string" ? seedOf(seed) : seed) >>> 0 || 1;
  return () => {
    state ^= state << 13;
    state ^= state >>> 17;
    state ^= state << 5;
    state >>>= 0;
    return state / 4294967296;
  };
}

/** An entry of a list, chosen by a name: always the same one for that name. */
export const pick = <T>(list: readonly T[], name: string): T => list[seedOf(name) % list.length]!;
