import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { showTips } from "@/foundation/view/habits";
import type { Request, Type } from "./vocabulary";

/** Milliseconds after which a request that the server has passed over may be sent again. */
const PATIENCE = 5_000;
/** Milliseconds after which no answer is expected any more. */
const MEMORY = 15_000;
/** Milliseconds that an answer may well take: nobody needs a word about a button that does nothing meanwhile. */
const USUAL_WAIT = 1_000;

/** What sends a request: the static member of a state class. */
type Sender<Args extends unknown[]> = (...args: Args) => unknown;

/** A call of the server, as its procedure declares it. */
interface Arrival {
  procedure: string;
  types: readonly Type[];
  args: unknown[];
}

/** A request on its way to the server, or its answer on the way back. */
export class PendingCall {
  /** All of them, the oldest first: answers come in the order of asking. */
  private static all: PendingCall[] = [];
  private static _answered: PendingCall | undefined;
  /** How many requests have left so far. */
  static count = 0;

  static {
    // What was asked for while there was no connection has never left.
    for (const event of [EventConfig.GAME_NETWORK_DISCONN, EventConfig.GAME_RECONNECT])
      EventManager.Instance.on(event, PendingCall.forgetAll, PendingCall);
  }

  private readonly since = GlobalSchedule.Instance.now();
  /** Whether the player has been told to wait for its answer. */
  private isExplained = false;
  private whenDone: (() => void) | undefined;

  private constructor(
    private readonly sender: unknown,
    private readonly request: Request,
    /** The calls of the server of which one will answer it. */
    private readonly answers: readonly string[],
    private readonly args: unknown[],
  ) {}

  // ---- for the senders and handlers --------------------------------------------------------------------------------

  /** Notes a request that leaves; false when it must not, as the same one is on its way. */
  static send(sender: unknown, request: Request, answers: readonly string[], args: unknown[]): boolean {
    // Whoever asks for a thing again after another one means it: only a repetition has to wait.
    const last = request.answers && PendingCall.waiting.findLast((one) => one.sender === sender);
    const isRepetition = last && isSame(last.args, args);
    if (last?.isFresh && (isRepetition || !request.isEach)) {
      if (!isRepetition || last.age > USUAL_WAIT) last.explain();
      return false;
    }
    if (!answers.length) return true;
    const sent = new PendingCall(sender, request, answers, args);
    PendingCall.count++;
    PendingCall.all = [...PendingCall.waiting, sent];
    if (request.answers) GlobalSchedule.Instance.scheduleOnce(sent.onSilence, PATIENCE / 1000);
    return true;
  }

  /** A call of the server has come, which `handle` takes; `isDone` unless it refuses what was asked for. */
  static hear(arrival: Arrival, isDone: boolean, handle: () => void): void {
    const candidates = PendingCall.waiting.filter(({ answers }) => answers.includes(arrival.procedure));
    const fresh = candidates.filter(({ isFresh }) => isFresh);
    const isMeant = (one: PendingCall) => one.isNamedIn(arrival);
    // A late answer about one thing is not for a newer question about another.
    const answered = fresh.find(isMeant) ?? candidates.findLast(isMeant) ?? fresh[0] ?? candidates.at(-1);
    // First, so that the handler may send the next request.
    PendingCall.all = PendingCall.waiting.filter((one) => one !== answered);
    const before = PendingCall._answered;
    PendingCall._answered = answered;
    try {
      handle();
    } finally {
      PendingCall._answered = before;
    }
    if (isDone) answered?.whenDone?.();
  }

  /** No answer will come any more: the connection is lost, or a test begins. */
  static forgetAll(): void {
    PendingCall.all = [];
  }

  // ---- for everybody -----------------------------------------------------------------------------------------------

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
    const waiting = PendingCall.waiting.filter((one) => one.isFresh && one.sender === sender);
    return waiting.map(({ args }) => args as Args);
  }

  /** Whether a request of this sender still waits for its answer. */
  static awaits(sender: unknown): boolean {
    return PendingCall.waiting.some((one) => one.isFresh && one.sender === sender);
  }

  /** Whether any request waits for its answer. */
  static get isAwaited(): boolean {
    return PendingCall.waiting.some(({ isFresh }) => isFresh);
  }

  /** Does this as soon as the server has done what the last request asks for; a refusal or a lost answer drops it. */
  static afterLast(follow: () => void): void {
    const { last } = PendingCall;
    if (last) last.whenDone = follow;
  }

  private static get waiting() {
    return PendingCall.all.filter(({ age }) => age < MEMORY);
  }

  private get age() {
    return GlobalSchedule.Instance.now() - this.since;
  }

  private get isFresh() {
    return this.age < PATIENCE;
  }

  /** Whether the answer repeats those arguments that the protocol gives to both. */
  private isNamedIn({ types, args }: Arrival) {
    return this.request.args.every(
      (type, i) => !type.name || !types.includes(type) || isSame(this.args[i], args[types.indexOf(type)]),
    );
  }

  /** Some refusals are nothing but silence. */
  private readonly onSilence = () => {
    if (PendingCall.all.includes(this)) showTips("服务器没有回应，请重试");
  };

  /** Whoever asks for something else, or again after a while, has meant it, and hears once that he has to wait. */
  private explain() {
    if (this.isExplained) return;
    this.isExplained = true;
    showTips("请稍候");
  }
}

const isSame = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);
