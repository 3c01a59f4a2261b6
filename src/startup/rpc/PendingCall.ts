import { engine } from "@/engine/Engine";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { showTips } from "@/foundation/view/habits";
import { OrderTaps } from "./OrderTaps";
import { isOrder, type Request, type Type } from "./vocabulary";

/** Milliseconds that an answer may well take: nobody needs a word about a button that does nothing meanwhile. */
const USUAL_WAIT = 1_000;
/** Milliseconds without an answer after which it has to be found out whether one will come. */
export const PATIENCE = 5_000;
/** The same where the server may wait for somebody whom it asks first. */
const LONG_WAIT = 60_000;

/** What sends a request: the static member of a state class. */
type Sender<Args extends unknown[]> = (...args: Args) => unknown;

/** A call of the server, as its procedure declares it. */
interface Arrival {
  procedure: string;
  types: readonly Type[];
  args: unknown[];
}

/**
 * A request on its way to the server, or its answer on the way back. It begins with `send` and ends in one of three ways:
 * `hear` brings the answer, `forgetAll` says that the connection is lost, and `overtake` that the server has answered a later
 * request and so passed this one over. Silence alone ends nothing, since the network may only be slow.
 */
export class PendingCall {
  /** All of them, the oldest first: answers come in the order of asking. */
  private static all: PendingCall[] = [];
  /** That of which the answer is being handled now. */
  private static _answered: PendingCall | undefined;
  /** How many requests have left so far. */
  static count = 0;

  static {
    // What was asked for before a server knew the player has reached nobody.
    for (const event of [EventConfig.GAME_NETWORK_DISCONN, EventConfig.USER_LOGIN_FINISH])
      EventManager.Instance.on(event, PendingCall.forgetAll, PendingCall);
  }

  /** Its number among all that have left. */
  private readonly place = ++PendingCall.count;
  private readonly since = GlobalSchedule.Instance.now();
  private readonly taps = new OrderTaps(engine.touches.lifting ?? PendingCall._answered?.taps.first);
  /** When the player was last told to wait for its answer. */
  private explainedAt = Number.NEGATIVE_INFINITY;
  private whenDone: (() => void) | undefined;

  private constructor(
    private readonly sender: unknown,
    private readonly request: Request,
    /** The calls of the server of which one will answer it. */
    private readonly answers: readonly string[],
    private readonly args: unknown[],
  ) {}

  // ---- its way, as senders, handlers and heartbeat tell it ---------------------------------------------------------

  /** Lets a request leave and notes it; an order stays here while the same one is on its way. Answers whether it has left. */
  static send(
    sender: unknown,
    request: Request,
    answers: readonly string[],
    args: unknown[],
    leave: () => boolean,
  ): boolean {
    if (isOrder(request) && PendingCall.turnsAway(sender, request, args)) return false;
    if (!answers.length) return leave();
    const sent = new PendingCall(sender, request, answers, args);
    PendingCall.all.push(sent);
    const hasLeft = leave();
    if (hasLeft) GlobalSchedule.Instance.scheduleOnce(sent.onSilence, PATIENCE / 1000);
    else PendingCall.end([sent]);
    return hasLeft;
  }

  /** Turns an order away while an earlier one is in its way: for one of many things its own, for a choice its last repetition. */
  private static turnsAway(sender: unknown, { isEach, isChoice }: Request, args: unknown[]): boolean {
    const waiting = PendingCall.all.filter((one) => one.sender === sender);
    const rivals = isChoice ? waiting.slice(-1) : waiting;
    const obstacle = rivals.findLast((one) => !isEach || isSame(one.args, args));
    if (!obstacle) return false;
    // Whoever asks for something else, or again after a while, has meant it.
    if (!isSame(obstacle.args, args) || obstacle.age > USUAL_WAIT) obstacle.explain();
    if (!isChoice) obstacle.taps.repeat(obstacle.age);
    return true;
  }

  /** These wait no longer. */
  private static end(ended: readonly PendingCall[]): void {
    PendingCall.all = PendingCall.all.filter((one) => !ended.includes(one));
    for (const { request, taps } of ended) if (isOrder(request) && !request.isChoice) taps.end();
  }

  /** A call of the server has come, which `handle` takes; `isDone` unless it refuses what was asked for. */
  static hear(arrival: Arrival, isDone: boolean, handle: () => void): void {
    const candidates = PendingCall.all.filter((one) => one.answers.includes(arrival.procedure));
    const answered = candidates.find((one) => one.isNamedIn(arrival)) ?? candidates[0];
    // First, so that the handler may send the next request.
    if (answered) PendingCall.end([answered]);
    const before = PendingCall._answered;
    PendingCall._answered = answered;
    try {
      handle();
    } finally {
      PendingCall._answered = before;
    }
    if (!isDone) return;
    answered?.whenDone?.();
    answered?.taps.goOn();
  }

