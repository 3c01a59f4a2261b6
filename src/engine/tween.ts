import { engine } from "./Engine";
import type { Point } from "./geometry";
import { isOver } from "./isOver";

/** From the share of the time that has passed to the share of the way that is done. */
export type Ease = (share: number) => number;

/** How far "back" swings beyond its end: a tenth of the way. */
const SWING = 1.70158;

const quadIn = (share: number) => share ** 2;
const cubicIn = (share: number) => share ** 3;
const sineIn = (share: number) => 1 - Math.cos((share * Math.PI) / 2);
const backIn = (share: number) => (SWING + 1) * share ** 3 - SWING * share ** 2;

/** Turns an easing round: it begins as the given one ends. */
const out = (easing: Ease) => (share: number) => 1 - easing(1 - share);

/** The easings that the game uses: "in" begins slowly, "out" ends slowly. */
export const ease = {
  linear: (share) => share,
  quadIn,
  quadOut: out(quadIn),
  cubicOut: out(cubicIn),
  sineOut: out(sineIn),
  sineInOut: (share) => (1 - Math.cos(share * Math.PI)) / 2,
  backIn,
  backOut: out(backIn),
} satisfies Record<string, Ease>;

/** Keys of a thing that hold numbers and can therefore glide. */
type Numbers<T> = { [K in keyof T as T[K] extends number ? K : never]?: number };

/** One part of a tween: given the time since it began, answers the time left over, or nothing while it lasts. */
type Part = () => (elapsed: number) => number | undefined;

const running = new Set<Tween<object>>();
engine.onStep((dt) => {
  for (const tween of [...running]) if (running.has(tween)) tween.advance(dt);
});

/** Tweens now running. */
export const tweenCount = () => running.size;

/** Stops all tweens of these things where they are. */
export function stopTweens(...targets: object[]) {
  for (const tween of running) if (targets.includes(tween.target)) tween.stop();
}

/** Begins a row of movements; nothing moves before `start()`. Ends by itself when its node or component does. */
export function tween<T extends object>(target: T): Tween<T> {
  return new Tween(target);
}

/** A row of movements of one thing, one after the other. */
export class Tween<T extends object> {
  private parts: Part[] = [];
  private rounds = 1;
  private index = 0;
  private current: ((elapsed: number) => number | undefined) | undefined;
  private elapsed = 0;
  private partTime = 0;
  private roundsLeft = 1;
  /** Counts beginnings and stops, so that a step notices when one of its callbacks has caused one. */
  private turn = 0;
  /** The tweens that run side by side within this one. */
  private others: Tween<object>[] = [];

  constructor(readonly target: T) {}

  /** Glides the numbers from what they are when this part begins; `onProgress` hears 0 < share ≤ 1. */
  to(seconds: number, goal: Numbers<T>, easing: Ease = ease.linear, onProgress?: (share: number) => void) {
    const values = this.target as Record<string, number>;
    const goals = Object.entries(goal) as [string, number][];
    return this.add(() => {
      const from = goals.map(([key]) => values[key]);
      return (elapsed) => {
        const left = over(seconds, elapsed);
        const share = left === undefined ? elapsed / seconds : 1;
        const way = share === 1 ? 1 : easing(share);
        goals.forEach(([key, end], i) => {
          values[key] = from[i] + (end - from[i]) * way;
        });
        onProgress?.(share);
        return left;
      };
    });
  }

  /** Glides by a distance instead of to a place. */
  by(seconds: number, change: Numbers<T>, easing: Ease = ease.linear) {
    const values = this.target as Record<string, number>;
    return this.add(() => {
      const goal = Object.fromEntries(
        Object.entries(change).map(([key, distance]) => [key, values[key] + (distance as number)]),
      ) as Numbers<T>;
      return new Tween(this.target).to(seconds, goal, easing).parts[0]();
    });
  }

  /** Flies to a place on a curve that is drawn towards `bend`: a quadratic Bézier curve. */
  along(this: Tween<T & Point>, seconds: number, bend: Point, end: Point, easing: Ease = ease.linear) {
    const { target } = this;
    return this.add(() => {
      const { x, y } = target;
      const way = { share: 0 };
      const fly = new Tween(way).to(seconds, { share: 1 }, easing).parts[0]();
      return (elapsed) => {
        const left = fly(elapsed);
        const on = way.share;
        const at = (start: number, middle: number, goal: number) =>
          (1 - on) ** 2 * start + 2 * (1 - on) * on * middle + on ** 2 * goal;
        target.x = at(x, bend.x, end.x);
        target.y = at(y, bend.y, end.y);
        return left;
      };
    });
  }

  delay(seconds: number) {
    return this.add(() => (elapsed) => over(seconds, elapsed));
  }

  call(action: () => void) {
    return this.add(() => (elapsed) => {
      action();
      return elapsed;
    });
  }

  /** Lets other tweens run side by side and goes on when the last one has ended. */
  together(...others: Tween<object>[]) {
    this.others.push(...others);
    return this.add(() => {
      for (const other of others) other.begin();
      const turns = others.map(({ turn }) => turn);
      return (elapsed) => {
        const left = others.map((other, i) =>
          other.turn === turns[i] ? other.run(elapsed - other.elapsed) : 0,
        );
        return left.includes(undefined) ? undefined : Math.min(...(left as number[]));
      };
    });
  }

  /** Plays the whole row this many times. */
  repeat(rounds: number) {
    this.rounds = rounds;
    return this;
  }

  /** Plays the whole row until it is stopped. */
  forever() {
    return this.repeat(Number.POSITIVE_INFINITY);
  }

  /** Plays the row from its beginning, also when it runs already. */
  start() {
    this.begin();
    running.add(this as unknown as Tween<object>);
    return this;
  }

  /** Leaves everything where it is; from this moment on nothing of the row is called, not even within this step. */
  stop() {
    this.turn++;
    running.delete(this as unknown as Tween<object>);
    for (const other of this.others) other.stop();
  }

  /** @internal One step of the engine. A callback that throws costs its own tween, never the game. */
  advance(dt: number) {
    try {
      if (this.run(dt) !== undefined) this.stop();
    } catch (error) {
      this.stop();
      console.error(`[engine] a tween of ${nameOf(this.target)} failed:`, error);
    }
  }

  private add(part: Part) {
    this.parts.push(part);
    return this;
  }

  private begin() {
    this.turn++;
    this.index = 0;
    this.current = undefined;
    this.elapsed = 0;
    this.roundsLeft = this.rounds;
  }

  /** Answers the time left over once everything has been played, or the thing is gone. */
  private run(dt: number): number | undefined {
    const { turn, target } = this;
    this.elapsed += dt;
    let time = dt;
    let timeAtRound: number | undefined;
    while (this.index < this.parts.length) {
      if ("isValid" in target && !target.isValid) return time;
      if (!this.current) {
        this.current = this.parts[this.index]();
        this.partTime = 0;
      }
      this.partTime += time;
      const left = this.current(this.partTime);
      if (left === undefined || turn !== this.turn) return undefined;
      time = left;
      this.current = undefined;
      this.index++;
      if (this.index === this.parts.length && --this.roundsLeft > 0) {
        this.index = 0;
        // A row without any time would never end within one step.
        if (time === timeAtRound) return undefined;
        timeAtRound = time;
      }
    }
    return time;
  }
}

/** The time left over when so many seconds have passed; nothing before. */
const over = (seconds: number, elapsed: number) =>
  isOver(seconds - elapsed) ? Math.max(0, elapsed - seconds) : undefined;

const nameOf = (target: object) => ("path" in target ? target.path : target.constructor.name);
