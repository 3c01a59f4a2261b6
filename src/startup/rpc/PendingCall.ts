import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";

/** Seconds after which a request that the server has passed over may be sent again. */
const PATIENCE = 5;

/** A request that spends something, of which only one is on its way at a time. */
export class PendingCall {
  private static readonly underWay = new Set<PendingCall>();

  /** The answers are the names of the server's calls that end the wait. */
  constructor(private readonly answers: string[]) {}

  /** A call of the server has come. */
  static hear(procedure: string): void {
    for (const request of PendingCall.underWay) if (request.answers.includes(procedure)) request.end();
  }

  /** Whether a request waits for this call of the server. */
  static awaits(procedure: string): boolean {
    return [...PendingCall.underWay].some(({ answers }) => answers.includes(procedure));
  }

  /** No answer will come any more: the connection is lost, or a test begins. */
  static forgetAll(): void {
    for (const request of PendingCall.underWay) request.end();
  }

  /** Begins the wait; false while the one before has not ended. */
  begin(): boolean {
    if (PendingCall.underWay.has(this)) return false;
    PendingCall.underWay.add(this);
    EventManager.Instance.on(EventConfig.GAME_NETWORK_DISCONN, this.end, this);
    // What was asked for while there was no connection has never left.
    EventManager.Instance.on(EventConfig.GAME_RECONNECT, this.end, this);
    GlobalSchedule.Instance.scheduleOnce(this.end, PATIENCE);
    return true;
  }

  private readonly end = () => {
    PendingCall.underWay.delete(this);
    EventManager.Instance.removeAll(this);
    GlobalSchedule.Instance.unschedule(this.end);
  };
}
