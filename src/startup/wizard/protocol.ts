import { int, list, named, procedures, record, repeatable, text, type Value } from "@/startup/rpc/vocabulary";

/** A command that a developer saved on the server; `cmd` is URL-encoded. */
export const SavedCommand = record("test_cmd_t", { name: text, cmd: text, ts: int });
export type SavedCommand = Value<typeof SavedCommand>;

/** What the developer console asks of the server, which answers nobody but developers. */
export const calls = procedures({
  rpc_server_execute: repeatable(named("sCommand", text)),
  rpc_client_execute_result: [named("cmd", text), named("result", text)],
  rpc_server_test_cmd_info: repeatable(),
  rpc_client_test_cmd_info: [named("cmds", list(SavedCommand))],
  rpc_server_test_cmd_add: repeatable(named("name", text), named("cmd", text)),
});
