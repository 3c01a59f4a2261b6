/*
 * Counts the voices that `playOnce` leaves sounding, using a fake sound module and a clock moved
 * by hand.
 */
import { expect, test, vi } from "vitest";
import { engine } from "../Engine";
import { ManualClock } from "../ManualClock";
import { Node } from "../Node";
import { AudioSource } from "./AudioSource";

/**
 * Hoisted because the mock's factory, which uses it, is moved above the imports.
 */
const sounding = vi.hoisted(() => new Set<{ clip: string }>());

vi.mock("../assets/sounds", () => ({
  canHear: () => true,
  loadClip: async (clip: string) => clip,
  speak(clip: string) {
    // `onEnd` is never called here, so a voice leaves the set only when stopped.
    const voice = { clip, stop: () => sounding.delete(voice) };
    sounding.add(voice);
    return voice;
  },
}));

test("a crowd's blows are one voice a moment, and twelve at most", async () => {
  const clock = new ManualClock();
  engine.clock = clock;
  const source = new Node().addComponent(AudioSource);
  for (let i = 0; i < 100; i++) await source.playOnce("blow");
  expect(sounding.size).toBe(1);
  for (let i = 0; i < 30; i++) {
    clock.pass(0.1);
    await source.playOnce("blow");
  }
  // No time has passed since the last blow, but repeats are counted per clip; the oldest blow
  // makes room.
  await source.playOnce("click");
  expect({ sounding: sounding.size, last: [...sounding].at(-1)?.clip }).toEqual({
    sounding: 12,
    last: "click",
  });
});
