import type { Rung } from "./protocol";

/** How it stands with one reward of a rung. */
export enum RungState {
  CLOSED = 0,
  READY = 1,
  TAKEN = 2,
}

/** Whether one of its rewards waits. */
export const isReady = ({ freeDrawed, payDrawed }: Rung) => [freeDrawed, payDrawed].includes(RungState.READY);

/** Whether both have been taken. */
export const isEmptied = ({ freeDrawed, payDrawed }: Rung) =>
  freeDrawed === RungState.TAKEN && payDrawed === RungState.TAKEN;

/** The rung that a ladder opens at: the first with something to take, else the last whose free reward is gone. */
export function rungInView(rungs: Rung[]): number {
  const ready = rungs.findIndex(isReady);
  if (ready >= 0) return ready;
  return Math.max(
    0,
    rungs.findLastIndex(({ freeDrawed }) => freeDrawed === RungState.TAKEN),
  );
}
