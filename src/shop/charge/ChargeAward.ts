import { EventConfig } from "@/foundation/config/EventConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ActivityWindow, type WindowNews } from "@/foundation/service/ActivityWindow";
import { EventManager, type EventWith } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { wholeTable } from "@/foundation/service/tables";
import type { Rewards } from "@/foundation/text/MapTools";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import type { ChargeType } from "./ChargeType";
import type { ChargeInfo } from "./protocol";

/** Row of the four tables of the awards; the first of each is the top reward, which asks for nothing. */
export interface ChargeRow {
  charge_amount_demand?: number;
  charge_days_demand?: number;
  /** The stage, where there are stages. */
  type?: number;
  reward: Rewards;
}

/** A row with its key, and what it asks for in yuan or days. */
export interface ChargeStep extends ChargeRow {
  key: number;
  demand: number;
}

/** What tells one award from the other. */
interface ChargeRules {
  type: ChargeType;
  /** For newcomers, and for all others. */
  tables: [string, string];
  dot: string;
  event: EventWith<[type: ChargeType]>;
}

/** Makes the base of an award's state class: where the player stands in it. */
export function chargeAward({ type, tables, dot, event }: ChargeRules) {
  const span = new ActivityWindow(EventConfig.CHARGE_MAIN_UPDATE);

  class ChargeAward {
    /** Path of its red dot. */
    static readonly dot = dot;
    /** 1 for the edition of newcomers. */
    static actType = 0;
    /** Keys of the rows that are claimed. */
    static ids: number[] = [];
    /** Yuan topped up since it began, or days with a top-up. */
    static cnt = 0;

    /** Whether it runs. */
    static get isOpen(): boolean {
      return span.isOpen;
    }

    /** Server time in seconds at which it ends. */
    static get endTs(): number {
      return span.endTime;
    }

    /** Whether it is the edition for newcomers. */
    static get isForNewcomers(): boolean {
      return ChargeAward.actType === 1;
    }

    /** All rows of its edition, the top reward first. */
    static get steps(): ChargeStep[] {
      const rows = wholeTable<ChargeRow>(tables[ChargeAward.isForNewcomers ? 0 : 1]);
      return Object.entries(rows).map(([key, row]) => ({
        ...row,
        key: Number(key),
        demand: row.charge_amount_demand ?? row.charge_days_demand ?? 0,
      }));
    }

    /** Keys of the rows below the top reward that belong to the player's stage, the claimed ones last. */
    static get listed(): number[] {
      const { isClaimed } = ChargeAward;
      const steps = ChargeAward.steps.slice(1);
      const stage = (steps.find(({ key }) => !isClaimed(key)) ?? steps.at(-1))?.type;
      const keys = steps.filter((step) => step.type === stage).map(({ key }) => key);
      return keys.sort((a, b) => Number(isClaimed(a)) - Number(isClaimed(b)));
    }

    /** Whether a row's reward has been taken. */
    static isClaimed(key: number): boolean {
      return ChargeAward.ids.includes(key);
    }

    /** Takes what the server has sent. */
    static set({ startTime, endTime, actType, ids, cnt }: ChargeInfo): void {
      Object.assign(ChargeAward, { actType, ids, cnt });
      span.set(startTime, endTime);
      EventManager.Instance.emit(event, type);
    }
  }

  function redDot() {
    const waits = ({ key, demand }: ChargeStep) => demand <= ChargeAward.cnt && !ChargeAward.isClaimed(key);
    light(dot, span.isOpen && !openLock(UnLockConfig.LC) && ChargeAward.steps.some(waits));
  }

  FuncOpenManager.ins.whenOpened(UnLockConfig.LC, redDot);
  EventManager.Instance.on(EventConfig.CHARGE_MAIN_UPDATE, redDot, ChargeAward);
  return ChargeAward;
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.CHARGE_MAIN_UPDATE]: WindowNews;
    [EventConfig.CHARGE_UPDATE]: [type: ChargeType];
    [EventConfig.CHARGE_DAYS_UPDATE]: [type: ChargeType];
  }
}
