/*
 * The flare for orange, with rays 900 × 1.3 = 1170 wide.
 */
import { flare } from "./grades";

export default flare("orange");
