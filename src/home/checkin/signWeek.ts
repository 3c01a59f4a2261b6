/** What a day's cell shows. */
export enum SignState {
  NOT_YET = 1,
  /** The player may check in for this day now. */
  OPEN = 2,
  GOT = 3,
}

/** Whether the player may check in, by the server time in seconds from which it is allowed (0: now). */
export function maySign(nextTime: number, now: number): boolean {
  return nextTime === 0 || now >= nextTime;
}

/** Whether the week still shows the rewards for new players: until an eighth check-in is allowed. */
export function isNewbieWeek(total: number, isAllowed: boolean): boolean {
  return total < 7 || (total === 7 && !isAllowed);
}

/** The state of each day of the week, the first day first. */
export function signWeek(total: number, isAllowed: boolean, days: number): SignState[] {
  const today = total % days;
  const isWeekFull = total > 0 && today === 0 && !isAllowed;
  return Array.from({ length: days }, (_, day) => {
    if (day === today && isAllowed) return SignState.OPEN;
    return isWeekFull || day < today ? SignState.GOT : SignState.NOT_YET;
  });
}
