import { TableConfig } from "@/foundation/config/TableConfig";
import { TableManager } from "@/foundation/service/TableManager";
import { StringUtils } from "@/foundation/text/StringUtils";
import { ItemPto } from "@/home/items/ItemPto";
import { MinePto } from "@/pve/mine/MinePto";
import type { MineLogEntry } from "@/pve/mine/protocol";

/** A line of the log as it is read: whose mine, whose head, and what has happened. */
export interface LogLine {
  owner: string;
  head: string;
  words: string;
}

/** Keys of `info_mine_log`; 4 and 6 have no text of their own. */
const [ROBBED, WAS_ROBBED, ATTACKED, WAS_ATTACKED] = [3, 5, 7, 8];
const SAME_AS: Record<number, number> = { 4: ROBBED, 6: WAS_ROBBED };

/** Puts an entry into words; they are empty for a resource or a kind of entry that the tables do not know. */
export function logLine(entry: MineLogEntry): LogLine {
  const { oneId, targetOneId, targetOneName: target } = entry;
  const kind = SAME_AS[entry.strTmp] ?? entry.strTmp;
  const isFight = kind === ATTACKED || kind === WAS_ATTACKED;
  const point = MinePto.getPointTable(entry.mineTmp)?.name;
  const gained = entry.rewards
    .map(({ itemId, num }) => `${ItemPto.getTable(itemId)?.name ?? ""}*${num} `)
    .join("");
  const text = TableManager.Instance.getTable<{ logText: string }>(TableConfig.INFO_MINE_LOG, kind)?.logText;
  const who = { [ROBBED]: [target], [WAS_ROBBED]: [entry.name] }[kind] ?? [];
  const facts = isFight ? [target, oneId === targetOneId ? target : "我"] : [...who, point, gained];
  const isOwn = kind === ATTACKED || (!isFight && !targetOneId);
  return {
    owner: isOwn ? "我" : target,
    head: isFight ? entry.targetOneIcon : entry.icon,
    words: text && point ? StringUtils.format(text, ...facts) : "",
  };
}
