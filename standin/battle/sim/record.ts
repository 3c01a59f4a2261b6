import { BattleType } from "@/battle/BattleType";
import type { Recording } from "@/battle/scene/testing";
import type { Army } from "../Fight";
import { Battle } from "./Battle";

/** The first seconds of a fight in which everybody is deployed at once, for tests of the client's map. */
export function record(own: Army, opponent: Army, seconds: number, type = BattleType.PvEUnify): Recording {
  const battle = new Battle(type, own, opponent, 7);
  const frames = [battle.scene];
  battle.deployAll();
  while (!battle.isOver && frames.length < 10 * seconds) frames.push(battle.tick());
  return { attack: battle.sides.attack, defence: battle.sides.defence, frames };
}
