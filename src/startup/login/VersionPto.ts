/*
 * Carries the version handshake: the server's answer goes on as an event, and the procedures it
 * pushes go into the schema of NetworkManager.
 */
import { EventManager } from "@/foundation/service/EventManager";
import { NetworkManager } from "@/startup/rpc/NetworkManager";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls } from "./protocol";

/** The handshake: the client tells its version, the server its procedures. */
export class VersionPto {
  @c2s(calls) static rpc_server_version: Send<typeof calls.rpc_server_version>;

  @s2c(calls) static rpc_client_version_return(stat: number, encoding: string): void {
    EventManager.Instance.emit("rpc_client_version_return", stat, encoding);
  }

  /**
   * Loads just as rpc_client_update_pto does, but has id 4 in calls instead of 1.
   */
  @s2c(calls) static rpc_client_update_pto_str(protocols: string): void {
    NetworkManager.schema.load(protocols);
  }

  @s2c(calls) static rpc_client_update_pto(protocols: string): void {
    NetworkManager.schema.load(protocols);
  }
}

/**
 * Types the arguments of the event, so that emit and its listeners agree on them.
 */
declare module "@/foundation/service/EventManager" {
  interface EventParams {
    rpc_client_version_return: [stat: number, encoding: string];
  }
}
