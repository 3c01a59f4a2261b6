import type { FightSoldierRecord } from "@/battle/protocol";
import { getInt64 } from "@/foundation/text/NumberText";
import { forceOf } from "../force";
import type { Player } from "../Player";
import { personOf, teamOf } from "../people";
import { teamOfPlayer } from "../server/generals/generals";
import { career } from "../server/home/player";
import type { Army, BaseEntry } from "./Fight";

/** What the player has besides generals; the feature that keeps it puts its own answers here. */
export const muster = {
  /** The soldiers that march with the player. */
  soldiers: ({ grade }: Player): FightSoldierRecord[] => [{ sid: 101, cnt: 10, grade }],
  /** The player's saved defence. */
  base: (_player: Player): BaseEntry[] | undefined => undefined,
};

/** The player's own army. */
export function armyOf(player: Player): Army {
  return {
    name: player.name,
    avatar: player.get(career).avatar,
    grade: player.grade,
    force: forceOf(player),
    generals: teamOfPlayer(player),
    soldiers: muster.soldiers(player),
    base: muster.base(player),
  };
}

/** The army of another person of this world. */
export function armyOfPerson(uid: number): Army {
  const { name, avatar, grade, force } = personOf(uid);
  return { name, avatar, grade, force: getInt64(force), generals: teamOf(uid, grade) };
}

/** An army of this level, a little weaker than a player of the same. */
export function robotArmy(id: number, name: string, grade: number): Army {
  return { name, grade, force: 1_400 + 105 * grade * grade, generals: teamOf(id, grade) };
}
