import { wholeTable } from "@/foundation/service/tables";
import type { Rewards } from "@/foundation/text/MapTools";
import { type ItemAmount, rewardsToArray } from "@/foundation/text/MapTools";

/** Places of a board that get the same rewards; both ends belong to it. */
export interface Bracket {
  first: number;
  /** Infinite for all who follow. */
  last: number;
  rewards: ItemAmount[];
}

/** The brackets of a table whose rows say their places. */
export function bracketsOf<Row extends { reward: Rewards }>(
  table: string,
  scopeOf: (row: Row) => [first: number, last: number],
): Bracket[] {
  return Object.values(wholeTable<Row>(table)).map((row) => {
    const [first, last] = scopeOf(row);
    return { first, last, rewards: rewardsToArray(row.reward) };
  });
}

/** The brackets of a table whose rows hold from their key up to the next one. */
export function bracketsByKey<Row>(table: string, rewardsOf: (row: Row) => Rewards[] | undefined): Bracket[] {
  const rows = Object.entries(wholeTable<Row>(table));
  return rows.map(([first, row], i) => ({
    first: Number(first),
    last: Number(rows[i + 1]?.[0] ?? Number.POSITIVE_INFINITY) - 1,
    rewards: (rewardsOf(row) ?? []).flatMap((reward) => rewardsToArray(reward)),
  }));
}

/** The number of the bracket that holds a place; −1 for none. */
export const bracketOf = (brackets: Bracket[], place: number) =>
  brackets.findIndex(({ first, last }) => first <= place && place <= last);

/** The places of a bracket: 1, "4-6", "100+". */
export function placesOf({ first, last }: Bracket): number | string {
  if (first === last) return first;
  return Number.isFinite(last) ? `${first}-${last}` : `${first}+`;
}
