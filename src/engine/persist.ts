/** An error that no network can mend: trying again is no use. */
export class LastingError extends Error {}

/** Lets this many seconds pass. */
export function pause(seconds: number): Promise<void> {
  return new Promise((done) => setTimeout(done, seconds * 1000));
}

let isHopeless = false;

/** The files of this build have gone from the server: what the game can do without is not tried again. */
export function giveUpLostFiles(): void {
  isHopeless = true;
}

/**
 * Does what a bad network may foil, again a second after each failure, until it succeeds, has failed `tries` times or
 * fails for good.
 */
export async function persist<T>(task: () => Promise<T>, tries = Number.POSITIVE_INFINITY): Promise<T> {
  let before: unknown;
  for (let tried = 1; ; tried++) {
    try {
      return await task();
    } catch (error) {
      // A module that threw as it loaded throws that very error at every later import; a lost file makes a new one.
      const isLasting = error instanceof LastingError || (error instanceof Error && error === before);
      if (tried >= tries || isLasting || (isHopeless && Number.isFinite(tries))) throw error;
      if (tried === 1) console.warn("failed, and is tried again:", error);
      before = error;
    }
    await pause(1);
  }
}
