/** Every clip of the game, made from its name: always the same samples for the same name. */
import { makeEffect } from "./effects";
import { sampleRate } from "./instruments";
import { makeMusic } from "./music";

export interface Sound {
  sampleRate: number;
  /** One channel, between -1 and 1. */
  samples: Float32Array;
}

/** A clip by its name in the audio bundle. Music takes some tenths of a second to make, effects a few milliseconds. */
export function makeSound(name: string): Sound {
  return { sampleRate, samples: makeMusic(name) ?? makeEffect(name) };
}
