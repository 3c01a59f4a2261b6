import { FightSide } from "@/battle/map/GameObjConst";
import { BASE_CAMP } from "../bases";
import type { Fighter } from "./Fighter";

/** How a fight stands for the player. */
export interface Score {
  /** The base camp has fallen, everything has, half of it has. */
  starInfoList: number[];
  /** How much of the opponent is destroyed, 0 to 100. */
  percent: number;
  /** Hit points that the opponent has lost. */
  damage: number;
}

const fallen = (fighters: Fighter[]) => fighters.filter(({ isAlive }) => !isAlive).length;
const shareOf = (fighters: Fighter[]) => fallen(fighters) / (fighters.length || 1);
const allOrNothing = (isWon: boolean) => [1, 1, 1].fill(Number(isWon));

/** Counts stars and destruction. `horde` is the number of attackers when it is the player who defends. */
export function scoreOf(fighters: Fighter[], horde?: number): Score {
  const side = horde === undefined ? FightSide.SideDefence : FightSide.SideAttack;
  const enemies = fighters.filter((one) => one.side === side && !one.body.isBarrier);
  const damage = enemies.reduce((sum, { body, hp }) => sum + body.hp - hp, 0);
  const camp = fighters.find(({ body }) => body.record.tmpId === BASE_CAMP);
  const isRazed = fallen(enemies) === enemies.length;
  if (horde !== undefined) {
    const percent = Math.floor((100 * fallen(enemies)) / (horde || 1));
    return { damage, percent, starInfoList: allOrNothing(camp?.isAlive === true) };
  }
  if (!camp || isRazed)
    return { damage, percent: Math.floor(100 * shareOf(enemies)), starInfoList: allOrNothing(isRazed) };
  const buildings = enemies.filter(({ isBuilding }) => isBuilding);
  const broken = 0.3 * shareOf(buildings) + 0.5 * shareOf(enemies.filter(({ isGeneral }) => isGeneral));
  const percent = Math.floor(100 * broken + (camp.isAlive ? 0 : 20));
  return { damage, percent, starInfoList: [Number(!camp.isAlive), 0, Number(broken >= 0.5)] };
}
