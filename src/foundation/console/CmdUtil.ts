import { DeviceStore } from "@/foundation/service/DeviceStore";
import { EventManager } from "@/foundation/service/EventManager";

/** The device's history of commands. */
export const TYPE_RECORD = 1;
/** The commands saved on the server. */
export const TYPE_SERVER = 2;
/** A common list, still empty. */
export const TYPE_COMMON = 3;

/** A command as the console lists it. */
export interface Cmd {
  /** The label shown. */
  name: string;
  cmd: string;
}

/** A command that was run on this device. */
export interface RecordCmd extends Cmd {
  /** When it was last run, in milliseconds since 1970. */
  time: string;
  /** Its place in the device store. */
  index: number;
}

/** A command as the server keeps it, URL-encoded. */
export interface ServerCmd extends Cmd {
  /** When it was saved. */
  ts: number;
}

type Procedure = (...args: unknown[]) => void;

const HISTORY_NUM = "cmd.history_num";
const historyKey = (slot: number) => `cmd.history_${slot}`;

/** What the developer console runs and remembers. */
export class CmdUtil {
  /**
   * Finds a procedure by name: a sender, or the handler of a message to the client. The connection puts its own
   * search in.
   */
  static procedure: (name: string) => Procedure | undefined = () => undefined;

  /** The commands saved on the server, oldest first. */
  static serverCmds: ServerCmd[] = [];
  /** Always empty. */
  static readonly commonCmds: Cmd[] = [];

  /** The device's history, most recent first. */
  static get cmdRecords() {
    return CmdUtil.getRecordCmds();
  }

  /** Runs a command and remembers it under its label. */
  static sendCmd(name: string, command: string) {
    if (!CmdUtil.checkCmdIsValid(command)) return;
    CmdUtil.saveRecordCmd(name || command, command);
    if (command.includes("$")) CmdUtil.procedure("rpc_server_execute")?.(command.replace("$", ""));
    else if (command.startsWith("server.")) CmdUtil.rpc(command.slice("server.".length));
    else if (command.startsWith("/rpc ")) CmdUtil.rpc(command.slice("/rpc ".length));
  }

  /**
   * Whether the command has a known form: with a "$" it goes to the server, "/rpc name(1, "a")" or "server.name(1)"
   * calls a procedure.
   */
  static checkCmdIsValid(command: string) {
    const valid = command.includes("$") || /^\/./s.test(command) || command.startsWith("server.");
    if (!valid) console.log("错误的指令格式");
    return valid;
  }

  /** Calls a procedure, written with its arguments as JSON: name(1, "a"). */
  static rpc(call: string) {
    const [, name, list] = /^\s*(rpc_\w+)\s*\((.*)\)\s*$/s.exec(call) ?? [];
    const args = name && parseJson(`[${list}]`);
    if (Array.isArray(args)) CmdUtil.procedure(name)?.(...args);
  }

  /** The list of this type. */
  static getCmdListByType(type: number): Cmd[] {
    if (type === TYPE_RECORD) return CmdUtil.cmdRecords;
    return type === TYPE_SERVER ? CmdUtil.serverCmds : CmdUtil.commonCmds;
  }

  /** The commands of that list whose label contains the text. */
  static getSearchCmds(text: string, type: number): Cmd[] {
    return CmdUtil.getCmdListByType(type)
      .filter(({ name, cmd }) => cmd && name.includes(text))
      .map(({ name, cmd }) => ({ name, cmd }));
  }

  /** Reads the history from the device, most recent first. */
  static getRecordCmds(): RecordCmd[] {
    return Array.from({ length: CmdUtil.getLocalRecordCmdNum() }, (_, slot) => readRecord(slot))
      .filter((record) => record !== undefined)
      .sort((a, b) => Number(b.time) - Number(a.time));
  }

  /** One more than the highest place ever used in the history. */
  static getLocalRecordCmdNum() {
    return Number.parseInt(DeviceStore.get(HISTORY_NUM) ?? "", 10) || 0;
  }

  /** Remembers a run; a command that is known keeps its place, and its label unless there is a new one. */
  static saveRecordCmd(name: string, command: string) {
    const known = CmdUtil.getRecordCmds().find(({ cmd }) => cmd === command);
    const slot = known?.index ?? CmdUtil.getLocalRecordCmdNum();
    const label = known && name === command ? known.name : name;
    if (!known) DeviceStore.set(HISTORY_NUM, String(slot + 1));
    DeviceStore.set(historyKey(slot), JSON.stringify([label, command, String(Date.now()), String(slot)]));
  }

  /** Takes the commands saved on the server. */
  static rpc_client_test_cmd_info(list: ServerCmd[]) {
    CmdUtil.serverCmds = list
      .map((entry) => ({ ...entry, cmd: decode(entry.cmd) }))
      .sort((a, b) => a.ts - b.ts);
    EventManager.Instance.emit("rpc_client_test_cmd_info");
  }
}

function readRecord(slot: number): RecordCmd | undefined {
  const entry = parseJson(DeviceStore.get(historyKey(slot)) ?? "");
  if (!Array.isArray(entry)) return undefined;
  const [name, cmd, time, index] = entry.map(String);
  return { name, cmd, time, index: Number(index) };
}

function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** Blanks first: an encoded plus must stay one. Only upper-case codes are codes. */
function decode(text: string) {
  return text.replaceAll("+", " ").replace(/(?:%[0-9A-F]{2})+/g, (codes) => {
    const bytes = codes.slice(1).split("%");
    return new TextDecoder().decode(Uint8Array.from(bytes, (byte) => Number.parseInt(byte, 16)));
  });
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    rpc_client_test_cmd_info: [];
  }
}
