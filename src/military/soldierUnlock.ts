import { TableConfig } from "@/foundation/config/TableConfig";
import type { ItemRow } from "@/foundation/service/rows";
import { tableRow } from "@/foundation/service/tables";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { StringUtils } from "@/foundation/text/StringUtils";
import { PvePto } from "@/pve/road/PvePto";
import { SoldierUnlockCond } from "./MilitaryConst";
import type { SoldierRow } from "./rows";

/** A condition as the list of kinds words it. */
export const SoldierUnlockCondTxt: Record<SoldierUnlockCond, string> = {
  minerNum: "矿工数量达到%d个",
  pvpWinCount: "演武场胜利%d场",
  defenceWar: "守卫剑阁通过第%d章",
  trialMingjiang: "名将试炼通过%d关",
  itemUse: "使用%d%s解锁",
  pve: "一统天下通过%s",
  lordLv: "官职达到%s",
};

/** A condition as the page of one kind words it, before its progress. */
export const SoldierUnlockCondTxt2: Record<SoldierUnlockCond, string> = {
  minerNum: "解锁条件：矿工数量",
  pvpWinCount: "解锁条件：演武场胜利次数",
  defenceWar: "解锁条件：守卫剑阁通关章节",
  trialMingjiang: "解锁条件：名将试炼通过",
  itemUse: "解锁条件：使用%s解锁",
  pve: "解锁条件：一统天下通过",
  lordLv: "解锁条件：官职达到%s",
};

/** What a kind waits for: how much of it, and for `itemUse` of which item. */
export interface UnlockGoal {
  cond: SoldierUnlockCond;
  need: number;
  itemId?: number;
}

/** The condition of a kind; nothing for one that has none. */
export function unlockGoalOf({ unlockCond = {} }: SoldierRow): UnlockGoal | undefined {
  for (const cond of Object.values(SoldierUnlockCond)) {
    const value = unlockCond[cond];
    if (typeof value === "number") return { cond, need: value };
    const [item] = rewardsToArray(value);
    if (item) return { cond, need: item.amount, itemId: item.id };
  }
  return undefined;
}

/** A condition in words: `brief` for the list, `caption` and `progress` for the page, when the player has come to `have`. */
export function unlockTexts({ cond, need, itemId = 0 }: UnlockGoal, have = 0) {
  const word = (brief: (string | number)[], caption: string[], progress: string) => ({
    brief: StringUtils.format(SoldierUnlockCondTxt[cond], ...brief),
    caption: StringUtils.format(SoldierUnlockCondTxt2[cond], ...caption),
    progress: `(${progress})`,
  });
  switch (cond) {
    case SoldierUnlockCond.itemUse: {
      const item = nameIn(TableConfig.INFO_ITEMS, itemId);
      return word([need, item], [item], `${have}/${need}`);
    }
    case SoldierUnlockCond.pve:
      return word([stageName(need)], [], `${stageName(have)}/${stageName(need)}`);
    case SoldierUnlockCond.lordLv: {
      const rank = nameIn(TableConfig.INFO_ZHUGONG_LV, need);
      return word([rank], [rank], `${Number(have >= need)}/1`);
    }
    default:
      return word([need], [], `${have}/${need}`);
  }
}

function nameIn(table: string, key: number) {
  return tableRow<Pick<ItemRow, "name">>(table, key)?.name ?? "";
}

function stageName(stage: number) {
  const row = PvePto.getPassTable(stage);
  return `${row?.cid ?? 0}-${row?.lid ?? 0}`;
}
