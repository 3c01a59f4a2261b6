import type { PlayerCard } from "@/home/lord/protocol";
import type { Rank_Type } from "@/pvp/Rank_Type";
import type { Player } from "./Player";
import { strangerOf } from "./people";
import { othersThan } from "./players";
import type { Rewards } from "./rewards";
import { cardOf } from "./server/home/profile";

/** Places of a board. */
const PLACES = 20;

/** Somebody and his place, which may lie below the board's last row; −1 is behind all strangers. */
export interface Place extends PlayerCard {
  rankOrder: number;
  points: number;
}

/** How a board counts. */
interface Scoring {
  /** Points of the best of the strangers; theirs fall evenly from place to place, down to a twentieth. */
  best: number;
  /** The player's own points; with none the player is on no place. */
  score(player: Player): number;
}

const scorings = new Map<Rank_Type, Scoring>();

/** What is sent for the request of each board. */
export const boardAnswers = new Map<Rank_Type, (player: Player) => void>();

/** Puts the player's own score on a board: the feature that knows it calls this once. */
export function rankBy(type: Rank_Type, scoring: Scoring): void {
  scorings.set(type, scoring);
}

/** Answers the request of a board whose reply belongs to another feature's procedures. */
export function answerBoard(type: Rank_Type, send: (player: Player) => void): void {
  boardAnswers.set(type, send);
}

/** A board as it stands, the best first, and the player's own place. Players with the same points share a place. */
export function standings(player: Player, type: Rank_Type): { board: Place[]; mine: Place } {
  const { best, score } = scorings.get(type) ?? { best: 100, score: () => 0 };
  const strangers = Array.from({ length: PLACES }, (_, i) => ({
    points: Math.ceil((best * (PLACES - i)) / PLACES),
    card: () => strangerOf(3 * type + i),
  }));
  const players = [player, ...othersThan(player)].map((one) => ({
    points: score(one),
    card: () => cardOf(one),
  }));
  const ranked = [...players, ...strangers].sort((a, b) => b.points - a.points);
  const placeOf = ({ points, card }: (typeof ranked)[0]): Place => ({
    ...card(),
    points,
    // Whoever is behind all strangers is on no place.
    rankOrder: points < best / PLACES ? -1 : ranked.findIndex((one) => one.points === points) + 1,
  });
  // Whoever shares the last place is on the board, too.
  const least = ranked[PLACES - 1].points;
  const board = ranked.filter(({ points }) => points >= least).map(placeOf);
  return { board, mine: placeOf(players[0]) };
}

/** What a place brings by a table whose rows each name a first and a last place; nothing outside of them. */
export function rewardAt<Row extends { reward: Rewards }>(
  place: number,
  rows: Record<string, Row>,
  scopeOf: (row: Row) => [first: number, last: number],
): Rewards | undefined {
  return Object.values(rows).find((row) => {
    const [first, last] = scopeOf(row);
    return first <= place && place <= last;
  })?.reward;
}
