import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import type { Order } from "./vocabulary";

/** Milliseconds after which a request that the server has passed over may be sent again. */
const PATIENCE = 5_000;

/** A request on its way. */
interface Sent {
  /** The calls of the server of which one will answer it. */
  answers: readonly string[];
  /** The order that has sent it, and what tells its requests apart; a question has neither. */
  order?: PendingCall;
  subject?: string;
  /** When its answer is given up, on the steady clock. */
  until: number;
}

/** An order of which the answer is awaited: it must not leave a second time meanwhile. */
export class PendingCall {
  /** All requests on their way, the oldest first: answers come in the order of asking. */
  private static sent: Sent[] = [];

  static {
    // What was asked for while there was no connection has never left.
    for (const event of [EventConfig.GAME_NETWORK_DISCONN, EventConfig.GAME_RECONNECT])
      EventManager.Instance.on(event, PendingCall.forgetAll, PendingCall);
  }

  constructor(private readonly order: Pick<Order, "answers" | "isEach">) {}

  /** A question leaves. An order after it may wait for the same call, and that for the question comes first. */
  static ask(answer: string): void {
    PendingCall.send({ answers: [answer] });
  }

  /** A call of the server has come. */
  static hear(procedure: string): void {
    const answered = PendingCall.waiting.find(({ answers }) => answers.includes(procedure));
    PendingCall.sent = PendingCall.waiting.filter((request) => request !== answered);
  }

  /** Whether an order waits for this call of the server. */
  static awaits(procedure: string): boolean {
    return PendingCall.waiting.some(({ order, answers }) => order && answers.includes(procedure));
  }

  /** Whether any request waits for its answer. */
  static get isAwaited(): boolean {
    return PendingCall.waiting.length > 0;
  }

  /** No answer will come any more: the connection is lost, or a test begins. */
  static forgetAll(): void {
    PendingCall.sent = [];
  }

  /** Begins the wait; false when this order is on its way already. */
  begin(args: unknown[]): boolean {
    const { answers, isEach } = this.order;
    const subject = isEach ? JSON.stringify(args) : "";
    // Whoever asks for a thing again after another one means it: only a repetition is a double tap.
    const last = PendingCall.waiting.findLast(({ order }) => order === this);
    if (last?.subject === subject) return false;
    PendingCall.send({ answers, order: this, subject });
    return true;
  }

  private static get waiting() {
    const now = GlobalSchedule.Instance.now();
    return PendingCall.sent.filter(({ until }) => until > now);
  }

  private static send(request: Omit<Sent, "until">) {
    const until = GlobalSchedule.Instance.now() + PATIENCE;
    PendingCall.sent = [...PendingCall.waiting, { ...request, until }];
  }
}
