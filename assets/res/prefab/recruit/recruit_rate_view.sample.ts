/*
 * Exports the sample for the rate popup: a RateType and an id, here Recruit and 1.
 */
import { RateType } from "@/generals/recruit/RateType";

export default { type: RateType.Recruit, id: 1 };
