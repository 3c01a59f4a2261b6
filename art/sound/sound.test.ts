import { describe, expect, it } from "vitest";
import { makeSound } from ".";

const loudest = (samples: Float32Array) =>
  samples.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
/** Comparing a million numbers one by one would take seconds. */
const bytes = ({ samples }: { samples: Float32Array }) => Buffer.from(samples.buffer);

describe("makeSound", () => {
  it.each(["yx9001", "yx9057", "yx9043_down", "bgm10001", "bgm10005", "yy2060", "unheard_of"])(
    "makes %s",
    (name) => {
      const { samples } = makeSound(name);
      const peak = loudest(samples);
      expect(peak).toBeGreaterThan(0.3);
      expect(peak).toBeLessThanOrEqual(1);
      expect(Buffer.compare(bytes(makeSound(name)), bytes({ samples }))).toBe(0);
    },
  );

  it("is silent for the sound that never was", () => {
    expect(loudest(makeSound("yx9068-end").samples)).toBe(0);
  });

  it("lets the home music ring on over its seam", () => {
    const { samples } = makeSound("bgm10001");
    // Nothing begins in the last tenth of a second, and still it is not quiet there.
    expect(loudest(samples.slice(-4410))).toBeGreaterThan(0.01);
  });
});
