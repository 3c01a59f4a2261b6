import { availableParallelism } from "node:os";
import { defineConfig, mergeConfig } from "vitest/config";
import { LongestFirst } from "./tests/setup/LongestFirst.ts";
import game from "./vite.config.ts";

/** Whoever asks for another order, as with `--sequence.shuffle.files`, gets it. */
const ownOrder = process.argv.some((word) => word.startsWith("--sequence"));

const tests = defineConfig({
  test: {
    sequence: ownOrder ? {} : { sequencer: LongestFirst },
    projects: [
      {
        extends: true,
        test: {
          name: "unit",
          isolate: false,
          include: ["{src,art,standin,tools}/**/*.test.ts"],
          // A machine that does much else at the same time is no fault.
          testTimeout: 120_000,
          hookTimeout: 120_000,
          setupFiles: ["tests/setup/fresh.ts", "tests/setup/headless.ts"],
        },
      },
      {
        extends: true,
        test: {
          name: "browser",
          include: ["tests/**/*.test.ts"],
          setupFiles: ["tests/setup/headless.ts"],
          // What never comes ends a test: each wait says so after a minute, and this ends what waits for nothing.
          testTimeout: 900_000,
          hookTimeout: 900_000,
          expect: { poll: { timeout: 60_000, interval: 50 } },
          // Each file has a server and a browser of its own, which keep one processor busy.
          maxWorkers: availableParallelism(),
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
});

export default mergeConfig(game, tests);
