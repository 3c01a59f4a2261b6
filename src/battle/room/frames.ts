import { BattleCmd } from "../BattleConst";

/** The commands of one kind in one frame. */
export interface FrameCmdEntry {
  /** The server's number of the frame. */
  frame: number;
  key: BattleCmd;
  /** Records as they came: their handlers know their fields. */
  cmds: object[];
}

/** One tick of the battle server: its commands, kind by kind. It has one entry at least. */
export type Frame = FrameCmdEntry[];

const isObject = (value: unknown): value is object => typeof value === "object" && value !== null;

/** The records of a frame or a scene by kind, lowest kind first. What cannot be read is logged and left out. */
export function readCommands(json: string): [kind: BattleCmd, records: object[]][] {
  let kinds: unknown;
  try {
    kinds = JSON.parse(json || "{}");
  } catch {}
  if (!isObject(kinds)) {
    console.error(`[battle] commands that cannot be read: ${json.slice(0, 80)}`);
    return [];
  }
  // An object lists keys that are whole numbers in ascending order.
  return Object.entries(kinds).flatMap(([key, records]): [BattleCmd, object[]][] => {
    const kind = Number(key);
    const isKnown = kind in BattleCmd && Array.isArray(records);
    if (!isKnown || !records.every(isObject)) console.error(`[battle] an unknown command of kind ${key}`);
    return isKnown ? [[kind, records.filter(isObject)]] : [];
  });
}

/** The frame that this text stands for. */
export function readFrame(frame: number, json: string): Frame {
  const entries = readCommands(json).map(([key, cmds]) => ({ frame, key, cmds }));
  return entries.length ? entries : [{ frame, key: BattleCmd.FrameUpdate, cmds: [] }];
}
