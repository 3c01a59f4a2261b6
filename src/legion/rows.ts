import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow, wholeTable } from "@/foundation/service/tables";
import type { Rewards } from "@/foundation/text/MapTools";

/** What belongs to a position. */
export interface PositionRow {
  /** How many may hold it; any number when absent. */
  cnt?: number;
  name: string;
  /** The name as a picture. */
  nameIcon: string;
  /** Picture of the operation that gives it, or "". */
  nameIconOp: string;
  privilege: number;
}

/** Row 1 of `info_legion_misc`. */
export interface LegionMiscRow {
  positionMp: Partial<Record<number, PositionRow>>;
  dailySignCnt: number;
  signReward: Rewards;
  createCost: Rewards;
  maxNameLen: number;
  maxIntroLen: number;
  /** The item that counts as activity. */
  activeItemId: number;
  /** Activity from which the gift costs `giftDiscount` instead of `giftCost`. */
  giftDiscountActive: number;
  giftCost: Rewards;
  giftDiscount: Rewards;
  giftItem: Rewards;
  /** Activity for which the legion gets a red packet, and what one may hold. */
  redPackTriggerVal: number;
  redPackShowArr: Rewards[];
}

/** A row of `info_legion_privilege_position`, keyed by operation. */
export interface OperationRow {
  /** The position whose privilege it needs; 0 for what no player does. */
  position: number;
  /** Its caption in the member menu; %s stands for a position's name. */
  desc?: string;
  descIcon?: string;
  /** 2 for what cannot be undone. */
  btnStyle?: number;
}

/** A row of `info_legion_lv`. */
export interface LegionLevelRow {
  /** Experience to the next level; the last one has none. */
  costExp?: number;
  memberAmount: number;
}

/** What holds for all legions. */
export const legionMisc = () => tableRow<LegionMiscRow>(TableConfig.INFO_LEGION_MISC, 1)!;

/** The row of one of `Legion_Position`. */
export const positionRow = (position: number) => legionMisc().positionMp[position];

/** The row of one of `Legion_Op`. */
export const operationRow = (op: number) =>
  tableRow<OperationRow>(TableConfig.INFO_LEGION_PRIVILEGE_POSITION, op);

/** The row of a legion's level. */
export const levelRow = (lv: number) => tableRow<LegionLevelRow>(TableConfig.INFO_LEGION_LV, lv);

/** How many members a legion of this level may have. */
export const memberLimit = (lv: number) => levelRow(lv)?.memberAmount ?? 0;

/** Picture names of the banners that a legion may choose from. */
export const bannerNames = () =>
  Object.values(wholeTable<{ icon: string }>(TableConfig.INFO_LEGION_ICON)).map(({ icon }) => icon);
