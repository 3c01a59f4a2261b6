import { EventEmitter } from "node:events";
import { SocketState } from "@/startup/rpc/Socket";

/** Milliseconds from one message to the next: what a login tells takes several frames to arrive, as on a network. */
const PACE = 2;

/**
 * One end of a connection that stays within this process: the client's socket, or the one by which the server knows the
 * client. What was sent before an end closes still arrives.
 */
export class Pipe extends EventEmitter {
  readonly OPEN = SocketState.OPEN;
  readyState: number = SocketState.CONNECTING;
  onopen: (() => void) | null = null;
  onmessage: ((message: { data: ArrayBuffer }) => void) | null = null;
  onclose: (() => void) | null = null;

  private other!: Pipe;
  /** When the last message arrives that is on its way from here. */
  private busyUntil = 0;

  /** The client's end of a new connection. It opens a moment later; `serve` gets the other one before anything is said. */
  static open(serve: (server: Pipe) => void): Pipe {
    const [client, server] = [new Pipe(), new Pipe()];
    [client.other, server.other] = [server, client];
    client.later(() => {
      if (client.readyState !== SocketState.CONNECTING) return;
      client.readyState = server.readyState = SocketState.OPEN;
      serve(server);
      client.onopen?.();
    });
    return client;
  }

  send(bytes: Uint8Array) {
    const message = Buffer.from(bytes);
    if (this.readyState === SocketState.OPEN) this.later(() => this.other.hear(message));
  }

  close() {
    for (const end of [this, this.other]) {
      end.readyState = SocketState.CLOSING;
      end.other.later(() => end.end());
    }
  }

  terminate() {
    this.close();
  }

  private later(act: () => void) {
    const now = performance.now();
    this.busyUntil = Math.max(now, this.busyUntil) + PACE;
    setTimeout(act, this.busyUntil - now);
  }

  private hear(message: Buffer) {
    if (this.readyState === SocketState.CLOSED) return;
    this.emit("message", message);
    this.onmessage?.({ data: new Uint8Array(message).buffer });
  }

  private end() {
    if (this.readyState === SocketState.CLOSED) return;
    this.readyState = SocketState.CLOSED;
    this.emit("close");
    this.onclose?.();
  }
}
