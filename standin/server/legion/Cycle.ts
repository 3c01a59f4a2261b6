import { clock } from "../../clock";

/** Seconds for which a phase has run when a cycle is moved to it. */
const UNDER_WAY = 600;

/** One run through all phases of a cycle. */
export interface Run {
  /** From 1. */
  number: number;
  /** Server time in seconds. */
  start: number;
}

/** A contest that goes through the same phases again and again. */
export class Cycle {
  private current: Run;

  /** `starts` and `length` are seconds from a run's start; the server starts in the phase `first` of the first run. */
  constructor(
    private readonly starts: number[],
    private readonly length: number,
    first: number,
  ) {
    this.current = { number: 1, start: this.startFor(first) };
  }

  /** The run under way: the same object for as long as it lasts. */
  get run(): Run {
    while (clock.now() >= this.current.start + this.length) this.begin(this.current.start + this.length);
    return this.current;
  }

  /** The phase under way, from 0. */
  get phase(): number {
    return this.times.findLastIndex((time) => time <= clock.now());
  }

  /** Server times in seconds at which the phases of this run begin. */
  get times(): number[] {
    const { start } = this.run;
    return this.starts.map((seconds) => start + seconds);
  }

  /** Moves on to this phase: of the next run, when this one is past it. */
  moveTo(phase: number): void {
    if (phase < this.phase) this.begin(this.startFor(phase));
    else this.current.start = this.startFor(phase);
  }

  private begin(start: number) {
    this.current = { number: this.current.number + 1, start };
  }

  private startFor(phase: number) {
    return clock.now() - this.starts[phase] - UNDER_WAY;
  }
}
