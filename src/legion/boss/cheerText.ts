/*
 * Turns a number of cheers into the words for their joint effect, from the misc row and the buff's
 * description.
 */
import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import { StringUtils } from "@/foundation/text/StringUtils";
import { LegionBossPto } from "./LegionBossPto";

/** What so many cheers add, in words. */
export function cheerText(count: number): string {
  // Only the first buff counts. Its value is in hundredths of a percent: 500 makes 5 for one cheer
  // and 10 for two.
  const [[buffId, value]] = Object.entries(LegionBossPto.legionBossMisc.cheerBuff);
  const row = tableRow<{ desc: string }>(TableConfig.INFO_BUFF_DESC, buffId);
  return StringUtils.format(row?.desc ?? "", (value / 100) * count);
}
