/*
 * Checks the words for a locked feature and the announcing of opened ones against the loaded
 * tables, with the player's progress set by hand. `openLock` keeps nothing, but `UnLockData`
 * remembers what is open, so the second test is one sequence whose steps build on each other.
 */
import { beforeAll, expect, test } from "vitest";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { TableManager } from "@/foundation/service/TableManager";
import { PlayerProgress } from "./PlayerProgress";
import { UnLockData } from "./UnLockData";
import { openLock } from "./UnlockRules";

beforeAll(() => TableManager.Instance.init());

function progress(grade: number, mission: number, day: number) {
  PlayerProgress.grade = () => grade;
  PlayerProgress.mainMission = () => mission;
  PlayerProgress.worldDay = () => day;
}

// All conditions are named while one is unmet: BW at grade 95 still names grade 90, because day 5
// is short of 10. A value equal to the need is enough, and DZT needs mission 14, so at 10 it asks
// for 4 more.
test.each([
  ["CHECKIN", 8, 0, 1, "等级达到10级开启"],
  ["CHECKIN", 10, 0, 1, ""],
  ["DZT", 1, 10, 1, "再完成4个主线任务开启"],
  ["BW", 95, 0, 5, "等级达到90级且开服第5/10天开启"],
  ["BW", 80, 0, 12, "等级达到90级且开服第12/10天开启"],
  ["GCLD", 0, 0, 0, ""],
  ["YL", 0, 0, 0, ""],
])("%s at grade %i, mission %i, day %i: %s", (id, grade, mission, day, text) => {
  progress(grade, mission, day);
  expect(openLock(id)).toBe(text);
});

test("each feature is announced once, in the table's order, and none that was open on entering", () => {
  const announced: string[] = [];
  EventManager.Instance.on(EventConfig.FUNC_OPEN, (id: string) => announced.push(id), {});
  progress(9, 0, 3);
  UnLockData.catchUp();
  UnLockData.announce("unlockCondition");
  expect(announced).toEqual([]);

  progress(10, 0, 3);
  UnLockData.announce("unlockMission");
  // What the new level opens has to wait for its own turn.
  expect(announced).toEqual([]);
  UnLockData.announce("unlockCondition");
  // Finds nothing new, since `tell` has marked each id as open before emitting.
  UnLockData.announce("unlockCondition");
  expect(announced.join(" ")).toBe(
    "SD HD CHECKIN YKZSK XSTSLB ZHZS CZLB YK BLCB LC ZXCZLB MRJL CZHKLB SBJL SBXL XSLY CQHD",
  );

  // Only the day moves, from 3 to 5, so only rows with a day condition are asked for.
  progress(10, 0, 5);
  UnLockData.announce("unlockWorldDay");
  expect(announced.at(-1)).toBe("DB");
});
