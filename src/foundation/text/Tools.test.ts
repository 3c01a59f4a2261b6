/*
 * Exercises the helpers through the merged Tools object, so a name lost in the merge fails here
 * too. Most cases are pure input and output. The date test replaces the clock of ServerTime, and
 * the quality lookups first load a small table into the shared TableManager.
 */
import { beforeAll, describe, expect, test } from "vitest";
import { GeneralQuality } from "@/foundation/config/ToolConst";
import { ServerTime } from "@/foundation/service/ServerTime";
import { TableManager } from "@/foundation/service/TableManager";
import { TimeDescStyle, TimeType, Tools } from "./Tools";

/** Server seconds of a moment where the player lives. */
const at = (...parts: [number, number, number, number?, number?, number?]) =>
  new Date(...parts).getTime() / 1000;

// The cut counts characters, sign and point included: -123456 / 10000 is -12.3456, and five
// characters leave -12.3. When the point stands at index 4 or later, everything before it is kept,
// so 1234.5678 gives 1234. Fractions are floored first, which turns -5.5 into -6.
test.each([
  [99999, "99999"],
  [100000, "10万"],
  [100500, "10.05万"],
  [1000001, "100.0万"],
  [12345678, "1234万"],
  [99999999, "9999万"],
  [123456789, "1.234亿"],
  [1000000000000, "10000亿"],
  [12345678901234, "123456亿"],
  [-123456, "-12.3万"],
  [-1234567890123, "-12345亿"],
  [5.7, "5"],
  [-5.5, "-6"],
  [[1, 0], "21.47亿"],
])("the count %j reads %s", (count, text) => {
  expect(Tools.getNumberSimplify(count)).toBe(text);
});

// The high part counts units of 2^31, not 2^32: 1 * 2147483648 + 5.
test("large numbers travel as pairs", () => {
  expect(Tools.getInt64([1, 5])).toBe(2147483653);
  expect(Tools.int64ToNumArr(2147483653)).toEqual([1, 5]);
});

// Groups of four digits are read from the right. In 100100 the lower group is 100, below 1000, so
// a 零 goes before it; the upper group 10 gives 一十万, whose leading 一 is dropped.
test.each([
  [0, "零"],
  [10, "十"],
  [20, "二十"],
  [101, "一百零一"],
  [110, "一百一十"],
  [1010, "一千零一十"],
  [10001, "一万零一"],
  [100100, "十万零一百"],
  [100000005, "一亿零五"],
])("%i is %s", (value, text) => {
  expect(Tools.numberToChinese(value)).toBe(text);
});

test("bits are read and set one by one", () => {
  // 5 is binary 101, so bits 0 and 2 are set; setting a bit that is already set changes nothing.
  expect([0, 1, 2].map((bit) => Tools.getNVal(5, bit))).toEqual([true, false, true]);
  expect([Tools.setNVal(5, 1, 1), Tools.setNVal(5, 2, 0), Tools.setNVal(5, 0, 1)]).toEqual([7, 1, 5]);
});

test("maps turn into lists by ascending number", () => {
  expect(Tools.rewardsToArray({ 101001: 2, 101000: 1 })).toEqual([
    { id: 101000, amount: 1 },
    { id: 101001, amount: 2 },
  ]);
  expect(Tools.dic2Arr({ abc: 1, 101000: 5 })).toEqual([
    { key: 101000, value: 5 },
    { key: "abc", value: 1 },
  ]);
  expect([Tools.rewardsToArray(undefined), Tools.dic2Arr(null), Tools.dic2Arr2(undefined)]).toEqual([
    [],
    [],
    [],
  ]);
});

test("a level between two keys takes the value of its neighbour", () => {
  // The key "misc" becomes NaN, fails both comparisons and so never counts as a level.
  const levels = { 1: 0, 10: 4, 20: 8, misc: 9 };
  expect([0, 1, 9, 10, 15, 99].map((level) => Tools.getFloorValue(level, levels))).toEqual([
    undefined,
    0,
    0,
    4,
    4,
    8,
  ]);
  expect([0, 1, 9, 10, 15, 99].map((level) => Tools.getCeilValue(level, levels))).toEqual([
    0,
    0,
    4,
    4,
    8,
    undefined,
  ]);
  expect(Tools.getFloorValue(1, undefined)).toBeUndefined();
});

