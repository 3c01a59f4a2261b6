import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { type Mission_Type, MissionConst } from "./MissionConst";
import type { MissionRow } from "./missionRow";
import type { MissionInfo } from "./protocol";
import { TemplateBase } from "./TemplateBase";

/** One mission of the player: how far it is, and whether its reward can be taken. */
export class MissionObj {
  /** Key of `info_mission`. */
  readonly id: string;

  private state: number;
  private readonly counter: TemplateBase;
  /** What the player has last been told. */
  private told: { progress: number; isReached: boolean };

  constructor(
    { id, state, progress }: MissionInfo,
    private readonly row: MissionRow,
  ) {
    this.id = id;
    this.state = state;
    this.counter = new TemplateBase(row, () => this.tell());
    this.counter.progress = progress;
    this.told = this.standing;
  }

  /** Takes what the server has counted. */
  updateData({ state, progress }: MissionInfo): void {
    this.state = state;
    this.counter.progress = progress;
    this.tell();
  }

  get type(): Mission_Type {
    return this.row.type;
  }

  /** One of the states of `MissionConst`. */
  getState(): number {
    return this.state;
  }

  setState(state: number): void {
    this.state = state;
  }

  /** Whether the reward has been taken. */
  get isCompleted(): boolean {
    return this.state === MissionConst.STATE_COMPLETED;
  }

  /** Whether the goal is reached; also after the reward has been taken. */
  get isCanReceive(): boolean {
    return this.counter.isReached;
  }

  /** Whether the reward can be taken now. */
  canGet(): boolean {
    return this.isCanReceive && !this.isCompleted;
  }

  getConfig(): MissionRow {
    return this.row;
  }

  /** The reward: item id and amount, by ascending id. */
  getReward(): { key: number; value: number }[] {
    return rewardsToArray(this.row.reward).map(({ id, amount }) => ({ key: id, value: amount }));
  }

  /** Progress as it is shown, never beyond the goal. */
  getShowProgress(): number {
    return this.isCanReceive ? Math.min(this.counter.progress, this.getShowValue()) : this.counter.progress;
  }

  /** The goal as it is shown. */
  getShowValue(): number {
    return this.row.extraData.amount;
  }

  /** Ends the counting, for a mission that the player no longer has. */
  destroy(): void {
    this.counter.destroy();
  }

  private get standing() {
    return { progress: this.getShowProgress(), isReached: this.isCanReceive };
  }

  private tell() {
    const before = this.told;
    this.told = this.standing;
    const { id, type, told } = this;
    if (told.progress !== before.progress)
      EventManager.Instance.emit(EventConfig.MISSION_UPDATE_PROGRESS, id, type);
    if (told.isReached && !before.isReached && !this.isCompleted)
      EventManager.Instance.emit(EventConfig.MISSION_ACHIEVE, id, type);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.MISSION_UPDATE_PROGRESS]: [missionId: string, type: Mission_Type];
    [EventConfig.MISSION_ACHIEVE]: [missionId: string, type: Mission_Type];
  }
}
