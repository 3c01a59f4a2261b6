import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import { ItemId } from "@/home/items/ItemId";
import type { ItemInfo } from "@/home/items/protocol";
import { DefenceWarPto } from "@/military/pavilion/DefenceWarPto";
import { PvePto } from "@/pve/road/PvePto";
import { TrialPto } from "@/pve/trial/TrialPto";
import { PvpPto } from "@/pvp/capture/PvpPto";
import { BattleType } from "../BattleType";
import type { FightResultExt } from "../protocol";

/** The captions of a result's two buttons; one without a caption is hidden. */
export interface Ways {
  exit?: string;
  next?: string;
  /** Seconds after which the next fight begins by itself. */
  countdown?: number;
}

const EXIT = "退 出";
const DEFENCE_WAR_COUNTDOWN = 5;

const onward = (isWon: boolean) => (isWon ? "下一关" : "重 试");

function afterStage(isWon: boolean): Ways {
  const { nowPassId, pvePassId, pveMiscInfo } = PvePto;
  if (isWon && (PvePto.getPassTable(nowPassId)?.lid ?? 1) === 1) return { exit: "返 回" };
  if (nowPassId < pveMiscInfo.next_show_lv || pvePassId >= pveMiscInfo.max_lv) return { exit: EXIT };
  return { exit: EXIT, next: onward(isWon), countdown: isWon ? pveMiscInfo.jump_next_time : undefined };
}

function afterTrial(isWon: boolean): Ways {
  const { curLevel, nextLevel, tryTimes } = TrialPto.trialInfo ?? {};
  return { exit: EXIT, next: curLevel !== nextLevel && (isWon || tryTimes) ? onward(isWon) : undefined };
}

function afterWave(isWon: boolean, { crossDay }: FightResultExt): Ways {
  const passed = (DefenceWarPto.getDefenseInfo()?.curLayerId ?? 1) - 1;
  const goesOn = isWon && crossDay !== 1 && passed % DefenceWarPto.InfoMisc().chapterLayerNum !== 0;
  return goesOn ? { exit: EXIT, next: onward(true), countdown: DEFENCE_WAR_COUNTDOWN } : { exit: EXIT };
}

const WAYS: Partial<Record<BattleType, (isWon: boolean, ext: FightResultExt) => Ways>> = {
  [BattleType.PvPSiege]: () => ({ exit: EXIT, next: PvpPto.isRevenge ? undefined : "搜索目标" }),
  [BattleType.PvEUnify]: afterStage,
  [BattleType.PvPMatch]: () => ({ next: "确 定" }),
  [BattleType.Mine]: () => ({ next: "确 定" }),
  [BattleType.Friend]: () => ({ exit: EXIT, next: "再 战" }),
  [BattleType.Trial]: afterTrial,
  [BattleType.DefensePavilion]: afterWave,
};

/** Where the player may go from the result of a fight. */
export function waysAfter(type: BattleType, isWon: boolean, ext: FightResultExt): Ways {
  return WAYS[type]?.(isWon, ext) ?? { exit: EXIT };
}

/** Parts the first war merit or trial item, which has a line of its own, from the other rewards. */
export function splitRewards(items: ItemInfo[]): { merit?: ItemInfo; others: ItemInfo[] } {
  const trialItem = tableRow<{ itemId: number }>(TableConfig.INFO_PVE_TRIAL_MISC, 1)?.itemId;
  const merit = items.find(({ id }) => id === ItemId.zhangong || id === trialItem);
  return { merit, others: items.filter((item) => item !== merit) };
}

/** A change with its sign; none counts as a gain. */
export const signed = (change: number) => (change >= 0 ? `+${change}` : String(change));

/** What is left of a general's life, in percent: whoever lives has 1 at least. */
export const lifePercent = (share: number) => (share > 0 ? Math.max(1, Math.floor(100 * share)) : 0);
