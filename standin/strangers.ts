import type { PlayerCard } from "@/home/lord/protocol";
import { personOf } from "./people";

/** People whom the player may meet, by number from 0 on. Neighbours by uid are much alike: these live apart. */
export const strangerOf = (number: number): PlayerCard => personOf(20_001 + 977 * number);
