import { ServerTime } from "@/foundation/service/ServerTime";
import { getTimeDesc, TimeType } from "@/foundation/text/DurationText";
import { TimeUtils } from "@/foundation/text/TimeUtils";

/** The time from now to a server time, as a clock; it stops at 0. */
export const timeUntil = (time: number) => getTimeDesc(Math.max(0, time - ServerTime.now()), TimeType.TIME_2);

/** 20:05 */
export const clockTime = ([hour, minute]: [number, number]) =>
  `${hour}:${TimeUtils.formateSingleDigits(minute)}`;
