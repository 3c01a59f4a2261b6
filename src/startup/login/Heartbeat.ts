import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { GameConst } from "@/startup/config/GameConst";
import { PendingCall, PATIENCE as REQUEST_PATIENCE } from "@/startup/rpc/PendingCall";
import { UserCmdPto } from "./UserCmdPto";

/**
 * Seconds from one beat to the next: no whole number, so that each finds the server in another part of its second. Its answer
 * tells most when the second has just begun.
 */
const PERIOD = GameConst.HEART_RATE - 0.382;
/** Beats after a loss that come twice as often: a line that has just died may soon do so again, and this time in silence. */
const CLOSE_BEATS = 8;
/** Seconds that an answer may take, even on a poor network. */
const PATIENCE = 10;
/** The same after a silence of the server, until it answers again: to leave it for being slow would make it slower. */
const LONG_PATIENCE = 60;
/** How many times longer than its last answer the next one may take then. */
const SWING = 6;
/** Seconds after which a request has been answered or given up, or the connection is left: first it waits, then a beat for it. */
export const LONGEST_SILENCE = REQUEST_PATIENCE / 1000 + PATIENCE;

/**
 * Asks the game server for its time while the player is in the game: every half minute, and as soon as a request has long had
 * no answer. Its answer tells that the server has come as far, and its silence that the network is dead.
 */
export class Heartbeat {
  private isOnline = false;
  /** Nothing follows from the silence of a server that answers no heartbeats. */
  private hasAnswered = false;
  private patience = PATIENCE;
  private closeBeats = 0;
  /** The beat that has left last. */
  private latest: PendingCall | undefined;

  /**
   * `onSilence` runs when an answer does not come. A network can die without a word, and the socket itself would take
   * many minutes to notice.
   */
  constructor(private readonly onSilence: () => void) {
    const events = EventManager.Instance;
    events.on(EventConfig.GAME_NETWORK_DISCONN, this.stop, this);
    events.on(EventConfig.GAME_RE_SHOW, this.check, this);
    events.on(EventConfig.SERVER_SILENT, this.onDoubt, this);
    events.on(EventConfig.HEARTBEAT_BACK, this.onAnswer, this);
  }

  /** The player is in the game. On the way there the server may need longer, and the login has a patience of its own. */
  start(): void {
    this.isOnline = true;
    this.beat();
  }

  private stop(): void {
    this.isOnline = false;
    this.closeBeats = CLOSE_BEATS;
    for (const timer of [this.beat, this.giveUp]) GlobalSchedule.Instance.unscheduleByRealTime(timer);
  }

  private readonly beat = () => {
    const isClose = this.closeBeats > 0;
    if (isClose) this.closeBeats--;
    GlobalSchedule.Instance.scheduleOnceByRealTime(this.beat, isClose ? PERIOD / 2 : PERIOD);
    // Whoever goes on asking must not put off the end of this patience.
    if (!this.isAwaited) this.bePatient();
    UserCmdPto.rpc_server_heartbeat();
    this.latest = PendingCall.last;
  };

  private get isAwaited(): boolean {
    return PendingCall.awaits(UserCmdPto.rpc_server_heartbeat);
  }

  private bePatient(): void {
    GlobalSchedule.Instance.scheduleOnceByRealTime(this.giveUp, this.patience);
  }

  /** Asks at once: after a pause the network is often another one. */
  check(): void {
    if (!this.isOnline) return;
    this.beat();
    // On some devices the steady clock sleeps when they do.
    this.bePatient();
  }

  /** It was the network that was silent, not the server: the next such line is left soon, too. */
  forgetSilence(): void {
    this.patience = PATIENCE;
  }

  private onDoubt(): void {
    // A beat that has left last of all will tell of every request.
    if (this.isOnline && !(this.latest && this.latest === PendingCall.last)) this.beat();
  }

  private onAnswer(): void {
    const { answered } = PendingCall;
    // At the login the server tells its time unasked.
    if (!answered) return;
    this.hasAnswered = true;
    this.patience = Math.min(this.patience, Math.max(PATIENCE, (SWING * answered.age) / 1000));
    GlobalSchedule.Instance.unscheduleByRealTime(this.giveUp);
    if (this.isAwaited) this.bePatient();
    answered.overtake();
  }

  private readonly giveUp = () => {
    // Silence does not tell whether an order is done, but the records of the next login do.
    if (this.hasAnswered || PendingCall.awaitsOrder) {
      this.patience = LONG_PATIENCE;
      this.onSilence();
    }
    // What only reads may be asked for again: here time is all there is to go by.
    else this.latest?.overtake();
  };
}
