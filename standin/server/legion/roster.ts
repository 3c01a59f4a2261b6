import { getInt64 } from "@/foundation/text/NumberText";
import type { PlayerCard } from "@/home/lord/protocol";
import { armyOf, armyOfPerson } from "../../battle/armies";
import type { Army } from "../../battle/Fight";
import { personOf } from "../../people";
import { cardOf } from "../home/profile";
import type { Legion, Someone } from "./legions";

/** What others see of somebody. */
export const cardOfSomeone = ({ uid, player }: Someone): PlayerCard =>
  player ? cardOf(player) : personOf(uid);

/** What the legion's lists show of that. */
export function lineOf(someone: Someone) {
  const { uid, name, avatar, grade, force } = cardOfSomeone(someone);
  return { uid, name, avatar, grade, force };
}

/** Somebody's force. */
export const strengthOf = (someone: Someone) => getInt64(cardOfSomeone(someone).force);

/** The force of all members together. */
export const totalForceOf = ({ members }: Legion) => members.reduce((sum, one) => sum + strengthOf(one), 0);

/** The army that defends somebody. */
export const armyOfSomeone = ({ uid, player }: Someone): Army =>
  player ? armyOf(player) : armyOfPerson(uid);
