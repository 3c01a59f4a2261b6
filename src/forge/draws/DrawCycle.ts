import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager, type EventWith } from "@/foundation/service/EventManager";
import { hear } from "@/foundation/view/habits";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { Pause } from "./Pause";
import type { Drawn, Pile } from "./Pile";

/** Seconds that an automatic draw waits before it sells, and from the sale to the next draw. */
const BEFORE_SALE = 0.1;
const AFTER_SALE = 1.3;

/** What a cycle announces. */
interface CycleEvents {
  /** The player may draw again. */
  free: EventWith<[]>;
  swap: EventWith<[]>;
  /** A sale is done; it carries "sell". */
  sale: EventWith<[reason?: "sell"]>;
  /** Comes before `sale` when nothing is left. */
  soldOut: EventWith<[]>;
  /** The automatic draw has ended. */
  stop: EventWith<[]>[];
}

/** Announces an event. */
export const emit: EventManager["emit"] = (event, ...params) => EventManager.Instance.emit(event, ...params);

/** One draw after another, of magicals or of talents: the decision on what it has brought, and the way to the next. */
export abstract class DrawCycle<T extends Drawn, State = number> {
  state: State;
  /** Whether the next draw follows by itself. */
  isRepeat = false;
  /** What the last draw has brought. */
  abstract readonly pile: Pile<T>;
  abstract readonly events: CycleEvents;

  protected readonly pause = new Pause();
  /** Whether the last draw has followed by itself. */
  protected isAutomatic = false;

  /** In all other states of the enum the draw is being played. */
  constructor(private readonly states: Record<"WAIT" | "END" | "SELL", State>) {
    this.state = states.WAIT;
    hear(this, this.onPassedOver, EventConfig.CALL_PASSED_OVER);
  }

  /** The senders of its requests. */
  protected abstract get requests(): unknown[];

  /** What the player has to decide on. */
  get choices(): T[] {
    return this.pile.choices(this.isFiltered);
  }

  /** Whether the filter decides first. What was drawn by hand is the player's, also when he starts the automatic draw. */
  protected get isFiltered(): boolean {
    return this.isRepeat && this.isAutomatic;
  }

  /** Whether a draw is being played, or a decision waits for its answer: nothing else can be asked meanwhile. */
  get isBusy(): boolean {
    return this.pile.isSwapping || (this.state !== this.states.WAIT && this.state !== this.states.END);
  }

  /** Whether it goes on by itself, until the player has something to decide on or it rests. */
  get isAtWork(): boolean {
    return this.isBusy || (this.isRepeat && !this.choices.length);
  }

  /** Whether something else is going on; who presses on while its answer is long in coming is told to wait. */
  holdsUp(): boolean {
    if (this.isBusy) PendingCall.holdsUp(...this.requests);
    return this.isBusy;
  }

  /** Sells these, unless something else is going on. */
  sell(indexes: number[]): void {
    if (this.holdsUp()) return;
    this.state = this.states.SELL;
    this.pile.sell(indexes);
  }

  /** Lets this one be worn, unless something else is going on; answers whether it was asked for. */
  swap(index: number): boolean {
    if (this.holdsUp()) return false;
    this.pile.swap(index);
    return true;
  }

  /** The answer to a sale; that to the sale of what was never shown only takes these away. */
  sold(indexes: number[]): void {
    this.pile.sold(indexes);
    if (this.pile.isSelling) return;
    if (this.state === this.states.SELL) {
      this.state = this.states.WAIT;
      this.onSale?.();
      // It would offer them again and again to a server that does not take them.
      if (!indexes.length) this.stop();
      if (!this.pile.first) emit(this.events.soldOut);
      emit(this.events.sale, "sell");
    }
    this.carryOn(AFTER_SALE);
  }

  /** The answer to a swap. */
  swapped(answer: T): void {
    this.pile.swapped(answer);
    emit(this.events.swap);
    this.carryOn(0);
  }

  /** Begins to draw by itself: at once, or after the draw that is under way and what the player has yet to decide. */
  start(): void {
    this.isRepeat = true;
    if (!this.isBusy) this.ask();
    this.carryOn(0);
  }

  /** No answer will come, or the server has refused: the draw is the player's again. */
  giveUp(): void {
    this.breakOff();
    this.isAutomatic = false;
    this.stop();
    emit(this.events.free);
  }

  private onPassedOver(sender: unknown) {
    if (this.requests.includes(sender)) this.giveUp();
  }

  /** Shows the player what he has to decide on, if there is anything and nothing else keeps him. */
  protected abstract ask(): void;

  /** Makes the next automatic draw; false when it cannot. */
  protected abstract drawAgain(): boolean;

  protected onSale?(): void;

  /** Ends the play where it is. */
  protected breakOff() {
    this.pause.cancel();
    this.state = this.pile.first ? this.states.END : this.states.WAIT;
  }

  /** Takes the next step that needs no player: the sale of what nobody wants, or after so many seconds a draw. */
  protected carryOn(seconds: number) {
    if (this.isBusy || this.pile.isSelling) return;
    if (!this.isRepeat) emit(this.events.free);
    else if (this.pile.first) this.pause.before(() => this.sellUnwanted(), BEFORE_SALE);
    else if (seconds) this.pause.before(() => this.carryOn(0), seconds);
    else if (!this.drawAgain()) this.stop();
  }

  private stop() {
    this.isRepeat = false;
    for (const event of this.events.stop) emit(event);
  }

  private sellUnwanted() {
    if (this.isRepeat && !this.choices.length) this.sell(this.pile.unsold.map(({ index }) => index));
  }
}
