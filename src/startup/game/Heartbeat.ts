import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { GameConst } from "@/startup/config/GameConst";
import { UserCmdPto } from "@/startup/login/UserCmdPto";
import { NetName } from "@/startup/rpc/NetName";
import { NetworkManager } from "@/startup/rpc/NetworkManager";

/** Seconds that an answer may take, even on a poor network. */
const PATIENCE = 10;

/**
 * Asks the game server for its time every half minute. When no answer comes the network has died without a word, which
 * the socket itself would notice only after many minutes: it is closed, and the client connects anew.
 */
export class Heartbeat {
  private isOnline = false;
  /** Nothing follows from the silence of a server that answers no heartbeats. */
  private hasAnswered = false;

  /** Beats from now on, whenever the player is in the game. */
  init(): void {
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
    for (const timer of [this.beat, this.hangUp]) GlobalSchedule.Instance.unscheduleByRealTime(timer);
  }

  private readonly beat = () => {
    GlobalSchedule.Instance.scheduleOnceByRealTime(this.beat, GameConst.HEART_RATE);
    if (this.hasAnswered) GlobalSchedule.Instance.scheduleOnceByRealTime(this.hangUp, PATIENCE);
    UserCmdPto.rpc_server_heartbeat();
  };

  private onAnswer(): void {
    this.hasAnswered = true;
    GlobalSchedule.Instance.unscheduleByRealTime(this.hangUp);
  }

  private readonly hangUp = () => NetworkManager.disconnect(NetName.DEFAULT);

  private onGameReShow(): void {
    // On some devices the steady clock sleeps when they do, and the network is often another one.
    if (this.isOnline) this.beat();
  }
}
