/** Lets this many seconds pass. */
export function pause(seconds: number): Promise<void> {
  return new Promise((done) => setTimeout(done, seconds * 1000));
}

/** Does what a bad network may foil, again a second after each failure, until it succeeds or has failed `tries` times. */
export async function persist<T>(task: () => Promise<T>, tries = Number.POSITIVE_INFINITY): Promise<T> {
  try {
    return await task();
  } catch (error) {
    if (tries <= 1) throw error;
  }
  await pause(1);
  return persist(task, tries - 1);
}
