import { EventConfig } from "@/foundation/config/EventConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ActivityWindow, type WindowNews } from "@/foundation/service/ActivityWindow";
import { EventManager, type EventWith } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { wholeTable } from "@/foundation/service/tables";
import type { Rewards } from "@/foundation/text/MapTools";
import { keepDots } from "@/foundation/unlock/keepDots";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { hear } from "@/foundation/view/habits";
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

/** Where the player stands in an award for topping up. */
export class ChargeAward {
  /** 1 for the edition of newcomers. */
  actType = 0;
  /** Keys of the rows that are claimed. */
  ids: number[] = [];
  /** Yuan topped up since it began, or days with a top-up. */
  cnt = 0;

  private readonly span = new ActivityWindow(EventConfig.CHARGE_MAIN_UPDATE);

  constructor(private readonly rules: ChargeRules) {
    keepDots(UnLockConfig.LC, () => this.redDot());
    hear(this, this.redDot, EventConfig.CHARGE_MAIN_UPDATE);
  }

  /** Path of its red dot. */
  get dot(): string {
    return this.rules.dot;
  }

  /** Whether it runs. */
  get isOpen(): boolean {
    return this.span.isOpen;
  }

  /** Server time in seconds at which it ends. */
  get endTs(): number {
    return this.span.endTime;
  }

  /** Whether it is the edition for newcomers. */
  get isForNewcomers(): boolean {
    return this.actType === 1;
  }

  /** All rows of its edition, the top reward first. */
  get steps(): ChargeStep[] {
    const rows = wholeTable<ChargeRow>(this.rules.tables[this.isForNewcomers ? 0 : 1]);
    return Object.entries(rows).map(([key, row]) => ({
      ...row,
      key: Number(key),
      demand: row.charge_amount_demand ?? row.charge_days_demand ?? 0,
    }));
  }

  /** Keys of the rows below the top reward that belong to the player's stage, the claimed ones last. */
  get listed(): number[] {
    const steps = this.steps.slice(1);
    const stage = (steps.find(({ key }) => !this.isClaimed(key)) ?? steps.at(-1))?.type;
    const keys = steps.filter((step) => step.type === stage).map(({ key }) => key);
    return keys.sort((a, b) => Number(this.isClaimed(a)) - Number(this.isClaimed(b)));
  }

  /** Whether a row's reward has been taken. */
  isClaimed(key: number): boolean {
    return this.ids.includes(key);
  }

  /** Takes what the server has sent. */
  set({ startTime, endTime, actType, ids, cnt }: ChargeInfo): void {
    Object.assign(this, { actType, ids, cnt });
    this.span.set(startTime, endTime);
    EventManager.Instance.emit(this.rules.event, this.rules.type);
  }

  private redDot() {
    const waits = ({ key, demand }: ChargeStep) => demand <= this.cnt && !this.isClaimed(key);
    light(this.dot, this.isOpen && !openLock(UnLockConfig.LC) && this.steps.some(waits));
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.CHARGE_MAIN_UPDATE]: WindowNews;
    [EventConfig.CHARGE_UPDATE]: [type: ChargeType];
    [EventConfig.CHARGE_DAYS_UPDATE]: [type: ChargeType];
  }
}
