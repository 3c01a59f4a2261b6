import { Connection } from "./Connection";
import type { RPC } from "./RPC";
import type { RPCDispatch } from "./RPCDispatch";
import type { CreateSocket } from "./Socket";

/** A named connection as its owner sees it: opened, closed and watched, and opened again for the next time. */
export class Network {
  /** Called with this object when its socket opens. */
  openCallback?: (network: Network) => void;
  /** Called for every socket that closed; `replaced` when a newer one had already taken its place. */
  closeCallback?: (replaced: boolean) => void;
  /** Called when a socket fails; its close follows. */
  errorCallback?: (replaced: boolean) => void;
  /** Called when more has come than a repetition: a call that this socket has not brought before, or a piece of one. */
  newsCallback?: () => void;

  private readonly connection: Connection;

  constructor(name: string, rpc: RPC, dispatch: RPCDispatch, createSocket?: CreateSocket) {
    this.connection = new Connection(
      () => this.openCallback?.(this),
      (replaced) => this.closeCallback?.(replaced),
      (replaced) => this.errorCallback?.(replaced),
      createSocket,
      () => this.newsCallback?.(),
    );
    this.connection.name = name;
    this.connection.rpc = rpc;
    this.connection.dispatch = dispatch;
  }

  /** Opens a socket to this address; a socket that is not closed yet stays in use. */
  connectURL(url: string): void {
    this.connection.connectURL(url);
  }

  /** Calls a procedure of the server; false when the call cannot leave. */
  call(procedure: string, ...args: unknown[]): boolean {
    return this.connection.call(procedure, ...args);
  }

  /** Closes the socket; the close callback follows. */
  close(): void {
    this.connection.close();
  }
}
