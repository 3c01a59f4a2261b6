/** Runs what somebody else has handed in; its failure costs a line in the log, never those who come after it. */
export function guarded(what: string, task: () => void) {
  try {
    task();
  } catch (error) {
    console.error(`${what} failed`, error);
  }
}
