/*
 * Pairs a treasure id with the STAR kind of TreasureUp as one fixed object.
 */
import { TreasureUp } from "@/equipment/treasures/TreasureUp";

export default { tid: 220102, type: TreasureUp.STAR };
