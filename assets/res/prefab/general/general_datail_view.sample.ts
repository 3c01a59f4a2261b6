/*
 * Uses the shared Guan Yu record as it is for sample data.
 */
import { guanYu } from "./samples";

export default guanYu;
