import type { MissionRow } from "@/home/missions/missionRow";
import { features } from "./feature";
import { type Player, state } from "./Player";
import { career } from "./server/home/player";
import { table } from "./tables";

const missions = table<MissionRow>("info_mission");

/** The mission at this place of the main line, from 1. */
export const mainMissionAt = (place: number) =>
  table<{ mid: string }>("info_main_mission_config")[place]?.mid ?? "";

/** Missions that name a kind of fight, a building or an item count only deeds of that type. */
const keyOf = (template: string, type?: number | string) => (type ? `${template} ${type}` : template);

/** What the player has done since the beginning: at least what the main missions behind him have asked for. */
const deeds = state((player) => {
  const done = new Map<string, number>();
  for (let place = 1; place < player.get(career).mainMission; place++) {
    const mission = missions[mainMissionAt(place)];
    // A designer may have taken it away.
    if (!mission) continue;
    const { template = "", extraData } = mission;
    const key = keyOf(template, extraData.type ?? extraData.itemId);
    done.set(key, Math.max(done.get(key) ?? 0, extraData.amount));
  }
  return done;
});

/** Counts what the player has just done, for all missions that ask for it. */
export function countDeed(player: Player, deed: string, times = 1, type?: number | string): void {
  const done = player.get(deeds);
  for (const key of new Set([deed, keyOf(deed, type)])) done.set(key, (done.get(key) ?? 0) + times);
}

/** How often the player has ever done a deed. */
export const timesDone = (player: Player, deed: string) => player.get(deeds).get(deed) ?? 0;

/** How often the player has ever done what this mission asks for. */
export function doneSoFar(player: Player, missionId: string): number {
  const { template = "", extraData } = missions[missionId];
  return player.get(deeds).get(keyOf(template, extraData.type ?? extraData.itemId)) ?? 0;
}

/** Progress of a mission; the first `before` deeds do not count for it. */
export function progressOf(player: Player, missionId: string, before: number): number {
  const { template = "", extraData } = missions[missionId];
  const standing = features.find(({ standing }) => standing?.[template])?.standing?.[template];
  const done = standing ? standing(player, missions[missionId]) : doneSoFar(player, missionId) - before;
  return Math.min(extraData.amount, done);
}

/** The most that the main missions behind the player have asked for of this template. */
export function behind(player: Player, template: string): number {
  const [id] = Object.entries(missions).find(([, row]) => row.template === template) ?? [];
  return id ? doneSoFar(player, id) : 0;
}
