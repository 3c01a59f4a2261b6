import type { ClientCall, Procedures, Values } from "@/startup/rpc/vocabulary";
import type { Peer } from "./Peer";

/** What one feature remembers of a player: made by `state`, read with `player.get`. */
export interface State<T> {
  readonly initial: (player: Player) => T;
}

/** Declares what a feature remembers of each player and how it starts. */
export function state<T>(initial: (player: Player) => T): State<T> {
  return { initial };
}

/** A player of the stand-in world; `C` are the procedures that its holder may call on the client. */
export class Player<C extends Procedures = Procedures> {
  /** What other players see. */
  name: string;
  /** The player's level. */
  grade = 100;
  /** Item id → amount held. */
  readonly items = new Map<number, number>();
  /** The game connection; nothing while the player is away. */
  peer?: Peer;

  private readonly states = new Map<State<unknown>, unknown>();
  private seed: number;

  constructor(
    readonly uid: number,
    /** The account that plays. */
    readonly account: string,
    /** The game server on which it plays. */
    readonly hostId: number,
  ) {
    this.name = account;
    this.seed = uid;
  }

  /** Calls a procedure on the player's client; does nothing while the player is away. */
  send<N extends ClientCall<C>>(name: N, ...args: Values<C[N]>): void {
    (this.peer as Peer<C> | undefined)?.send(name, ...args);
  }

  /** What a feature remembers of this player. */
  get<T>(key: State<T>): T {
    if (!this.states.has(key)) this.states.set(key, key.initial(this));
    return this.states.get(key) as T;
  }

  /** A number from 0 up to 1: the same row of numbers for this player after every start of the server. */
  random(): number {
    this.seed = (this.seed + 0x6d2b79f5) | 0;
    let mixed = Math.imul(this.seed ^ (this.seed >>> 15), this.seed | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  }
}
