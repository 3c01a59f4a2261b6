/** The orchestra: each instrument plays one note of a frequency in hertz and a length in seconds. */
import { random } from "../pen/random";

export const sampleRate = 44100;

export type Instrument = (frequency: number, seconds: number) => Float32Array;

const turn = 2 * Math.PI;

/** A note made sample by sample; `level` gets the time in seconds and the time left. */
function note(seconds: number, level: (time: number, left: number) => number): Float32Array {
  const samples = new Float32Array(Math.ceil(seconds * sampleRate));
  for (let index = 0; index < samples.length; index++) {
    const time = index / sampleRate;
    samples[index] = level(time, seconds - time);
  }
  return samples;
}

/** Noise between -1 and 1 that is the same on every run. */
export function noise(seed = 1): () => number {
  const chance = random(seed * 2654435761);
  return () => 2 * chance() - 1;
}

/** A zither string: noise that runs round a delay line and loses its edge on every turn. */
function string(frequency: number, seconds: number, softness: number): Float32Array {
  // High strings would die away too soon if they dulled as fast as low ones.
  const dull = 0.5 * Math.min(1, 330 / frequency);
  const period = sampleRate / frequency - dull;
  const length = Math.floor(period - 0.1);
  const fraction = period - length;
  const allPass = (1 - fraction) / (1 + fraction);
  const keep = 0.001 ** (1 / (frequency * seconds * 1.6));
  const air = noise(Math.round(frequency * 7));
  const line = new Float32Array(length);
  let smooth = 0;
  for (let index = 0; index < length; index++) {
    smooth += (air() - smooth) * softness;
    line[index] = smooth;
  }
  // A finger near the bridge: the string does not sound where it is touched.
  const touch = Math.max(1, Math.floor(length / 7));
  const start = line.map((value, index) => value - line[(index + touch) % length]!);
  line.set(start);

  const samples = new Float32Array(Math.ceil(seconds * sampleRate));
  const release = Math.min(samples.length, 0.05 * sampleRate);
  let [place, before, beforeAverage, beforeOut] = [0, 0, 0, 0];
  for (let index = 0; index < samples.length; index++) {
    const value = line[place]!;
    const average = (value + (before - value) * dull) * keep;
    const out = allPass * (average - beforeOut) + beforeAverage;
    before = value;
    beforeAverage = average;
    beforeOut = out;
    line[place] = out;
    place = place + 1 === length ? 0 : place + 1;
    samples[index] = value * Math.min(1, (samples.length - index) / release);
  }
  return samples;
}

export const zither: Instrument = (frequency, seconds) => string(frequency, seconds, 0.55);
export const lute: Instrument = (frequency, seconds) => string(frequency, seconds, 0.95);

/** Bamboo flute: a rounded tone with some breath and a vibrato that comes late. */
export const flute: Instrument = (frequency, seconds) => {
  const air = noise(Math.round(frequency));
  let [phase, breath] = [0, 0];
  return note(seconds, (time, left) => {
    const vibrato = 1 + 0.006 * Math.min(1, time * 1.5) * Math.sin(turn * 5.2 * time);
    phase += (turn * frequency * vibrato) / sampleRate;
    breath += (air() - breath) * 0.25;
    const tone = Math.sin(phase) + 0.22 * Math.sin(2 * phase) + 0.1 * Math.sin(3 * phase);
    return 0.6 * Math.min(1, time * 11, left * 6) * (tone + breath * 0.08);
  });
};

/** War horn: many overtones that open and close with the breath. */
export const horn: Instrument = (frequency, seconds) => {
  let [phase, dark] = [0, 0];
  return note(seconds, (time, left) => {
    phase = (phase + frequency / sampleRate) % 1;
    const breath = Math.min(1, time * 9, left * 7);
    dark += (2 * phase - 1 - dark) * (0.03 + 0.1 * breath);
    return dark * breath;
  });
};

/** Skin drum: its pitch falls as the skin comes to rest. */
export const drum: Instrument = (frequency, seconds) => {
  const air = noise(5);
  let [phase, hit] = [0, 0];
  return note(seconds, (time, left) => {
    phase += (turn * frequency * (1 + 0.9 * Math.exp(-time * 28))) / sampleRate;
    hit += (air() - hit) * 0.35;
    const skin = Math.sin(phase) + 0.35 * Math.sin(phase * 1.59);
    const fade = Math.exp((-time * 4.5) / seconds) * Math.min(1, left * 60);
    return fade * skin + 0.9 * hit * Math.exp(-time * 90);
  });
};

/** Partials that do not fit one another, the higher the shorter: what is struck and rings. */
function struck(partials: readonly number[], bite: number): Instrument {
  return (frequency, seconds) =>
    note(seconds, (time, left) => {
      let sum = 0;
      for (let index = 0; index < partials.length; index++) {
        const fade = Math.exp((-time * (4 + index * bite)) / seconds);
        sum += (fade * Math.sin(turn * frequency * partials[index]! * time)) / (1 + index * 0.6);
      }
      return 0.5 * sum * Math.min(1, time * 900, left * 40);
    });
}

export const bell = struck([1, 2.76, 5.4, 8.93], 2.5);
export const block = struck([1, 1.52, 2.31], 1);
export const gong = struck([1, 1.21, 1.48, 1.93, 2.42, 3.17, 4.05], 0.5);
export const blade = struck([1, 1.07, 2.13, 2.71, 3.6, 4.9], 0.8);

/** Air that is cut: noise through a narrow window that rises to the frequency and sinks again. */
export const rush: Instrument = (frequency, seconds) => {
  const air = noise(9);
  let [low, band] = [0, 0];
  return note(seconds, (time) => {
    const swell = Math.sin((Math.PI * time) / seconds);
    const window = 2 * Math.sin((Math.PI * frequency * (0.35 + 0.65 * swell)) / sampleRate);
    low += window * band;
    band += window * (air() - low - 0.5 * band);
    return band * swell * swell;
  });
};

/** A troop's "ha!": rough voices a little apart, shaped by the two tones of an open mouth. */
export const shout: Instrument = (frequency, seconds) => {
  const voices = [1, 1.03, 0.94, 1.12, 0.89];
  const phases = voices.map((_, index) => index / 5);
  const air = noise(3);
  const mouth = [
    { window: (turn * 780) / sampleRate, low: 0, band: 0 },
    { window: (turn * 1250) / sampleRate, low: 0, band: 0 },
  ];
  return note(seconds, (time, left) => {
    let throat = 0.5 * air();
    for (let index = 0; index < voices.length; index++) {
      const fall = frequency * voices[index]! * (1.15 - (0.4 * time) / seconds);
      phases[index] = (phases[index]! + fall / sampleRate) % 1;
      throat += phases[index]! - 0.5;
    }
    let sum = 0;
    for (const tone of mouth) {
      tone.low += tone.window * tone.band;
      tone.band += tone.window * (throat - tone.low - 0.25 * tone.band);
      sum += tone.band;
    }
    return 0.3 * sum * Math.min(1, time * 30, (left / seconds) * 1.8);
  });
};
