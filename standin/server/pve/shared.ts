import type { MissionRow } from "@/home/missions/missionRow";
import type { Army } from "../../battle/Fight";
import { doneSoFar } from "../../deeds";
import type { Player } from "../../Player";
import { teamOf } from "../../people";
import { table } from "../../tables";

/** The most that the main missions behind the player have asked for of this template. */
export function behind(player: Player, template: string): number {
  const [id] =
    Object.entries(table<MissionRow>("info_mission")).find(([, row]) => row.template === template) ?? [];
  return id ? doneSoFar(player, id) : 0;
}

/** An army of this level, a little weaker than a player of the same. */
export function robotArmy(id: number, name: string, grade: number): Army {
  return { name, grade, force: 1_400 + 105 * grade * grade, generals: teamOf(id, grade) };
}
