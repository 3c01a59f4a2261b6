/** Hours, days and weeks on the server's clock; all times are seconds. */
import { clock } from "./clock";

export const HOUR = 3600;
export const DAY = 24 * HOUR;

const date = () => new Date(clock.now() * 1000);

/** Server time of this hour of today. */
export const todayAt = (hour: number) => date().setHours(hour, 0, 0, 0) / 1000;

/** Server time at which today ends. */
export const endOfDay = () => todayAt(24);

/** Server time at which the week ends, with Sunday. */
export const endOfWeek = () => endOfDay() + ((7 - date().getDay()) % 7) * DAY;

/** A number of today, one more than yesterday's. */
export const dayNumber = () => Math.round(endOfDay() / DAY);

/** A number of this week, greater than last week's. */
export const weekNumber = () => Math.round(endOfWeek() / DAY);
