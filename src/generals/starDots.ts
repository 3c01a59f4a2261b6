/*
 * Keeps the red dots for generals whose next star can be paid for. Roster and team go through the
 * same inner step, which filters by fragment, makes sure that the node exists and sets its count
 * to 0 or 1. The count comes from comparing the owned fragments with the cost at the general's
 * present star. Paths in the roster end in the general's id, those of the team in his place.
 */
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { GeneralQuality } from "@/foundation/config/ToolConst";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { TableManager } from "@/foundation/service/TableManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { ItemPto } from "@/home/items/ItemPto";
import { GeneralPto } from "./GeneralPto";
import type { GeneralRecord } from "./protocol";
import type { GeneralStarRow } from "./rows";

const COST_COLUMNS: Partial<Record<number, keyof GeneralStarRow>> = {
  [GeneralQuality.PURPLE]: "upStarCost_4",
  [GeneralQuality.ORANGE]: "upStarCost_5",
  [GeneralQuality.RED]: "upStarCost_8",
};

/**
 * Sets the dots of the roster and the team: each says whether the player has the fragments for a general's next star.
 * With items it looks only at the generals whose fragments are among them.
 */
export function updateStarDots(roster: GeneralRecord[], team: GeneralRecord[], itemIds: number[]): void {
  // While this lock is shut the function leaves before touching a node, so existing counts stay as
  // they are.
  if (openLock(UnLockConfig.WJ)) return;
  const update = (general: GeneralRecord, path: string) => {
    const { fragment = 0 } = GeneralPto.getGenTable(general.gTmpId) ?? {};
    if (itemIds.length && !itemIds.includes(fragment)) return;
    RedDotManager.Instance.insertNode(path);
    RedDotManager.Instance.setRedPointCnt(path, Number(canRaise(general)));
  };
  for (const general of roster) {
    const { home } = GeneralPto.getGenTable(general.gTmpId) ?? {};
    update(general, `${RedDotConfig.GENERAL_BAG}|${home}|${general.gid}`);
  }
  // Places are counted from 1 in the path, so index 0 gives "…|1|star". A free place has no gid
  // and is passed over.
  for (const [i, general] of team.entries())
    if (general.gid) update(general, `${RedDotConfig.GENERAL_TEAM}|${i + 1}|star`);
}

/**
 * A quality without a column or a star without a cost leaves the cost undefined, which means no
 * dot. A cost of 0 counts as payable. The row is known to exist at the comparison, since without
 * it there would be no column.
 */
function canRaise({ gTmpId, star }: GeneralRecord) {
  const row = GeneralPto.getGenTable(gTmpId);
  const column = row && COST_COLUMNS[row.quality];
  const costs = TableManager.Instance.getTable<GeneralStarRow>(TableConfig.INFO_GENERAL_STAR, star);
  const cost = column && costs?.[column];
  return cost !== undefined && ItemPto.getItemCounts(row!.fragment) >= cost;
}
