/** Seconds that are as good as none. */
const HAIR = 1e-6;

/** Whether a time that is counted in steps has run out: sums of sixtieths never meet a tenth of a second exactly. */
export const isOver = (secondsLeft: number) => secondsLeft < HAIR;
