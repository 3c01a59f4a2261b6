/**
 * Tells a thing from all others that a list may show, for as long as it exists: the id of its record. Never its place
 * or a value that changes.
 */
export type Id = string | number;

/** Things to show, and what each is known by. */
export interface Known<T> {
  readonly things: readonly T[];
  readonly ids: readonly Id[];
}

/** What can be shown: ids as they are, records with an `id`, and others that say by what they are known. */
export type Shown<T> = readonly (T & (Id | { readonly id: Id }))[] | Known<T>;

/** Records that are known by another of their fields: `knownBy(friends, "uid")`. */
export const knownBy = <T extends { readonly [F in K]: Id }, K extends string>(
  things: readonly T[],
  field: K,
): Known<T> => known(things, (thing) => thing[field]);

/** Things that are known by what is found in them, or by their places where these never change. */
export const known = <T>(things: readonly T[], idOf: (thing: T, place: number) => Id): Known<T> => ({
  things,
  ids: things.map(idOf),
});

/** The things with their ids, whichever way they have come. */
export const knownOf = <T>(shown: Shown<T>): Known<T> =>
  "ids" in shown ? shown : known(shown, (thing) => (typeof thing === "object" ? thing.id : thing));
