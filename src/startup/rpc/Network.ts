import { Connection } from "./Connection";
import type { RPC } from "./RPC";
import type { RPCDispatch } from "./RPCDispatch";
import type { CreateSocket } from "./Socket";

/** Connections of one name on which a server may be asked at the same time. */
const MOST = 4;

/** A named connection as its owner sees it: opened, closed and watched, and opened again for the next time. */
export class Network {
  /** Called with this object when its socket opens. */
  openCallback?: (network: Network) => void;
  /** Called for every socket that closed; `replaced` when another one is in use. */
  closeCallback?: (replaced: boolean) => void;
  /** Called when a socket fails; its close follows. */
  errorCallback?: (replaced: boolean) => void;
  /** Called when more has come than a repetition: a call that this socket has not brought before, or a piece of one. */
  newsCallback?: () => void;

  /** The one in use: the last to be opened, until the server speaks on another. */
  private connection: Connection;
  /** Those that have been silent so far, the oldest first. */
  private others: Connection[] = [];

  constructor(
    private readonly name: string,
    private readonly rpc: RPC,
    private readonly dispatch: RPCDispatch,
    private readonly createSocket?: CreateSocket,
  ) {
    this.connection = this.create();
  }

  /** Whether a socket is open, and the server has yet to say its first word. */
  get isSilent(): boolean {
    return this.others.length > 0 || this.connection.isSilent;
  }

  /** Opens a socket to this address; a socket that is not closed yet stays in use. */
  connectURL(url: string): void {
    this.connection.connectURL(url);
  }

  /**
   * Asks a silent server once more, on a further connection: the line may have been dead when the one before was opened.
   * That one stays as well, as the server may only be slow. The first on which it speaks is kept, alone.
   */
  connectBeside(url: string): void {
    // Browsers open one socket at a time to a server: one that does not open would keep the next from it.
    if (this.connection.isSilent) this.others.push(this.connection);
    else this.connection.close();
    // The oldest stays: it is the next to be answered by a busy server, and has most of a long answer on a slow line.
    if (this.others.length === MOST) this.others.splice(1, 1)[0].close();
    this.connection = this.create();
    this.connection.connectURL(url);
  }

  /** Calls a procedure of the server; false when the call cannot leave. */
  call(procedure: string, ...args: unknown[]): boolean {
    return this.connection.call(procedure, ...args);
  }

  /** Closes the socket; the close callback follows. */
  close(): void {
    this.keep(this.connection);
    this.connection.close();
  }

  private create(): Connection {
    const isReplaced = (replaced: boolean) => replaced || connection !== this.connection;
    const connection: Connection = new Connection(
      () => this.openCallback?.(this),
      (replaced) => {
        this.others = this.others.filter((other) => other !== connection);
        // Nothing is lost while the server may still speak on an older one.
        if (!isReplaced(replaced)) this.connection = this.others.pop() ?? connection;
        this.closeCallback?.(isReplaced(replaced));
      },
      (replaced) => this.errorCallback?.(isReplaced(replaced)),
      this.createSocket,
      () => {
        this.keep(connection);
        this.newsCallback?.();
      },
    );
    connection.name = this.name;
    connection.rpc = this.rpc;
    connection.dispatch = this.dispatch;
    return connection;
  }

  /** Uses this connection from now on, and closes all others. */
  private keep(connection: Connection): void {
    const all = [...this.others, this.connection];
    this.others = [];
    this.connection = connection;
    for (const other of all) if (other !== connection) other.close();
  }
}
