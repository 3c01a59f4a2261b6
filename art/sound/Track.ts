import { sampleRate } from "./instruments";

/** One sound in the making, onto which notes are laid. */
export class Track {
  readonly samples: Float32Array;

  /** A looping track lets what rings over its end sound on at its start, so that nobody hears the seam. */
  constructor(
    seconds: number,
    private readonly loops = false,
  ) {
    this.samples = new Float32Array(Math.max(1, Math.ceil(seconds * sampleRate)));
  }

  /** Lays a note at a time in seconds. */
  add(time: number, note: Float32Array, volume: number) {
    const { samples, loops } = this;
    let place = Math.round(time * sampleRate);
    for (let index = 0; index < note.length; index++, place++) {
      if (place >= samples.length) {
        if (!loops) return;
        place -= samples.length;
      }
      samples[place]! += note[index]! * volume;
    }
  }

  /** A room around the players: a few walls that throw the sound back, each a little duller. */
  addRoom(depth: number) {
    const { samples, loops } = this;
    const dry = samples.slice();
    for (const [distance, strength] of [
      [0.0297, 0.7],
      [0.0411, 0.66],
      [0.0533, 0.62],
    ] as const) {
      const delay = Math.round(distance * sampleRate);
      const wall = new Float32Array(delay);
      let [dull, place] = [0, 0];
      // A loop is played twice: its second round already hears the echo of the first.
      for (let round = loops ? 0 : 1; round < 2; round++) {
        for (let index = 0; index < dry.length; index++) {
          const back = wall[place]!;
          dull += (back - dull) * 0.45;
          wall[place] = dry[index]! + dull * (strength + 0.2);
          place = place + 1 === delay ? 0 : place + 1;
          if (round) samples[index]! += back * depth;
        }
      }
    }
  }

  /** Brings the loudest moment to a level, so that all clips sit well together. */
  level(peak: number): this {
    let loudest = 0;
    for (const value of this.samples) loudest = Math.max(loudest, Math.abs(value));
    if (loudest > 0)
      for (let index = 0; index < this.samples.length; index++) this.samples[index]! *= peak / loudest;
    return this;
  }
}
