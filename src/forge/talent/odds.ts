import { TableConfig } from "@/foundation/config/TableConfig";
import type { TalentOddsRow } from "./rows";

const QUALITIES = [1, 2, 3, 4, 5, 6, 7, 8, 9];
const CERTAIN = 10_000;

/** The tables of the odds, each with the highest potential that it knows. */
const TABLES: [highest: number, name: string][] = [
  [2500, TableConfig.INFO_TALENT_QUALITY1],
  [5000, TableConfig.INFO_TALENT_QUALITY2],
  [7500, TableConfig.INFO_TALENT_QUALITY3],
  [10_000, TableConfig.INFO_TALENT_QUALITY4],
];

/** The chances of the qualities 1 to 9 in a row. */
export const weightsOf = (row: TalentOddsRow = {}) =>
  QUALITIES.map((quality) => row[`weight${quality}`] ?? 0);

/**
 * The odds of a draw at this potential; nothing above the highest. A table need not have a row for each of its 2,500
 * potentials, which every player would load: between two rows the odds change evenly.
 */
export function oddsAt(
  score: number,
  read: (name: string) => Record<string, TalentOddsRow> | undefined,
): TalentOddsRow | undefined {
  const name = TABLES.find(([highest]) => score <= highest)?.[1];
  const rows = (name && read(name)) || {};
  if (rows[score]) return rows[score];
  const scores = Object.keys(rows).map(Number);
  const [below, above] = [scores.findLast((one) => one < score), scores.find((one) => one > score)];
  if (below === undefined || above === undefined) return undefined;
  const share = (score - below) / (above - below);
  const to = weightsOf(rows[above]);
  const weights = weightsOf(rows[below]).map((from, i) => Math.round(from + (to[i] - from) * share));
  // What rounding has left over goes to the likeliest.
  weights[weights.indexOf(Math.max(...weights))] += CERTAIN - weights.reduce((sum, weight) => sum + weight);
  return Object.fromEntries(weights.map((weight, i) => [`weight${i + 1}`, weight]));
}
