import { MineCollectItem } from "./MineCollectItem";

/** A group of the player's miners among all others, and where it works. */
export class MineManagerActor extends MineCollectItem {}
