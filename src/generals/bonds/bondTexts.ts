import { GeneralTables } from "../GeneralTables";
import type { BondRow } from "./bondRules";
import { CollectType } from "./CollectType";

/** What the members of each kind are called, and what their level is. */
export const KIND_WORDS: Record<CollectType, [members: string, level: string]> = {
  [CollectType.General]: ["武将", "星级"],
  [CollectType.Horse]: ["坐骑", "星级"],
  [CollectType.Treasure]: ["宝物", "阶级"],
  [CollectType.War]: ["战法", "等级"],
};

/** What a bond gives at a level: 暴击 +3%. */
export function bondGain({ buffId, buffValFactor }: BondRow, lv: number): string {
  return `${GeneralTables.getBuffDescTabel(buffId)?.name ?? ""} +${(buffValFactor * lv) / 100}%`;
}

/** Title of a bond at this level, and what its next level takes, as rich text; `ready` members have that. */
export function bondTexts(
  { sys, desc, members, maxLv }: BondRow,
  lv: number,
  ready: number,
): { title: string; lock: string } {
  const [kind, level] = KIND_WORDS[sys];
  const count = `(${ready}/${members.length})`;
  if (!lv) {
    return {
      title: `<color=#69422c>${desc}</color><color=#bd4727>${count}</color>`,
      lock: `<color=#69422c>集齐该${kind}羁绊后激活</color>`,
    };
  }
  const lock = `<color=#8a7f66>羁绊内${kind}均达到${level}${lv + 1}可升级</color><color=#bd4727> ${count}</color>`;
  return {
    title: `<color=#69422c>${desc} ${sys === CollectType.Horse ? "" : `${lv}级`}</color>`,
    lock: lv < maxLv ? lock : "",
  };
}
