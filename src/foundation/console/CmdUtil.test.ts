import { beforeEach, expect, test, vi } from "vitest";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { CmdUtil, TYPE_RECORD, TYPE_SERVER } from "./CmdUtil";

let calls: unknown[][];

beforeEach(() => {
  calls = [];
  // Dropping the count is enough to empty the history: with 0 no slot is read, whatever the slots
  // still hold.
  DeviceStore.remove("cmd.history_num");
  CmdUtil.procedure = (name) =>
    name.startsWith("rpc_") ? (...args) => calls.push([name, ...args]) : undefined;
});

test.each([
  ["$add 101000 $5", ["rpc_server_execute", "add 101000 $5"]],
  ['/rpc rpc_client_chat(1, "a (b)", [2])', ["rpc_client_chat", 1, "a (b)", [2]]],
  ["server.rpc_server_mine_info()", ["rpc_server_mine_info"]],
  ["server.rpc_server_mine_info(1,)", undefined],
  ["server.no_such_thing()", undefined],
  ["/rpc", undefined],
])("%s", (command, call) => {
  CmdUtil.sendCmd("", command);
  // Without a call calls[0] is undefined, as for "(1,)", where "[1,]" fails to parse; the command
  // is recorded anyway.
  expect(calls[0]).toEqual(call);
  expect(CmdUtil.cmdRecords).toMatchObject([{ name: command, cmd: command }]);
});

test("what is no command is neither run nor remembered", () => {
  CmdUtil.sendCmd("", "/");
  CmdUtil.sendCmd("", "add 5");
  expect({ calls, records: CmdUtil.cmdRecords }).toEqual({ calls: [], records: [] });
});

test("a command has one place in the history and keeps its label", () => {
  vi.useFakeTimers();
  DeviceStore.set("cmd.history_num", "4");
  // Gaps in the history: a count of 4 reads slots 0 to 3 and skips these two.
  for (const slot of [0, 2]) DeviceStore.remove(`cmd.history_${slot}`);
  DeviceStore.set("cmd.history_1", '["gold","$gold","1","1"]');
  DeviceStore.set("cmd.history_3", '["day","$day","2","3"]');
  CmdUtil.sendCmd("", "$gold");
  // Equal times would leave slot order, with gold first.
  vi.advanceTimersByTime(1);
  CmdUtil.sendCmd("next day", "$day");
  expect(CmdUtil.cmdRecords.map(({ name, index }) => [name, index])).toEqual([
    ["next day", 3],
    ["gold", 1],
  ]);
  CmdUtil.sendCmd("new", "$new");
  expect(CmdUtil.getLocalRecordCmdNum()).toBe(5);
  expect(CmdUtil.getSearchCmds("ne", TYPE_RECORD)).toHaveLength(2);
  vi.useRealTimers();
});

test("saved commands arrive encoded, an encoded plus stays one", () => {
  CmdUtil.rpc_client_test_cmd_info([
    { name: "b", cmd: "$say+%E4%BD%A0%2B1%20%2b", ts: 2 },
    { name: "a", cmd: "$a", ts: 1 },
  ]);
  // The lower-case %2b stays as it is, and ts 1 sorts before 2.
  expect(CmdUtil.getCmdListByType(TYPE_SERVER).map(({ cmd }) => cmd)).toEqual(["$a", "$say 你+1 %2b"]);
});
