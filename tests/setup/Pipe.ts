import { EventEmitter } from "node:events";
import { SocketState } from "@/startup/rpc/Socket";

/** Milliseconds that a message is on its way. */
const WAY = 1;

/**
 * One end of a connection that stays within this process: the client's socket, or the one by which the server knows the
 * client. What was sent before an end closes still arrives, as on a network.
 */
export class Pipe extends EventEmitter {
  readonly OPEN = SocketState.OPEN;
  readyState: number = SocketState.CONNECTING;
  onopen: (() => void) | null = null;
  onmessage: ((message: { data: ArrayBuffer }) => void) | null = null;
  onclose: (() => void) | null = null;

  private other!: Pipe;

  /** Both ends, which open a moment later; `onOpen` runs before the client can say anything. */
  static pair(onOpen: (server: Pipe) => void): Pipe {
    const [client, server] = [new Pipe(), new Pipe()];
    [client.other, server.other] = [server, client];
    setTimeout(() => {
      if (client.readyState !== SocketState.CONNECTING) return;
      client.readyState = server.readyState = SocketState.OPEN;
      onOpen(server);
      client.onopen?.();
    }, WAY);
    return client;
  }

  send(bytes: Uint8Array) {
    const copy = Buffer.from(bytes);
    if (this.readyState === SocketState.OPEN) setTimeout(() => this.other.hear(copy), WAY);
  }

  close() {
    for (const end of [this, this.other]) {
      end.readyState = SocketState.CLOSING;
      setTimeout(() => end.end(), WAY);
    }
  }

  terminate() {
    this.close();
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
