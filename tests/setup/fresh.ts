import { afterAll, vi } from "vitest";

// The unit tests of one worker share what they have loaded, which spares most of their time. Each file begins with its own
// modules all the same, and so with state classes that remember nothing, and with nothing that a file before has faked.
vi.resetModules();
vi.useRealTimers();
vi.unstubAllGlobals();
vi.unstubAllEnvs();
vi.restoreAllMocks();
// What a file has begun to load comes before the next one begins, or the worker ends.
afterAll(() => vi.dynamicImportSettled());
// The game tells the console each step of its way. A test run shows only its warnings and errors, and your `console.info`.
console.log = () => {};
