import { SeasonState } from "@/legion/battle/LegionBattleData";
import type { BattleSeason } from "@/legion/battle/protocol";
import { clock } from "../../clock";
import { DAY, HOUR } from "./legions";

/** The days between two seasons. */
export const PAUSE = 6;
/** Seconds from a season's start to each of its five phases, to the pause, and to the next season. */
const STARTS = [0, DAY, DAY + HOUR, 2 * DAY, 2 * DAY + HOUR, 3 * DAY, 4 * DAY];

/** Seconds for which a phase has run when the season is moved to it. */
const UNDER_WAY = 600;
const startFor = (phase: number) => clock.now() - STARTS[phase - 1] - UNDER_WAY;

/** A season of the legion battle; the server starts in the second fight of the first. */
let season = { number: 1, start: startFor(SeasonState.Fight2) };

/** The season that runs, and its phase: one of `SeasonState`, or the pause. */
export function seasonNow() {
  const length = STARTS[PAUSE];
  while (clock.now() >= season.start + length)
    season = { number: season.number + 1, start: season.start + length };
  return { season, phase: STARTS.findLastIndex((start) => season.start + start <= clock.now()) + 1 };
}

/** Server time in seconds at which a phase of this season begins. */
export const startOf = (phase: number) => seasonNow().season.start + STARTS[phase - 1];

/** Moves on to this phase: of the next season, when this one is past it. */
export function moveSeasonTo(phase: number): void {
  if (phase < seasonNow().phase) season = { number: season.number + 1, start: 0 };
  season.start = startFor(phase);
}

/** The season as clients are told. */
export function seasonRecord(): BattleSeason {
  const { season, phase } = seasonNow();
  const [signStart, groupStart, fightingStart, group2Start, fighting2Start, end] = STARTS.map(
    (start) => season.start + start,
  );
  return {
    state: Math.min(phase, SeasonState.Fight2),
    turn: phase === PAUSE ? 0 : season.number,
    stateTime: {
      signStart,
      signEnd: groupStart,
      groupStart,
      groupEnd: fightingStart,
      fightingStart,
      fightingEnd: group2Start,
      group2Start,
      group2End: fighting2Start,
      fighting2Start,
      fighting2End: end,
    },
  };
}
