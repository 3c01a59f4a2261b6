/*
 * Exports Rank_Type.DEFENSE_PAVILION as the sample value for the rank_view layout.
 */
import { Rank_Type } from "@/pvp/Rank_Type";

export default Rank_Type.DEFENSE_PAVILION;
