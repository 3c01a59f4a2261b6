import { vi } from "vitest";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { Network } from "./Network";
import { PATIENCE, PendingCall } from "./PendingCall";
import { RPC } from "./RPC";
import { rulesOf } from "./rulesOf";
import { Schema } from "./Schema";
import { writeSchema } from "./SchemaText";
import { type Socket, SocketState } from "./Socket";
import type { Procedures } from "./vocabulary";

/** For tests: a codec that knows these procedures. */
export function codecOf(...files: Procedures[]): RPC {
  const schema = new Schema();
  schema.load(writeSchema(rulesOf(Object.fromEntries(files.map((calls, i) => [`${i}`, { calls }])))));
  return new RPC(schema);
}

/**
 * For tests: the requests that leave for the servers from now on, each as its name without "rpc_server_" and its
 * arguments. None of them is answered, nor is any that has left before.
 */
export function hearRequests(): unknown[][] {
  const sent: unknown[][] = [];
  PendingCall.forgetAll();
  vi.spyOn(Network.prototype, "call").mockImplementation((name, ...args) => {
    sent.push([name.replace("rpc_server_", ""), ...args]);
    return true;
  });
  return sent;
}

/** For tests: the server has said nothing for long and then answered something newer than all that it was asked. */
export function passOverRequests(): void {
  const clock = GlobalSchedule.Instance;
  const { now } = clock;
  clock.now = () => now() + PATIENCE;
  PendingCall.last?.overtake();
  clock.now = now;
}

/** For tests: whole numbers from 0 to below a limit, the same row at each run. */
export function randomNumbers(seed = 1): (limit: number) => number {
  let last = seed;
  return (limit) => {
    last = (last * 48_271) % 2_147_483_647;
    return last % limit;
  };
}

/** For tests: a socket whose other end is the test. */
export class TestSocket implements Socket {
  binaryType: BinaryType = "blob";
  readyState: Socket["readyState"] = SocketState.CONNECTING;
  onopen: Socket["onopen"] = null;
  onmessage: Socket["onmessage"] = null;
  onclose: Socket["onclose"] = null;
  onerror: Socket["onerror"] = null;
  /** What the client has sent. */
  readonly sent: Uint8Array[] = [];

  send(bytes: Parameters<Socket["send"]>[0]): void {
    this.sent.push(new Uint8Array(bytes as ArrayBuffer));
  }

  close(): void {
    this.readyState = SocketState.CLOSING;
  }

  /** The server answers the connection attempt. */
  open(): void {
    this.readyState = SocketState.OPEN;
    this.onopen?.call(this as never, new Event("open"));
  }

  /** A message arrives from the server. */
  receive(message: Uint8Array): void {
    this.onmessage?.call(
      this as never,
      new MessageEvent("message", { data: new Uint8Array(message).buffer }),
    );
  }

  /** The socket fails; on most hosts it also reports that it is closed. */
  fail(): void {
    this.onerror?.call(this as never, new Event("error"));
  }

  /** The socket reports that it is closed. */
  end(): void {
    this.readyState = SocketState.CLOSED;
    this.onclose?.call(this as never, new Event("close") as CloseEvent);
  }
}
