import { RecordStream } from "./RecordStream";
import type { RPC } from "./RPC";
import type { RPCDispatch } from "./RPCDispatch";
import { type CreateSocket, createWebSocket, type Socket, SocketState } from "./Socket";
import { logCall } from "./WireLog";

const LETTERS = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

/** One connection to a server: its socket, the records that arrive on it and the calls that leave. */
export class Connection {
  /** What the log calls this connection. */
  name = "";
  /** The address last asked for. */
  url = "";
  /** The handlers of the server's calls. */
  dispatch!: RPCDispatch;
  /** The codec of the records. */
  rpc!: RPC;

  private _socket?: Socket;
  /** Tells the sockets of this connection apart in the log. */
  private key = "";
  private inbuff = new RecordStream();
  /** The calls that the current socket has brought, by name. */
  private heard = new Set<string>();

  /** The close and error callbacks hear whether a newer socket has already replaced the one concerned. */
  constructor(
    private readonly openCallback: () => void,
    private readonly closeCallback: (replaced: boolean) => void,
    private readonly errorCallback: (replaced: boolean) => void,
    private readonly createSocket: CreateSocket = createWebSocket,
    private readonly newsCallback?: () => void,
  ) {}

  /** The current socket; nothing before the first and after `close`. */
  get socket(): Socket | undefined {
    return this._socket;
  }

  /** Whether the socket is open, and the server has yet to say its first word on it. */
  get isSilent(): boolean {
    return this._socket?.readyState === SocketState.OPEN && this.heard.size === 0 && !this.inbuff.isCut;
  }

  /** Opens a socket to a host and port. */
  connect(host: string, port: number): void {
    this.connectURL(`ws://${host}:${port}`);
  }

  /** Opens a socket to this address; a socket that is not closed yet stays in use. */
  connectURL(url: string): void {
    this.url = url;
    if (this._socket && this._socket.readyState !== SocketState.CLOSED) return;
    const socket = this.createSocket(url);
    const isReplaced = () => this._socket !== undefined && this._socket !== socket;
    socket.binaryType = "arraybuffer";
    socket.onopen = () => this.onOpen();
    socket.onmessage = ({ data }) => {
      if (this._socket !== socket) return;
      // Calls travel as bytes; a text frame is not part of the stream.
      if (typeof data === "string") console.error(`[${this.name}]a text frame is ignored: calls are binary`);
      else this.onMessage(data);
    };
    socket.onclose = () => this.onClose(isReplaced());
    socket.onerror = () => this.onError(isReplaced());
    this._socket = socket;
    this.inbuff = new RecordStream();
    this.heard.clear();
    this.key = Array.from({ length: 8 }, () => LETTERS[Math.floor(Math.random() * LETTERS.length)]).join("");
    console.log(`!!! ${this.name} socket new ${this.key} `);
  }

  /** Closes the socket and drops it; its close callback still follows. */
  close(): void {
    const socket = this._socket;
    this._socket = undefined;
    socket?.close();
  }

  /** Calls a procedure of the server. Nothing is thrown: a call that cannot leave is logged and dropped, and answers false. */
  call(procedure: string, ...args: unknown[]): boolean {
    if (this._socket?.readyState !== SocketState.OPEN) {
      console.error(`[${this.name}]websocket is not opening!`);
      return false;
    }
    const id = this.rpc.cfg.getPidFromPname(procedure);
    if (!id) {
      console.log(`[${this.name}]There is no ${procedure}...`);
      return false;
    }
    try {
      this.writeArrayBuffer(this.rpc.pack(id, ...args));
      logCall(`[${this.name}][C->S]`, procedure, args);
      return true;
    } catch (error) {
      console.error(`[${this.name}]pack fail. ${procedure}: ${error}`);
      return false;
    }
  }

  /** Writes bytes to the socket as they are. */
  writeArrayBuffer(bytes: Uint8Array<ArrayBuffer>): void {
    this._socket?.send(bytes);
  }

  /** The socket is open. */
  onOpen(): void {
    console.log(`!!! ${this.name} socket onOpen ${this.key} `);
    this.openCallback();
  }

  /** A message has arrived. */
  onMessage(data: ArrayBuffer): void {
    this.inbuff.add(new Uint8Array(data));
    this.rpcParse();
  }

  /** A socket is closed; `replaced` when it is no longer the current one. */
  onClose(replaced: boolean): void {
    if (this._socket && !replaced) console.error(`!!! ${this.name} socket onClose ${this.key} `);
    this.closeCallback(replaced);
  }

  /** A socket has failed; its close follows. */
  onError(replaced: boolean): void {
    if (this._socket && !replaced) console.error(`!!! ${this.name} socket onError ${this.key} `);
    this.errorCallback(replaced);
  }

  /** Dispatches every record that has arrived whole. */
  rpcParse(): void {
    const socket = this._socket;
    try {
      for (const body of this.inbuff.bodies()) {
        const [id, ...args] = this.rpc.unpack(body, 0) ?? [];
        if (id) this.hear(this.rpc.cfg.getPnameFromPid(id) ?? "", args);
        else console.error(`[${this.name}]unpack fail. ${this.rpc.describe(body)}`);
        // What follows on a socket that a handler has closed belongs to nobody.
        if (this._socket !== socket) return;
      }
      if (this.inbuff.isCut) this.newsCallback?.();
    } catch (error) {
      console.error(`[${this.name}]${error}`);
      this.close();
    }
  }

  private hear(procedure: string, args: unknown[]) {
    const isNews = !this.heard.has(procedure);
    this.heard.add(procedure);
    if (isNews) this.newsCallback?.();
    this.doRpcFunc(procedure, args);
  }

  /** Calls the handler of a procedure; whatever it throws ends in the log. */
  doRpcFunc(procedure: string, args: unknown[]): void {
    logCall(`[${this.name}][S->C]`, procedure, args);
    const handler = this.dispatch.getFunction(procedure);
    if (!handler) {
      console.warn(`[${this.name}]rpc parse fail. function ${procedure} not implement`);
      return;
    }
    try {
      handler(...args);
    } catch (error) {
      const stack = error instanceof Error ? error.stack : error;
      console.error(`[${this.name}]rpc dispatch error:\n${procedure}\n${stack}`);
    }
  }
}
