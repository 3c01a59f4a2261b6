import { dateParts } from "./DurationText";
import { StringUtils } from "./StringUtils";

const { format } = StringUtils;

/** Countdowns, "how long ago" and dates of logs and reports. All durations are in seconds. */
export class TimeUtils {
  static readonly STR_CD_SEC = "%d秒";
  static readonly STR_CD_MIN = "%d分钟%d秒";
  static readonly STR_CD_MIN_SHORT = "%d分钟";
  static readonly STR_CD_HOUR = "%d小时%d分钟";
  static readonly STR_CD_HOUR_SHORT = "%d小时";
  static readonly STR_CD_DAY = "%d天%d小时";
  static readonly STR_CD_DAY_SHORT = "%d天";
  static readonly ONE_HOUR_SEC = 3600;
  static readonly ONE_DAY_SEC = 86400;

  /** A countdown like 01:00:01; an hour and less reads 60:00. */
  static CD2StrNum(seconds: number) {
    return seconds > TimeUtils.ONE_HOUR_SEC ? TimeUtils.second2HMS(seconds) : TimeUtils.second2MS(seconds);
  }

  /** A countdown in its two largest units; the short form leaves out a second one that is 0. */
  static CD2Str(seconds: number, short = false) {
    const unit = UNITS.find(({ size }) => seconds >= size);
    if (!unit) return format(TimeUtils.STR_CD_SEC, seconds);
    const rest = Math.floor((seconds % unit.size) / unit.next);
    return format(short && !rest ? unit.short : unit.long, seconds / unit.size, rest);
  }

  /** How long ago something happened. */
  static CD2StrNoSec(seconds: number) {
    if (seconds < 60) return "刚刚";
    if (seconds < TimeUtils.ONE_HOUR_SEC) return `${format(TimeUtils.STR_CD_MIN_SHORT, seconds / 60)}前`;
    return `${TimeUtils.CD2Str(seconds, true)}前`;
  }

  /** Minutes and seconds in words, also when a part is 0. */
  static formatRankTime(seconds: number) {
    return format(TimeUtils.STR_CD_MIN, seconds / 60, seconds % 60);
  }

  /** Hours, minutes and seconds: 00:01:05. */
  static second2HMS(seconds: number) {
    const whole = Math.abs(Math.floor(seconds));
    return format("%02d:%02d:%02d", whole / 3600, (whole / 60) % 60, whole % 60);
  }

  /** Minutes and seconds: 61:40. */
  static second2MS(seconds: number) {
    const whole = Math.abs(Math.floor(seconds));
    return format("%02d:%02d", whole / 60, whole % 60);
  }

  /** A server time like 2024-03-05 08:07:09. */
  static toDateString(serverSeconds: number) {
    return format("%d-%02d-%02d %02d:%02d:%02d", ...dateParts(serverSeconds));
  }

  /** A server time like 03-05 08:07. */
  static toDateString2(serverSeconds: number) {
    return format("%02d-%02d %02d:%02d", ...dateParts(serverSeconds).slice(1));
  }

  /** A number with at least two digits. */
  static formateSingleDigits(value: number) {
    return format("%02d", value);
  }
}

/** The units of a countdown with their sizes in seconds, and the size of the unit below each. */
const UNITS = [
  {
    size: TimeUtils.ONE_DAY_SEC,
    next: TimeUtils.ONE_HOUR_SEC,
    long: TimeUtils.STR_CD_DAY,
    short: TimeUtils.STR_CD_DAY_SHORT,
  },
  { size: TimeUtils.ONE_HOUR_SEC, next: 60, long: TimeUtils.STR_CD_HOUR, short: TimeUtils.STR_CD_HOUR_SHORT },
  { size: 60, next: 1, long: TimeUtils.STR_CD_MIN, short: TimeUtils.STR_CD_MIN_SHORT },
];
