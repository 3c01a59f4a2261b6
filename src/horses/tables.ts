import { TableConfig } from "@/foundation/config/TableConfig";
import { TableManager } from "@/foundation/service/TableManager";
import { type ItemAmount, rewardsToArray } from "@/foundation/text/MapTools";
import type { Cost, HorseBuffRow, HorseMiscRow, HorseQualityRow, HorseRow, HorseSkillRow } from "./rows";

// The horses' design tables.

const rowOf =
  <Row>(table: string) =>
  (key: string | number) =>
    TableManager.Instance.getTable<Row>(table, key);

/** A kind of horse. */
export const horseRow = rowOf<HorseRow>(TableConfig.INFO_HORSE);
/** What horses of a quality cost and bring. */
export const qualityRow = rowOf<HorseQualityRow>(TableConfig.INFO_HORSE_QUALITY);
/** A battle skill. */
export const skillRow = rowOf<HorseSkillRow>(TableConfig.INFO_HORSE_SKILL);
/** A passive skill. */
export const buffRow = rowOf<HorseBuffRow>(TableConfig.INFO_HORSE_BUFF);
/** The numbers of the whole feature. */
export const misc = () => rowOf<HorseMiscRow>(TableConfig.INFO_HORSE_MISC)(1)!;

/** The keys of a table that is keyed by numbers, ascending. */
export const idsOf = (table: string) =>
  Object.keys(TableManager.Instance.getWholeTable(table) ?? {}).map(Number);

/** A horse's quality; 0 for a kind that the table does not know. */
export const qualityOf = ({ tmpId }: { tmpId: number }) => horseRow(tmpId)?.quality ?? 0;

/** Item and amount of a price. */
export const priceOf = (cost: Cost | undefined): ItemAmount =>
  rewardsToArray(cost).at(-1) ?? { id: 0, amount: 0 };

/** What it costs to tame this horse. */
export const pickCostOf = (horse: { tmpId: number }) => priceOf(qualityRow(qualityOf(horse))?.pickCost);
