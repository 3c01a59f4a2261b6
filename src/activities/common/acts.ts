import { EventConfig } from "@/foundation/config/EventConfig";
import type { EventName } from "@/foundation/service/EventManager";
import type { ACT_Id } from "../ACT_Id";
import { ActivityPto } from "../ActivityPto";
import { ActivityFengjinPto } from "../fengjin/ActivityFengjinPto";
import { ActivityHorsePto } from "../horse/ActivityHorsePto";
import { ActTalentPto } from "../prayer/ActTalentPto";
import { ThreeKingdomsTokenPto } from "../token/ThreeKingdomsTokenPto";
import { weeklyActs } from "../weekly/weeklyActs";

/** An activity as the shared screens see it. */
export interface Act {
  /** Name of its pictures. */
  art: string;
  /** Server time in seconds at which it ends. */
  endTime(): number;
  /** Whether it runs. */
  isOpen(): boolean;
  /** What tells that it may have ended. */
  news: EventName[];
}

/** One of the four weekly activities. */
export function weeklyAct(actId: ACT_Id): Act {
  return {
    art: weeklyActs[actId].art,
    endTime: () => ActivityPto.getEndTime(actId),
    isOpen: () => ActivityPto.checkIsOpen(actId),
    news: [EventConfig.ACT_END, EventConfig.ACT_INFO_UPDATE],
  };
}

const timed = (art: string, event: EventName, isOpen: () => boolean, endTime: () => number): Act => ({
  art,
  endTime,
  isOpen,
  news: [event],
});

/** The horse draw. */
export const HORSE_DRAW = timed(
  "horse",
  EventConfig.ACT_HORSE_TIME_UPDATE,
  () => ActivityHorsePto.checkIsOpen(),
  () => ActivityHorsePto.endTime,
);

/** The prayer draw. */
export const PRAYER_DRAW = timed(
  "prayer",
  EventConfig.ACT_TALENT_TIME_UPDATE,
  () => ActTalentPto.checkIsOpen(),
  () => ActTalentPto.endTime,
);

/** The token. */
export const TOKEN = timed(
  "token",
  EventConfig.ACT_TKT_UPDATE,
  () => ThreeKingdomsTokenPto.checkIsOpen(),
  () => ThreeKingdomsTokenPto.endTime,
);

/** The seal activity. */
export const FENGJIN = timed(
  "fengjin",
  EventConfig.FENGJIN_TIME_UPDATE,
  () => ActivityFengjinPto.isOpen,
  () => ActivityFengjinPto.info.endTime,
);

/** Path of one of an activity's pictures. */
export const artOf = (art: string, part: "head" | "stage" | "title" | "actor") => `res/ui/act/${art}/${part}`;
