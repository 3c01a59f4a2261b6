import { vi } from "vitest";

// The unit tests of one worker share what they have loaded, which spares most of their time. Each file begins with its own
// modules all the same, and so with state classes that remember nothing, and with nothing that a file before has faked.
vi.resetModules();
vi.useRealTimers();
vi.unstubAllGlobals();
vi.restoreAllMocks();
