import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import { cutToBytes } from "@/foundation/text/bytesCount";
import { StringUtils } from "@/foundation/text/StringUtils";
import { starUnseen, withoutUnseen } from "@/foundation/text/unseen";
import { ChatPto } from "./ChatPto";
import type { ChatMessage } from "./protocol";

/** What comes with the words of a message. */
export interface MessageArgs {
  /** Fill the placeholders of the words. */
  values: unknown[];
  /** What the links in the words lead to, and in `msgId` the words themselves. */
  links: Record<string, unknown>;
  /** Whether it announces a red packet of the legion. */
  isRedPacket: boolean;
}

/** Places that words have at most; a changed client may send values for a million. */
const MOST_VALUES = 20;

/** Reads the arguments of a message; what cannot be read counts as absent. */
export function readArgs(json: string): MessageArgs {
  const args = readRecord(json);
  const values = read(args.fmtArgs);
  return {
    values: Array.isArray(values) ? values.slice(0, MOST_VALUES) : [],
    links: readRecord(args.hFmtArgs),
    isRedPacket: "msgRedPack" in args,
  };
}

/** Lines that a player's words may have of their own; what follows them stands in one more. */
const MOST_LINES = 10;

/** The words of a message as rich text. Only the game's own words bring links and colours: those of players are plain. */
export function messageText(
  { uid, message }: Pick<ChatMessage, "uid" | "message">,
  args: MessageArgs,
): string {
  const { escapeRichText } = StringUtils;
  const values = args.values.map((value) => starUnseen(inLength(wordOf(value))));
  // Only then is it cut: each "%s" may bring as much as a whole message.
  if (uid && message) return escapeRichText(inFewLines(inLength(filled(message, values))));
  return filled(message || gameText(args.links.msgId), values.map(escapeRichText));
}

const filled = (words: string, values: string[]) =>
  values.length ? StringUtils.format(words, ...values) : words;

/** As much of a message as the game lets players write: a changed client may send more. */
const inLength = (message: string) => cutToBytes(message, ChatPto.getChatTabel.msgLen);

/** A message whose line ends do not push all others away: of several empty lines in a row one is enough. */
function inFewLines(message: string): string {
  const lines = message.split("\n");
  const says = (line = "") => withoutUnseen(line).trim() !== "";
  const kept = lines.filter((line, i) => says(line) || says(lines[i - 1]));
  return [...kept.slice(0, MOST_LINES), kept.slice(MOST_LINES).join(" ")].join("\n").trimEnd();
}

function gameText(id: unknown): string {
  return tableRow<{ message: string }>(TableConfig.INFO_TEXT, wordOf(id))?.message ?? "";
}

/** A value as text; a record or a list is none. */
const wordOf = (value: unknown) => (typeof value === "object" ? "" : String(value));

function readRecord(json: unknown): Record<string, unknown> {
  const value = read(json);
  return typeof value === "object" && value !== null ? { ...value } : {};
}

function read(json: unknown): unknown {
  if (typeof json !== "string" || !json) return undefined;
  try {
    return JSON.parse(json);
  } catch {
    return undefined;
  }
}
