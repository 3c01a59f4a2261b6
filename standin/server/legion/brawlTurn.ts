import type { BrawlTurn } from "@/legion/brawl/protocol";
import { BrawlState } from "@/legion/brawl/rows";
import { DAY, HOUR } from "../../calendar";
import { Cycle } from "./Cycle";
import { type Legion, legions } from "./legions";

/** The servers that take part; the first is this one. */
export const HOSTS = [{ name: "桃园结义" }, { name: "官渡之战" }, { name: "赤壁鏖兵" }];

/** The phases of a week's turn in their order, with their names in the console and the seconds from its start. */
const PHASES = [
  { name: "wait", state: BrawlState.Waiting, start: 0 },
  { name: "battle", state: BrawlState.Battle, start: HOUR },
  { name: "settle", state: BrawlState.Settlement, start: HOUR + 2 * DAY },
  { name: "over", state: BrawlState.None, start: HOUR + 3 * DAY },
];

/** The server starts in the battle of the first turn. */
const turns = new Cycle(
  PHASES.map(({ start }) => start),
  7 * DAY,
  1,
);

/** The turn that runs, and its phase. */
export const turnNow = () => ({ turn: turns.run, phase: PHASES[turns.phase] });

/** Moves on to the phase of this name, or without one to the end: of the next turn, when this one is past it. */
export function moveTurnTo(name: string): void {
  const phase = PHASES.findIndex((one) => one.name === name);
  turns.moveTo(phase < 0 ? PHASES.length - 1 : phase);
}

/** The turn as clients are told. */
export function turnRecord(): BrawlTurn {
  const { phase } = turnNow();
  const [, battle, settlement, end] = turns.times;
  const battleTs = { startTs: battle, endTs: settlement };
  return { state: phase.state, battleTs, settleTs: { startTs: settlement, endTs: end }, hosts: HOSTS };
}

/** The server that a legion is said to play on. */
export const hostOf = (legion: Legion) => HOSTS[legion.isOld ? legions.indexOf(legion) % HOSTS.length : 0];