test("settings are copied with all that lies in them", () => {
  const settings = { quality: [2, 3], filter: { attr: null } };
  // Pushing into the nested list of the copy would show up in the source if the copy were shallow.
  const copy = Tools.deepClone(settings);
  copy.quality.push(4);
  expect(settings).toEqual({ quality: [2, 3], filter: { attr: null } });
  expect(copy).toEqual({ quality: [2, 3, 4], filter: { attr: null } });
  expect(Tools.deepClone([[1], [2]])).toEqual([[1], [2]]);
});

// Each row lists the texts for the six durations below, in the same order; 360000 seconds are 100
// hours, or 4 days and 4 hours.
test.each([
  [TimeType.TIME_0, ["0分", "0分", "1时", "1时1分", "1天1时1分", "4天4时"]],
  [TimeType.TIME_1, ["刚刚", "刚刚", "1小时前", "1小时前", "1天前", "4天前"]],
  [TimeType.TIME_2, ["00:00", "00:59", "01:00:00", "01:01:01", "25:01:01", "100:00:00"]],
  [TimeType.TIME_3, ["0秒", "59秒", "1时0秒", "1时1分1秒", "1天1时1分1秒", "4天4时0秒"]],
  [TimeType.TIME_4, ["0秒", "59秒", "1小时", "1小时", "1天", "4天"]],
  [TimeType.TIME_5, ["0秒", "59秒", "1时", "1时1分", "1天1时1分", "4天4时"]],
  [TimeType.TIME_6, ["刚刚", "刚刚", "1小时前", "1小时前", "1天前", "4天前"]],
])("durations in style %i", (style, texts) => {
  expect([0, 59, 3600, 3661, 90061, 360000].map((seconds) => Tools.getTimeDesc(seconds, style))).toEqual(
    texts,
  );
});

test("a clock that has run out stands at zero", () => {
  expect(Tools.getTimeDesc(-1, TimeType.TIME_2)).toBe("00:00");
});

test("dates follow the server's clock where the player lives", () => {
  const moment = at(2024, 2, 5, 8, 7, 9);
  expect(Tools.timestampToTime(moment, TimeDescStyle.STYLE_0)).toBe("08:07");
  expect(Tools.timestampToTime(moment, TimeDescStyle.STYLE_1)).toBe("2024年03月5日08:07:09");

  // The clock stays replaced from here on, and the calls below read it.
  ServerTime.now = () => at(2024, 2, 3, 12); // a Sunday
  expect(Tools.getTodayTime(5, 30)).toBe(at(2024, 2, 3, 5, 30) * 1000);
  expect(Tools.getTodayTime(24)).toBe(at(2024, 2, 4) * 1000);
  // Sunday's getDay of 0 counts as 7, so Monday ended six days before the coming midnight, on 27
  // February of a leap year.
  expect([1, 7, 0].map(Tools.getWeekTime)).toEqual([at(2024, 1, 27), at(2024, 2, 4), at(2024, 2, 4)]);
});

test("names count twice for a Chinese character, and parameters of an address are found", () => {
  expect(Tools.bytesCount("ab中")).toBe(4);
  // The query ends at "#", so what follows it is ignored, and the value comes back
  // percent-decoded.
  expect(Tools.getUrlParam("http://host/?a=1&Guide=%E5%BC%80#top?b=2", "guide")).toBe("开");
  expect(Tools.getUrlParam("http://host/guide=1", "guide")).toBe("");
});

describe("looks", () => {
  // Quality readers look up their row when called, so loading the table after the import is early
  // enough.
  beforeAll(() =>
    TableManager.Instance.load(async () => ({
      info_quality_config: { 4: { name: "紫", color: "#BE96FF", warBg: "frame_hero_01" } },
    })),
  );

  test("come from the quality table where it has them", () => {
    // The row has no recruitBg, so the last reader falls back to an empty text.
    expect({
      name: Tools.getQualityName(4),
      frame: Tools.getWarBgByQua(4),
      troops: Tools.getTroopsGenByQuality2(4),
    }).toEqual({ name: "紫", frame: "frame_hero_01", troops: "" });
    expect([Tools.getQualityColor(4), Tools.getQualityColor(99)]).toEqual(["#BE96FF", "#FFFFFF"]);
  });

  test("have something for codes that nobody knows", () => {
    expect([GeneralQuality.ORANGE, 99].map(Tools.getQualityBagFrame)).toEqual([
      "frame_prop2_level04",
      "bg_common_wujiang01",
    ]);
    // Home 9 does not exist and falls back to home 1, in the name as in the picture.
    expect([4, 9].map(Tools.getGeneralCity)).toEqual(["群", "魏"]);
    expect([4, 9].map(Tools.getMainCityImg)).toEqual(["img_array_force04", "img_array_force01"]);
  });
});
