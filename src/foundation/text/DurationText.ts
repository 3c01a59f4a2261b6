import { ServerTime } from "@/foundation/service/ServerTime";
import { StringUtils } from "./StringUtils";

/** Styles of durations. */
export enum TimeType {
  /** 1天1时1分 */
  TIME_0 = 0,
  /** 1天前, 1小时前, 刚刚 */
  TIME_1 = 1,
  /** 01:01:01 */
  TIME_2 = 2,
  /** 1天1时1分1秒 */
  TIME_3 = 3,
  /** The largest unit alone. */
  TIME_4 = 4,
  /** Seconds under a minute, else like the first. */
  TIME_5 = 5,
  /** 1天前, 1小时前, 1分钟前, 刚刚 */
  TIME_6 = 6,
}

/** Styles of dates. */
export enum TimeDescStyle {
  /** 08:07 */
  STYLE_0 = 0,
  /** 2024年03月5日08:07:09 */
  STYLE_1 = 1,
}

/** Seconds in an hour and in a day. */
export const HOUR = 3600;
export const DAY = 86400;

interface Span {
  total: number;
  days: number;
  hours: number;
  minutes: number;
  seconds: number;
}

/** A number with its unit; nothing for 0. */
const some = (count: number, unit: string) => (count ? count + unit : "");

const dayToMinute = ({ days, hours, minutes }: Span) =>
  some(days, "天") + some(hours, "时") + some(minutes, "分");

const daysOrHoursAgo = ({ days, hours }: Span) => some(days, "天前") || some(hours, "小时前");

const STYLES: Record<TimeType, (span: Span) => string> = {
  [TimeType.TIME_0]: (span) => dayToMinute(span) || "0分",
  [TimeType.TIME_1]: (span) => daysOrHoursAgo(span) || "刚刚",
  [TimeType.TIME_2]: ({ days, hours, minutes, seconds }) => {
    const all = hours + 24 * days;
    return (all ? StringUtils.format("%02d:", all) : "") + StringUtils.format("%02d:%02d", minutes, seconds);
  },
  [TimeType.TIME_3]: (span) => `${dayToMinute(span)}${span.seconds}秒`,
  [TimeType.TIME_4]: ({ days, hours, minutes, total }) =>
    some(days, "天") || some(hours, "小时") || some(minutes, "分钟") || `${total}秒`,
  [TimeType.TIME_5]: (span) => dayToMinute(span) || `${span.total}秒`,
  [TimeType.TIME_6]: (span) => daysOrHoursAgo(span) || some(span.minutes, "分钟前") || "刚刚",
};

/** A duration in words or as a clock. */
export function getTimeDesc(seconds: number, style: TimeType): string {
  const total = Math.max(0, Math.floor(seconds));
  return STYLES[style]({
    total,
    days: Math.floor(total / DAY),
    hours: Math.floor(total / 3600) % 24,
    minutes: Math.floor(total / 60) % 60,
    seconds: total % 60,
  });
}

/** Year, month, day, hour, minute and second of a server time, where the player lives. */
export function dateParts(serverSeconds: number) {
  const date = new Date(serverSeconds * 1000);
  const day = [date.getFullYear(), date.getMonth() + 1, date.getDate()];
  return [...day, date.getHours(), date.getMinutes(), date.getSeconds()];
}

/** A server time as clock time or with its date. */
export function timestampToTime(serverSeconds: number, style: TimeDescStyle): string {
  const parts = dateParts(serverSeconds);
  return style === TimeDescStyle.STYLE_0
    ? StringUtils.format("%02d:%02d", ...parts.slice(3))
    : StringUtils.format("%d年%02d月%d日%02d:%02d:%02d", ...parts);
}

/** That clock time of today on the server's clock, in milliseconds; hour 24 is the coming midnight. */
export function getTodayTime(hour: number, minute = 0, second = 0) {
  return new Date(ServerTime.now() * 1000).setHours(hour, minute, second, 0);
}

/** Server seconds at which this day of the current week ends; Monday is 1, Sunday 7 or 0. */
export function getWeekTime(weekday: number) {
  const today = new Date(ServerTime.now() * 1000).getDay() || 7;
  return getTodayTime(24) / 1000 + DAY * ((weekday || 7) - today);
}
