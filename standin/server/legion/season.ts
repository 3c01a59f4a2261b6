import { SeasonState } from "@/legion/battle/LegionBattleData";
import type { BattleSeason } from "@/legion/battle/protocol";
import { DAY, HOUR } from "../../calendar";
import { Cycle } from "./Cycle";

/** The days between two seasons. */
export const PAUSE = 6;
/** Seconds from a season's start to each of its five phases, and to the pause. */
const STARTS = [0, DAY, DAY + HOUR, 2 * DAY, 2 * DAY + HOUR, 3 * DAY];

/** The seasons of the legion battle; the server starts in the second fight of the first. */
const seasons = new Cycle(STARTS, 4 * DAY, SeasonState.Fight2 - 1);

/** The season that runs, and its phase: one of `SeasonState`, or the pause. */
export const seasonNow = () => ({ season: seasons.run, phase: seasons.phase + 1 });

/** Server time in seconds at which a phase of this season begins. */
export const startOf = (phase: number) => seasons.times[phase - 1];

/** Moves on to this phase: of the next season, when this one is past it. */
export const moveSeasonTo = (phase: number) => seasons.moveTo(phase - 1);

/** The season as clients are told. */
export function seasonRecord(): BattleSeason {
  const { season, phase } = seasonNow();
  const [signStart, groupStart, fightingStart, group2Start, fighting2Start, end] = seasons.times;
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
