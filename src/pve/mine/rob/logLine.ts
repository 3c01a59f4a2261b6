import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import { StringUtils } from "@/foundation/text/StringUtils";
import { ItemPto } from "@/home/items/ItemPto";
import { MineLogKind } from "@/pve/mine/MineConst";
import type { MineLogEntry } from "@/pve/mine/protocol";
import { MinePto } from "../MinePto";

/** A line of the log as it is read: whose mine, whose head, and what has happened. */
export interface LogLine {
  owner: string;
  head: string;
  words: string;
}

const { ROBBED, ROBBED_TOO, WAS_ROBBED, WAS_ROBBED_TOO, ATTACKED, WAS_ATTACKED } = MineLogKind;
const SAME_AS: Record<number, number> = { [ROBBED_TOO]: ROBBED, [WAS_ROBBED_TOO]: WAS_ROBBED };

/** Puts an entry into words; they are empty for a resource or a kind of entry that the tables do not know. */
export function logLine(entry: MineLogEntry): LogLine {
  const { oneId, targetOneId, targetOneName: target } = entry;
  const kind = SAME_AS[entry.strTmp] ?? entry.strTmp;
  const isFight = kind === ATTACKED || kind === WAS_ATTACKED;
  const point = MinePto.getPointTable(entry.mineTmp)?.name;
  const gained = entry.rewards.map(({ itemId, num }) => `${ItemPto.nameOf(itemId)}*${num} `).join("");
  const text = tableRow<{ logText: string }>(TableConfig.INFO_MINE_LOG, kind)?.logText;
  const who = { [ROBBED]: [target], [WAS_ROBBED]: [entry.name] }[kind] ?? [];
  const facts = isFight ? [target, oneId === targetOneId ? target : "我"] : [...who, point, gained];
  const isOwn = kind === ATTACKED || (!isFight && !targetOneId);
  return {
    owner: isOwn ? "我" : target,
    head: isFight ? entry.targetOneIcon : entry.icon,
    words: text && point ? StringUtils.format(text, ...facts) : "",
  };
}
