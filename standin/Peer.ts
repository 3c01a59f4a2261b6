import type { WebSocket } from "ws";
import { RecordStream } from "@/startup/rpc/RecordStream";
import type { RPC } from "@/startup/rpc/RPC";
import type { ClientCall, Procedures, Values } from "@/startup/rpc/vocabulary";
import type { Player } from "./Player";

/** Bytes of a message at the most. */
const PIECE = 8_192;

/** One open connection of a client; `C` are the procedures that its holder may call on the client. */
export class Peer<C extends Procedures = Procedures> {
  /** The account that has logged in on this connection. */
  account = "";
  /** The player whom the account plays on the chosen host. */
  player?: Player;
  /** While true nothing leaves, as if the network swallowed it. */
  isSilent = false;
  /** Names of calls of which the server will pass over the next. */
  readonly deafTo = new Set<string>();
  /** Milliseconds after which what is sent now leaves this server, as if the network were that slow; for everybody. */
  static lagMs = 0;

  private readonly stream = new RecordStream();
  /** When the last record leaves that is on its way, in milliseconds of the machine's clock. */
  private busyUntil = 0;
  /** What waits for its time to leave. */
  private readonly late: (() => void)[] = [];

  /** `host` is the name and port by which the client reached this server. */
  constructor(
    readonly host: string,
    private readonly socket: WebSocket,
    private readonly rpc: RPC,
  ) {}

  /** Whether the client is still there. */
  get isOpen(): boolean {
    return this.socket.readyState === this.socket.OPEN;
  }

  /** Calls a procedure on the client. */
  send<N extends ClientCall<C>>(name: N, ...args: Values<C[N]>): void {
    const record = this.rpc.pack(this.rpc.cfg.getPidFromPname(name), ...args);
    if (!this.isSilent) this.later(() => this.sendPieces(record));
  }

  /** A client on a slow network sees no message before its end: by the pieces it knows that more is coming. */
  private sendPieces(record: Uint8Array) {
    for (let start = 0; start < record.length; start += PIECE)
      this.socket.send(record.subarray(start, start + PIECE));
  }

  /** Takes the bytes of one message and gives the calls that have arrived whole. */
  *receive(message: Uint8Array): Generator<[name: string, args: unknown[]]> {
    this.stream.add(new Uint8Array(message));
    for (const body of this.stream.bodies()) {
      const [id, ...args] = this.rpc.unpack(body, 0) ?? [];
      if (id) yield [this.rpc.cfg.getPnameFromPid(id) ?? "", args];
      else console.warn("[standin] a record that cannot be read");
    }
  }

  /** Ends the connection in good order. */
  close(): void {
    this.later(() => this.socket.close());
  }

  /** Cuts the connection without a farewell, as a lost network does. */
  drop(): void {
    this.socket.terminate();
  }

  /** Holds back whatever comes and goes for so many milliseconds, and then lets all of it through, as a network that stands still. */
  standStill(milliseconds: number): void {
    this.busyUntil = Math.max(this.busyUntil, performance.now() + milliseconds);
    this.socket.pause();
    setTimeout(() => this.socket.resume(), milliseconds);
  }

  /** Does it once the lag is over, and after all that was to leave before. */
  private later(act: () => void): void {
    const now = performance.now();
    this.busyUntil = Math.max(this.busyUntil, now + Peer.lagMs);
    if (this.busyUntil <= now && !this.late.length) {
      act();
      return;
    }
    this.late.push(act);
    // Timers of nearly the same time may swap places: each lets the oldest go.
    setTimeout(() => this.late.shift()?.(), this.busyUntil - now);
  }
}
