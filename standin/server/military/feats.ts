import type { Player } from "../../Player";
import { career } from "../player";
import { chaptersPassed } from "./pavilion";

/** How far the player has come towards each condition that unlocks a kind of soldiers. */
export function featsOf(player: Player): Record<string, number> {
  return {
    pve: player.get(career).mainMission > 70 ? 40 : 0,
    lordLv: player.get(career).lordRank,
    defenceWar: chaptersPassed(player),
  };
}
