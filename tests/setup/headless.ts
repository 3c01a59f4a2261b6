import { vi } from "vitest";

// The tests of one worker share what they have loaded, which spares most of their time; each file begins with its own
// modules all the same, and so with state classes that remember nothing.
vi.resetModules();
vi.useRealTimers();
vi.unstubAllGlobals();
vi.restoreAllMocks();

// Lets PixiJS work without a browser: transforms and bounds need a navigator.
if (!("navigator" in globalThis)) {
  Object.defineProperty(globalThis, "navigator", { value: { userAgent: "node" }, configurable: true });
}
