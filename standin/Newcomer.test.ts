import { beforeEach, expect, test } from "vitest";
import { clock } from "./clock";
import "./main";
import { Newcomer } from "./Newcomer";

/** Deeds that one mission may take: forgings, fights, levels. */
const MOST_STEPS = 25;

// In the last minutes of a day no invasion runs any more.
beforeEach(() => clock.toNextDay());

test.each([1, 2])(
  "the main line pays for itself, without long grinding or defeats (luck %i)",
  (uid) => {
    const newcomer = new Newcomer(uid);
    for (let { mission } = newcomer; mission; { mission } = newcomer)
      for (let steps = 0; !newcomer.claim(); steps++) {
        expect(steps, `${mission.sort} ${mission.description}`).toBeLessThan(MOST_STEPS);
        newcomer.follow(mission);
      }
    expect(newcomer.defeats).toBeLessThan(4);
  },
  120_000,
);
