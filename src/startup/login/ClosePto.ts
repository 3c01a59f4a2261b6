/*
 * Passes the server's reason for closing the connection on as an event of the same name, and
 * declares that event's arguments so that those who emit it and listen are type-checked.
 */
import { EventManager } from "@/foundation/service/EventManager";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { calls } from "./protocol";

export { CloseReasonType } from "./protocol";

/** The server's last words before it closes the connection. */
export class ClosePto {
  @s2c(calls) static rpc_client_close_reason(reason: number, desc: string): void {
    EventManager.Instance.emit("rpc_client_close_reason", reason, desc);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    rpc_client_close_reason: [reason: number, desc: string];
  }
}
