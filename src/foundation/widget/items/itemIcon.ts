import { TableConfig } from "@/foundation/config/TableConfig";
import type { ItemRow } from "@/foundation/service/rows";
import { TableManager } from "@/foundation/service/TableManager";
import { type FrameAndAtlas, UrlConfig } from "@/foundation/text/UrlConfig";
import { PlayerBag } from "./PlayerBag";

/** Categories of items that stand for a general: the whole one, and a fragment. */
const GENERAL = 10;
const GENERAL_FRAGMENT = 20;
const TREASURE_FRAGMENT = 19;

/** Whether so many of the item make a general, a treasure or a tactic; a tactic's leaves are known by its picture. */
export const isFragment = ({ category, icon }: ItemRow) =>
  category === GENERAL_FRAGMENT || category === TREASURE_FRAGMENT || icon.startsWith("icon_zhanfa_");

/** Picture of an item; that of a general is the head. Nothing when the general is not known. */
export function itemIcon(id: number, item: ItemRow): FrameAndAtlas | undefined {
  const general =
    item.category === GENERAL
      ? id
      : item.category === GENERAL_FRAGMENT
        ? PlayerBag.generalOfFragment(id)
        : undefined;
  if (general === undefined) return [UrlConfig.getItemIcon(item.icon), ""];
  const tables = TableManager.Instance;
  if (!tables.getTable(TableConfig.INFO_GENERALS, general)) console.log("武将表没有：", general);
  const art = tables.getTable<{ head: string }>(TableConfig.INFO_GENERALS_RES, general);
  return art && [art.head, UrlConfig.GENERAL_HEAD_ATLAS];
}
