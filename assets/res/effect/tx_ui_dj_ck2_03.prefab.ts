/*
 * The flare for red, with rays 900 × 1.7 = 1530 wide.
 */
import { flare } from "./grades";

export default flare("red");
