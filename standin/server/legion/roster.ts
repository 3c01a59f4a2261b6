import { getInt64 } from "@/foundation/text/NumberText";
import { armyOf, armyOfPerson } from "../../battle/armies";
import type { Army } from "../../battle/Fight";
import { cardWith } from "../home/profile";
import type { Legion, Someone } from "./legions";

/** What the legion's lists show of somebody. */
export function lineOf(someone: Someone) {
  const { uid, name, avatar, grade, force } = cardWith(someone.uid);
  return { uid, name, avatar, grade, force };
}

/** Somebody's force. */
export const strengthOf = ({ uid }: Someone) => getInt64(cardWith(uid).force);

/** The force of all members together. */
export const totalForceOf = ({ members }: Legion) => members.reduce((sum, one) => sum + strengthOf(one), 0);

/** The army that defends somebody. */
export const armyOfSomeone = ({ uid, player }: Someone): Army =>
  player ? armyOf(player) : armyOfPerson(uid);
