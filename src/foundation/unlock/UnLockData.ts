import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { LoginRecords } from "@/foundation/service/LoginRecords";
import type { LockRow } from "@/foundation/service/rows";
import { wholeTable } from "@/foundation/service/tables";
import { openLock } from "./UnlockRules";

/** What can open a feature: a higher level, another main mission, another day. */
export type UnlockTrigger = "unlockCondition" | "unlockMission" | "unlockWorldDay";

/** Remembers what is open, so that each feature is announced once. */
export class UnLockData {
  /** Unlock id → true for all that the client knows to be open; it only grows. */
  static readonly openedMap: Record<string, true> = {};

  private static hasEntered = false;

  /** A login has told all: what is open as the player enters needs no word, what an outage has opened is announced. */
  static catchUp() {
    if (UnLockData.hasEntered) tell(newlyOpen());
    else for (const [id] of newlyOpen()) UnLockData.openedMap[id] = true;
    UnLockData.hasEntered = true;
  }

  /**
   * Announces with `FUNC_OPEN`, in the table's order, what this change of level, mission or day has opened. Only the end of a
   * login tells whether something has long been open.
   */
  static announce(trigger: UnlockTrigger) {
    if (!LoginRecords.areArriving) tell(newlyOpen().filter(([, row]) => row[trigger]));
  }
}

type Opened = [id: string, row: LockRow];

function newlyOpen(): Opened[] {
  const rows = wholeTable<LockRow>(TableConfig.INFO_LOCK_LV);
  return Object.entries(rows).filter(([id]) => !UnLockData.openedMap[id] && !openLock(id));
}

function tell(opened: Opened[]) {
  for (const [id] of opened) UnLockData.openedMap[id] = true;
  for (const [id] of opened.sort(([, a], [, b]) => a.id - b.id)) {
    console.log(`功能解锁:   ${id}`);
    EventManager.Instance.emit(EventConfig.FUNC_OPEN, id);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.FUNC_OPEN]: [unlockId: string];
  }
}
