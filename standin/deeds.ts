import { Mission_Type } from "@/home/missions/MissionConst";
import type { MissionRow } from "@/home/missions/missionRow";
import { type Player, state } from "./Player";
import { career, forceOf } from "./server/player";
import { table } from "./tables";

/** Templates of missions for which the features of this server report what the player does. */
const DEEDS = [
  "DailyMissionCompeteCntTemplate",
  "MagicalInBattleTemplate",
  "OpenBoxTemplate",
  "SellGoldTemplate",
  "SellMagicalTemplate",
  "SignTemplate",
] as const;
type Deed = (typeof DEEDS)[number];

/** Templates whose progress is what the player is by now. */
const STANDING: Record<string, (player: Player) => number> = {
  ForceUpTemplate: (player) => forceOf(player),
  LoginCntTemplate: () => 1,
  LordLvTemplate: (player) => player.get(career).lordRank,
  LvUpTemplate: ({ grade }) => grade,
};

/** How far missions are that nothing here counts: shares of the goal, in turn. */
const SAMPLES = [0.5, 0, 0.25, 0.75];

const missions = table<MissionRow>("info_mission");

/** The mission at this place of the main line, from 1. */
export const mainMissionAt = (place: number) =>
  table<{ mid: string }>("info_main_mission_config")[place]?.mid ?? "";

/** What the player has done since the beginning: at least what the main missions behind him have asked for. */
const deeds = state((player) => {
  const done = new Map<string, number>();
  for (let place = 1; place < player.get(career).mainMission; place++) {
    const { template = "", extraData } = missions[mainMissionAt(place)];
    done.set(template, Math.max(done.get(template) ?? 0, extraData.amount));
  }
  return done;
});

/** Counts what the player has just done, for all missions that ask for it. */
export function countDeed(player: Player, deed: Deed, times = 1): void {
  const done = player.get(deeds);
  done.set(deed, (done.get(deed) ?? 0) + times);
}

/** How often the player has ever done what this mission asks for. */
export function doneSoFar(player: Player, missionId: string): number {
  return player.get(deeds).get(missions[missionId].template ?? "") ?? 0;
}

/** Progress of a mission; the first `before` deeds do not count for it. */
export function progressOf(player: Player, missionId: string, before: number): number {
  const { template = "", type, sort, extraData } = missions[missionId];
  const { amount } = extraData;
  if (STANDING[template]) return Math.min(amount, STANDING[template](player));
  if (DEEDS.some((deed) => deed === template)) return Math.min(amount, doneSoFar(player, missionId) - before);
  // Nobody shall be stuck before something that cannot be done here.
  if (type === Mission_Type.MAIN_TASK || type === Mission_Type.ZHUGONG_TASK) return amount;
  const isNew = player.get(career).mainMission <= 1;
  return isNew ? 0 : Math.floor(amount * SAMPLES[sort % SAMPLES.length]);
}
