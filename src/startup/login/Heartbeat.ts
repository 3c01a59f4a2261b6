import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { GameConst } from "@/startup/config/GameConst";
import { UserCmdPto } from "./UserCmdPto";

/** Seconds that an answer may take, even on a poor network. */
const PATIENCE = 10;

/** Asks the game server for its time every half minute, while the player is in the game. */
export class Heartbeat {
  private isOnline = false;
  /** Nothing follows from the silence of a server that answers no heartbeats. */
  private hasAnswered = false;

  /**
   * `onSilence` runs when an answer does not come. A network can die without a word, and the socket itself would take
   * many minutes to notice.
   */
  constructor(private readonly onSilence: () => void) {
    const events = EventManager.Instance;
    events.on(EventConfig.USER_LOGIN_FINISH, this.start, this);
    events.on(EventConfig.GAME_NETWORK_DISCONN, this.stop, this);
    events.on(EventConfig.GAME_RE_SHOW, this.onGameReShow, this);
    events.on(EventConfig.HEARTBEAT_BACK, this.onAnswer, this);
  }

  private start(): void {
    this.isOnline = true;
    this.beat();
  }

  private stop(): void {
    this.isOnline = false;
    for (const timer of [this.beat, this.onSilence]) GlobalSchedule.Instance.unscheduleByRealTime(timer);
  }

  private readonly beat = () => {
    GlobalSchedule.Instance.scheduleOnceByRealTime(this.beat, GameConst.HEART_RATE);
    if (this.hasAnswered) GlobalSchedule.Instance.scheduleOnceByRealTime(this.onSilence, PATIENCE);
    UserCmdPto.rpc_server_heartbeat();
  };

  private onAnswer(): void {
    this.hasAnswered = true;
    GlobalSchedule.Instance.unscheduleByRealTime(this.onSilence);
  }

  private onGameReShow(): void {
    // On some devices the steady clock sleeps when they do, and the network is often another one.
    if (this.isOnline) this.beat();
  }
}
