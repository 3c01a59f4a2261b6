/** The points on the way into the game at which features get themselves ready, each reached once in a run. */
export enum Milestone {
  /** The remote configuration is there; nobody has logged in yet. */
  CONFIGURED,
  /** The design tables and the common assets are there; the home screen is not. */
  LOADED,
  /** The player sees the home screen. */
  AT_HOME,
}

const steps = new Map<Milestone, (() => void)[]>();

/** Runs the step when the milestone is reached, after those that were added before. */
export function whenReached(milestone: Milestone, step: () => void): void {
  steps.set(milestone, [...(steps.get(milestone) ?? []), step]);
}

/** Runs all that waits for this milestone; a step that fails costs the others nothing. */
export function reach(milestone: Milestone): void {
  const waiting = steps.get(milestone) ?? [];
  steps.delete(milestone);
  for (const step of waiting) {
    try {
      step();
    } catch (error) {
      console.error(`a step at ${Milestone[milestone]} failed`, error);
    }
  }
}
