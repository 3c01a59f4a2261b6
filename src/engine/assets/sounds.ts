import type { Sound } from "../../../art/sound";
import { findAsset, openBundle } from "./bundles";
import { isNameless } from "./isNameless";
import SoundMaker from "./soundMaker.ts?worker&inline";

/** The page's loudspeaker. Browsers keep it silent until the player touches the page, so it is made then. */
let speaker: AudioContext | undefined;
/** Where all clips come together on their way to it. */
let mixer: AudioNode | undefined;

/** Whether a sound that begins now is heard now. */
export const canHear = () => speaker !== undefined;

/** Settles with the player's first touch; never in a test without a browser. */
export const firstTouch = new Promise<void>((resolve) => {
  if (typeof document === "undefined") return;
  const wake = () => {
    speaker ??= new AudioContext();
    // In its first tenth of a second it lets next to nothing through: made with the first clip, it would swallow that.
    mixer ??= openMixer(speaker);
    if (!document.hidden) speaker.resume().catch(() => {});
    resolve();
  };
  // On the way down, so that the touch that wakes it is heard itself; which kind counts differs between browsers.
  for (const kind of ["pointerdown", "pointerup", "keydown"]) addEventListener(kind, wake, { capture: true });
  document.addEventListener("visibilitychange", () => {
    if (!speaker) return;
    if (document.hidden) speaker.suspend().catch(() => {});
    else wake();
  });
});

const clips = new Map<string, Promise<AudioBuffer | undefined>>();

/** The clip for a path like "audio/name": its file or, without one, what the art makes; nothing if it is broken. */
export function loadClip(path: string): Promise<AudioBuffer | undefined> {
  let clip = clips.get(path);
  if (!clip) {
    clip = read(path).catch((error) => {
      console.error(`[assets] the sound ${path} cannot be loaded:`, error);
      return undefined;
    });
    clips.set(path, clip);
  }
  return clip;
}

/** Lets go of a clip; it is read anew when it is asked for again. */
export const forgetClip = (path: string) => clips.delete(path);

async function read(path: string): Promise<AudioBuffer | undefined> {
  // Tests without a browser hear nothing.
  if (typeof AudioBuffer === "undefined" || isNameless(path)) return undefined;
  const bundle = path.slice(0, path.indexOf("/"));
  const name = path.slice(bundle.length + 1);
  await openBundle(bundle, "sound").catch(() => {});
  const file = findAsset("sound", bundle, name);
  if (file) {
    const reader = speaker ?? new OfflineAudioContext(1, 1, 44100);
    return reader.decodeAudioData(await (await fetch(file)).arrayBuffer());
  }
  const { sampleRate, samples } = await make(name);
  const clip = new AudioBuffer({ length: samples.length, sampleRate });
  clip.getChannelData(0).set(samples);
  return clip;
}

let maker: Worker | undefined;
/** Clips that the maker works on, by name. */
const orders = new Map<string, { done: (sound: Sound) => void; fail: (reason: string) => void }>();

/** Has the art make a clip. */
function make(name: string): Promise<Sound> {
  maker ??= startMaker();
  maker.postMessage(name);
  return new Promise((done, fail) => orders.set(name, { done, fail }));
}

function startMaker(): Worker {
  const worker = new SoundMaker();
  worker.addEventListener("message", ({ data }: MessageEvent<Sound & { name: string }>) => {
    orders.get(data.name)?.done(data);
    orders.delete(data.name);
  });
  // That the page's policy forbids it shows only now: no screen may wait for sounds that never come.
  worker.addEventListener("error", ({ message }) => {
    maker = undefined;
    for (const { fail } of orders.values()) fail(message || "the page may not start a worker");
    orders.clear();
  });
  return worker;
}

/** A clip that sounds now. */
export interface Voice {
  /** 0 to 1. */
  volume: number;
  /** Seconds into the clip. */
  readonly time: number;
  stop(): void;
}

/**
 * Turns the clips down while they are louder together than a loudspeaker can be: a fight would crackle. No clip by itself is as
 * loud as the threshold.
 */
function openMixer(context: AudioContext): AudioNode {
  const limiter = new DynamicsCompressorNode(context, {
    threshold: -2,
    knee: 0,
    ratio: 20,
    attack: 0.001,
    release: 0.1,
  });
  // By as much the limiter raises everything, also what it lets through.
  const level = new GainNode(context, { gain: 0.88 });
  limiter.connect(level).connect(context.destination);
  return limiter;
}

/**
 * Lets a clip sound from this second on, after the first touch only. `onEnd` is called at its end, not when it was
 * stopped.
 */
export function speak(clip: AudioBuffer, volume: number, onEnd: () => void, loop = false, from = 0): Voice {
  const context = speaker!;
  const source = new AudioBufferSourceNode(context, { buffer: clip, loop });
  const gain = new GainNode(context, { gain: volume });
  source.connect(gain).connect(mixer!);
  source.onended = onEnd;
  source.start(0, from);
  const began = context.currentTime - from;
  return {
    get volume() {
      return gain.gain.value;
    },
    set volume(value) {
      gain.gain.value = value;
    },
    get time() {
      return (context.currentTime - began) % clip.duration;
    },
    stop() {
      source.onended = null;
      source.stop();
      gain.disconnect();
    },
  };
}
