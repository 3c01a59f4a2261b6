/*
 * Each table maps seconds to the text one TimeUtils reader must give, and a single parametrised
 * test runs them all; dates are checked apart.
 */
import { expect, test } from "vitest";
import { TimeUtils } from "./TimeUtils";

/**
 * For 90061, CD2Str picks the day unit, and the remainder 3661 / 3600 floors to 1, hence 1天1小时.
 */
const tables: [name: string, read: (seconds: number) => string, texts: Record<number, string>][] = [
  [
    "CD2StrNum",
    TimeUtils.CD2StrNum,
    { 0: "00:00", 59: "00:59", 3600: "60:00", 3601: "01:00:01", 7200: "02:00:00" },
  ],
  [
    "CD2Str",
    TimeUtils.CD2Str,
    {
      59: "59秒",
      60: "1分钟0秒",
      3599: "59分钟59秒",
      3600: "1小时0分钟",
      86399: "23小时59分钟",
      86400: "1天0小时",
      90061: "1天1小时",
    },
  ],
  [
    "short CD2Str",
    (seconds) => TimeUtils.CD2Str(seconds, true),
    { 60: "1分钟", 61: "1分钟1秒", 3600: "1小时", 86400: "1天" },
  ],
  [
    "CD2StrNoSec",
    TimeUtils.CD2StrNoSec,
    { 59: "刚刚", 3599: "59分钟前", 3600: "1小时前", 3660: "1小时1分钟前", 86400: "1天前" },
  ],
  ["formatRankTime", TimeUtils.formatRankTime, { 5: "0分钟5秒", 3700: "61分钟40秒" }],
  [
    "second2HMS",
    TimeUtils.second2HMS,
    { 0: "00:00:00", 65: "00:01:05", [-65]: "00:01:05", 360000: "100:00:00" },
  ],
  ["second2MS", TimeUtils.second2MS, { 0.5: "00:00", 3700: "61:40" }],
];

test.each(tables)("%s", (_, read, texts) => {
  // Object keys are strings, so they become numbers again before a reader gets them.
  const seconds = Object.keys(texts).map(Number);
  expect(Object.fromEntries(seconds.map((one) => [one, read(one)]))).toEqual(texts);
});

test("dates", () => {
  // Built from local parts because dateParts reads local ones, so the expected texts hold in any
  // time zone; month 2 is March.
  const moment = new Date(2024, 2, 5, 8, 7, 9).getTime() / 1000;
  expect(TimeUtils.toDateString(moment)).toBe("2024-03-05 08:07:09");
  expect(TimeUtils.toDateString2(moment)).toBe("03-05 08:07");
});
