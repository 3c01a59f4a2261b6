/*
 * Sample for the player popup: a user id and a type.
 */
import { PlayerType } from "@/home/lord/PlayerType";

export default { uid: 20_017, type: PlayerType.RANK };
