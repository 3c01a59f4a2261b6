import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import type { Order } from "./vocabulary";

/** Seconds after which a request that the server has passed over may be sent again. */
const PATIENCE = 5;

/** An order of which the answer is awaited: it must not leave a second time meanwhile. */
export class PendingCall {
  private static readonly underWay = new Set<PendingCall>();

  /** What tells the orders apart that are on their way, the oldest first. */
  private waiting: string[] = [];

  constructor(private readonly order: Pick<Order, "answers" | "isEach">) {}

  /** A call of the server has come. */
  static hear(procedure: string): void {
    for (const pending of PendingCall.underWay) if (pending.hears(procedure)) pending.endOldest();
  }

  /** Whether an order waits for this call of the server. */
  static awaits(procedure: string): boolean {
    return [...PendingCall.underWay].some((pending) => pending.hears(procedure));
  }

  /** No answer will come any more: the connection is lost, or a test begins. */
  static forgetAll(): void {
    for (const pending of PendingCall.underWay) pending.end();
  }

  /** Begins the wait; false when this order is on its way already. */
  begin(args: unknown[]): boolean {
    const subject = this.order.isEach ? JSON.stringify(args) : "";
    // Whoever asks for a thing again after another one means it: only a repetition is a double tap.
    if (this.waiting.at(-1) === subject) return false;
    this.waiting.push(subject);
    PendingCall.underWay.add(this);
    EventManager.Instance.on(EventConfig.GAME_NETWORK_DISCONN, this.end, this);
    // What was asked for while there was no connection has never left.
    EventManager.Instance.on(EventConfig.GAME_RECONNECT, this.end, this);
    GlobalSchedule.Instance.unschedule(this.end);
    GlobalSchedule.Instance.scheduleOnce(this.end, PATIENCE);
    return true;
  }

  private hears(procedure: string) {
    return this.order.answers.some((answer) => answer === procedure);
  }

  private endOldest() {
    this.waiting.shift();
    if (!this.waiting.length) this.end();
  }

  private readonly end = () => {
    this.waiting = [];
    PendingCall.underWay.delete(this);
    EventManager.Instance.removeAll(this);
    GlobalSchedule.Instance.unschedule(this.end);
  };
}
