import {
  bell,
  blade,
  block,
  drum,
  flute,
  gong,
  horn,
  type Instrument,
  lute,
  noise,
  rush,
  shout,
  zither,
} from "./instruments";
import { Track } from "./Track";

/** One note of an effect: who plays, hertz, length, start in seconds, volume. */
type Note = [play: Instrument, frequency: number, seconds: number, start: number, volume: number];

const run = (
  play: Instrument,
  frequencies: number[],
  step: number,
  seconds: number,
  volume: number,
): Note[] => frequencies.map((frequency, index) => [play, frequency, seconds, index * step, volume]);

/** Coins that fall one after another, never quite in time. */
const coins = (count: number): Note[] => {
  const air = noise(count);
  return Array.from({ length: count }, (_, index) => [
    bell,
    2300 + 700 * air(),
    0.16,
    index * 0.045 + 0.012 * (1 + air()),
    0.5,
  ]);
};

const click: Note[] = [
  [block, 940, 0.05, 0, 0.5],
  [drum, 240, 0.05, 0, 0.35],
];
const boxOpens: Note[] = [
  [block, 320, 0.09, 0, 0.8],
  [rush, 1500, 0.3, 0.04, 0.5],
  ...run(bell, [1175, 1568], 0.07, 0.5, 0.35),
];
const gift = [...run(zither, [587, 880, 1175], 0.06, 0.7, 0.5), [bell, 2349, 0.6, 0.16, 0.25] as Note];
const risesALevel: Note[] = [
  [drum, 95, 0.5, 0, 0.7],
  ...run(zither, [392, 494, 587, 784, 988], 0.07, 0.9, 0.5),
  [bell, 1568, 1, 0.36, 0.35],
];
const cardFalls: Note[] = [
  [rush, 700, 0.16, 0, 0.5],
  [drum, 150, 0.16, 0.13, 0.7],
];

/** The game's own clips, by the occasion that plays them. */
export const effects: Record<string, Note[]> = {
  yx9001: click, // every button and tab
  yx9006: boxOpens, // a box of the forge, a hunter's find
  yx9061: [...boxOpens, [bell, 2349, 0.7, 0.2, 0.3]], // a good one
  yx9004: [
    [blade, 1250, 0.3, 0, 0.4],
    [block, 420, 0.1, 0.05, 0.8],
  ], // armour put on
  yx9018: coins(6), // sold
  yx1022: coins(4), // a talent sold
  yx9016: [...gift, ...coins(3)], // rewards
  yx9057: risesALevel, // player or forge
  yx9079: [...risesALevel, [gong, 196, 1.4, 0.36, 0.4]], // a general's star
  yx1070: [[drum, 110, 0.4, 0, 0.7], ...run(lute, [440, 587, 880], 0.08, 0.6, 0.5)], // a general's step
  yy2060: [
    [horn, 147, 0.8, 0, 0.5],
    [drum, 75, 0.6, 0, 0.9],
    [shout, 150, 0.7, 0.12, 0.8],
    [drum, 75, 0.6, 0.3, 0.9],
  ], // all soldiers out
  yx9034: [
    [gong, 147, 2, 0, 0.6],
    [drum, 80, 0.6, 0, 0.9],
    ...run(horn, [294, 392, 440, 587], 0.16, 0.5, 0.5),
  ], // total victory
  yx1035: [[rush, 900, 0.5, 0, 0.4], ...run(bell, [784, 988, 1175], 0.09, 0.7, 0.4)], // a treasure rises
  yx9068: [
    [drum, 88, 0.5, 0, 1],
    [block, 520, 0.06, 0, 0.4],
    [rush, 1800, 0.35, 0.08, 0.35],
  ], // a beat of the forge drum
  "yx9068-end": [], // asked for by its name, but there never was such a sound
  yx9007: [[rush, 1300, 0.3, 0, 0.4], ...run(zither, [784, 1175], 0.09, 0.8, 0.6)], // what the draw brought
  yx9058: [[rush, 800, 0.4, 0, 0.5], ...run(zither, [294, 440, 587], 0.07, 0.8, 0.5)], // a talent drawn
  yx9070: [[rush, 1100, 0.3, 0, 0.5], ...run(lute, [330, 494, 659], 0.06, 0.7, 0.5)], // a tactic drawn
  yx9043: [
    [rush, 1500, 0.25, 0, 0.6],
    [drum, 130, 0.3, 0.1, 0.6],
  ], // recruit again
  yx9043_down: cardFalls,
  yx9043_turn: [
    [rush, 2600, 0.14, 0, 0.6],
    [block, 700, 0.05, 0.1, 0.4],
  ],
  yx1041: [[gong, 262, 1.2, 0, 0.4], ...run(bell, [1047, 1319, 1568], 0.08, 0.8, 0.4)], // a rare recruit
  yx5015: [[block, 1250, 0.045, 0, 0.6]], // one step of a wheel
  yx1019: [[block, 500, 0.1, 0, 0.6], ...run(lute, [523, 587, 784], 0.1, 0.5, 0.5)], // treasure hunt
  yx5003: [
    [horn, 196, 0.6, 0, 0.4],
    [drum, 90, 0.4, 0, 0.8],
    [drum, 90, 0.4, 0.22, 0.6],
  ], // war games
};

