import { TableConfig } from "@/foundation/config/TableConfig";
import { rowReader, tableRow } from "@/foundation/service/tables";
import { type ItemAmount, rewardsToArray } from "@/foundation/text/MapTools";
import type { Cost, HorseBuffRow, HorseMiscRow, HorseQualityRow, HorseRow, HorseSkillRow } from "./rows";

// The horses' design tables.

/** A kind of horse. */
export const horseRow = rowReader<HorseRow>(TableConfig.INFO_HORSE);
/** What horses of a quality cost and bring. */
export const qualityRow = rowReader<HorseQualityRow>(TableConfig.INFO_HORSE_QUALITY);
/** A battle skill. */
export const skillRow = rowReader<HorseSkillRow>(TableConfig.INFO_HORSE_SKILL);
/** A passive skill. */
export const buffRow = rowReader<HorseBuffRow>(TableConfig.INFO_HORSE_BUFF);
/** The numbers of the whole feature. */
export const misc = () => tableRow<HorseMiscRow>(TableConfig.INFO_HORSE_MISC, 1)!;

/** A horse's quality; 0 for a kind that the table does not know. */
export const qualityOf = ({ tmpId }: { tmpId: number }) => horseRow(tmpId)?.quality ?? 0;

/** Item and amount of a price. */
export const priceOf = (cost: Cost | undefined): ItemAmount =>
  rewardsToArray(cost).at(-1) ?? { id: 0, amount: 0 };

/** What it costs to tame this horse. */
export const pickCostOf = (horse: { tmpId: number }) => priceOf(qualityRow(qualityOf(horse))?.pickCost);
