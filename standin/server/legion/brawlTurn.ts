import type { BrawlTurn } from "@/legion/brawl/protocol";
import { BrawlState } from "@/legion/brawl/rows";
import { clock } from "../../clock";
import { DAY, HOUR, type Legion, legions } from "./legions";

/** The servers that take part; the first is this one. */
export const HOSTS = [{ name: "桃园结义" }, { name: "官渡之战" }, { name: "赤壁鏖兵" }];

/** The phases of a week's turn in their order, with their names in the console and the seconds from its start. */
const PHASES = [
  { name: "wait", state: BrawlState.Waiting, start: 0 },
  { name: "battle", state: BrawlState.Battle, start: HOUR },
  { name: "settle", state: BrawlState.Settlement, start: HOUR + 2 * DAY },
  { name: "over", state: BrawlState.None, start: HOUR + 3 * DAY },
];
const [, BATTLE, SETTLEMENT, OVER] = PHASES;
const WEEK = 7 * DAY;
/** Seconds for which a phase has run when the turn is moved to it. */
const UNDER_WAY = 600;

/** The server starts in the battle of the first turn. */
let turn = { number: 1, start: clock.now() - BATTLE.start - UNDER_WAY };

/** The turn that runs, and its phase. */
export function turnNow() {
  while (clock.now() >= turn.start + WEEK) turn = { number: turn.number + 1, start: turn.start + WEEK };
  return { turn, phase: PHASES.findLast(({ start }) => turn.start + start <= clock.now()) ?? OVER };
}

/** Moves on to the phase of this name: of the next turn, when this one is past it. */
export function moveTurnTo(name: string): void {
  const phase = PHASES.find((one) => one.name === name) ?? OVER;
  if (phase.start < turnNow().phase.start) turn = { number: turn.number + 1, start: 0 };
  turn.start = clock.now() - phase.start - UNDER_WAY;
}

/** The turn as clients are told. */
export function turnRecord(): BrawlTurn {
  const { turn, phase } = turnNow();
  const [battle, settlement, end] = [BATTLE, SETTLEMENT, OVER].map(({ start }) => turn.start + start);
  const battleTs = { startTs: battle, endTs: settlement };
  return { state: phase.state, battleTs, settleTs: { startTs: settlement, endTs: end }, hosts: HOSTS };
}

/** The server that a legion is said to play on. */
export const hostOf = (legion: Legion) => HOSTS[legion.isOld ? legions.indexOf(legion) % HOSTS.length : 0];
