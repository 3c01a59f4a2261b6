import { BasicPto } from "./BasicPto";

/** Whether this uid is the player's. */
export const isSelf = (uid?: number) => uid === BasicPto.playerInfo?.uid;
