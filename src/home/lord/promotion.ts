import { MissionPto } from "@/home/missions/MissionPto";
import { BasicPto } from "@/home/player/BasicPto";
import { LordPto } from "./LordPto";
import { lordRow } from "./lordRank";

/** Whether the player has all that the next rank as a lord asks for. */
export function canPromote(): boolean {
  const rank = lordRow(LordPto.info.lv);
  const player = BasicPto.playerInfo;
  if (!rank || !player || !lordRow(LordPto.info.lv + 1)) return false;
  const need = BasicPto.getPlayerLvTabel(player.grade)?.exp ?? Number.POSITIVE_INFINITY;
  return player.grade >= rank.maxLv && player.exp >= need && rank.missions.every(MissionPto.isDone);
}
