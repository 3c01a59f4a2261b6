import { clock } from "../../clock";

export const HOUR = 3600;
export const DAY = 24 * HOUR;

/** Server time in seconds at which today ends. */
export const endOfDay = () => new Date(clock.now() * 1000).setHours(24, 0, 0, 0) / 1000;

/** Server time in seconds at which the week ends, with Sunday. */
export const endOfWeek = () => endOfDay() + ((7 - new Date(clock.now() * 1000).getDay()) % 7) * DAY;

/** A number of today, one more than yesterday's. */
export const dayNumber = () => Math.round(endOfDay() / DAY);