  /** No answer will come any more: the connection is lost, or a test begins. */
  static forgetAll(): void {
    PendingCall.end(PendingCall.all);
  }

  /**
   * The server has come as far as this request. The connection keeps their order: whatever left long before it and still
   * waits, the server has passed over.
   */
  overtake(): void {
    const isVain = (one: PendingCall) =>
      one.place <= this.place && (one.sender === this.sender || one.isLate);
    const passedOver = PendingCall.all.filter(isVain);
    PendingCall.end(passedOver);
    const orders = passedOver.filter(({ request }) => isOrder(request) && !request.isAssured);
    for (const { answers } of orders) console.warn(`an order was not answered by ${answers.join(" or ")}`);
    // Some refusals are nothing but silence.
    if (orders.length) showTips("服务器没有回应，请重试");
    for (const { sender } of passedOver) EventManager.Instance.emit(EventConfig.CALL_PASSED_OVER, sender);
  }

  // ---- what state classes and views ask ----------------------------------------------------------------------------

  /** The request that has left last, while it waits. */
  static get last(): PendingCall | undefined {
    return PendingCall.all.at(-1);
  }

  /** The request that the server's call at hand answers. */
  static get answered(): PendingCall | undefined {
    return PendingCall._answered;
  }

  /**
   * The arguments of the request that the server's call at hand answers, if this sender has sent it:
   * `const [name] = PendingCall.answeredArgs(BasicPto.rpc_server_player_rename) ?? []`.
   */
  static answeredArgs<Args extends unknown[]>(sender: Sender<Args>): Args | undefined {
    const { answered } = PendingCall;
    return answered?.sender === sender ? (answered.args as Args) : undefined;
  }

  /** The arguments of this sender's requests that still wait for their answers, the oldest first. */
  static waitingArgs<Args extends unknown[]>(sender: Sender<Args>): Args[] {
    return PendingCall.all.filter((one) => one.sender === sender).map(({ args }) => args as Args);
  }

  /** Whether a request of this sender still waits for its answer. */
  static awaits(sender: unknown): boolean {
    return PendingCall.all.some((one) => one.sender === sender);
  }

  /** Whether a button has to wait for one of these senders' requests; who presses it after a while is told so. */
  static holdsUp(...senders: unknown[]): boolean {
    const obstacle = PendingCall.all.findLast(({ sender }) => senders.includes(sender));
    if (obstacle && obstacle.age > USUAL_WAIT) obstacle.explain();
    return obstacle !== undefined;
  }

  /** Whether any request waits for its answer. */
  static get isAwaited(): boolean {
    return PendingCall.all.length > 0;
  }

  /** Whether an order waits for an answer that the server can give at once. */
  static get awaitsOrder(): boolean {
    return PendingCall.all.some(({ request }) => isOrder(request) && !request.isSlow);
  }

  /** Does this as soon as the server has done what the last request asks for; a refusal or a lost answer drops it. */
  static afterLast(follow: () => void): void {
    const { last } = PendingCall;
    if (last) last.whenDone = follow;
  }

  // ---- the request itself ------------------------------------------------------------------------------------------

  /** Milliseconds since it has left. */
  get age(): number {
    return GlobalSchedule.Instance.now() - this.since;
  }

  /** Whether it has waited long. The timer that asks for a heartbeat counts frames, and may run a little ahead. */
  private get isLate() {
    return this.age > (this.request.isSlow ? LONG_WAIT : PATIENCE) - USUAL_WAIT;
  }

  /** Whether the answer repeats those arguments that the protocol gives to both. */
  private isNamedIn({ types, args }: Arrival) {
    return this.request.args.every(
      (type, i) => !type.name || !types.includes(type) || isSame(this.args[i], args[types.indexOf(type)]),
    );
  }

  private readonly onSilence = () => {
    if (PendingCall.all.includes(this)) EventManager.Instance.emit(EventConfig.SERVER_SILENT);
  };

  /** Tells the player that he has to wait, as often as he asks, but no faster than he can read. */
  private explain() {
    const now = GlobalSchedule.Instance.now();
    if (now - this.explainedAt < USUAL_WAIT) return;
    this.explainedAt = now;
    showTips("请稍候");
  }
}

const isSame = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.CALL_PASSED_OVER]: [sender: unknown];
  }
}
