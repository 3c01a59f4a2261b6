import { dateParts } from "@/foundation/text/DurationText";
import { StringUtils } from "@/foundation/text/StringUtils";
import type { BrawlMatchEnd, BrawlTurn } from "./protocol";
import type { BrawlMiscRow } from "./rows";

/** The days and times of a turn, where the player lives: 3/7 20:00:00 ~ 3/10 20:00:00. */
export function turnText({ battleTs, settleTs }: BrawlTurn): string {
  const moment = (time: number) => StringUtils.format("%d/%d %02d:%02d:%02d", ...dateParts(time).slice(1));
  return `${moment(battleTs.startTs)} ~ ${moment(settleTs.endTs)}`;
}

/** The places from `id` to the one before `nextId`, which is −1 behind the last bracket. */
export function bracketText(id: number, nextId: number): string {
  if (nextId === -1) return `第 ${id - 1}+ 名`;
  return nextId - id === 1 ? `第 ${id} 名` : `第${id}~${nextId - 1}名`;
}

/** What is said of an attack, by the share of the enemy's members that it has beaten. */
export function verdictText(
  { host, name, killCnt, totalMember }: BrawlMatchEnd,
  verdicts: BrawlMiscRow["resultDesc"],
): string {
  const [, words] =
    verdicts.find(([upTo]) => 100 * killCnt <= upTo * totalMember) ?? verdicts[verdicts.length - 1];
  return StringUtils.format(words, host.name, name, killCnt);
}
