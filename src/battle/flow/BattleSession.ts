import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import type { BattleFightEndReason } from "../BattleConst";
import { BattleState } from "../BattleState";
import { BattleType } from "../BattleType";
import type { FightResultExt, FightResultRecord } from "../protocol";
import { SfightUserPto } from "../room/SfightUserPto";
import type { BattleResources } from "../view/BattleResources";
import type { BattleView } from "../view/BattleView";
import { BattleLink } from "./BattleLink";
import { Curtain } from "./Curtain";
import type { Replay } from "./Replay";

/** From the notice of who fights to the last frame. */
const UNDER_WAY = [
  BattleState.USER_INFO_RECIVE,
  BattleState.FIGHTD_CONNECT,
  BattleState.FIGHTD_LOGIN,
  BattleState.SCENE_DATA_RECEIVE,
  BattleState.BATTLE_VIEW_INIT,
  BattleState.BATTLE_VIEW,
  BattleState.BATTLE_START,
];

/** How the server has ended a fight. */
export interface Ending {
  battleResult: FightResultRecord;
  battleEndReason: BattleFightEndReason;
  battleExtJson: FightResultExt;
  /** Whether the connection was lost since: the new login brings the missions with this fight in them. */
  isToldAnew?: boolean;
}

/** What the way into a fight and the way out of it share: how far it has come, and what it holds. */
export class BattleSession {
  state = BattleState.NONE;
  /** The kind of the current or the last fight. */
  battleType = BattleType.PvEUnify;
  /** An error has stopped the fight; the next loading notice forgets it. */
  battleInterrupt = false;
  /** From the opening of the battle view until the player is back. */
  isHomeHidden = false;
  /** The battle view, which stays through a chain of fights. */
  view: BattleView | undefined;
  /** The pictures, effects and sounds that a chain of fights holds. */
  resources: BattleResources | undefined;
  /** From the prepared scene to the last frame. */
  replay: Replay | undefined;
  /** Once the result has come. */
  ending: Ending | undefined;

  readonly link = new BattleLink();
  readonly curtain = new Curtain();

  private readonly timers = new Set<() => void>();
  private turn = 0;

  /** Whether there is a battle view: the fight that comes is the next one of a chain. */
  get battleInited(): boolean {
    return this.view !== undefined;
  }

  /** Whether it is under way and the server has yet to say how it ends. */
  get isUndecided(): boolean {
    return !this.ending && UNDER_WAY.includes(this.state);
  }

  /** Does something in so many seconds, unless the fight is given up before. */
  after(seconds: number, action: () => void): void {
    const timer = () => {
      this.timers.delete(timer);
      action();
    };
    this.timers.add(timer);
    GlobalSchedule.Instance.scheduleOnce(timer, seconds);
  }

  /** Gives a test of whether the fight of this moment is still wanted, for whatever answers later. */
  watch(): () => boolean {
    const { turn } = this;
    return () => turn === this.turn;
  }

  /** Gives up all that the fight waits for. */
  cancel(): void {
    this.turn++;
    for (const timer of this.timers) GlobalSchedule.Instance.unschedule(timer);
    this.timers.clear();
  }

  /** Forgets the fight; the view and what it holds stay. */
  resetStatus(): void {
    this.cancel();
    this.link.drop();
    this.replay = undefined;
    this.ending = undefined;
    SfightUserPto.pvpSideSearchNextFlag = false;
    SfightUserPto.clearCmdQueue();
    SfightUserPto.clearInitData();
  }
}
