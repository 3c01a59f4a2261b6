import { MissionItem } from "@/home/missions/cells/MissionItem";

/** A mission before the next rank as a lord: a row as any mission's, in the layout of the promotion window. */
export class PlayerTaskItem extends MissionItem {}
