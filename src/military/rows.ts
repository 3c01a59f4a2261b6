import type { Rewards } from "@/foundation/text/MapTools";
import type { AdditionType, LayerType } from "./DefenceWarConst";
import type { SoldierUnlockCond } from "./MilitaryConst";

/** Level → what applies from that level up to the next one named. */
export type ByLevel<T> = Record<string, T>;

/** Key of `info_buff_desc` → value. */
export type Bonuses = Record<string, number>;

/** Row of `info_character`: a kind of soldiers. */
export interface SoldierRow {
  name: string;
  quality: number;
  /** 0 for a kind that only appears in fights. */
  show: number;
  sort: number;
  /** Name of the head picture, with a "%d". */
  head: string;
  body: string;
  attackRange: number;
  speed: number;
  desc: string;
  buff?: ByLevel<Bonuses>;
  needExp?: ByLevel<number>;
  maxLv?: number;
  /** One condition with the value that it asks for; `itemUse` asks for items. */
  unlockCond?: { [Cond in SoldierUnlockCond]?: Cond extends SoldierUnlockCond.itemUse ? Rewards : number };
}

/** Row of `info_building`. */
export interface BuildingRow {
  name: string;
  desc: string;
  quality: number;
  order: number;
  /** Level of the base camp that unlocks it. */
  openCond: number;
  maxLV: number;
  costItemId: number;
  costItemNum: ByLevel<number>;
  /** The player's level that the base camp's next upgrade needs. */
  upGradeCond?: ByLevel<number>;
  cmderProps?: ByLevel<Bonuses>;
  /** Level → its reward. */
  achievement?: Record<string, Rewards>;
  /** How many of this tower a base may hold. */
  maxAmount?: number;
  buildingType: number;
  /** [width, height] in tiles. */
  size: [number, number];
  attackRange?: number;
  attackType?: number;
  attackTarget?: number;
  attackHabbit?: number;
}

/** Row of `info_building_res`; "%d" in a name stands for the tier of the art. */
export interface BuildingResRow {
  isShowBase: number;
  basic?: string;
  res: string;
  nameImg: string;
}

/** Row of `info_building_amount`: how many base camps (0), towers (1) and wall pieces (2) a base may hold. */
export interface BuildingAmountRow {
  building_amount: Record<0 | 1 | 2, number>;
}

/** Row 1 of `info_defence_war_misc`. */
export interface DefenceWarRow {
  chapterLayerNum: number;
  maxLayerId: number;
}

/** Row of `info_defence_war_layer`: one wave of the pavilion. */
export interface LayerRow {
  cid: number;
  layerIdx: number;
  layerType: LayerType;
  robot_id: number;
  soldierInfo: { sid: number; grade: number; scnt: number };
}

/** Row of `info_defence_war_chapter`. */
export interface ChapterRow {
  passReward: Rewards;
  firstPassReward: Rewards;
  bossFirstPassReward: Rewards;
  fastPassReward: Rewards;
}

/** Row of `info_defence_war_attr`: a bonus that lasts for the day's climb. */
export interface AdditionRow {
  name: string;
  icon: string;
  quality: number;
  type: AdditionType;
  /** Key of `info_buff_desc`. */
  attr: string;
  value: number;
}
