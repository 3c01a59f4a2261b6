import { DefenceWarPto } from "@/military/pavilion/DefenceWarPto";
import { PvePto } from "@/pve/road/PvePto";
import { BattleType } from "../BattleType";

/** The wave of the defence war, or else the stage of the chapter road, that is being fought. */
export function stageName(type: BattleType): string {
  if (type === BattleType.DefensePavilion) {
    const layerId = Math.min(
      DefenceWarPto.getDefenseInfo()?.curLayerId ?? 1,
      DefenceWarPto.InfoMisc().maxLayerId,
    );
    const layer = DefenceWarPto.InfoLayer(layerId);
    return layer ? `第${layer.cid}章-第${layer.layerIdx}波` : "";
  }
  const stage = PvePto.getPassTable(PvePto.nowPassId);
  return stage ? `${PvePto.getChapterTable(stage.cid)?.name ?? ""} ${stage.cid}-${stage.lid}` : "";
}
