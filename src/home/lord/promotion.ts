import { BasicPto } from "@/home/player/BasicPto";
import { MissionPto } from "../missions/MissionPto";
import { LordPto } from "./LordPto";
import { lordRow } from "./lordRank";

/** Whether the player has all that the next rank as a lord asks for. */
export function canPromote(): boolean {
  return (
    Boolean(BasicPto.playerInfo && lordRow(LordPto.info.lv) && lordRow(LordPto.info.lv + 1)) &&
    !missingForPromotion().length
  );
}

/** What the player still lacks for the next rank, in words. */
export function missingForPromotion(): string[] {
  const rank = lordRow(LordPto.info.lv);
  const player = BasicPto.playerInfo;
  if (!rank || !player || !lordRow(LordPto.info.lv + 1)) return [];
  const need = BasicPto.getPlayerLvTabel(player.grade)?.exp ?? Number.POSITIVE_INFINITY;
  const open = rank.missions.filter((id) => !MissionPto.isDone(id));
  const unfinished = open.filter((id) => !MissionPto.getMissionObj(id)?.canGet()).length;
  const missing = [];
  if (player.grade < rank.maxLv) missing.push(`达到${rank.maxLv}级`);
  else if (player.exp < need) missing.push("攒满战功");
  if (unfinished) missing.push(`完成${unfinished}项考验`);
  else if (open.length) missing.push("领取考验奖励");
  return missing;
}
