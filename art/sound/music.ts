import { drum, flute, gong, horn, type Instrument, lute, zither } from "./instruments";
import { Track } from "./Track";

/** One player's part. It begins again when it is over, so a pattern is written once. */
interface Part {
  play: Instrument;
  /** Hertz of the degree 1. */
  tonic: number;
  volume: number;
  /** Seconds that a note rings beyond its written length. */
  ring: number;
  /** Degrees 1 to 7 of the scale, one word a step; `'` an octave higher, `,` lower, `-` holds on, `.` rests. */
  score: string;
}

interface Song {
  /** Seconds of one step. */
  step: number;
  steps: number;
  loops: boolean;
  parts: Part[];
}

/** Semitones over the tonic; the melodies keep to 1 2 3 5 6, the five tones of the region. */
const scale = [0, 2, 4, 5, 7, 9, 11];

const songs: Record<string, Song> = {
  /** Home: a flute over a zither, early in the morning. */
  bgm10001: {
    step: 0.4,
    steps: 64,
    loops: true,
    parts: [
      {
        play: flute,
        tonic: 293.66,
        volume: 0.3,
        ring: 0.12,
        score: `5 - - 6 1' - 6 5   3 - 5 - 2 - - -   3 - 5 6 5 - 3 2   1 - - - . . . .
                6, - 1 2 3 - 5 3   2 - 3 5 6 - - -   1' - 6 5 3 - 2 3   5, - - - . . . .`,
      },
      {
        play: zither,
        tonic: 146.83,
        volume: 0.42,
        ring: 2.2,
        score: `1, 5, 1 3 5 3 1 5,   6,, 3, 6, 1 3 1 6, 3,   1, 5, 1 3 5 3 1 5,   6,, 3, 6, 1 3 5 6 1'
                6,, 3, 6, 1 3 1 6, 3,   2, 6, 2 3 6 3 2 6,   1, 5, 1 3 5 3 1 5,   5,, 2, 5, 2 5 6 1' 2'`,
      },
      { play: zither, tonic: 587.33, volume: 0.16, ring: 1.6, score: ". . . . . . 5 3   . . . . . 6 5 3" },
      { play: drum, tonic: 62, volume: 0.34, ring: 0.8, score: "1 . . . . . . .   . . . . 1 . 1 ." },
    ],
  },
  /** Battle: drums and low strings drive, the horns call. */
  bgm10002: {
    step: 0.21,
    steps: 128,
    loops: true,
    parts: [
      { play: drum, tonic: 58, volume: 0.75, ring: 0.35, score: "1 . . 1 . . 1 .   1 . . 1 . 1 1 ." },
      { play: drum, tonic: 128, volume: 0.28, ring: 0.1, score: ". . 1 . 1 . . 1   . 1 1 . 1 . 1 1" },
      {
        play: lute,
        tonic: 130.81,
        volume: 0.42,
        ring: 0.25,
        score: `6, 6, 3 6, 5 6, 3 2   6, 6, 3 6, 5 6, 3 2   5, 5, 2 5, 3 5, 2 1   6, 6, 3 6, 5 3 2 3
                2 2 6 2 5 2 6 5   1 1 5 1 3 1 5 3   5, 5, 2 5, 3 5, 2 1   6, 6, 3 6, 1 2 3 5`,
      },
      {
        play: horn,
        tonic: 130.81,
        volume: 0.42,
        ring: 0.1,
        score: `6 - - - - - 5 6   1' - - - 6 - - -   5 - - - 3 - 5 -   6 - - - - - . .
                2' - - - 1' - 6 -   1' - - - 5 - 3 -   5 - - 6 5 - 3 2   3 - - - - - . .`,
      },
      {
        play: lute,
        tonic: 523.25,
        volume: 0.26,
        ring: 0.4,
        score: `${". ".repeat(64)}
                6 6 6 5 6 . 3 .   5 5 6 5 3 . 2 .   1 2 3 5 3 2 1 6,   6, 1 2 3 6, . . .
                2 2 3 5 6 . 5 .   3 3 5 3 1 . 2 .   5 3 2 3 5 6 1' 5   6 6 6 6 6 . . .`,
      },
    ],
  },
  /** The fight is won. */
  bgm10005: {
    step: 0.17,
    steps: 30,
    loops: false,
    parts: [
      {
        play: horn,
        tonic: 293.66,
        volume: 0.5,
        ring: 0.1,
        score: `5, - 1 2 3 - 5 -   6 - 5 6 1' - - - - - - - ${". ".repeat(10)}`,
      },
      {
        play: horn,
        tonic: 146.83,
        volume: 0.5,
        ring: 0.1,
        score: `1 - - - 1 - - -   6, - 5, - 1 - - - - - - - ${". ".repeat(10)}`,
      },
      {
        play: drum,
        tonic: 62,
        volume: 0.8,
        ring: 0.6,
        score: `1 . . 1 1 . 1 .   1 1 1 1 1 . . . 1 . . . ${". ".repeat(10)}`,
      },
      { play: gong, tonic: 147, volume: 0.35, ring: 2.4, score: `${". ".repeat(12)} 1 ${". ".repeat(17)}` },
    ],
  },
  /** The fight is lost. */
  bgm10006: {
    step: 0.36,
    steps: 16,
    loops: false,
    parts: [
      { play: flute, tonic: 293.66, volume: 0.4, ring: 0.2, score: "6 - 5 3 2 - 3 -   1 - 6, - - - . ." },
      { play: zither, tonic: 146.83, volume: 0.5, ring: 2, score: "6, . 3 . 2 . 6, .   5, . 6,, . . . . ." },
      { play: drum, tonic: 55, volume: 0.6, ring: 1, score: "1 . . . 1 . . .   1 . 1 . . . . ." },
    ],
  },
};

/** The notes of a part as [step, steps held, hertz]. */
function* read({ score, tonic }: Part, steps: number): Generator<[number, number, number]> {
  const words = score.trim().split(/\s+/);
  for (let step = 0; step < steps; step++) {
    const [, degree, marks = ""] = words[step % words.length]!.match(/^([1-7])([',]*)$/) ?? [];
    if (!degree) continue;
    let held = 1;
    while (words[(step + held) % words.length] === "-") held++;
    const octave = [...marks].reduce((sum, mark) => sum + (mark === "'" ? 1 : -1), 0);
    yield [step, held, tonic * 2 ** (octave + scale[Number(degree) - 1]! / 12)];
  }
}

/** A piece of music by clip name; nothing when the name means none. */
export function makeMusic(name: string): Float32Array | undefined {
  const song = songs[name] ?? (/^bgm/.test(name) ? songs.bgm10002 : undefined);
  if (!song) return undefined;
  const track = new Track(song.steps * song.step, song.loops);
  for (const part of song.parts) {
    const played = new Map<string, Float32Array>();
    for (const [step, held, frequency] of read(part, song.steps)) {
      const key = `${held} ${frequency}`;
      const note = played.get(key) ?? part.play(frequency, held * song.step + part.ring);
      played.set(key, note);
      track.add(step * song.step, note, part.volume * (step % 4 ? 0.82 : 1));
    }
  }
  track.addRoom(0.12);
  return track.level(0.6).samples;
}
