import { EventConfig } from "@/foundation/config/EventConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ActivityWindow } from "@/foundation/service/ActivityWindow";
import { EventManager } from "@/foundation/service/EventManager";
import { TableManager } from "@/foundation/service/TableManager";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { light } from "../common/dots";
import type { Rewards } from "../common/rows";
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
  event: string;
  claim(key: number): void;
}

/** Where the player stands in one award for topping up. */
export class ChargeAward {
  /** As the server has told last. */
  info: ChargeInfo = { startTime: 0, endTime: 0, actType: 0, cnt: 0, ids: [] };

  private readonly window = new ActivityWindow(EventConfig.CHARGE_MAIN_UPDATE);

  constructor(readonly rules: ChargeRules) {
    FuncOpenManager.ins.whenOpened(UnLockConfig.LC, () => this.redDot());
    EventManager.Instance.on(EventConfig.CHARGE_MAIN_UPDATE, this.redDot, this);
  }

  /** Whether it runs. */
  get isOpen(): boolean {
    return this.window.isOpen;
  }

  /** Whether it is the edition for newcomers. */
  get isForNewcomers(): boolean {
    return this.info.actType === 1;
  }

  /** All rows of its edition, the top reward first. */
  get steps(): ChargeStep[] {
    const table = this.rules.tables[this.isForNewcomers ? 0 : 1];
    return Object.entries(TableManager.Instance.getWholeTable<ChargeRow>(table) ?? {}).map(([key, row]) => ({
      ...row,
      key: Number(key),
      demand: row.charge_amount_demand ?? row.charge_days_demand ?? 0,
    }));
  }

  /** Keys of the rows below the top reward that belong to the player's stage, the claimed ones last. */
  get listed(): number[] {
    const steps = this.steps.slice(1);
    const stage = (steps.find(({ key }) => !this.isClaimed(key)) ?? steps.at(-1))?.type;
    const keys = steps.filter(({ type }) => type === stage).map(({ key }) => key);
    return keys.sort((a, b) => Number(this.isClaimed(a)) - Number(this.isClaimed(b)));
  }

  /** Whether a row's reward has been taken. */
  isClaimed(key: number): boolean {
    return this.info.ids.includes(key);
  }

  /** Takes what the server has sent. */
  set(info: ChargeInfo): void {
    this.info = info;
    this.window.set(info.startTime, info.endTime);
    EventManager.Instance.emit(this.rules.event, this.rules.type);
  }

  private redDot() {
    const waits = ({ key, demand }: ChargeStep) => demand <= this.info.cnt && !this.isClaimed(key);
    light(this.rules.dot, this.isOpen && !openLock(UnLockConfig.LC) && this.steps.some(waits));
  }
}
