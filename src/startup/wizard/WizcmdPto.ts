/*
 * Links the developer console with the server. The result of an executed command is shown as a tip
 * and also emitted as an event for whoever listens, while the list of saved commands goes straight
 * to CmdUtil.
 */
import { CmdUtil } from "@/foundation/console/CmdUtil";
import { EventManager } from "@/foundation/service/EventManager";
import { showTips } from "@/foundation/view/habits";
import { NetName } from "@/startup/rpc/NetName";
import { NetworkManager } from "@/startup/rpc/NetworkManager";
import { c2s, s2c, server } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type SavedCommand } from "./protocol";

/** The developer console's line to the server. */
export class WizcmdPto {
  static {
    // Set as soon as the class is evaluated, so importing this module is enough. The first find
    // wins: a call to the server, then a function of the default connection, then one of the
    // battle connection.
    CmdUtil.procedure = (name) =>
      server[name] ??
      NetworkManager.getDispatch(NetName.DEFAULT).getFunction(name) ??
      NetworkManager.getDispatch(NetName.BATTLE).getFunction(name);
  }

  @c2s(calls) static rpc_server_execute: Send<typeof calls.rpc_server_execute>;
  @c2s(calls) static rpc_server_test_cmd_info: Send<typeof calls.rpc_server_test_cmd_info>;
  @c2s(calls) static rpc_server_test_cmd_add: Send<typeof calls.rpc_server_test_cmd_add>;

  @s2c(calls) static rpc_client_execute_result(command: string, result: string): void {
    showTips(`${command}: ${result}`);
    EventManager.Instance.emit("rpc_client_execute_result", command, result);
  }

  @s2c(calls) static rpc_client_test_cmd_info(commands: SavedCommand[]): void {
    CmdUtil.rpc_client_test_cmd_info(commands);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    rpc_client_execute_result: [command: string, result: string];
  }
}