/** Voices for clips that only the tables name, by what their names speak of; the first that fits plays. */
const byWord: [RegExp, Note[]][] = [
  [/click|btn|tap/i, click],
  [/coin|gold|sell|jinbi/i, coins(5)],
  [/award|gift|reward|get/i, gift],
  [/up|star|level/i, risesALevel],
  [/drum|gu/i, effects.yx9068!],
  [
    /arrow|bow|gong|jian/i,
    [
      [rush, 2800, 0.22, 0, 0.8],
      [lute, 196, 0.2, 0, 0.5],
    ],
  ],
  [
    /fire|huo|burn/i,
    [
      [rush, 500, 0.7, 0, 1],
      [drum, 70, 0.4, 0, 0.5],
    ],
  ],
  [/ice|bing/i, run(bell, [1760, 2217, 2637], 0.04, 0.5, 0.4)],
  [
    /thunder|lei/i,
    [
      [drum, 48, 1, 0, 1],
      [rush, 350, 0.9, 0, 1],
    ],
  ],
  [
    /die|dead|fall|lose/i,
    [
      [drum, 70, 0.5, 0, 0.8],
      [flute, 220, 0.5, 0.05, 0.3],
    ],
  ],
  [/^yy|voice|shout/i, [[shout, 165, 0.4, 0, 0.9]]],
];

/** Blows for all other names of the battle's tables: one of a few, always the same for a name. */
const blows: Note[][] = [
  [
    [rush, 2200, 0.16, 0, 0.7],
    [blade, 1400, 0.25, 0.08, 0.4],
  ],
  [
    [rush, 1300, 0.18, 0, 0.7],
    [drum, 130, 0.22, 0.1, 0.8],
  ],
  [
    [blade, 1900, 0.3, 0, 0.5],
    [block, 300, 0.08, 0, 0.6],
  ],
  [
    [drum, 95, 0.35, 0, 0.9],
    [rush, 700, 0.25, 0, 0.6],
  ],
];

/** An effect as sound: the named one, else one that fits the words of the name, else some blow. */
export function makeEffect(name: string): Float32Array {
  const sum = [...name].reduce((total, letter) => total + letter.charCodeAt(0), 0);
  const notes = effects[name] ?? byWord.find(([word]) => word.test(name))?.[1] ?? blows[sum % blows.length]!;
  const track = new Track(Math.max(0, ...notes.map(([, , seconds, start]) => start + seconds)));
  for (const [play, frequency, seconds, start, volume] of notes)
    track.add(start, play(frequency, seconds), volume);
  return track.level(notes === click ? 0.45 : 0.7).samples;
}
