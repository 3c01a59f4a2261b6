/** Tables whose names only count on: `numbered({ treasure_2201: [a, b] })` names treasure_220101 and treasure_220102. */
import type { Thing } from "./words";

export function numbered(rows: Record<string, Thing[]>, digits = 2): Record<string, Thing> {
  return Object.fromEntries(
    Object.entries(rows).flatMap(([beginning, things]) =>
      things.map((thing, index) => [beginning + String(index + 1).padStart(digits, "0"), thing]),
    ),
  );
}
