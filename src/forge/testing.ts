import { expect } from "vitest";
import { pass } from "@/foundation/view/testing";

/** Lets time pass until something holds, and expects that to take these seconds, give or take a frame or two. */
export function expectAfter(seconds: number, holds: () => boolean): void {
  let frames = 0;
  for (; !holds() && frames < 600; frames++) pass(1 / 60);
  expect(frames / 60).toBeCloseTo(seconds, 1);
}
