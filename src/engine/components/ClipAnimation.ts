import { Component } from "../Component";
import type { Node } from "../Node";
import { ease } from "../tween";

/** What a number is at a time in seconds, and how it comes there from the key before. */
export type Key = [time: number, value: number, easing?: keyof typeof ease];

const NUMBERS = ["x", "y", "scale", "scaleX", "scaleY", "angle", "opacity"] as const;

/** How one node moves: keys in the order of their times for each property that changes. */
export interface Track extends Partial<Record<(typeof NUMBERS)[number], Key[]>> {
  /** Path of the child that moves; without it the node itself does. */
  path?: string;
  active?: [time: number, value: boolean][];
}

/** Moves the nodes of a layout along keys that the layout gives. */
export class ClipAnimation extends Component {
  tracks: Track[] = [];
  /** How many times it plays; `Component.FOREVER` until it is stopped. */
  rounds = 1;
  /** 2 plays twice as fast. */
  speed = 1;
  /** Whether it plays by itself each time that the node appears. */
  auto = false;

  private length: number | undefined;
  private moves: ((time: number) => void)[] | undefined;
  private playing = false;
  private now = 0;
  private left = 0;
  private onEnd: (() => void) | undefined;

  get isPlaying() {
    return this.playing;
  }

  /** Seconds of one round: the time of the last key. */
  get seconds() {
    this.length ??= Math.max(
      0,
      ...this.tracks.flatMap(({ path: _, ...keys }) => Object.values(keys).flatMap((one) => one.at(-1)![0])),
    );
    return this.length;
  }

  /** Seconds since the round began; setting it shows the pose of that moment at once. */
  get time() {
    return this.now;
  }
  set time(value: number) {
    this.now = value;
    this.moves ??= this.tracks.flatMap((track) => this.movesOf(track));
    for (const move of this.moves) move(value);
  }

  /** Plays from the start; `onEnd` is called once after the last round, never when it was stopped or begun anew. */
  play(onEnd?: () => void) {
    this.onEnd = onEnd;
    this.left = this.rounds;
    this.playing = true;
    this.time = 0;
  }

  /** Stops where it is. */
  stop() {
    this.playing = false;
  }

  override onEnable() {
    if (this.auto) this.play();
  }

  override update(dt: number) {
    if (!this.playing) return;
    const { seconds } = this;
    const time = this.now + dt * this.speed;
    if (time < seconds) {
      this.time = time;
      return;
    }
    this.left--;
    if (this.left > 0) {
      this.time = seconds ? time % seconds : 0;
      return;
    }
    this.time = seconds;
    this.playing = false;
    this.onEnd?.();
  }

  private movesOf(track: Track): ((time: number) => void)[] {
    const target = track.path ? this.node.find(track.path) : this.node;
    if (!target) {
      console.error(`[engine] nothing at ${this.node.path}/${track.path} to be moved`);
      return [];
    }
    const moves = NUMBERS.flatMap((property) => {
      const keys = track[property];
      return keys ? [moveNumber(target, property, keys)] : [];
    });
    const { active } = track;
    if (active)
      moves.push((time) => {
        target.active = (active.findLast(([at]) => at <= time) ?? active[0])[1];
      });
    return moves;
  }
}

function moveNumber(target: Node, property: (typeof NUMBERS)[number], keys: Key[]) {
  return (time: number) => {
    const next = keys.findIndex(([at]) => at > time);
    const [end, to, easing = "linear"] = keys.at(next)!;
    const [start, from] = keys[next - 1] ?? [end, to];
    target[property] = next > 0 ? from + (to - from) * ease[easing]((time - start) / (end - start)) : to;
  };
}
