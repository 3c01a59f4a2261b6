import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { TableManager } from "@/foundation/service/TableManager";
import { ItemPto } from "@/home/items/ItemPto";
import { HorsePto } from "./HorsePto";
import type { Horse } from "./protocol";

/** Row 1 of `info_horse_misc`. */
interface HorseMiscRow {
  maxLv: number;
  /** The feed that a horse's next level costs. */
  upGradeCostItemId: number;
}

/** For each general: a horse to mount, feed for the next level of the own one, another one of its kind to merge. */
export function updateHorseDots(): void {
  const formation = HorsePto.getFormation();
  if (!formation) return;
  const ridden = formation.map((hid) => HorsePto.getHorseItem(hid));
  const idle = HorsePto.getAllHorse().filter(({ hid }) => !formation.includes(hid));
  const isRidden = ({ tmpId }: Horse) => ridden.some((horse) => horse?.tmpId === tmpId);
  for (const [i, horse] of ridden.entries()) {
    const set = (leaf: string, isLit: boolean) =>
      RedDotManager.Instance.setRedPointCnt(`${RedDotConfig.HORSE_STRENGTH}|${i + 1}|${leaf}`, Number(isLit));
    set("apply", !horse && idle.some((one) => !isRidden(one)));
    set("lvup", horse !== undefined && canFeed(horse));
    set(
      "fusion",
      idle.some(({ tmpId }) => tmpId === horse?.tmpId),
    );
  }
}

function canFeed({ tmpId, lv }: Horse) {
  const misc = TableManager.Instance.getTable<HorseMiscRow>(TableConfig.INFO_HORSE_MISC, 1);
  const quality = HorsePto.getHorseTmp(tmpId)?.quality ?? 0;
  const row = TableManager.Instance.getTable<{ costGrowth: number }>(TableConfig.INFO_HORSE_QUALITY, quality);
  if (!misc || !row || lv >= misc.maxLv) return false;
  return ItemPto.getItemCounts(misc.upGradeCostItemId) >= lv * row.costGrowth;
}
