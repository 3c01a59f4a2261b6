import { EventConfig as On } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GameConst } from "@/startup/config/GameConst";
import { BattleCmd } from "../BattleConst";
import type { Frame } from "../room/frames";
import { SfightUserPto } from "../room/SfightUserPto";

/** The events that stand for a record of the battle server; they carry it as it came. */
type CommandEvent = Extract<(typeof On)[keyof typeof On], `battle_cmd_${string}`>;

/** The event that each record of a kind raises. */
const EVENTS: Partial<Record<BattleCmd, CommandEvent>> = {
  [BattleCmd.Create]: On.BATTLE_CMD_CREATE_OBJ,
  [BattleCmd.MovePath]: On.BATTLE_CMD_MOVE_PATH,
  [BattleCmd.PosUpdate]: On.BATTLE_CMD_POS_UPDATE,
  [BattleCmd.PosMoveDistance]: On.BATTLE_CMD_MOVE_DISTANCE,
  [BattleCmd.EnergyUpdate]: On.BATTLE_CMD_ENERGY_UPDATE,
  [BattleCmd.PerformSkill]: On.BATTLE_CMD_ADD_SKILL,
  [BattleCmd.InterruptSkill]: On.BATTLE_CMD_REMOVE_SKILL,
  [BattleCmd.AttrChange]: On.BATTLE_CMD_ATTR_CHANGE,
  [BattleCmd.TargetChange]: On.BATTLE_CMD_TARGET_CHANGE,
  [BattleCmd.Attack]: On.BATTLE_CMD_ATTACK,
  [BattleCmd.Hurt]: On.BATTLE_CMD_OBJ_HURT,
  [BattleCmd.Recover]: On.BATTLE_CMD_OBJ_RECOVER,
  [BattleCmd.HpUpdate]: On.BATTLE_CMD_HP_UPDATE,
  [BattleCmd.AddStatus]: On.BATTLE_CMD_ADD_STATUS,
  [BattleCmd.RemoveStatus]: On.BATTLE_CMD_REMOVE_STATUS,
  [BattleCmd.SpecAction]: On.BATTLE_CMD_SPEC_ACTION,
  [BattleCmd.Die]: On.BATTLE_CMD_DIE,
};

/** What a chase still plays: enough to leave everybody where the server has them. */
const CHASED = [
  BattleCmd.BattleStart,
  BattleCmd.Create,
  BattleCmd.PosUpdate,
  BattleCmd.Attack,
  BattleCmd.AttrChange,
  BattleCmd.Die,
];
/** What a chase makes up for at its end, with the last record for each id: bars, and the ends of what it found running. */
const MADE_UP = [
  BattleCmd.EnergyUpdate,
  BattleCmd.InterruptSkill,
  BattleCmd.HpUpdate,
  BattleCmd.RemoveStatus,
];

/** Seconds of frames in hand at which the replay changes its ways. */
const CHASE_ABOVE = 5;
const CHASE_ON_RETURN = 3;
const DOUBLE_ABOVE = 2;
const SPEED_UP_UNTIL = 1.5;

/** Whom a replay plays to. */
export interface Audience {
  /** Whether the player has asked for double speed. */
  readonly hasSpeedUp: boolean;
  /** 1 at the normal pace, 0.5 at the double. */
  setTimeScale(scale: number): void;
  changeChaseFrame(isChasing: boolean): void;
}

/** Plays the frames of one fight as events, a second behind the server, and faster when they pile up. */
export class Replay {
  /** Number of the frame played last. */
  curBattleFrame = 0;
  /** Whether it is skipping through frames to catch up. */
  chaseFrame = false;
  /** Whether the deploy phase is over. */
  battleStart = false;
  /** No more frames will come: those in hand are played without waiting. */
  serverEnded = false;

  /** Steps of the engine from one frame to the next, at the normal pace and now. */
  private readonly cmdExecuteBaseRate: number;
  private cmdExecuteRate: number;
  private curCmdFrame = 0;

  /** `onBattleStart` hears when the server ends the deploy phase. */
  constructor(
    readonly serverFrameRate: number,
    private readonly audience: Audience,
    private readonly onBattleStart: () => void,
  ) {
    this.cmdExecuteBaseRate = GameConst.GAME_FAME_RATE / serverFrameRate;
    this.cmdExecuteRate = this.cmdExecuteBaseRate;
    audience.setTimeScale(1);
  }

  /** Whether it waits for the server. */
  get isStarved(): boolean {
    return !this.serverEnded && this.inHand < 1;
  }

  /** Whether it has played all that will ever come. */
  get battleEnd(): boolean {
    return this.serverEnded && this.inHand === 0;
  }

  /** Seconds of frames that wait. */
  private get inHand() {
    return SfightUserPto.getCmdQueueSize() / this.serverFrameRate;
  }

  /** One step of the engine: plays a frame when its time has come. */
  step(): void {
    if (!this.isStarved && ++this.curCmdFrame % this.cmdExecuteRate === 0) this.scheduleHandleCmd();
  }

  /** The game is back from the background. */
  resume(): void {
    if (this.inHand >= CHASE_ON_RETURN) this.doChaseFrame();
  }

  private scheduleHandleCmd() {
    if (this.battleStart && !this.serverEnded) this.choosePace();
    const frame = SfightUserPto.getServerCmd();
    if (frame) this.play(frame);
  }

  private choosePace() {
    const { inHand, audience, cmdExecuteBaseRate } = this;
    if (inHand > CHASE_ABOVE) this.doChaseFrame();
    else if (inHand > DOUBLE_ABOVE) this.cmdExecuteRate = cmdExecuteBaseRate / 2;
    else if (!audience.hasSpeedUp || inHand < SPEED_UP_UNTIL) this.cmdExecuteRate = cmdExecuteBaseRate;
    audience.setTimeScale(this.cmdExecuteRate / cmdExecuteBaseRate);
  }

  private doChaseFrame() {
    const owed = new Map<string, [BattleCmd, object]>();
    this.setChasing(true);
    while (this.inHand > 1) {
      const frame = SfightUserPto.getServerCmd() ?? [];
      this.curCmdFrame++;
      this.play(frame, CHASED);
      for (const { key, cmds } of frame.filter(({ key }) => MADE_UP.includes(key)))
        for (const record of cmds) if ("id" in record) owed.set(`${key} ${record.id}`, [key, record]);
    }
    this.setChasing(false);
    for (const [key, record] of owed.values()) this.raise(key, record);
  }

  private setChasing(isChasing: boolean) {
    this.chaseFrame = isChasing;
    this.audience.changeChaseFrame(isChasing);
  }

  private play(frame: Frame, kinds?: BattleCmd[]) {
    this.curBattleFrame = frame[0].frame;
    EventManager.Instance.emit(On.BATTLE_FRAME_UPDATE, this.curBattleFrame);
    for (const { key, cmds } of frame) {
      if (kinds && !kinds.includes(key)) continue;
      if (key === BattleCmd.BattleStart) {
        this.battleStart = true;
        this.onBattleStart();
      }
      for (const record of cmds) this.raise(key, record);
    }
  }

  private raise(key: BattleCmd, record: object) {
    const event = EVENTS[key];
    if (event) EventManager.Instance.emit(event, record);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams extends Record<CommandEvent, [record: object]> {
    [On.BATTLE_FRAME_UPDATE]: [frame: number];
  }
}
