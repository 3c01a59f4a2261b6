import { TableConfig } from "@/foundation/config/TableConfig";
import type { LockRow } from "@/foundation/service/rows";
import { tableRow } from "@/foundation/service/tables";
import { PlayerProgress } from "./PlayerProgress";

/** Why a feature is still locked, in words for the player; empty when it is open. */
export function openLock(id: string): string {
  const row = tableRow<LockRow>(TableConfig.INFO_LOCK_LV, id);
  return row ? lockText(row) : "";
}

/** Names all conditions of a feature, also those already met, as long as one is not. */
function lockText({ unlockCondition, unlockMission, unlockWorldDay }: LockRow) {
  const grade = PlayerProgress.grade();
  const mission = PlayerProgress.mainMission();
  const day = PlayerProgress.worldDay();
  const conditions = [
    { need: unlockCondition, has: grade, text: `等级达到${unlockCondition}级` },
    { need: unlockMission, has: mission, text: `再完成${(unlockMission ?? 0) - mission}个主线任务` },
    { need: unlockWorldDay, has: day, text: `开服第${day}/${unlockWorldDay}天` },
  ].filter(({ need }) => need);
  if (conditions.every(({ need = 0, has }) => has >= need)) return "";
  return `${conditions.map(({ text }) => text).join("且")}开启`;
}
