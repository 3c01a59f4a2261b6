import type { Player } from "../../Player";
import { career } from "../home/player";
import { famousLevelsOf } from "../pve/famous";
import { maneuverWinsOf } from "../pve/maneuver";
import { minersOf } from "../pve/mineState";
import { stagesOf } from "../pve/road";
import { chaptersPassed } from "./pavilion";

/** How far the player has come towards each condition that unlocks a kind of soldiers. */
export function featsOf(player: Player): Record<string, number> {
  return {
    pve: stagesOf(player),
    lordLv: player.get(career).lordRank,
    minerNum: minersOf(player),
    pvpWinCount: maneuverWinsOf(player),
    defenceWar: chaptersPassed(player),
    trialMingjiang: famousLevelsOf(player),
  };
}
